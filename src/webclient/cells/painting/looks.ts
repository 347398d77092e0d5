/** Looks that come and go with a value: of an alarm, say. They are taken off before the element gets its next one. */

/** What brings an element back to how it was, in the order of the changes. */
const changes = new WeakMap<HTMLElement, (() => void)[]>();

export function takeOffLooks(element: HTMLElement): void {
  for (const undo of changes.get(element)?.reverse() ?? []) undo();
  changes.delete(element);
}

/** Styles a part of the element, or the element itself. */
export function putOnStyle(
  element: HTMLElement,
  part: HTMLElement,
  properties: Readonly<Record<string, string>>,
): void {
  for (const [name, value] of Object.entries(properties)) {
    const before = part.style.getPropertyValue(name);
    part.style.setProperty(name, value);
    remember(element, () => part.style.setProperty(name, before));
  }
}

export function putOnImage(element: HTMLElement, image: HTMLImageElement, address: string): void {
  const before = image.getAttribute('src') ?? '';
  image.setAttribute('src', address);
  remember(element, () => image.setAttribute('src', before));
}

function remember(element: HTMLElement, undo: () => void): void {
  changes.set(element, [...(changes.get(element) ?? []), undo]);
}
