/** In a chronological table, members open below an indicator, and close again. */
import { page } from '../../../page';
import { addActions } from '../../common/actions/allowedCalls';
import { call } from '../../common/attempt';
import { choice, openMenu } from '../../common/menus/entries';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import { isSet } from '../../data/stageState/tableSettings';
import '../../data/stageState/userValues';
import { aimAt } from '../../stage/tableCommands/target';
import { NFT_Indicator } from '../../table/model/codes';
import { keysIn } from '../../table/model/keyList';
import type { cJovrelTableRow } from '../../table/model/row';
import { readDrillLevels } from '../cellClicks/drillLevels';
import '../clickState';
import { askForLevel, type RowLevels } from './levelMenu';
import { checkPreLoadedRows } from './preloadedRows';
import type { RowClick } from './rowDrill';

addActions({ TCClick });

declare module '../../../page' {
  interface PageState {
    /** What was to be done with the open row that was clicked last: a command and its value. */
    sOption: string;
    sNewValue: string;
  }
}
page.sOption ??= '';
page.sNewValue ??= '';

export function drillIntoDefinedRow({ event, table, tableId, rows }: RowClick): void {
  const row = rows.at(-1);
  const own = row && table.aRows[row.nRowId];
  if (!row || (own?.bPreLoaded && own.nNumDims === row.nLevel)) return;
  const top = table.aRows[table._GetRowFirstParent(row.nRowId)];
  const child = table._getChildRowId(row.nRowId);
  if (child !== -1) {
    TCClick(event, tableId, 'Colapse', child);
    return;
  }
  const cube = top && top.nCubeKey !== -1 ? top.nCubeKey : table.nCubeKey;
  const drillsAtOnce = own !== undefined && levelsIn(own.sDrillDownKeys).length > 0;
  TCMenu(event, cube, levelsOf(top), `${row.nRowId}_XWSep_`, tableId, '', drillsAtOnce);
}

/** An indicator may name the dimensions that it can be drilled into. */
function levelsOf(top: cJovrelTableRow | undefined): RowLevels {
  if (!top) return [[], []];
  const used = levelsIn(top.sLevels);
  const allowed = top.nType === NFT_Indicator ? levelsIn(top.sAllowedDims) : [];
  const [, ...later] = levelsIn(top.sDrillDownKeys).filter((key) => allowed.includes(key) && !used.includes(key));
  const [candidates = []] = readDrillLevels(top.aEASMD[0]).offered;
  const offered = candidates.filter((key) => {
    const level = String(key);
    return !used.includes(level) && (allowed.length === 0 || (allowed.includes(level) && !later.includes(level)));
  });
  return [offered, used];
}

function levelsIn(list: string): string[] {
  return keysIn(list).filter((key) => key !== '0' && key !== '-1');
}

/** The name of the row is for readers of the drill texts. */
export function TCMenu(
  event: Event | null,
  cube: Key,
  levels: RowLevels,
  rowText: string,
  tableId: string,
  _name: string,
  isSettled: number | boolean,
): void {
  if (page.gbExpress || !checkPreLoadedRows(event)) return;
  aimAt(tableId);
  const drillsAtOnce = isSet(isSettled) && levels[0]?.length === 1;
  askForLevel({ event, cube, levels, rowText, drillsAtOnce }, (level) => TCDD(level));
}

/** By the chosen dimension, into the row that was clicked last. */
export function TCDD(level: Key): void {
  if (Number(level) > 0) call(window, { EASParams: ['DrillDown', `${level}_XWSep_${page.EASMD}`] });
}

/** Closes an open row at once. Any other command asks first. */
export function TCClick(event: Event | null, tableId: string, word: string, value: Key): void {
  if (page.gbExpress || !checkPreLoadedRows(event)) return;
  aimAt(tableId);
  Object.assign(page, { sOption: word, sNewValue: String(value) });
  if (word === 'Colapse') TCMenuEvent();
  else openMenu(event, [choice(1, page.ML[236])], TCMenuEvent);
}

export function TCMenuEvent(_key?: Key): void {
  if (page.sOption) call(window, { EASParams: [page.sOption, page.sNewValue] });
}
