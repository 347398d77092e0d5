/** What is ticked in a list counts only with its OK. Closed in any other way, the list shows again what the field holds. */
import { fieldWithId, GetElementWithId } from '../../common/elements';
import { isExcept, membersNamed } from '../../data/filterText/terms';
import { fieldOfFilter, termsInField } from '../../stage/synchronisation/dimensionFilter';
import { isExcept as isExceptShown, showExcept } from './exceptState';
import { checkDimListValues } from './permanentList';
import { allBoxOf, type FilterNumber, memberBoxesOf, tick } from './tickBoxes';

export function showTicks(filter: FilterNumber, field = fieldOfFilter(`DIM${filter}`)): void {
  if (!fieldWithId(field)) return;
  const [term = ''] = termsInField(field);
  const members = new Set(membersNamed(term));
  const boxes = memberBoxesOf(filter);
  if (!GetElementWithId(`IAFD_${filter}`)) {
    for (const box of boxes) tick(box, members.has(box.value));
    tick(allBoxOf(filter), members.size === 0);
  } else if (boxes.some((box) => box.checked !== members.has(box.value))) {
    checkDimListValues(`DataAll${filter}`);
    for (const box of boxes) if (members.has(box.value)) checkDimListValues(box.id);
  }
  if (isExcept(term) !== isExceptShown(filter)) showExcept(filter, isExcept(term));
}
