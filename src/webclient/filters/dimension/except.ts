/** The choice of a dimension filter may be what is left out. This counts from the next time that the filter is applied. */
import { page } from '../../../page';
import { addActions } from '../../common/actions/table';
import { GetElementWithId } from '../../common/elements';
import '../../stage/lifeCycle/thisStage';
import { setPresence } from '../../stage/linkButtons/visibility';
import { checkInDashEditionMode } from './dropDownList';
import { boxWithId, type FilterNumber, tick } from './members';

/** In a list that drops down: 1 takes the members themselves, anything else leaves them out. */
export function set_except(filter: FilterNumber, choice: number | string): void {
  if (checkInDashEditionMode(filter)) return;
  const isExcept = Number(choice) !== 1;
  tick(boxWithId(`ckNOT${filter}`), isExcept);
  setPresence(isExcept ? 'visible' : 'hidden', [`DIMEXC${filter}`]);
  setPresence(isExcept ? 'hidden' : 'visible', [`DIMEXCN${filter}`]);
}

/** In a list that stands on the dashboard: changes from one to the other. */
export function checkDimListExcept(filter: FilterNumber): void {
  const except = boxWithId(`ckNOT${filter}`);
  if (!except) return;
  except.checked = !except.checked;
  const picture = GetElementWithId(`IckNOT${filter}`);
  const name = except.checked ? 'dimlistexcept' : 'dimlistnoexcept';
  if (picture instanceof HTMLImageElement) picture.src = `${page.jsDir}images/${name}.png`;
}

addActions({ checkDimListExcept, set_except });
