/** Tells which data a section shows. */
import { page } from '../../../page';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { tell } from '../../common/dialogs/tell';
import '../../common/texts/table';
import { getPeriodDescription } from '../../data/periods/description';
import { keysIn } from '../../table/model/keyList';
import { cubeWith, dimensionNameIn, isOfCube } from '../sectionData';
import type { ContainerChoice } from './target';

export const parameters: Readonly<Record<string, ContainerChoice>> = {
  FILTERSEC: ({ section }) => section && tell(describe(section)),
};

function describe(section: Section): string {
  // With bUseFF the end of the period also takes the place of its start, so the description covers
  // the end alone.
  const { cubekey, filter, levels, bUseFF } = section.divSection;
  // The first two of the comma-separated values are skipped: 'a,b,M,1,3' gives period 'M', start
  // '1' and end '3'. Missing ones become empty texts.
  const [, , period = '', start = '', end = ''] = page.arrParamRep.split(',');
  const filtered = filter ? keysIn(levels).map((key) => dimensionNameIn(section, key)) : [];
  const { 83: periodTitle, 654: filterTitle, 245: none } = page.ML;
  // Concepts have no periods of their own: they go by those of the report.
  const dates = getPeriodDescription(isOfCube(section) ? cubekey : cubeWith(period), period, bUseFF ? end : start, end);
  // The names of the filtered dimensions go first; if the list is empty, the filter itself is
  // shown, and without a filter the text for none.
  return `${periodTitle}: ${dates}\n${filterTitle}: ${filtered.join(', ') || filter || none}`;
}
