/** Which chart the menus of charts are for. */
import { page } from '../../../page';
import '../../chart/requests/changeOfMenu';
import { settingsTextOf } from './chartSettings';

declare module '../../../page' {
  interface PageState {
    /** The same as `ChartTableID`, with "_CHART" behind it where the page has the chart's settings under that name. */
    TDId: string;
    /** The chart's settings, as the wizard opens with them. */
    ChartTableMD: string;
  }
}
page.TDId ??= '';
page.ChartTableMD ??= '';

export function setChartOfMenu(chartId: string): void {
  Object.assign(page, { ChartTableID: chartId, TDId: chartId, ChartTableMD: settingsTextOf(chartId) });
}
