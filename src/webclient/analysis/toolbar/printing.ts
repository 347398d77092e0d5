/** Prints the chart as it shows, or the table in a window of its own. */
import { page } from '../../../page';
import { noticeAround } from '../../common/components/componentMarks';
import { IsThatVersion } from '../../common/device/browser';
import { handToPrintPage, openPrintPage } from '../../common/looks/printedTable';
import { analysis, analysisWith, frames } from './pagesAround';

export function Print(): void {
  const shown = analysis();
  if (shown?.bGraphEASVisible) {
    shown.focus?.();
    frames?.print();
  } else openPrintPage('Table', 'printtable.htm');
}

/** The page that prints has loaded and fetches its table. */
export function GetPrintTable(): void {
  const style = analysis()?.document?.getElementById('idStyleGrid_') ?? null;
  const painted = analysis()?.document?.getElementById(page.sPrintTableH) ?? null;
  const table = analysisWith('tableWithAllRows')?.tableWithAllRows(page.sPrintTableH) ?? painted;
  handToPrintPage(style, table, IsThatVersion('Safari'), noticeAround(painted));
}
