/** The rows that a painting writes, and what their cells need to know. */
import { escapeMarkup } from '../../common/markup';
import type { cBIFLXRow } from '../grid/row';
import type { cJovrelTableRow } from '../model/row';
import type { cJovrelTable } from '../model/table';
import type { Painting } from '../painting/painting';

export interface BodyRow {
  readonly line: cBIFLXRow;
  readonly index: number; // in the grid
  readonly below: BodyRow | undefined;
  readonly isDetail: boolean;
  readonly isTotal: boolean;
  /** What it stands for in a chronological table. */
  readonly definition: cJovrelTableRow | undefined;
  /** It belongs to rows that open and close on a click, with data that are in the page. */
  readonly isPreloaded: boolean;
  /** At first, it is hidden below a row that is closed. */
  isClosed: boolean;
  /** What all its cells have in their style, ready for the markup. */
  readonly style: string;
  /** As attributes, what a click on the last of its members does unless that has a click of its own. */
  offeredClick: string;
  /** What it does then. */
  memberClick: string;
  /** Once a control in the row has needed it. */
  spokenName?: string;
}

/** Hidden rows are written only for a slider, which may show them. */
export function bodyRows({ table, levels, isSheet }: Painting): BodyRow[] {
  const { cells, nrows, nfixedrows } = table.Table;
  const subtotalStyle =
    table.bIndent && !table.bDDSameTable && !table.filled.bPreloadedDims ? 'FONT-WEIGHT: bold;' : '';
  const lineBelow = isSheet ? sheetLine(table) : '';
  const rows: BodyRow[] = [];
  for (let index = nrows - 1; index >= nfixedrows; index--) {
    const line = cells[index];
    if (!line || !(line.bVisible || table.filled.bSaveDataTable)) continue;
    const definition = table.bIndRows ? table.aRows[line.nRowId] : undefined;
    const isSubtotal = line.nLevel < levels && line.nLevel !== 0;
    rows.push({
      line,
      index,
      below: rows.at(-1),
      isDetail: line.nLevel === levels,
      isTotal: line.nLevel === 0 && !line.bOthers,
      definition,
      isPreloaded: definition ? hasPreloadedMembers(definition) : table.filled.bPreloadedDims,
      isClosed: false,
      style: (isSubtotal ? subtotalStyle : '') + (index < nrows - 1 ? lineBelow : ''),
      offeredClick: '',
      memberClick: '',
    });
  }
  rows.reverse();
  closeRows(rows);
  return rows;
}

/** Of preloaded dimensions the first branch is open; the preloaded members of a chronological table are all closed. */
function closeRows(rows: readonly BodyRow[]): void {
  const seen = new Map<number, number>();
  for (const row of rows) {
    const level = row.line.nPreLoadedLevel;
    if (!row.isPreloaded) continue;
    row.isClosed = row.definition ? level > 0 : level > 1 && (seen.get(level - 1) ?? 0) > 1;
    seen.set(level, (seen.get(level) ?? 0) + 1);
  }
}

/** The rows below it belong to it. */
export function isParent({ line, below }: BodyRow): boolean {
  return below !== undefined && below.line.nLevel > line.nLevel;
}

/** It has preloaded rows that a click on it shows and hides. */
export function opens({ isPreloaded, line, below }: BodyRow): boolean {
  return isPreloaded && below !== undefined && below.line.nPreLoadedLevel > line.nPreLoadedLevel;
}

/** Tables that drive others have the click on the whole row. */
export function rowHasClick({ bCellDrillDown, sSyncTables, nRowsST }: cJovrelTable, { line }: BodyRow): boolean {
  return line.sEAS !== '' && !bCellDrillDown && sSyncTables !== '' && nRowsST > 0;
}

/** Rows may disappear on the page while others stay, so none can lend its cells to another. */
export function rowsComeAndGo({ filled, sTableFilterMD, bEAS }: cJovrelTable): boolean {
  return filled.bSaveDataTable || filled.bPreloadedDims || (sTableFilterMD !== '' && !bEAS);
}

/** Below each row of a sheet, ready for the markup. */
export function sheetLine({ ColorGrid }: cJovrelTable): string {
  return `border-bottom:thin solid #${escapeMarkup(ColorGrid)};`;
}

function hasPreloadedMembers({ bPreLoaded, sDrillDownKeys }: cJovrelTableRow): boolean {
  return bPreLoaded || sDrillDownKeys === '0';
}
