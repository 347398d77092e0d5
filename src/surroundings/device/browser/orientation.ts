/** The angle that phones give; desktop browsers know none. */
export const orientation = (): number => (innerWidth < innerHeight ? 0 : 90);

/** Gives a page what phones have: the angle, and below the shell page the event when it changes. */
export function provideOrientation(angle: () => number): boolean {
  if ('orientation' in window) return false;
  Object.defineProperty(window, 'orientation', { get: angle });
  return true;
}

export function listenToOrientation(changed: () => void): void {
  addEventListener('orientationchange', changed);
  if (!provideOrientation(orientation)) return;
  let last = orientation();
  addEventListener('resize', () => {
    if (last === orientation()) return;
    last = orientation();
    for (const page of withFrames(window)) page.dispatchEvent(new Event('orientationchange'));
  });
}

function withFrames(page: Window): Window[] {
  return [page, ...Array.from({ length: page.length }, (_, at) => withFrames(page[at] as Window)).flat()];
}
