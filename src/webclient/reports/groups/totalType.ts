/** How a new total is made: it can be the database's own, or the sum of what shows. */
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { isQueried } from '../sectionData';

const DATABASE = 0;
const SUM = 4;

/** `section`: none for the parts around the sections. `isOfGroup`: it is about some of the rows. */
export function newTotalType(section: Section | null, isOfGroup: boolean): number {
  return isOfGroup || (section && isQueried(section)) ? SUM : DATABASE;
}
