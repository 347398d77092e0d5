import { create } from './create';
import { Emitter } from './emitter';

export interface ToolbarButton {
  /** By which it is enabled, and told apart when it is pressed. */
  id: string;
  /** Without a picture, it is written on the button. */
  label: string;
  picture?: string;
  /** A line stands before it. */
  beginsGroup?: boolean;
}

interface ToolbarEvents {
  click(id: string): void;
}

/** A row of buttons. */
export class Toolbar extends Emitter<ToolbarEvents> {
  readonly element = create('div', 'ui-toolbar');
  private readonly buttons = new Map<string, HTMLButtonElement>();

  constructor(base: HTMLElement, buttons: readonly ToolbarButton[]) {
    super();
    this.element.role = 'toolbar';
    this.element.append(...buttons.map((button) => this.build(button)));
    base.append(this.element);
  }

  enableItem(id: string): void {
    this.setEnabled(id, true);
  }
  disableItem(id: string): void {
    this.setEnabled(id, false);
  }
  isEnabled(id: string): boolean {
    const button = this.buttons.get(id);
    return button !== undefined && button.ariaDisabled !== 'true';
  }

  /** The button itself, for what opens below it. */
  item(id: string): HTMLButtonElement | undefined {
    return this.buttons.get(id);
  }

  /** The keyboard stays on a button that waits for what it has begun. */
  private setEnabled(id: string, isEnabled: boolean): void {
    const button = this.buttons.get(id);
    if (button) button.ariaDisabled = String(!isEnabled);
  }

  private build({ id, label, picture, beginsGroup = false }: ToolbarButton): HTMLElement {
    const button = create('button', beginsGroup ? 'ui-group' : '', label);
    button.type = 'button';
    if (picture) {
      const image = new Image();
      Object.assign(image, { src: picture, alt: '' });
      button.prepend(image);
    }
    button.addEventListener('click', () => this.isEnabled(id) && this.emit('click', id));
    this.buttons.set(id, button);
    return button;
  }
}
