import { type AnalysisPage, page, pageWith } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import type { cJovrelTable } from '../model/table';
import './tableOrChart';

export const switchFilterLine = {
  /** Shows what an analysis is filtered by, or hides it when it shows; what stands below moves along. */
  _showFilterDesc(this: cJovrelTable): void {
    if (this.sFilterDIVEAS === '') return;
    const bar = GetElementWithId('DivFilter');
    const isShown = bar?.style.display !== 'none';
    if (bar && isShown === this.bShowFilter) this.bShowFilter = !isShown;
    this._paintDivFilter();
    if (!this.bEAS) return;
    pageWith<AnalysisPage>(window, 'window_resize')?.window_resize();
    if (page.bGraphEASVisible) this._moveChartEAS();
  },
};
