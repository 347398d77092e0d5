/** A box that opens below a button, until something else is pressed. */
import { create } from './create';

export class Popup {
  visible = false;
  private readonly element: HTMLElement;
  private anchor: HTMLElement | null = null;

  constructor(content: HTMLElement) {
    this.element = create('div', 'ui-popup', content);
    this.element.popover = 'manual';
    document.body.append(this.element);
    // A press on the button itself is its own affair: it may close the box.
    document.addEventListener('pointerdown', ({ target }) => {
      const inside = [this.element, this.anchor].some((part) => part?.contains(target as Node));
      if (!inside) this.hide();
    });
    window.addEventListener('blur', () => document.activeElement instanceof HTMLIFrameElement && this.hide());
    this.element.addEventListener('keydown', ({ key }) => {
      if (key === 'Escape') this.hide();
    });
  }

  show(anchor: HTMLElement): void {
    this.anchor = anchor;
    this.visible = true;
    this.element.showPopover();
    const { left, bottom } = anchor.getBoundingClientRect();
    const furthest = innerWidth - this.element.offsetWidth;
    Object.assign(this.element.style, { left: `${Math.max(0, Math.min(left, furthest))}px`, top: `${bottom}px` });
    this.element.querySelector('button')?.focus();
  }

  /** Who goes on by keyboard does so from the button. */
  hide(): void {
    const hadFocus = this.element.contains(document.activeElement);
    this.visible = false;
    this.element.hidePopover();
    if (hadFocus) this.anchor?.focus();
  }
}
