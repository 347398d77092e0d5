/** Printing one table of a dashboard. */
import { page } from '../../../page';
import { componentOf } from '../../common/components/componentIds';
import { mustWait, noticeAround } from '../../common/components/componentMarks';
import '../../common/dragging/pointer';
import { GetElementWithId } from '../../common/elements';
import { handToPrintPage, openPrintPage } from '../../common/looks/printedTable';
import '../../common/texts/table';
import '../../data/stageState/userValues';
import { variantsOf } from '../../stage/tableVariants/variants';
import { tableWithAllRows } from '../../table/body/longTables/longTables';

/**
 * Takes 'TD3' as well as 'TableTD3'. The wait is checked on the copy that is shown, before a
 * window opens, so a table that still waits for data opens none.
 */
export function ShowInPrintFormat(id: string): void {
  const tableId = shownInPlaceOf(id.replace('Table', ''));
  if (!page.bSep_Exp_Print) alert(page.ML[410]);
  else if (!mustWait(paintedTable(tableId))) openPrintPage(tableId, `${page.jsDir}printtable.htm?_child=:child:`);
}

/** The page that prints has loaded and fetches its table. */
export function GetPrintTable(): void {
  const tableId = page.sPrintTableH.replace('Table', '');
  // A copy such as TD3_3_2_0_11 can lack a style of its own. Then the style of its component TD3
  // serves, and null goes out if that is missing too.
  const style = GetElementWithId(`idStyleGrid_${tableId}`) ?? GetElementWithId(`idStyleGrid_${componentOf(tableId)}`);
  const notice = noticeAround(paintedTable(tableId));
  handToPrintPage(style ?? null, tableWithAllRows(`Table${tableId}`), Boolean(page.isSafari), notice);
}

/** A table that shows another indicator or dimension has given its place to a copy. */
function shownInPlaceOf(tableId: string): string {
  // The first copy that exists and is visible wins, otherwise the id stays. Without
  // visibilityProperty, a copy with visibility:hidden would count as shown.
  const copies = variantsOf(tableId).map((variant) => `${tableId}_${variant}`);
  return copies.find((id) => paintedTable(id)?.checkVisibility({ visibilityProperty: true })) ?? tableId;
}

function paintedTable(tableId: string): HTMLElement | null {
  return GetElementWithId(`Table${tableId}`) ?? null;
}
