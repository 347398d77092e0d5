/** In a chronological table, members open below an indicator, and close again. */
import { NFT_Indicator } from '../../table/model/codes';
import { keysIn } from '../../table/model/keyList';
import type { cJovrelTableRow } from '../../table/model/row';
import { readDrillLevels } from '../cellClicks/drillLevels';
import { TCClick, TCMenu } from './definedRowMenu';
import type { MenuLevels, RowClick } from './rowDrill';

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
function levelsOf(top: cJovrelTableRow | undefined): MenuLevels {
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
