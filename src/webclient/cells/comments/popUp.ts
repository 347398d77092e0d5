/** What people have said about a value, beside the pointer; or what a filter has chosen. */
import { page } from '../../../page';
import { addActions } from '../../common/actions/allowedCalls';
import { GetElementWithId } from '../../common/elements';
import '../../common/menus/settings';
import '../../common/texts/table';
import { commentLines, headLine } from './lines';
import { placeBeside } from './placing';
import { readComments } from './storedComments';

/** Away from the pointer. */
const DISTANCE = 5;

/** The page's element for it. Positions of -1 are those of the pointer. */
export function showCommentAutomatic(elementId: string, x: number, y: number, kind: string, event?: MouseEvent): void {
  const comment = GetElementWithId(elementId)?.getAttribute('comment');
  const holder = GetElementWithId('inputValueComment');
  if (!comment || !holder || page.jovrelRootMenu?.isOpen) return;
  const left = (Number(x) === -1 ? (event?.clientX ?? 0) : Number(x)) + DISTANCE;
  const top = (Number(y) === -1 ? (event?.clientY ?? 0) : Number(y)) + DISTANCE;
  if (kind === 'filter') {
    fill(holder, [headLine(page.ML[108]), filterText(comment)]);
    holder.style.width = 'auto';
    placeBeside(holder, left, top + DISTANCE);
    return;
  }
  if (elementId.includes('CELL')) page.bShowHeaderComms = true;
  const comments = readComments(comment);
  const known = comments.filter((each) => each !== undefined);
  if (known.length === 0 || known.length < comments.length) return;
  fill(holder, known.flatMap(commentLines));
  holder.style.width = '200px';
  placeBeside(holder, left, top);
}

export function hideComment(): void {
  const popUp = GetElementWithId('DivComment');
  const holder = GetElementWithId('inputValueComment');
  if (!popUp || !holder) return;
  holder.replaceChildren();
  holder.style.visibility = 'hidden';
}

addActions({ hideComment, showCommentAutomatic });

function fill(holder: HTMLElement, lines: readonly HTMLElement[]): void {
  const popUp = document.createElement('div');
  popUp.id = 'DivComment';
  popUp.style.overflowWrap = 'anywhere'; // addresses and such are wider than it
  popUp.append(...lines);
  holder.replaceChildren(popUp);
  // Pages hide it either way.
  Object.assign(holder.style, { height: 'auto', display: 'block', visibility: 'visible' });
}

function filterText(text: string): HTMLElement {
  const element = document.createElement('div');
  element.className = 'commentText';
  element.style.cssText = 'background-color:white;color:navy;font-weight:bold;font-size:12px';
  element.textContent = text;
  return element;
}
