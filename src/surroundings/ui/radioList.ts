/*
 * Shows rows with a radio button each and tells listeners when people choose one. The checked
 * state of the inputs is the only record of the choice: the getter looks for it and the setter
 * writes it to each row. Setting it from code fires no change event, so select comes only from
 * people.
 */
import { create } from './create';
import { Emitter } from './emitter';

export interface RadioRow {
  id: string;
  label: string;
  picture?: string;
}

interface RadioListEvents {
  /** People have chosen this row. */
  select(id: string): void;
}

let lists = 0;

/** Rows under each other, of which one is chosen. */
export class RadioList extends Emitter<RadioListEvents> {
  readonly element = create('div', 'ui-radio-list');
  private readonly rows = new Map<string, { row: HTMLElement; choice: HTMLInputElement }>();
  /**
   * Radio buttons of one name exclude each other, so each list needs a name of its own.
   */
  private readonly group = `radioList_${++lists}`;

  constructor(base: HTMLElement, label: string, rows: readonly RadioRow[]) {
    super();
    Object.assign(this.element, { role: 'radiogroup', ariaLabel: label });
    for (const row of rows) this.add(row);
    base.append(this.element);
  }

  get selected(): string | undefined {
    for (const [id, { choice }] of this.rows) if (choice.checked) return id;
    return undefined;
  }
  /** Nobody is told. */
  set selected(id: string | undefined) {
    // With undefined or an unknown id, no row stays chosen.
    for (const [each, { choice }] of this.rows) choice.checked = each === id;
  }

  /** For what stands in a row besides. */
  row(id: string): HTMLElement | undefined {
    return this.rows.get(id)?.row;
  }

  private add({ id, label, picture }: RadioRow): void {
    const choice = create('input', '');
    Object.assign(choice, { type: 'radio', name: this.group, value: id });
    choice.addEventListener('change', () => this.emit('select', id));
    const name = create('label', '', choice);
    if (picture) name.append(Object.assign(new Image(), { src: picture, alt: '' }));
    name.append(label);
    const row = create('div', '', name);
    row.id = id;
    this.rows.set(id, { row, choice });
    this.element.append(row);
  }
}
