import { type AnalysisPage, page, pageWith } from '../../../../page';
import type { cJovrelTable } from '../../model/table';
import '../../painting/display';

export const filterBar = {
  /** Shows or hides what an analysis is filtered by, as the table is set; what stands below moves along. */
  _showFilterDesc(this: cJovrelTable): void {
    if (this.sFilterDIVEAS === '') return;
    this._paintDivFilter();
    if (!this.bEAS) return;
    pageWith<AnalysisPage>(window, 'window_resize')?.window_resize();
    if (page.bGraphEASVisible) this._moveChartEAS();
  },
};
