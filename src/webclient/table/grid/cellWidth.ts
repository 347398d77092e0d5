import type { cBIFLXTable } from './grid';
import { get_Width_String } from './textWidths';

export interface Measured {
  name?: string | undefined; // instead of a header's text, and in front of any other
  ofKey?: boolean | undefined; // the member's key instead of the text
  attribute?: number | undefined; // the member's attribute at this place
  wraps?: boolean | undefined; // a header is as wide as its longest word
  asHeader?: boolean | undefined; // any row is measured as if it were the header
  isBold?: boolean | undefined;
  isDimension?: boolean | undefined;
  inHeaderSize?: boolean | undefined; // a header has the size of all headers instead of its own
}

export const cellWidth = {
  /** The same as `widthOfCell`. */
  _get_width(
    this: cBIFLXTable,
    row: number,
    col: number,
    name?: string,
    ofKey?: boolean,
    wraps?: boolean,
    isBold?: boolean,
    attribute?: number | null,
    isDimension?: boolean,
    inOwnSize = true,
    _isAnalysis?: boolean,
    setsWidth = true,
  ): number {
    const measured = { name, ofKey, wraps, isBold, attribute: attribute ?? undefined, isDimension };
    return widthOfCell(this, row, col, { ...measured, inHeaderSize: !inOwnSize, asHeader: !setsWidth });
  },
};

/** How wide a cell's text is, in pixels. */
export function widthOfCell(grid: cBIFLXTable, row: number, col: number, measured: Measured = {}): number {
  const line = grid.cells[row];
  const cell = line?.Col[col];
  if (!line || !cell) return 1;
  const { name = '', attribute, isDimension = true } = measured;
  const isHeader = row === 0;
  let text = name + (attribute === undefined ? cell.Text : grid._get_Atribute(row, col, attribute));
  if (isHeader && name !== '') text = name;
  if (measured.ofKey) text = cell.SoloKeyValue;
  text = text.trimEnd();
  return get_Width_String(
    grid.bPreloadedRows && isDimension ? lastOfPath(text, line.nPreLoadedLevel) : text,
    isHeader && measured.inHeaderSize ? grid.Header.FontSize : cell.FontSize,
    cell.FontName,
    measured.asHeader ? 0 : row,
    isHeader ? grid.Header.FontBold : measured.isBold || cell.FontBold,
    measured.wraps,
  );
}

/** A preloaded row below the first level is named by its path and shows the end of it, indented by its level. */
export function lastOfPath(text: string, level: number): string {
  if (level <= 1) return text;
  const last = text.split('_XWSep_').at(-1) ?? '';
  return text.startsWith('&nbsp;') ? '&nbsp;'.repeat(3 * (level - 1)) + last : last;
}
