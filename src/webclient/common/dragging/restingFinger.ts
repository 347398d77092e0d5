/** A finger that rests takes what lies below it, as a mouse does at once: a finger that moves straight away scrolls. */

/** In milliseconds; a little later, devices open a menu or mark text. */
const LONGEST_TAP = 400;
/** How far a finger at rest may tremble, in pixels. */
const LONGEST_TREMBLE = 10;

type MouseEventName = 'mousedown' | 'mousemove' | 'mouseup';

/** `rest`: how long, in milliseconds. What is there to be dragged alone needs none. */
export function takeByRestingFinger(area: GlobalEventHandlers, rest = LONGEST_TAP): void {
  let wait: ReturnType<typeof setTimeout> | undefined;
  let start: Touch | undefined;
  let isTaken = false;

  area.addEventListener(
    'touchstart',
    ({ touches }) => {
      clearTimeout(wait);
      start = touches[0];
      if (!start || touches.length > 1) return;
      const finger = start;
      const take = () => {
        isTaken = !tellAsMouse('mousedown', finger); // what can be dragged keeps the press for itself
      };
      if (rest > 0) wait = setTimeout(take, rest);
      else take();
    },
    { passive: true },
  );
  area.addEventListener(
    'touchmove',
    (event) => {
      const [finger] = event.changedTouches;
      if (!finger || !start) return;
      if (isTaken) {
        event.preventDefault();
        tellAsMouse('mousemove', finger);
      } else if (Math.hypot(finger.clientX - start.clientX, finger.clientY - start.clientY) > LONGEST_TREMBLE) {
        clearTimeout(wait);
      }
    },
    { passive: false },
  );
  for (const end of ['touchend', 'touchcancel'] as const)
    area.addEventListener(end, (event) => {
      clearTimeout(wait);
      const [finger] = event.changedTouches;
      if (!isTaken || !finger) return;
      isTaken = false;
      event.preventDefault(); // or the browser would make a click of it
      tellAsMouse('mouseup', finger);
    });
  area.addEventListener('contextmenu', (event) => {
    if (isTaken) event.preventDefault();
  });
}

/** False when somebody took the event for himself. */
function tellAsMouse(name: MouseEventName, { clientX, clientY }: Touch): boolean {
  const below = document.elementFromPoint(clientX, clientY) ?? document.documentElement;
  const options = { bubbles: true, cancelable: true, view: window, clientX, clientY };
  return below.dispatchEvent(new MouseEvent(name, options));
}
