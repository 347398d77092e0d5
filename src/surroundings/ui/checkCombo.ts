import { create } from './create';
import { Emitter } from './emitter';

interface ComboEvents {
  /** Somebody ticks or unticks a choice. */
  change(value: string, isTicked: boolean): void;
  close(): void;
}

/** Several choices in one control: a button that says what is chosen, and a list with a box to tick for each. */
export class CheckCombo extends Emitter<ComboEvents> {
  private readonly button = create('button', 'ui-combo');
  private readonly list = create('div', 'ui-choices');
  private readonly boxes: HTMLInputElement[];
  private readonly name: string;

  /** Takes the place of a list of choices, and its width. Those with the attribute `checked` are ticked. */
  constructor(choices: HTMLSelectElement) {
    super();
    this.name = choices.ariaLabel ?? '';
    this.boxes = Array.from(choices.options, (option) => this.addChoice(option));
    this.list.popover = 'auto';
    this.button.type = 'button';
    this.button.popoverTargetElement = this.list;
    this.button.style.width = choices.style.width;
    this.list.addEventListener('beforetoggle', (event) => event.newState === 'open' && this.placeList());
    this.list.addEventListener('toggle', (event) => event.newState === 'closed' && this.emit('close'));
    choices.hidden = true;
    choices.after(this.button, this.list);
  }

  /** What the button says. */
  set text(text: string) {
    this.button.textContent = text;
    this.button.ariaLabel = `${this.name}: ${text}`;
  }

  /** The ticked choices, by their values. */
  get checked(): string[] {
    return this.boxes.filter(({ checked }) => checked).map(({ value }) => value);
  }
  set checked(values: readonly string[]) {
    for (const box of this.boxes) box.checked = values.includes(box.value);
  }

  private addChoice(option: HTMLOptionElement): HTMLInputElement {
    const box = create('input', '');
    Object.assign(box, { type: 'checkbox', value: option.value, checked: option.getAttribute('checked') === '1' });
    box.addEventListener('change', () => this.emit('change', box.value, box.checked));
    this.list.append(create('label', '', box, option.text));
    return box;
  }

  /** Below the button or, where that has less room, above it. */
  private placeList(): void {
    const { left, top, bottom, width } = this.button.getBoundingClientRect();
    const isBelow = innerHeight - bottom >= top;
    Object.assign(this.list.style, {
      left: `${left}px`,
      minWidth: `${width}px`,
      top: isBelow ? `${bottom}px` : 'auto',
      bottom: isBelow ? 'auto' : `${innerHeight - top}px`,
      maxHeight: `${(isBelow ? innerHeight - bottom : top) - 16}px`,
    });
  }
}
