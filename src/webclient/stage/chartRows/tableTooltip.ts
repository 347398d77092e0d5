/** A table that comes up beside the pointer, over a chart or a map, and shows the group of rows that belongs there. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { getScrollXY } from '../../common/looks/geometry';
import '../../data/stageState/components';
import { isSet, tableSetting } from '../../data/stageState/tableSettings';
import { completeTable, refreshRowsInView } from '../../table/body/longTables/longTables';
import { ShowHideEnlAllTables } from '../linkButtons/tablesAndCharts';

declare module '../../../page' {
  interface PageState {
    /** Hides the table once the pointer has been away for a while. */
    timerTableTooltip: number | undefined;
  }
}

/** In milliseconds. */
const STAYS = 1500;

/** The one that the timer hides. */
let leaving: string | undefined;

/** Right under the pointer the table would take that from the chart, and so go again. */
const BESIDE_POINTER = '8px 0 0 8px';

/** Without the flag the table goes. Its anchor is the chart, or the map with that id; the group ends with this row. */
export function SHTableTooltip(
  event: MouseEvent | null,
  tableId: string,
  group: number | string,
  isShown: boolean | number | string,
  mapId?: string,
): void {
  clearTimeout(page.timerTableTooltip);
  if (leaving !== undefined && leaving !== tableId) HideTableTooltip(leaving); // there is one timer for all
  const block = `D${tableId}`;
  if (!isSet(isShown)) {
    leaving = tableId;
    page.timerTableTooltip = window.setTimeout(() => HideTableTooltip(tableId), STAYS);
    return;
  }
  leaving = undefined;
  page.timerTableTooltip = undefined;
  show(block, false);
  completeTable(`Table${tableId}`);
  showGroup(tableId, Number(group));
  const anchor =
    GetElementWithId(mapId ?? `CHART${tableId}`) ?? GetElementWithId(mapId?.replace('MapReg', 'MAP') ?? '');
  const table = GetElementWithId(block);
  if (!table || !anchor) return;
  const [x, y] = mapId === undefined ? getScrollXY() : [anchor.style.left, anchor.style.top].map(pixels);
  const place = {
    left: `${(event?.clientX ?? 0) + (x ?? 0)}px`,
    top: `${(event?.clientY ?? 0) + (y ?? 0)}px`,
    zIndex: String(pixels(anchor.style.zIndex) + 1),
    margin: BESIDE_POINTER,
  };
  const header = `jovrelTable_${tableId}`;
  for (const part of [block, `${header}_mainDiv`, `${block}_FreezeDims`, `${header}_FreezeDims_mainDiv`]) {
    const element = GetElementWithId(part);
    if (element) Object.assign(element.style, place);
  }
  refreshRowsInView([`Table${tableId}`, `Table${tableId}_FreezeDims`]); // where it stands decides which rows are laid out
  show(block, true);
}

export function HideTableTooltip(tableId: string): void {
  leaving = undefined;
  page.timerTableTooltip = undefined;
  show(`D${tableId}`, false);
}

/** The same for a marker on a map, whose member the table knows. */
export function SHTableTooltipMap(
  event: MouseEvent | null,
  tableId: string,
  member: string | number,
  isShown: boolean | number | string,
  mapId: string,
): void {
  const row = page.oSliderDatesSaved[tableId]?.[member];
  if (row === undefined) console.log(`The table ${tableId} has no row for "${member}".`);
  else SHTableTooltip(event, tableId, row, isShown, mapId);
}

function show(block: string, isShown: boolean): void {
  const visibility = isShown ? 'visible' : 'hidden';
  const element = GetElementWithId(block);
  if (element) element.style.visibility = visibility;
  ShowHideEnlAllTables(block, visibility);
}

/** Its details stand above its subtotal. Frozen columns have rows of their own. */
function showGroup(tableId: string, group: number): void {
  const setting = tableSetting(tableId, 'bShowRowSubtotal');
  const hidesSubtotals = setting !== undefined && !isSet(setting);
  for (const copy of ['', '_FreezeDims']) showGroupIn(`BT${tableId}${copy}`, group, hidesSubtotals);
}

function showGroupIn(body: string, group: number, hidesSubtotals: boolean): void {
  const rows = [...(GetElementWithId(body)?.querySelectorAll<HTMLElement>('[trNoF]') ?? [])];
  /** The group's own level while its details go on. */
  let open: number | undefined;
  for (const row of rows.reverse()) {
    const [number, level] = ['trNoF', 'trLevel'].map((name) => Number(row.getAttribute(name)));
    if (number === undefined || level === undefined) continue;
    if (number === group) open = level;
    else if (open !== undefined && level <= open) open = undefined;
    const isSubtotal = row.getAttribute('trIsSubtotal') === '1';
    row.style.display = open === undefined || (isSubtotal && hidesSubtotals) ? 'none' : 'table-row';
  }
}

/** What is no number counts as 0. */
function pixels(length: string): number {
  return Number.parseInt(length, 10) || 0;
}
