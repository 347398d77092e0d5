/** Printing one table of a dashboard. */
import { page } from '../../../page';
import { mustWait, noticeAround } from '../../common/components/componentMarks';
import '../../common/dragging/pointer';
import { GetElementWithId } from '../../common/elements';
import { handToPrintPage, openPrintPage } from '../../common/looks/printedTable';
import '../../common/texts/table';
import '../../data/stageState/userValues';
import { tableWithAllRows } from '../../table/body/longTables/longTables';

export function ShowInPrintFormat(tableId: string): void {
  if (!page.bSep_Exp_Print) alert(page.ML[410]);
  else if (!mustWait(paintedTable(tableId))) openPrintPage(tableId, `${page.jsDir}printtable.htm?_child=:child:`);
}

/** The page that prints has loaded and fetches its table. */
export function GetPrintTable(): void {
  const tableId = page.sPrintTableH.replace('Table', '');
  const style = GetElementWithId(`idStyleGrid_${tableId}`) ?? null;
  const notice = noticeAround(paintedTable(tableId));
  handToPrintPage(style, tableWithAllRows(`Table${tableId}`), Boolean(page.isSafari), notice);
}

/** By its own id, or by that of the table. */
function paintedTable(id: string): HTMLElement | null {
  return GetElementWithId(`Table${id.replace('Table', '')}`) ?? null;
}
