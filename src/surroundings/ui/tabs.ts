import { Cell } from './cell';
import { create } from './create';
import { Emitter } from './emitter';

interface TabsEvents {
  /** People have pressed a tab, which may have shown before. */
  click(id: string): void;
  /** The cells may have another size now. */
  resize(): void;
}

export interface TabsOptions {
  /** The page has its own way to choose a tab. What is behind keeps its size, as dashboards measure themselves. */
  isUnnamed?: boolean;
}

interface Tab {
  button: HTMLButtonElement;
  cell: Cell;
}

const STEPS: Partial<Record<string, number>> = { ArrowLeft: -1, ArrowRight: 1 };

/** A row of names. Behind each is a cell, one of which shows. */
export class Tabs extends Emitter<TabsEvents> {
  readonly element: HTMLElement;
  private readonly names = create('div', 'ui-tab-names');
  private readonly tabs = new Map<string, Tab>();
  private shown: string | null = null;

  constructor(base: HTMLElement, { isUnnamed = false }: TabsOptions = {}) {
    super();
    this.names.hidden = isUnnamed;
    this.names.role = 'tablist';
    this.names.addEventListener('keydown', (event) => this.moveBy(STEPS[event.key] ?? 0));
    this.element = create('div', 'ui-tabs', this.names);
    base.append(this.element);
  }

  /** The first one shows at once. */
  add(id: string, label: string): Cell {
    const button = create('button', '', label);
    Object.assign(button, { id, type: 'button', role: 'tab' });
    button.addEventListener('click', () => {
      this.activate(id);
      this.emit('click', id);
    });
    const cell = new Cell(id, {});
    Object.assign(cell.element, { role: 'tabpanel', ariaLabel: label });
    this.tabs.set(id, { button, cell });
    this.names.append(button);
    this.element.append(cell.element);
    this.activate(this.shown ?? id);
    return cell;
  }

  /** The first of the others shows instead. */
  close(id: string): void {
    const tab = this.tabs.get(id);
    tab?.button.remove();
    tab?.cell.element.remove();
    this.tabs.delete(id);
    const [first] = this.tabs.keys();
    if (this.shown === id && first !== undefined) this.activate(first);
  }

  /** Cells fit by themselves; this tells who depends on their size. */
  fit(): void {
    this.emit('resize');
  }

  ids(): string[] {
    return [...this.tabs.keys()];
  }

  cells(id: string): Cell | undefined {
    return this.tabs.get(id)?.cell;
  }

  /** The id of the tab that shows. */
  get active(): string | null {
    return this.shown;
  }

  activate(id: string): void {
    if (!this.tabs.has(id)) return;
    this.shown = id;
    for (const [each, { button, cell }] of this.tabs) {
      const isShown = each === id;
      button.ariaSelected = String(isShown);
      button.tabIndex = isShown ? 0 : -1;
      cell.element.hidden = !isShown;
    }
  }

  private moveBy(step: number): void {
    const ids = this.ids();
    const next = ids[(ids.indexOf(this.shown ?? '') + step + ids.length) % ids.length];
    if (step === 0 || next === undefined) return;
    const button = this.tabs.get(next)?.button;
    button?.click();
    button?.focus();
  }
}
