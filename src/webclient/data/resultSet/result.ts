import { type AlarmTarget, oJovrelData } from './cell';
import { Column } from './column';

/** A row of a result set. Its cells are made when somebody asks for them. */
export class oJovrelDataRows<Alarm = AlarmTarget> {
  /** The data hold at least one of the row's values. */
  bData = false;
  private cells: oJovrelData<Alarm>[] | undefined;

  constructor(private readonly makeCells: () => oJovrelData<Alarm>[] = () => []) {}

  get Data(): oJovrelData<Alarm>[] {
    this.cells ??= this.makeCells();
    return this.cells;
  }

  _construct(): void {
    this.cells = [];
    this.bData = false;
  }

  _destruct(): void {
    this.cells = [];
  }

  _count(): number {
    return this.Data.length;
  }

  _Add(cell: oJovrelData<Alarm>): void {
    this.Data.push(cell);
  }
}

/** The rows of a data page, or the rows that were worked out from them for a component. */
export class JovrelResult<Alarm = AlarmTarget> {
  Index = -1;
  /** What was added row by row, ready to be grouped and filtered. */
  readonly columns: Column<Alarm>[] = [];

  constructor(private rows?: oJovrelDataRows<Alarm>[]) {}

  get Rows(): oJovrelDataRows<Alarm>[] {
    this.rows ??= Array.from({ length: this._count() }, (_, row) => {
      return new oJovrelDataRows(() => this.columns.map((column) => column.cellAt(row)));
    });
    return this.rows;
  }

  _destruct(): void {
    this.columns.length = 0;
    this.rows = [];
  }

  _count(): number {
    return this.rows?.length ?? this.columns[0]?.codes.length ?? 0;
  }

  /** The first row tells how many cells all of them have. */
  _Add(row: oJovrelDataRows<Alarm>): void {
    const cells = row.Data;
    // Rows that were worked out, or that get their cells later, stay as they are. A data page has none of them.
    if (row.bData || cells.length === 0) this.rows = this.Rows;
    if (this._count() === 0) this.columns.push(...cells.map(() => new Column<Alarm>()));
    this.columns.forEach((column, position) => {
      column.add(cells[position] ?? new oJovrelData<Alarm>());
    });
    this.rows?.push(row);
  }
}

/** Without the rows whose values the data don't hold. */
export function deleteEmptyRows<Alarm>(result: JovrelResult<Alarm>): JovrelResult<Alarm> {
  return new JovrelResult(result.Rows.filter((row) => row.bData));
}
