/**
 * A finger that rests on what is laid out, a dashboard or a report, asks for a menu, as the right button does. Browsers
 * don't all tell of that, and none does where the press could also move a component.
 */
import { page } from '../../../page';
import { hasStrayed } from '../layout/pointer';
import '../layout/selectionState';

/** In milliseconds. */
const LONG_PRESS = 500;

export function offerMenusToFingers(): void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let finger: Touch | undefined;
  let hasAsked = false;

  const ask = ({ target, clientX, clientY }: Touch) => {
    hasAsked = true;
    page.bRightClick = true; // until the finger goes, it moves nothing
    const place = { button: 2, view: window, clientX, clientY };
    target.dispatchEvent(new MouseEvent('contextmenu', { bubbles: true, cancelable: true, ...place }));
  };
  const listen = <Name extends keyof DocumentEventMap>(name: Name, react: (event: DocumentEventMap[Name]) => void) =>
    document.addEventListener(name, react, { capture: true, passive: false });

  listen('touchstart', ({ touches }) => {
    clearTimeout(timer);
    hasAsked = false;
    const [first, second] = touches;
    finger = second ? undefined : first;
    if (finger && isOnLayout(finger)) timer = setTimeout(ask, LONG_PRESS, finger);
  });
  listen('touchmove', (event) => {
    const [moved] = event.changedTouches;
    if (!finger || !moved) return;
    const [from, to] = [finger, moved].map(({ clientX, clientY }) => ({ x: clientX, y: clientY }));
    if (from && to && hasStrayed(event, from, to)) clearTimeout(timer);
  });
  for (const end of ['touchend', 'touchcancel'] as const)
    listen(end, (event) => {
      clearTimeout(timer);
      if (hasAsked && event.cancelable) event.preventDefault(); // a click would close the menu
    });
  listen('contextmenu', (event) => {
    clearTimeout(timer);
    if (!hasAsked || !event.isTrusted) return;
    event.preventDefault(); // the browser tells of the same press
    event.stopPropagation();
  });
}

function isOnLayout({ target }: Touch): boolean {
  return target instanceof Element && target.closest('#DivDash, .reportLayout') !== null;
}
