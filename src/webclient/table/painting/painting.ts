/** What the painters of a table hand to each other: worked out once, before the first row. */
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';

/** One painting of a table. It lives until the markup stands in the page. */
export interface Painting {
  readonly table: cJovrelTable;
  readonly columns: readonly PaintedColumn[]; // those that exist, in order, hidden ones too
  readonly levels: number; // the row level of details: how many columns describe rows
  readonly whole: PaintedTable;
  readonly frozen: PaintedTable | null; // the copy of the columns that stay in view; null where none do
  readonly containerId: string;
  readonly cellIds: string; // the ids of header cells begin with this and "_"
  readonly dropZones: Map<string, string>; // by the id of a header cell: what a drop on it calls
  readonly isSheet: boolean; // it looks like a sheet of paper, with a column at its left edge
  readonly edgeClass: string; // of the cells in that column; may be empty
  readonly hasRowNumbers: boolean;
  readonly hasTicks: boolean; // rows are ticked to synchronise others
  readonly hasLeadingColumn: boolean; // for row numbers, ticks, or the arrows of preloaded rows
  readonly picturePath: string; // in front of "images/" in styles
  readonly size: StageSize;
}

/** What is the same for every cell of a column. */
export interface PaintedColumn {
  readonly column: cJovrelTableColumn;
  readonly idText: string; // its id in painted ids, where tabs can't stand
  readonly isVisible: boolean;
  readonly isShown: boolean; // it has cells: it is visible, or a tab can show it
  readonly describesRows: boolean;
  readonly isIndented: boolean; // it shares its place with other dimensions: each row shows the member of its own level
  readonly hasKeys: boolean; // it has cells for keys, which are empty where another indented dimension has asked for them
  readonly isStageLink: boolean;
  readonly isFrozen: boolean; // it stays in view: links to stages, and what describes rows up to the first value
  readonly periodKey: number;
  readonly attribute: string; // names the column in the tags of all its cells
  readonly hasLineAtRight: boolean; // in a chronological table
}

/** The whole table, or the copy of its first columns. Each list of markup is joined once, when all rows are there. */
export interface PaintedTable {
  readonly ids: Readonly<Record<'block' | 'table' | 'header' | 'body', string>>;
  readonly width: number | undefined; // in pixels; undefined: as wide as its columns
  readonly columns: readonly ColumnPlace[];
  readonly header: string[];
  readonly body: string[];
}

/** Room for the cells of a column, or for the keys or attributes beside them. */
export interface ColumnPlace {
  readonly width: number; // in pixels; 0 where the browser finds it
  readonly attribute: string; // names the column
  readonly isHidden: boolean; // until a tab shows it
}

/** What a stage gives a table's container, in pixels; undefined leaves it as it is. */
export interface StageSize {
  readonly containerWidth?: number | undefined;
  readonly containerHeight?: number | undefined;
  readonly blockWidth?: string | undefined; // of the block that scrolls, as a style
  readonly designedWidth?: number | undefined; // of a container that the table fills where it is wider
  readonly tableWidth?: number | undefined; // of the table itself
}
