/** The choice of a dimension filter may be what is left out. This counts from the next time that the filter is applied. */
import { addActions } from '../../common/actions/allowedCalls';
import { checkInDashEditionMode } from './dropDownList';
import { isExcept, showExcept } from './exceptState';
import { boxWithId, type FilterNumber } from './tickBoxes';

/** In a list that drops down: 1 takes the members themselves, anything else leaves them out. */
export function set_except(filter: FilterNumber, choice: number | string): void {
  if (!checkInDashEditionMode(filter)) showExcept(filter, Number(choice) !== 1);
}

/** In a list that stands on the dashboard: changes from one to the other. */
export function checkDimListExcept(filter: FilterNumber): void {
  if (boxWithId(`ckNOT${filter}`)) showExcept(filter, !isExcept(filter));
}

addActions({ checkDimListExcept, set_except });
