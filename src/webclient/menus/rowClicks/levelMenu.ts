import { page } from '../../../page';
import { openMenu } from '../../common/menus/entries';
import type { Key } from '../../data/catalogue/cubes';
import '../clickState';
import { drillEntries } from '../drillMenu/groupedDimensions';

/** The dimensions that may be offered, and those that the row shows already. */
export type RowLevels = readonly [offered?: readonly Key[], used?: readonly Key[]];

interface ClickedRow {
  event: Event | null;
  cube: Key;
  levels: RowLevels;
  /** By it, the server knows the row, or several of them. */
  rowText: string;
  drillsAtOnce: boolean;
}

/** For pages that put the menu of a row together themselves: the client adds nothing to its keys and labels. */
export function DDRowKeys<List>(list: List, _rowText?: string): List {
  return list;
}
export { DDRowKeys as DDRowDescs };

/** Asks by which dimension to go on, unless the table has settled that. */
export function askForLevel(
  { event, cube, levels: [offered = [], used = []], rowText, drillsAtOnce }: ClickedRow,
  drill: (level: Key) => void,
): void {
  Object.assign(page, { EASCube: cube, EASMD: rowText });
  const [next] = offered;
  if (drillsAtOnce && next) {
    drill(next);
    return;
  }
  page.aDimsDD = used;
  const entries = drillEntries(offered, cube);
  page.aDimsDD = null;
  if (entries.length === 0) return;
  openMenu(event, entries, drill);
  event?.stopPropagation(); // the row itself may open on a click
}
