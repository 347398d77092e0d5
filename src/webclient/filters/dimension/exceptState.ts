/** Whether the choice of a dimension filter is what is left out, and the pictures that show it. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import '../../stage/lifeCycle/thisStage';
import { boxWithId, type FilterNumber, tick } from './tickBoxes';

export function isExcept(filter: FilterNumber): boolean {
  return boxWithId(`ckNOT${filter}`)?.checked ?? false;
}

/** A list that drops down has a picture for each state, one that stands on the dashboard has one that changes. */
export function showExcept(filter: FilterNumber, isOn: boolean): void {
  tick(boxWithId(`ckNOT${filter}`), isOn);
  show(`DIMEXC${filter}`, isOn);
  show(`DIMEXCN${filter}`, !isOn);
  const picture = GetElementWithId(`IckNOT${filter}`);
  if (picture instanceof HTMLImageElement) picture.src = pictureOf(isOn);
}

function pictureOf(isOn: boolean): string {
  return `${page.jsDir}images/${isOn ? 'dimlistexcept' : 'dimlistnoexcept'}.png`;
}

/** Both pictures are loaded with the page: the server may be gone when a click needs the other one. */
const loaded: HTMLImageElement[] = [];
addEventListener('load', () => {
  if (!document.querySelector('img[id^="IckNOT"]')) return;
  for (const isOn of [true, false]) loaded.push(Object.assign(new Image(), { src: pictureOf(isOn) }));
});

/** The picture goes on hiding with the list around it. */
function show(id: string, isShown: boolean): void {
  const picture = GetElementWithId(id);
  if (picture) Object.assign(picture.style, { display: isShown ? '' : 'none', visibility: '' });
}
