/** The menus of the rows of a chronological table: of indicators, which open into members, and of calculations. */
import { page, type StagePage } from '../../../page';
import { choice, openMenu, SEPARATOR } from '../../common/menus/entries';
import { hasDesignerScripts } from '../../common/pageKind';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import '../../data/stageState/userValues';
import { commandTable } from '../../stage/tableCommands/commandsForServer';
import { aimAt } from '../../stage/tableCommands/target';
import { isRowNeeded } from '../../table/calculation/formulas/neededParts';
import * as codes from '../../table/model/codes';
import type { RowId } from '../../table/model/ids';
import { tableWithId } from '../../table/model/tablesOfPage';
import '../clickState';
import { SetFilter } from '../columnDialogs/filter';
import { drillEntries } from '../drillMenu/groupedDimensions';
import { menuTarget, setMenuTarget } from '../menuTarget';
import { colAction } from './columnActions';
import { showRowProperties } from './designerProperties';

const stage = window as unknown as StagePage;

/** What a person does with the row itself. */
const OF_ROW: readonly Key[] = ['RowTitle', 'HideRow', 'DelRow'];

/** The row can be opened; any other row shows members, and can be closed. */
const CLOSED = 1;

/** `drillText` tells the server which row it is. */
export function rowIndTCMenu(
  event: MouseEvent,
  typeCode: number | string,
  id: RowId,
  stateCode: number | string,
  cube: Key,
  lists: readonly [offered?: readonly Key[], ...others: unknown[]] | null,
  drillText: string,
  tableId: string,
): void {
  if (page.gbExpress) return;
  const type = Number(typeCode);
  const state = Number(stateCode);
  aimAt(tableId);
  page.EASCube = cube;
  if (hasDesignerScripts() && (type === codes.NFT_Indicator || type === codes.NFT_Dimension)) {
    showIndicatorProperties(type, id, tableId);
    return;
  }
  setMenuTarget({ type, id, tableId });
  page.nColAction2 = id;
  const { ML } = page;
  if (state === CLOSED) page.EASMD = drillText;
  const drilling = state === CLOSED ? drillEntries(lists?.[0] ?? [], cube) : [choice('Colapse', ML[236])];
  const entries = [{ title: ML[121], entries: drilling }, SEPARATOR, choice('RowTitle', ML[769])];
  entries.push(choice('RowFilter', ML[108], false, !filterOf(id)), SEPARATOR);
  entries.push(...hideOrRemove(id, tableId));
  openMenu(event, entries, TCIndDD);
}

export function TCIndDD(key: Key): void {
  const { id, tableId } = menuTarget();
  if (key === 'Colapse') commandTable(tableId, 'Colapse', String(page.nColAction2));
  else if (key === 'RowFilter') editFilter(id);
  else if (Number(key) > 0) commandTable(tableId, 'DrillDown', `${key}_XWSep_${page.EASMD}`);
  else if (OF_ROW.includes(key)) colAction(key);
}

function editFilter(id: Key): void {
  const filter = filterOf(id);
  if (filter) SetFilter(id, filter, 'RowFilter', page.EASCube);
}

export function rowMenuTC(event: MouseEvent, typeCode: number | string, id: RowId, tableId: string): void {
  const type = Number(typeCode);
  setMenuTarget({ type, id, tableId });
  if (type !== codes.NFT_Calculated) return;
  if (hasDesignerScripts()) {
    showRowProperties({ type, id, tableId });
    return;
  }
  const { ML } = page;
  const entries = [choice('RowTitle', ML[769]), choice('CalcRow', ML[79]), SEPARATOR];
  entries.push(...hideOrRemove(id, tableId));
  openMenu(event, entries, colAction);
}

function hideOrRemove(id: RowId, tableId: string) {
  const { ML } = page;
  const table = tableWithId(tableId);
  const hide = choice('HideRow', ML[277]);
  return table && isRowNeeded(table, id) ? [hide] : [hide, choice('DelRow', ML[97])];
}

/** The designer knows the filters of rows. */
function filterOf(id: Key): string | undefined {
  return stage.aCompsInfo?.FILTER?.[`Row${id}`];
}

/** Members belong to the indicator that they stand under. */
function showIndicatorProperties(type: number, id: RowId, tableId: string): void {
  const rows = tableWithId(tableId)?.aRows;
  const clicked = rows?.[id];
  const parent = type === codes.NFT_Dimension ? rows?.[clicked?.nParentId ?? -1] : undefined;
  const { nType, nId, nKey } = parent ?? { nType: type, nId: id, nKey: clicked?.nKey };
  showRowProperties({ type: nType, id: nId, tableId }, nKey ?? '');
}
