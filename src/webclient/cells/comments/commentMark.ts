/** A small mark in the corner of a value that people have written about. */
import { attempt } from '../../common/attempt';
import { GetElementWithId } from '../../common/elements';
import { hideComment, showCommentAutomatic } from './popUp';

/** Takes the ids of value cells, joined by ",". */
export function cellComments(cellIds = ''): void {
  for (const id of cellIds.split(',')) attempt({ cellComments: () => markComments(id.trim()) });
}

function markComments(id: string): void {
  const cell = GetElementWithId(id);
  const value = GetElementWithId(`${id}_VId`);
  if (!cell || !value) return;
  const icon = GetElementWithId(`${id}_comments`);
  if (value.getAttribute('comment') && showsComments(value)) {
    if (icon) icon.style.display = 'inline';
    else cell.append(newIcon(cell, value));
    if (hasCommentPicture(value)) value.style.backgroundImage = '';
  } else if (icon) {
    const trend = GetElementWithId(`${id}_Trend`);
    if (trend && hasCommentPicture(trend)) trend.style.backgroundImage = 'none';
    icon.style.display = 'none';
  }
}

/** Pointing at the value does. */
function showsComments({ outerHTML }: HTMLElement): boolean {
  return outerHTML.includes('showCommentAutomatic') && outerHTML.includes('hideComment()');
}

function hasCommentPicture(element: HTMLElement): boolean {
  return element.style.backgroundImage.includes('comment.gif');
}

function newIcon(cell: HTMLElement, value: HTMLElement): HTMLElement {
  const icon = document.createElement('div');
  icon.id = `${cell.id}_comments`;
  const left = Number.parseInt(getComputedStyle(cell).width, 10) - 10;
  icon.style.cssText = `position:absolute;top:1px;left:${left}px;width:16px;height:16px;z-index:999;cursor:pointer;display:inherit;
    background:url("../../images/comment.gif") no-repeat`;
  icon.className = 'commentMark';
  const show = (event: MouseEvent) => showCommentAutomatic(value.id, -1, -1, '', event);
  let isTapped = false;
  icon.addEventListener('mouseover', show);
  icon.addEventListener('mouseout', () => isTapped || hideComment());
  // After a tap the browser's pointer leaves at once. The comment stays until the next touch.
  icon.addEventListener('click', (event) => {
    if (event.pointerType !== 'touch') return;
    event.stopPropagation();
    show(event);
    isTapped = true;
    const end = () => {
      isTapped = false;
      hideComment();
    };
    document.addEventListener('pointerdown', end, { once: true, capture: true });
  });
  return icon;
}
