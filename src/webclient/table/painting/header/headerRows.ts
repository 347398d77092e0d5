import type { Painting } from '../painting';
import { FRAMED_SHEET } from '../sheet';
import { dropText } from './clicksAndDrops';
import { closingRow } from './closingRow';
import { turningColours } from './coloursAndSortArrow';
import { describingCells } from './describingCells';
import type { Place } from './headerCell';
import { cornerCell, edgeCell } from './leadingCells';
import { type Run, runsOf } from './mergedCells';
import { type Header, prepareHeader } from './prepareHeader';
import { rowTag } from './rowTag';
import { lineCell, valueCell } from './valueCells';

/** Writes the rows with the names of the columns. */
export function paintHeader(painting: Painting): void {
  const { table, columns, whole, frozen } = painting;
  const header = prepareHeader(painting);
  for (const painted of columns) if (painted.isShown) painted.column.sDrop = dropText(header, painted);
  const write = (markup: string, isFrozen = true) => {
    whole.header.push(markup);
    if (isFrozen) frozen?.header.push(markup);
  };
  const start = rowTag(table, rowHeight(header));
  header.rows.forEach((row, index) => {
    write(start);
    if (index === 0) write(edgeCell(painting, header.rows.length) + cornerCell(header));
    const turnColours = turningColours(header, row);
    let isFirst = true;
    for (const run of runsOf(header, row)) {
      const [painted] = run;
      const cell = cellOf(header, run, { row: index, isFirst }, turnColours);
      write(cell, painted.isFrozen);
      isFirst &&= cell === '';
    }
    if (index === 0 && table.nKeyTableTemplate === FRAMED_SHEET) write(edgeCell(painting, header.rows.length), false);
    write('</tr>');
  });
  if (painting.isSheet && table.nKeyTableTemplate !== FRAMED_SHEET) {
    for (const painted of [whole, frozen]) painted?.header.push(closingRow(painting, painted));
  }
}

function cellOf(header: Header, run: Run, place: Place, turnColours: () => string): string {
  if (header.rows[place.row]?.kind === 'line') return lineCell(header, run, place);
  const [painted] = run;
  return painted.describesRows ? describingCells(header, painted, place) : valueCell(header, run, place, turnColours);
}

function rowHeight({ table, mainRow }: Header): number {
  const { bIndRows, nTCEncRowHeight, nRowHeight } = table;
  return bIndRows && nTCEncRowHeight > 0 ? nTCEncRowHeight : Math.trunc(nRowHeight / (mainRow + 1));
}
