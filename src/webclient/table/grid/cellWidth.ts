import type { cBIFLXTable } from './grid';
import { get_Width_String } from './textWidths';

export const cellWidth = {
  /**
   * How wide a cell's text is, in pixels. A `name` is measured instead of a header's text, and in front of any other.
   * `direct` off measures the text of any row as if it stood in the header.
   */
  _get_width(
    this: cBIFLXTable,
    row: number,
    col: number,
    name = '',
    ofKey = false,
    wraps = false,
    isBold = false,
    attribute?: number,
    isDimension = true,
    inCellFont = true,
    _ofAnalysis = false,
    direct = true,
  ): number {
    const line = this.cells[row];
    const cell = line?.Col[col];
    if (!line || !cell) return 1;
    const isHeader = row === 0;
    let text = name + (attribute === undefined ? cell.Text : this._get_Atribute(row, col, attribute));
    if (isHeader && name !== '') text = name;
    if (ofKey) text = cell.SoloKeyValue;
    text = text.trimEnd();
    return get_Width_String(
      this.bPreloadedRows && isDimension ? lastOfPath(text, line.nPreLoadedLevel) : text,
      isHeader && !inCellFont ? this.Header.FontSize : cell.FontSize,
      cell.FontName,
      direct ? row : 0,
      isHeader ? this.Header.FontBold : isBold || cell.FontBold,
      wraps,
    );
  },
};

/** A preloaded row below the first level is named by its path and shows the end of it, indented by its level. */
function lastOfPath(text: string, level: number): string {
  if (level <= 1) return text;
  const last = text.split('_XWSep_').at(-1) ?? '';
  return text.startsWith('&nbsp;') ? '&nbsp;'.repeat(3 * (level - 1)) + last : last;
}
