const followed = new WeakSet<Element>();

/** Images come later than the cells that they are in, and may make these larger. Those that come together count as one. */
export function fitAfterImages(rows: Element | null, refit: () => void): void {
  if (!rows || followed.has(rows)) return;
  followed.add(rows);
  let isAwaited = false;
  const whenLoaded = () => {
    if (isAwaited) return;
    isAwaited = true;
    requestAnimationFrame(() => {
      isAwaited = false;
      if (rows.isConnected) refit();
    });
  };
  rows.addEventListener('load', whenLoaded, { capture: true });
}
