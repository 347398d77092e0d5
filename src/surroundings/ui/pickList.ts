import { create } from './create';
import { Emitter } from './emitter';

interface PickListEvents {
  /** People want this row, by a double click or the Enter key. */
  pick(id: string): void;
}

const STEPS: Partial<Record<string, 'previousElementSibling' | 'nextElementSibling'>> = {
  ArrowUp: 'previousElementSibling',
  ArrowDown: 'nextElementSibling',
};

/** Rows that people mark by a press, as many as they like. */
export class PickList extends Emitter<PickListEvents> {
  readonly element = create('ul', 'ui-pick-list');
  private readonly rows = new Map<string, HTMLElement>();
  private sought = '';
  /** The row with the focus has gone, and others come at once: the first of them gets it. */
  private awaitsFocus = false;
  /** The Tab key leads here; the arrows go on. */
  private stop: HTMLElement | undefined;

  constructor(id: string, label: string) {
    super();
    Object.assign(this.element, { id, role: 'listbox', ariaMultiSelectable: 'true', ariaLabel: label });
  }

  add(id: string, ...content: (Node | string)[]): void {
    const row = create('li', '', ...content);
    Object.assign(row, { role: 'option', ariaSelected: 'false', tabIndex: -1 });
    row.draggable = true;
    const mark = () => {
      row.ariaSelected = String(row.ariaSelected !== 'true');
    };
    row.addEventListener('click', mark);
    row.addEventListener('dblclick', () => this.emit('pick', id));
    row.addEventListener('keydown', (event) => {
      const direction = STEPS[event.key];
      if (event.key === ' ') mark();
      else if (event.key === 'Enter') this.emit('pick', id);
      else if (direction) this.moveFocus(row, direction);
      else return;
      event.preventDefault();
    });
    this.rows.set(id, row);
    this.element.append(row);
    this.showIfSought(row);
    if (row.hidden) return;
    if (!this.stop || this.stop.hidden) this.stopAt(row);
    if (this.awaitsFocus) row.focus();
    this.awaitsFocus = false;
  }

  remove(id: string): void {
    const row = this.rows.get(id);
    const hadFocus = row === document.activeElement;
    this.rows.delete(id);
    row?.remove();
    if (row === this.stop) this.stopAt(this.firstShown());
    if (hadFocus) this.stop?.focus();
  }

  clear(): void {
    this.awaitsFocus = this.element.contains(document.activeElement);
    queueMicrotask(() => {
      this.awaitsFocus = false;
    });
    this.rows.clear();
    this.stop = undefined;
    this.element.replaceChildren();
  }

  has(id: string): boolean {
    return this.rows.has(id);
  }

  /** In the order of the rows. */
  ids(): string[] {
    return [...this.rows.keys()];
  }

  marked(): string[] {
    return this.ids().filter((id) => this.rows.get(id)?.ariaSelected === 'true');
  }

  /** What people drag when they pull at this row: all that is marked, unless the row itself isn't. */
  draggedBy(row: EventTarget | null): string[] {
    const [pulled] = [...this.rows].find(([, element]) => element === row) ?? [];
    if (pulled === undefined) return [];
    const marked = this.marked();
    return marked.includes(pulled) ? marked : [pulled];
  }

  /** Only rows with this text show, also of those that come later. Nobody picks what they don't see. */
  search(text: string): void {
    this.sought = text.trim().toLocaleLowerCase();
    for (const row of this.rows.values()) this.showIfSought(row);
    if (!this.stop || this.stop.hidden) this.stopAt(this.firstShown());
  }

  private showIfSought(row: HTMLElement): void {
    row.hidden = !row.textContent.toLocaleLowerCase().includes(this.sought);
    if (row.hidden) row.ariaSelected = 'false';
  }

  private firstShown(): HTMLElement | undefined {
    return [...this.rows.values()].find(({ hidden }) => !hidden);
  }

  private stopAt(row: HTMLElement | undefined): void {
    if (this.stop) this.stop.tabIndex = -1;
    if (row) row.tabIndex = 0;
    this.stop = row;
  }

  private moveFocus(from: HTMLElement, direction: 'previousElementSibling' | 'nextElementSibling'): void {
    let next = from[direction] as HTMLElement | null;
    while (next?.hidden) next = next[direction] as HTMLElement | null;
    if (!next) return;
    this.stopAt(next);
    next.focus();
  }
}
