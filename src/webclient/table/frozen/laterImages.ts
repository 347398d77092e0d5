const followed = new WeakSet<Element>();

/**
 * Images come later than the cells that they are in, and may make these larger, or else leave a name there. Those that come
 * together count as one.
 */
export function fitAfterImages(rows: Element | null, refit: () => void): void {
  if (!rows || followed.has(rows)) return;
  followed.add(rows);
  let isDue = false;
  const fitNext = () => {
    if (isDue) return;
    isDue = true;
    requestAnimationFrame(() => {
      isDue = false;
      if (rows.isConnected) refit();
    });
  };
  for (const event of ['load', 'error']) rows.addEventListener(event, fitNext, { capture: true });
}
