/** The bar at the right edge, which people drag to make a page with trees wider or narrower. */
import { page } from '../../../../page';

declare module '../../../../page' {
  interface PageState {
    /** Whether somebody holds the bar. */
    mouseButtonPos: 'up' | 'down';
    /** Where the pointer took it, how wide the trees were then, and where the pointer is by now. */
    curX: number;
    curWidth: number;
    newX: number;
  }
}
page.mouseButtonPos ??= 'up';
page.curX ??= 0;
page.curWidth ??= 0;
page.newX ??= 0;

/** The bar's line, when nobody holds it. While it is held it is wide, so that the pointer stays on it. */
export const LINE_WIDTH = 1;
const HELD_WIDTH = 25;

/** A browser cancels a finger's pull when it takes it for something else. */
const ENDS = ['pointerup', 'pointercancel'] as const;

interface SplitPage {
  /** The width that the trees get when the pointer asks for this one. */
  limit(width: number): number;
  /** Sets the width of the trees, and that of the bar beside them. */
  resize(width: number, barWidth: number): void;
}

export function splitter({ limit, resize }: SplitPage) {
  /** How wide the trees are by now. */
  let width = 0;

  function setPos({ clientX }: MouseEvent): void {
    width = Number.parseFloat(document.getElementById('treeView')?.style.width ?? '') || 0;
    Object.assign(page, { mouseButtonPos: 'down', curX: clientX, curWidth: width });
    markBar(true);
    // A quick pointer leaves the page's body, which hears no more of it.
    addEventListener('pointermove', getPos);
    for (const end of ENDS) addEventListener(end, unsetPos);
    resize(width, HELD_WIDTH);
  }

  /** "out": the pointer leaves the page, which ends a drag that makes it wider. */
  function getPos({ clientX }: MouseEvent, type?: string): void {
    if (page.mouseButtonPos !== 'down') return;
    page.newX = clientX;
    const asked = limit(page.curWidth + clientX - page.curX);
    const isWider = asked > width;
    if (asked === width) return;
    width = asked;
    resize(width, HELD_WIDTH);
    if (isWider && type === 'out') unsetPos();
  }

  function unsetPos(): void {
    if (page.mouseButtonPos !== 'down') return;
    Object.assign(page, { mouseButtonPos: 'up', curX: 0, curWidth: 0, newX: 0 });
    removeEventListener('pointermove', getPos);
    for (const end of ENDS) removeEventListener(end, unsetPos);
    markBar(false);
    resize(width, LINE_WIDTH);
  }

  // The server's markup tells of the mouse alone.
  addEventListener('pointerdown', (event) => {
    if (event.pointerType !== 'mouse' && (event.target as Element).id === 'splitterBar') setPos(event);
  });
  return { setPos, getPos, unsetPos };
}

/** The style sheet makes a held bar wide. */
function markBar(isHeld: boolean): void {
  document.getElementById('splitterBar')?.classList.toggle('held', isHeld);
}
