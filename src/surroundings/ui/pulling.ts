/**
 * Lets a mouse, finger or pen pull something by a handle, also across frames. `begin` runs when the handle is taken and
 * gives back what follows the pointer.
 */
export function pullBy(handle: HTMLElement, begin: () => (x: number, y: number) => void, end?: () => void): void {
  handle.style.touchAction = 'none';
  handle.addEventListener('pointerdown', (taken) => {
    if (taken.button !== 0 || (taken.target as Element).closest('button')) return;
    const follow = begin();
    const moved = (event: PointerEvent) => follow(event.clientX - taken.clientX, event.clientY - taken.clientY);
    const released = () => {
      handle.removeEventListener('pointermove', moved);
      end?.();
    };
    handle.setPointerCapture(taken.pointerId);
    handle.addEventListener('pointermove', moved);
    handle.addEventListener('lostpointercapture', released, { once: true });
  });
}
