/** The choice of a dimension filter may be what is left out. This counts from the next time that the filter is applied. */
import { page } from '../../../page';
import { addActions } from '../../common/actions/allowedCalls';
import { GetElementWithId } from '../../common/elements';
import '../../stage/lifeCycle/thisStage';
import { checkInDashEditionMode } from './dropDownList';
import { boxWithId, type FilterNumber, tick } from './tickBoxes';

/** In a list that drops down: 1 takes the members themselves, anything else leaves them out. */
export function set_except(filter: FilterNumber, choice: number | string): void {
  if (checkInDashEditionMode(filter)) return;
  const isExcept = Number(choice) !== 1;
  tick(boxWithId(`ckNOT${filter}`), isExcept);
  show(`DIMEXC${filter}`, isExcept);
  show(`DIMEXCN${filter}`, !isExcept);
}

/** In a list that stands on the dashboard: changes from one to the other. */
export function checkDimListExcept(filter: FilterNumber): void {
  const except = boxWithId(`ckNOT${filter}`);
  if (!except) return;
  except.checked = !except.checked;
  const picture = GetElementWithId(`IckNOT${filter}`);
  if (picture instanceof HTMLImageElement) picture.src = pictureOf(except.checked);
}

function pictureOf(isExcept: boolean): string {
  return `${page.jsDir}images/${isExcept ? 'dimlistexcept' : 'dimlistnoexcept'}.png`;
}

/** Both pictures are loaded with the page: the server may be gone when a click needs the other one. */
const loaded: HTMLImageElement[] = [];
addEventListener('load', () => {
  if (!document.querySelector('img[id^="IckNOT"]')) return;
  for (const isExcept of [true, false]) loaded.push(Object.assign(new Image(), { src: pictureOf(isExcept) }));
});

/** The picture goes on hiding with the list around it. */
function show(id: string, isShown: boolean): void {
  const picture = GetElementWithId(id);
  if (picture) Object.assign(picture.style, { display: isShown ? '' : 'none', visibility: '' });
}

addActions({ checkDimListExcept, set_except });
