/** Where elements lie on their pages. */

export function getElementPosX(element: Element): number {
  return element.getBoundingClientRect().left + (element.ownerDocument.defaultView?.scrollX ?? 0);
}

export function getElementPosY(element: Element): number {
  return element.getBoundingClientRect().top + (element.ownerDocument.defaultView?.scrollY ?? 0);
}

/** Whether the element covers a point of its page. The edges themselves are outside, and so is all that is hidden. */
export function doesElementContainsPoint(element: HTMLElement | null, x: number, y: number): boolean {
  if (!element || element.id === 'popupFrame' || element.style.visibility === 'hidden') return false;
  const { width, height } = element.getBoundingClientRect();
  const left = getElementPosX(element);
  const top = getElementPosY(element);
  return left < x && x < left + width && top < y && y < top + height;
}

/** The frame of this page that shows the element. */
export function findIFrameForElement(element: Element): HTMLIFrameElement | null {
  const frames = [...document.querySelectorAll('iframe')];
  return frames.find(({ contentDocument }) => contentDocument === element.ownerDocument) ?? null;
}
