/** What the text of a clicked value tells the menus: its indicator, and the dimensions that it is fixed in. */
import { page } from '../../../page';
import { isSet } from '../../common/values/flags';
import type { Key } from '../../data/catalogue/cubes';
import '../../data/catalogue/users';
import { readClickedValue } from '../../data/clickedValue';
import { targetTable } from '../../stage/tableCommands/target';
import '../clickState';
import { dimensionsShown } from '../tableContents';

/** Texts with fewer parts stand for rows. */
const PARTS_OF_VALUE = 8;

function isValue(text: string): boolean {
  return text.split('|').length >= PARTS_OF_VALUE;
}

/** None for one of another cube than the table's. */
export function getMDIndicator(value = ''): number {
  const indicator = isValue(value) ? Number.parseInt(readClickedValue(value).indicator, 10) : -1;
  return Number.isNaN(indicator) ? -1 : indicator;
}

export function getMDLevels(value: string): number[] {
  if (!value) return [];
  const levels = isValue(value)
    ? readClickedValue(value).levels.split(',')
    : (page.aDimsDD ?? dimensionsShown(targetTable()));
  return [...new Set(levels.map((key) => Number.parseInt(String(key), 10)))].filter((key) => key > 0);
}

/** Whether the cube has sums ready for values by all these dimensions. */
export function isInAggregation(cube: Key, levels: readonly Key[]): boolean {
  if (!isSet(page.aUse_Agregation[cube]) || levels.length === 0) return false;
  return (page.aAGDims[cube] ?? []).some((sums) => {
    const ready = new Set(sums.map(Number));
    return levels.every((level) => ready.has(Number(level)));
  });
}

/** How the person is restricted to a part of the hierarchies of the clicked cube; 0 for not at all. */
export function getHierarUserCube(): number {
  return Number(page.aComCubeUserHier?.[page.EASCube] ?? 0);
}
