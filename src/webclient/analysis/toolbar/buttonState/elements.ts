/** What can be set on a button, in whichever document it stands. */

/** A picture has the flag only once a script has set it, and until then what the markup says. */
export function isDisabled(button: Element): boolean {
  return Boolean(Reflect.get(button, 'disabled') ?? button.hasAttribute('disabled'));
}

/** Pictures can be buttons too. */
export function setDisabled(button: HTMLElement, isOff: boolean): void {
  Object.assign(button, { disabled: isOff });
  button.toggleAttribute('disabled', isOff);
  button.style.cursor = isOff ? 'default' : 'pointer';
}

/** Buttons with a caption have their picture behind it. */
export function setPicture(button: HTMLElement, file: string): void {
  if (button.localName === 'input') button.style.backgroundImage = `url(images/${file})`;
  else setSource(button, file);
}

/** For buttons that are pictures themselves, in an input as well. One with a caption shows only what is behind that. */
export function setSource(button: HTMLElement, file: string): void {
  Object.assign(button, { src: `images/${file}` });
  if (button.getAttribute('type') === 'button') button.style.backgroundImage = `url(images/${file})`;
}

/** Changes what stands on a button. */
export function fSetValueItemTB(owner: Document | null | undefined, id: string, caption: string): void {
  const button = owner?.getElementById(id);
  if (button) Object.assign(button, { value: caption });
}
