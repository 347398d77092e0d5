/*
 * Turns a list of field descriptions into rows of named controls and reports by id what people do
 * with them. The constructor builds the rows and keeps each one's parts in a map, which later
 * calls search by id. A choice is a RadioList and the others are inputs, so reading and writing
 * depend on which of the two is found. An id that isn't in the map changes nothing and reads as an
 * empty text or as not ticked.
 */
import { create } from './create';
import { Emitter } from './emitter';
import { RadioList, type RadioRow } from './radioList';

interface Named {
  id: string;
  label: string;
}

export type FormField =
  | { kind: 'line' }
  | (Named & { kind: 'text'; value: string; isNarrow?: boolean })
  | (Named & { kind: 'tick'; isTicked: boolean; isIndented?: boolean })
  | (Named & { kind: 'slider'; value: number; least: number; most: number })
  | (Named & { kind: 'colour' })
  | (Named & { kind: 'choice'; value: string; choices: readonly RadioRow[] });

interface FormEvents {
  /** People have changed this field. */
  change(id: string): void;
  /** A slider moves, and people still hold it. */
  slide(id: string): void;
  /** The field has lost the focus. */
  leave(id: string): void;
}

interface Built {
  row: HTMLElement;
  name: HTMLElement;
  control: HTMLInputElement | RadioList;
}

/** Fields under each other, each with its name. */
export class Form extends Emitter<FormEvents> {
  readonly element = create('div', 'ui-form');
  private readonly fields = new Map<string, Built>();

  constructor(base: HTMLElement, fields: readonly FormField[]) {
    super();
    for (const field of fields) {
      // A line has no id and is not kept in the map, so no later call can reach it.
      if (field.kind === 'line') this.element.append(create('hr', ''));
      else this.add(field);
    }
    base.append(this.element);
  }

  /** Sets it when there is a text. Nobody is told. */
  value(id: string, text?: string): string {
    const control = this.fields.get(id)?.control;
    if (control instanceof RadioList) {
      // A text that is no row's id leaves no row chosen, and the answer is then an empty text.
      if (text !== undefined) control.selected = text;
      return control.selected ?? '';
    }
    // A slider's input brings the text into its range, so the answer can differ from what was set.
    // For a tick field this is not its state, which isTicked reads.
    if (control && text !== undefined) control.value = text;
    return control?.value ?? '';
  }

  isTicked(id: string): boolean {
    return this.input(id)?.checked === true;
  }
  tick(id: string, isTicked: boolean): void {
    const input = this.input(id);
    if (input) input.checked = isTicked;
  }

  enable(id: string): void {
    this.setDisabled(id, false);
  }
  disable(id: string): void {
    this.setDisabled(id, true);
  }

  setShown(id: string, isShown: boolean): void {
    const field = this.fields.get(id);
    if (field) field.row.hidden = !isShown;
  }

  setLabel(id: string, ...content: (Node | string)[]): void {
    this.fields.get(id)?.name.replaceChildren(...content);
  }

  private input(id: string): HTMLInputElement | undefined {
    const control = this.fields.get(id)?.control;
    // A choice counts as no input here, so ticking, enabling and disabling leave it as it is.
    return control instanceof RadioList ? undefined : control;
  }

  private setDisabled(id: string, isDisabled: boolean): void {
    const input = this.input(id);
    if (input) input.disabled = isDisabled;
  }

  private add(field: Exclude<FormField, { kind: 'line' }>): void {
    const built = field.kind === 'choice' ? this.buildChoice(field) : this.buildInput(field);
    this.fields.set(field.id, built);
    this.element.append(built.row);
  }

  private buildChoice({ id, label, value, choices }: Extract<FormField, { kind: 'choice' }>): Built {
    const name = create('span', 'ui-name', label);
    const row = create('div', 'ui-field-choice', name);
    // The list appends itself to the row, which puts it after the name.
    const control = new RadioList(row, label, choices);
    control.selected = value;
    control.on('select', () => this.emit('change', id));
    return { row, name, control };
  }

  private buildInput(field: InputField): Built {
    const { id, kind, label } = field;
    const name = create('span', 'ui-name', label);
    const control = inputOf(field);
    control.id = id;
    control.addEventListener('change', () => this.emit('change', id));
    control.addEventListener('blur', () => this.emit('leave', id));
    // A range input fires "input" while it is dragged and "change" once it is let go, so a pull
    // gives many slides and then a change.
    if (kind === 'slider') control.addEventListener('input', () => this.emit('slide', id));
    // The control lies inside the label, so a press on the name reaches it too. A tick box stands
    // before its name, other controls after it.
    const row = create('label', `ui-field-${kind}`, ...(kind === 'tick' ? [control, name] : [name, control]));
    if (kind === 'tick') row.classList.toggle('ui-indented', field.isIndented === true);
    return { row, name, control };
  }
}

type InputField = Exclude<FormField, { kind: 'line' | 'choice' }>;

function inputOf(field: InputField): HTMLInputElement {
  const input = create('input', '');
  switch (field.kind) {
    case 'text':
      input.classList.toggle('ui-narrow', field.isNarrow === true);
      return Object.assign(input, { type: 'text', value: field.value });
    case 'tick':
      return Object.assign(input, { type: 'checkbox', checked: field.isTicked });
    case 'slider':
      // The order counts: a range input fits its value into the limits it has at that moment, at
      // first 0 to 100. With most at 500, a value of 300 set before max would become 100 and stay
      // there.
      return Object.assign(input, { type: 'range', min: field.least, max: field.most, value: field.value });
    case 'colour':
      return Object.assign(input, { type: 'color' });
  }
}
