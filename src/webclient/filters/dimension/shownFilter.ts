/** A filter shows what its field holds: in its caption, in the ticks of its list, and to the page in its frame. */
import { page } from '../../../page';
import { fieldWithId, GetElementWithId, textOf } from '../../common/elements';
import { plainText } from '../../common/markup';
import '../../common/texts/table';
import { isExcept, membersNamed } from '../../data/filterText/terms';
import { listsOf } from '../../data/stageState/components';
import { addControl } from '../../stage/choices/openChoices';
import { writeCaption } from '../../stage/filterFrames/caption';
import { filterWithField, termsInField } from '../../stage/synchronisation/dimensionFilter';
import { HideDataDiv } from './dropDownList';
import { colourFrame } from './frame';
import { showTicks } from './shownTicks';
import type { FilterNumber } from './tickBoxes';
import { inWords } from './tickedChoice';

const EXCEPT_COLOUR = '0079F2';

export function showFilter(filter: FilterNumber, field: string): void {
  const filterId = `DIM${filter}`;
  const [term = ''] = termsInField(field);
  const members = membersNamed(term);
  const all = members.length === 0 ? GetElementWithId(`${filterId}_MD_N`)?.innerHTML : '';
  const description = all || (fieldWithId(`Desc${field}`)?.value ?? '');
  showTicks(filter, field);
  writeText(`${filterId}_MD_K`, term);
  writeText(`${filterId}_MD_E`, plainText(description));
  const names = inWords(description, isExcept(term));
  writeCaption(filterId, members.length > 1 ? (page.ML[120] ?? '') : names, names);
  colourFrame(filterId, isExcept(term) ? EXCEPT_COLOUR : textOf(`${filterId}_color`));
}

function writeText(id: string, text: string): void {
  const element = GetElementWithId(id);
  if (element) element.textContent = text;
}

addControl((field) => {
  const filterId = filterWithField(field);
  if (!filterId || page.aMetaFilters[listsOf(filterId)]) return;
  const filter = filterId.slice('DIM'.length);
  HideDataDiv(filter);
  showFilter(filter, field);
});
