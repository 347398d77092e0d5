/**
 * Enter and the space bar press what has the focus. The click has a place, below the element: menus and calendars open
 * where their button is.
 */
const PRESSED = ':is(button, [role="button"], [onclick], [data-onclick]):not(a[href], input, select, textarea)';
const CELL = '[role="grid"] :is(td, th)';
const IN_CELL = ':is([onclick], [data-onclick], a[href], button, input)';

export function pressFocused(event: KeyboardEvent): void {
  const { key, target, altKey, ctrlKey, metaKey, shiftKey } = event;
  if (event.defaultPrevented || altKey || ctrlKey || metaKey || shiftKey || (key !== 'Enter' && key !== ' ')) return;
  const pressed = pressedBy(target as HTMLElement);
  if (!pressed) return;
  event.preventDefault();
  if (!event.repeat) pressAt(pressed);
}

/** A cell without an action of its own stands for the control in it. */
function pressedBy(focused: HTMLElement): HTMLElement | null {
  if (focused.matches(PRESSED)) return focused;
  return focused.matches(CELL) ? (focused.querySelector<HTMLElement>(IN_CELL) ?? focused) : null;
}

function pressAt(element: HTMLElement): void {
  const { left, bottom } = element.getBoundingClientRect();
  const { defaultView: view } = element.ownerDocument;
  const place = { clientX: Math.max(left, 0), clientY: Math.max(bottom, 0) };
  element.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true, composed: true, view, ...place }));
}
