/** Tells which data a section shows. */
import { page } from '../../../page';
import type { SectionNode } from '../../../surroundings/reportLayout/sections/section';
import { tell } from '../../common/dialogs/tell';
import '../../common/texts/table';
import { getAttributeName } from '../../data/catalogue/attributes';
import { getDimensionName } from '../../data/catalogue/dimensionNames';
import { getPeriodDescription } from '../../data/periods/description';
import { keysIn } from '../../table/model/keyList';
import { reportPage } from '../reportPage';
import type { ContainerChoice } from './target';

export const parameters: Readonly<Record<string, ContainerChoice>> = {
  FILTERSEC: ({ section }) => section && tell(describe(section.divSection)),
};

function describe({ cubekey, subtype, filter, levels, bUseFF }: SectionNode): string {
  const [, , period = '', start = '', end = ''] = page.arrParamRep.split(',');
  const nameOf = subtype === reportPage.JovrelCube ? getDimensionName : getAttributeName;
  const filtered = filter ? keysIn(levels).map((key) => nameOf(key, cubekey)) : [];
  const { 83: periodTitle, 654: filterTitle, 245: none } = page.ML;
  const dates = getPeriodDescription(cubekey, period, bUseFF ? end : start, end);
  return `${periodTitle}: ${dates}\n${filterTitle}: ${filtered.join(', ') || filter || none}`;
}
