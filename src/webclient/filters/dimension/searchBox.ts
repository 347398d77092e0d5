/** The search of a filter whose members stand on the dashboard: a box that opens above them and thins them out. */
import { addActions } from '../../common/actions/allowedCalls';
import { fieldWithId, GetElementWithId } from '../../common/elements';
import { codeOf, ENTER, ESCAPE } from '../../common/inputs/keys';
import { closeFromOutside, endWithoutBoxes } from './openFilter';
import { boxWithId, type FilterNumber, tick } from './tickBoxes';

export function ShowLikeDataDiv(filter: FilterNumber): void {
  showSearch(filter, true);
  if (GetElementWithId(`DIM${filter}`)) closeFromOutside(filter); // else it stands over a list that stays open
  const input = fieldWithId(`LikeInputDiv${filter}`);
  input?.focus();
  if (input instanceof HTMLInputElement) input.select(); // the next search takes the place of the last one
}

export function HideLikeDataDiv(filter: FilterNumber): void {
  showSearch(filter, false);
  endWithoutBoxes(filter);
}

/** The picture that opens the box was clicked, or the one that closes it. */
export function SHLikeDimListClick(filter: FilterNumber): void {
  const { visibility, display } = GetElementWithId(`LikeDataDiv${filter}`)?.style ?? {};
  if (visibility === 'hidden' || display === 'none') ShowLikeDataDiv(filter);
  else HideLikeDataDiv(filter);
}

/** Of the box and the picture that opens it, one is there at a time. */
function showSearch(filter: FilterNumber, isShown: boolean): void {
  const parts: [id: string, isShown: boolean][] = [
    [`LikeDataDiv${filter}`, isShown],
    [`ILFD_${filter}`, !isShown],
  ];
  for (const [id, isPresent] of parts) {
    const { style } = GetElementWithId(id) ?? {};
    if (!style) continue;
    style.display = isPresent ? 'block' : 'none';
    style.visibility = isPresent ? 'visible' : 'hidden';
  }
}

/** Descriptions that begin with the text (1), or contain it (2). */
export function SetCkbLike(filter: FilterNumber, choice: number | string): void {
  const begins = Number(choice) === 1;
  if (!begins && Number(choice) !== 2) return;
  tick(boxWithId(`ckInit${filter}`), begins);
  tick(boxWithId(`ckCont${filter}`), !begins);
}

/** A control's picture under the pointer stands out. */
export function ShowHideDimBtn(picture: HTMLElement, opacity: number | string): void {
  picture.style.opacity = String(opacity);
}

/** Thins out the members of one dimension with every key. */
export function SearchDims(event: KeyboardEvent, inputId: string, filter: FilterNumber): void {
  search(event, inputId, filter, `[id="DDFD_${filter}"] [sDimD]`);
}

const ALWAYS_SHOWN = '_xwshow_';

/**
 * The same in a panel with the members of several dimensions. The names of the dimensions stay. Who shows and hides
 * members there for other reasons knows by the opacity which ones the search leaves out.
 */
export function SearchMultDims(event: KeyboardEvent, inputId: string, panelId: string): void {
  search(event, inputId, panelId, `[id="${panelId}"] li`);
}

function search(event: KeyboardEvent, inputId: string, filter: FilterNumber, entries: string): void {
  const input = fieldWithId(inputId);
  const code = codeOf(event);
  if (code === ENTER) HideLikeDataDiv(filter);
  if (!input || code === ENTER) return;
  if (code === ESCAPE) input.value = '';
  const text = input.value.toLowerCase();
  for (const entry of document.querySelectorAll<HTMLElement>(entries)) {
    const description = entry.getAttribute('sDimD') ?? '';
    const isFound = text === '' || description.includes(text) || description.includes(ALWAYS_SHOWN);
    if (entry.hidden !== isFound && entry.style.opacity) continue;
    entry.hidden = !isFound;
    entry.style.opacity = isFound ? '1' : '0';
  }
}

addActions({ HideLikeDataDiv, SHLikeDimListClick, ShowHideDimBtn });
