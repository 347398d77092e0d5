/** What is ticked in a dimension filter, as a filter text and in words. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { plainText } from '../../common/markup';
import '../../common/texts/table';
import { NO_FILTER } from '../../data/filterText/terms';
import { allBoxOf, boxWithId, type FilterNumber, memberBoxesOf } from './tickBoxes';

export interface TickedChoice {
  filter: string;
  /** The names of the members, in markup as their labels have them. */
  description: string;
}

/**
 * With `isSingle` one member is chosen, and none means nothing. In other lists none means all; where nobody can choose
 * all, there is then no choice. A filter that `isReset` goes back to all members, whatever is ticked.
 */
export function tickedChoice(filter: FilterNumber, isSingle: boolean, isReset: boolean): TickedChoice | undefined {
  const all = allBoxOf(filter);
  const ticked = memberBoxesOf(filter).filter(({ checked }) => checked);
  if (isReset) return everything(filter, all?.value);
  if (!isSingle && all && (all.checked || ticked.length === 0)) return everything(filter, all.value);
  if (!isSingle && ticked.length === 0) return undefined;
  const isExcept = ticked.length > 0 && boxWithId(`ckNOT${filter}`)?.checked === true;
  const members = ticked.map(({ value }) => value).join(' OR ');
  return {
    filter: isExcept ? `[EXCEPT] ${members}` : members,
    description: ticked.map(({ id }) => labelOf(id)).join(', '),
  };
}

function everything(filter: FilterNumber, value = NO_FILTER): TickedChoice {
  const description = labelOf(`DataAll${filter}`) || GetElementWithId(`DIM${filter}_MD_N`)?.innerHTML || '';
  return { filter: value, description };
}

/** "DataF1_3" is the label of the box "Data1_3". */
function labelOf(boxId: string): string {
  return GetElementWithId(boxId.replace('Data', 'DataF'))?.innerHTML ?? '';
}

/** The members that a filter leaves out are told from those that it chooses. */
export function inWords(description: string, isExcept: boolean): string {
  const names = plainText(description);
  const except = page.ML[686] ?? '';
  return isExcept && !names.includes(except) ? `${except} ${names}` : names;
}
