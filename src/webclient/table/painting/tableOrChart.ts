import { type AnalysisPage, page, pageWith, type StagePage } from '../../../page';
import { call } from '../../common/attempt';
import { GetElementWithId } from '../../common/elements';
import type { cJovrelTable } from '../model/table';
import { containerId } from './paintedIds';

declare module '../../../page' {
  interface PageState {
    /** The analysis page shows the chart instead of the table. */
    bGraphEASVisible: boolean;
  }
}
page.bGraphEASVisible ??= false;

/** Shows a table component as its table or as its chart. */
export const tableOrChart = {
  /** A positive `zIndex` says what the table lies above. One that was never painted is painted now. */
  _showTable(this: cJovrelTable, isShown: boolean, zIndex = 0): void {
    if (isShown && !this.bPainted) this._paintTable();
    if (this.bEAS && (window as unknown as StagePage).bNewEas) {
      if (!isShown) call(window, { revealChart: [] }); // table and chart have a cell each
      return;
    }
    const number = /\d+/.exec(this.EscId)?.[0] ?? 0;
    for (const id of [containerId(this), `155_${number}`]) {
      const element = GetElementWithId(id);
      if (!element) continue;
      element.style.display = isShown ? 'block' : 'none';
      element.style.visibility = isShown ? 'visible' : 'hidden';
      if (zIndex > 0) element.style.zIndex = String(zIndex);
    }
    if (!this.bEAS) return;
    page.bGraphEASVisible = !isShown;
    bringToolbarUpToDate();
  },

  /** A chart that is hidden by its visibility stays as it is. */
  _showChart(this: cJovrelTable, isShown: boolean): void {
    const chart = GetElementWithId(this.bEAS ? 'TDN0_CHART' : `D${this.EscId}_CHART`);
    if (chart && chart.style.visibility !== 'hidden') chart.style.display = isShown ? 'block' : 'none';
    if (!this.bEAS) return;
    page.bGraphEASVisible = isShown;
    this.bChart = isShown;
    this._updateInputMD();
    bringToolbarUpToDate();
  },
};

function bringToolbarUpToDate(): void {
  pageWith<AnalysisPage>(window, 'DisBtPerTB')?.DisBtPerTB();
}
