import { page } from '../../page';
import { sameKey } from '../common/values/sameKey';
import type { Key } from '../data/catalogue/cubes';
import { NOT_REQUESTED } from '../table/model/arrival';
import { tableWithId } from '../table/model/tablesOfPage';
import './declaration/declaring';

/**
 * Lets a table's data serve all cells that they can. To be called before the cells ask for data of their own.
 *
 * @param sUniqueDims the table's dimensions, "1,2"
 * @param sUniqueInds the indicators that the table asks for anyway, "11,12"
 * @returns the indicators that it has to ask for besides
 */
export function getKeysCellFill(
  indexCompID: string,
  nCubeKey: Key,
  sUniqueDims: string,
  sUniqueInds: string,
  nPeriodKey: Key,
  dFechaIni: string,
  dFechaFin: string,
): string {
  const table = tableWithId(indexCompID);
  if (!table) return '';
  const dimensions = new Set(['', '0', ...sUniqueDims.split(',')]);
  const asked = new Set(sUniqueInds.split(',').map(Number));
  const more = new Set<number>();
  for (const [place, cell] of page.aCells.entries()) {
    const isPlain = !cell.sAttributes && !cell.bMustCalcSubs && !cell.bLastPeriod && !cell.bAdvanced;
    const isSamePeriod =
      sameKey(cell.PeriodKey, nPeriodKey) && sameKey(cell.InitialDate, dFechaIni) && sameKey(cell.FinalDate, dFechaFin);
    const isServed = sameKey(cell.nCube, nCubeKey) && cell.Levels.split(',').every((key) => dimensions.has(key));
    if (cell.nDataFromGJD !== NOT_REQUESTED || !isPlain || !isSamePeriod || !isServed) continue;
    cell.compID = indexCompID;
    table.aGJDCompsId[`cellp_${place}`] = place;
    const indicator = Number.parseInt(String(cell.nIndicator), 10);
    if (!asked.has(indicator)) more.add(indicator);
  }
  return [...more].join();
}
