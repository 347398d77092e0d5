/** The bar at the right edge, which people drag to make a page with trees wider or narrower. */
import { page } from '../../../../page';

declare module '../../../../page' {
  interface PageState {
    /** "down" while somebody holds the bar. */
    mouseButtonPos: 'up' | 'down';
  }
}
page.mouseButtonPos ??= 'up';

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
  /** Where the drag began, and how wide the trees are by now. */
  let drag: { pointer: number; widthBefore: number; width: number } | undefined;

  function setPos({ clientX }: MouseEvent): void {
    const width = Number.parseFloat(document.getElementById('treeView')?.style.width ?? '') || 0;
    drag = { pointer: clientX, widthBefore: width, width };
    markBar(true);
    // A quick pointer leaves the page's body, which hears no more of it.
    addEventListener('pointermove', getPos);
    for (const end of ENDS) addEventListener(end, unsetPos);
    resize(width, HELD_WIDTH);
  }

  /** "out": the pointer leaves the page, which ends a drag that makes it wider. */
  function getPos({ clientX }: MouseEvent, type?: string): void {
    if (!drag) return;
    const width = limit(drag.widthBefore + clientX - drag.pointer);
    const isWider = width > drag.width;
    if (width === drag.width) return;
    drag.width = width;
    resize(width, HELD_WIDTH);
    if (isWider && type === 'out') unsetPos();
  }

  function unsetPos(): void {
    if (!drag) return;
    const { width } = drag;
    drag = undefined;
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
  page.mouseButtonPos = isHeld ? 'down' : 'up';
  document.getElementById('splitterBar')?.classList.toggle('held', isHeld);
}
