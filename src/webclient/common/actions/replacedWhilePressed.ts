/**
 * An answer of the server's may replace a button, a row or a region while somebody presses it. The browser then makes no
 * click when the mouse lets go (a finger's does arrive), so it is made here, for what has taken its place.
 */
export function keepPressesIn(document: Document): void {
  let pressed: { element: Element; name: string | undefined } | undefined;
  const begin = ({ button, target }: MouseEvent) => {
    pressed = button === 0 && isElement(target) ? { element: target, name: nameOf(target) } : undefined;
  };
  const end = (event: MouseEvent) => {
    const { target } = event;
    const { element, name } = pressed ?? {};
    pressed = undefined;
    if (event.button !== 0 || !name || element?.isConnected || !isElement(target)) return;
    if (nameOf(target) === name) target.dispatchEvent(new MouseEvent('click', event));
  };
  document.addEventListener('mousedown', begin, true);
  document.addEventListener('mouseup', end, true);
}

/** Also of a frame without scripts, whose elements are none of this window's. */
function isElement(target: EventTarget | null): target is Element {
  return target !== null && 'closest' in target;
}

/**
 * What stays the same when it is painted for another month; rows may change places, so theirs belongs to it. Nothing for
 * what can't be told from its neighbours, such as the bars of a chart, and for menus and dialogs: what comes after them
 * asks something else, in the same words.
 */
function nameOf(element: Element): string | undefined {
  if (element.closest('dialog, [role=dialog], [role=menu]')) return undefined;
  const cell = element.closest('td, th');
  const valueInRow = cell?.closest('tr')?.querySelector('td[id]');
  const button = element.closest<HTMLElement>('button, a, [role=button]');
  // A cell may hold several buttons, and a button a whole table.
  const inCell = button && !button.contains(cell) ? button : undefined;
  const own = (inCell ?? element).id || [inCell?.title, cell?.id || element.textContent].join(' ');
  const name = [own, valueInRow?.id].join(' ').replaceAll(/_XWF_[\d-]*/g, '');
  return name.trim() || undefined;
}
