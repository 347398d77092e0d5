/** The columns that the pivots of a section make, by the names of their members: "North 2024". */
import { page } from '../../../page';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import '../../common/texts/table';
import { SetPivColValues } from '../../stage/cellPictures/pivotMembers';
import '../menuState';
import '../pivots/pivotMembers';

/** Adds one for each choice of a member from every dimension, the first varying slowest. */
export function SetPivColNames(
  level: number,
  levels: number,
  prefix: string,
  members: readonly (readonly string[])[],
): void {
  SetPivColValues(level, levels, prefix, ' ', members, page.aColsPivsNams);
}

/** None for a section without pivots. Their members may still be on their way. */
export function pivotColumnsOf({ divSection }: Section): string | undefined {
  const dimensions = page.sPivotsSections[divSection.id] ?? [];
  page.aColsPivsNams = [];
  if (dimensions.length === 0) return undefined;
  SetPivColNames(0, dimensions.length, '', page.aDimsPivsNSections[divSection.id] ?? []);
  const total = divSection.bShowPivotTotal ? `_*_${page.ML[106]}` : '';
  return page.aColsPivsNams.join('_*_') + total;
}
