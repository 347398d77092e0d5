/** The area of a tree, and what happens in it. */
import { page } from '../../../../page';
import { type Point, pointerPosition, registerEvent } from '../../../common/dragging/pointer';
import { takeByRestingFinger } from '../../../common/dragging/restingFinger';
import { isControlInName, nodeOf } from './elementNodes';
import { moveByKey } from './keyboard';
import type { JovrelTree } from './tree';

/** In pixels: a finger that travels farther scrolls or drags. */
const LONGEST_TAP_TRAVEL = 10;

interface Place {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** Puts the area where the script that makes the tree stands or, once the page has loaded, at its end. */
export function containerOf(tree: JovrelTree, place: Place, scrollsSideways: boolean): HTMLElement {
  const area = document.createElement('div');
  area.id = `jovrel_tree_div_${tree.id}`;
  area.className = 'treeBody';
  area.role = 'tree';
  area.style.position = 'absolute';
  for (const [side, pixels] of Object.entries(place)) area.style.setProperty(side, `${pixels}px`);
  if (page.nAddTopTree > 0) {
    const space = document.createElement('div');
    space.style.height = `${page.nAddTopTree}px`;
    area.append(space);
  }
  if (!scrollsSideways) area.addEventListener('scroll', () => area.scrollTo({ left: 0 }));
  listen(tree, area);
  const script = document.currentScript;
  if (script?.parentElement?.closest('body')) script.before(area);
  else document.body.append(area);
  return area;
}

function listen(tree: JovrelTree, area: HTMLElement): void {
  let pressed: HTMLElement | null = null;
  let start: Point = { x: 0, y: 0 };
  registerEvent(
    'mousedown',
    (event) => {
      pressed = 'button' in event && event.button !== 0 ? null : labelAt(tree, event);
      if (!pressed) return;
      start = pointerPosition(event);
      tree.handleMouseDown(event, pressed);
      tree.handleDragStart(event, pressed);
    },
    area,
  );
  registerEvent(
    'mouseup',
    (event) => {
      const label = labelAt(tree, event);
      // All of a touch is told to the element on which it began, wherever the finger has gone.
      const hasLeft = 'changedTouches' in event && distance(start, pointerPosition(event)) > LONGEST_TAP_TRAVEL;
      if (label && label === pressed && !hasLeft) tree.handleMouseUp(event, label);
      pressed = null;
    },
    area,
  );
  if (!page.bTouchEvt) takeByRestingFinger(area);
  area.addEventListener('click', (event) => {
    const target = event.target as HTMLElement;
    const node = nodeOf(tree, target);
    if (target.matches('.treeExpander') && node) {
      if (event.detail !== 2) tree.updateTree(node.id); // a double click opens it, too
    } else if (target instanceof HTMLInputElement) tree.onclick(event, target);
  });
  area.addEventListener('focusin', (event) => {
    const label = nodeOf(tree, event.target as Element)?.label;
    if (label) tree.moveTabStop(label);
  });
  area.addEventListener('keydown', (event) => moveByKey(tree, event));
}

/**
 * The name that was pressed. Where whole rows light up, the rest of a row counts as its name. Fields and buttons keep
 * their own clicks.
 */
function labelAt(tree: JovrelTree, { target }: Event): HTMLElement | null {
  const element = target as Element;
  if (isControlInName(element)) return null;
  const isBesideName = tree.porc100 && !element.closest('input, .treeExpander, [role="button"]');
  return element.closest<HTMLElement>('.treeLabel') ?? (isBesideName ? (nodeOf(tree, element)?.label ?? null) : null);
}

function distance(from: Point, to: Point): number {
  return Math.hypot(to.x - from.x, to.y - from.y);
}
