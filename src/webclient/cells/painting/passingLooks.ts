/** Looks that come and go with a value. They are taken off before the element gets its next one. */
export class Looks {
  /** What brings an element back to how it was, in the order of the changes. */
  private readonly changes = new WeakMap<HTMLElement, (() => void)[]>();

  takeOff(element: HTMLElement): void {
    for (const undo of this.changes.get(element)?.reverse() ?? []) undo();
    this.changes.delete(element);
  }

  /** Styles a part of the element, or the element itself. */
  putOnStyle(element: HTMLElement, part: HTMLElement, properties: Readonly<Record<string, string>>): void {
    for (const [name, value] of Object.entries(properties)) {
      const before = part.style.getPropertyValue(name);
      part.style.setProperty(name, value);
      this.remember(element, () => part.style.setProperty(name, before));
    }
  }

  putOnImage(element: HTMLElement, image: HTMLImageElement, address: string): void {
    const before = image.getAttribute('src') ?? '';
    image.setAttribute('src', address);
    this.remember(element, () => image.setAttribute('src', before));
  }

  private remember(element: HTMLElement, undo: () => void): void {
    this.changes.set(element, [...(this.changes.get(element) ?? []), undo]);
  }
}

/** Of the value itself: its alarm, or how it has changed. */
export const valueLooks = new Looks();
/** Of conditions over several values. They lie over those of the value. */
export const conditionalLooks = new Looks();

export function takeOffLooks(element: HTMLElement): void {
  conditionalLooks.takeOff(element);
  valueLooks.takeOff(element);
}
