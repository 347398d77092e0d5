/** Layouts: cells beside and above each other, with separators that move. */
import { Cell, type CellOptions } from './cell';
import { create } from './create';
import { Emitter } from './emitter';
import { separatorBetween } from './separator';

/** `{ row: ['a', { col: ['b', 'c'] }] }`: a on the left, b above c on the right. */
export type Split = string | { row: Split[] } | { col: Split[] };

interface LayoutEvents {
  expand(id: string): void;
  collapse(id: string): void;
  /** The user has moved a separator. */
  splitterEnd(): void;
  /** Cells may have another size now. */
  resize(): void;
}

export class Layout extends Emitter<LayoutEvents> {
  private readonly all = new Map<string, Cell>();

  constructor(
    readonly base: HTMLElement,
    split: Split,
    options: Readonly<Record<string, CellOptions>> = {},
  ) {
    super();
    const root = create('div', 'ui-layout', this.build(split, options));
    base.append(root);
    new ResizeObserver(() => this.fit()).observe(root);
  }

  cells(id: string): Cell {
    const cell = this.all.get(id);
    if (!cell) throw new Error(`The layout has no cell ${id}.`);
    return cell;
  }

  forEachCell(run: (cell: Cell) => void): void {
    for (const cell of this.all.values()) run(cell);
  }

  /** Cells fit by themselves; this tells who depends on their size. */
  fit(): void {
    this.emit('resize');
  }

  private build(split: Split, options: Readonly<Record<string, CellOptions>>): HTMLElement {
    if (typeof split === 'string') return this.buildCell(split, options[split]);
    const direction = 'row' in split ? 'row' : 'col';
    const group = create('div', `ui-${direction}`);
    for (const part of 'row' in split ? split.row : split.col) {
      const before = group.lastElementChild as HTMLElement | null;
      const element = this.build(part, options);
      if (before) group.append(separatorBetween(before, element, direction, () => this.emit('splitterEnd')));
      group.append(element);
    }
    return group;
  }

  private buildCell(id: string, options: CellOptions = {}): HTMLElement {
    const cell = new Cell(id, options);
    cell.on('expand', () => this.emit('expand', id));
    cell.on('collapse', () => this.emit('collapse', id));
    this.all.set(id, cell);
    return cell.element;
  }
}
