/**
 * What drops down from a filter, its list or its search, closes by a click beside it, by Escape, and when another filter
 * opens. What was ticked in it counts only with its OK.
 */
import { runClickOf } from '../../common/actions/painted';
import { GetElementWithId } from '../../common/elements';
import { whenTurnedAway } from '../../common/keyboard/turningAway';
import { moveInList, rowsOf } from './listKeyboard';
import { showTicks } from './shownTicks';
import type { FilterNumber } from './tickBoxes';

let open: FilterNumber | undefined;
/** The click that opens it is on its way to the page. */
let opening: Event | undefined;
let stopWatching = () => {};

export function closeFromOutside(filter: FilterNumber): void {
  if (open !== undefined && String(open) !== String(filter)) close();
  open = filter;
  opening = window.event;
  takeFocus(filter);
  document.addEventListener('click', closeByClick);
  document.addEventListener('keydown', answerKey);
  stopWatching();
  stopWatching = whenTurnedAway(close);
  markAsOpen(true);
}

/** Keys went to the filter's frame. In a list they begin at what is ticked; a search gives the focus to its field. */
function takeFocus(filter: FilterNumber): void {
  if (document.activeElement instanceof HTMLIFrameElement) document.activeElement.blur();
  const list = GetElementWithId(`DataDiv${filter}`);
  const row = list?.querySelector<HTMLElement>('.memberRows input:checked:not([hidden])') ?? rowsOf(list)[0];
  row?.focus();
  list?.scrollIntoView({ block: 'nearest' }); // its buttons stand at its end
}

/** What closes gives the focus back to the filter. */
export function leave(filter: FilterNumber, box: HTMLElement | null): void {
  if (!box?.contains(document.activeElement)) return;
  const frame = GetElementWithId(`DIM${filter}`);
  const button = frame instanceof HTMLIFrameElement && frame.contentDocument?.getElementById('mybutton');
  if (button) button.focus();
}

/** A closed box takes no room: a narrow page would scroll to it. */
export function hideBox({ style }: HTMLElement): void {
  Object.assign(style, { visibility: 'hidden', display: 'none' });
}

function close(): void {
  for (const box of boxes()) {
    if (open !== undefined) leave(open, box);
    hideBox(box);
  }
  if (open !== undefined) showTicks(open);
  end();
}

/** One of the filter's own buttons has closed its list or its search. */
export function endWithoutBoxes(filter: FilterNumber): void {
  if (String(open) === String(filter) && !boxes().some(({ style }) => style.visibility === 'visible')) end();
}

function end(): void {
  markAsOpen(false);
  open = undefined;
  stopWatching();
  document.removeEventListener('click', closeByClick);
  document.removeEventListener('keydown', answerKey);
}

/** The style sheet keeps fingers from the page behind it, but not from the filter's own buttons. */
function markAsOpen(isOpen: boolean): void {
  document.body.toggleAttribute('data-list', isOpen);
  GetElementWithId(`DIM${open}`)?.classList.toggle('ofOpenList', isOpen);
}

function closeByClick(click: Event): void {
  const path = click.composedPath();
  if (click !== opening && !boxes().some((box) => path.includes(box))) close();
}

function answerKey(event: KeyboardEvent): void {
  const list = GetElementWithId(`DataDiv${open}`);
  if (event.key === 'Escape') close();
  else if (list?.contains(event.target as Node)) moveInList(list, event, apply);
}

function apply(): void {
  const done = GetElementWithId(`DIMOk${open}`);
  if (done) runClickOf(done);
}

function boxes(): HTMLElement[] {
  return [`DataDiv${open}`, `LikeDataDiv${open}`].flatMap((id) => GetElementWithId(id) ?? []);
}
