/** The row with the groups of indicators, for headers that other scripts put together. */
import { NFT_Row_Indicator } from '../model/codes';
import type { cJovrelTable } from '../model/table';
import { cellStyle } from '../painting/header/coloursAndSortArrow';
import { groupName } from '../painting/header/groups';
import { th } from '../painting/header/headerCell';
import { type HeaderLine, InsertMatrixHeader, LINE_END } from '../painting/header/headerMatrix';
import { runsOf } from '../painting/header/mergedCells';
import { type Header, prepareHeader } from '../painting/header/prepareHeader';
import { rowTag } from '../painting/header/rowTag';
import { valueCell } from '../painting/header/valueCells';
import type { PaintedColumn } from '../painting/painting';
import { preparePainting } from '../painting/preparation';
import { FRAMED_SHEET } from '../painting/sheet';

type Matrix = (HeaderLine | undefined)[];

export const groupRow = {
  /**
   * Adds the cells of the row, ends it and begins the next, where the names of the indicators come below. The copy of the
   * columns that stay in view only gets links to stages.
   */
  _AddHTMLIndGpo(
    this: cJovrelTable,
    style: string,
    _picturePath: string,
    _stageBackColor: string,
    hasOneIndicator: boolean,
    _hasRowNumbers: boolean,
    _hasGap: boolean,
    matrix: Matrix,
    line: number,
    edgeClass = '',
    buffer: string[] = [],
    frozenBuffer: string[] = [],
  ): [buffer: string[], matrix: Matrix, frozenBuffer: string[]] {
    const row = { kind: 'groups' } as const;
    const prepared = prepareHeader(preparePainting(this, 0));
    const header: Header = { ...prepared, rows: [row], style, hasOneIndicator, columnsStay: true };
    const write = (key: number | string, markup: string, isFrozen: boolean) => {
      InsertMatrixHeader(buffer, matrix, line, key, markup);
      if (isFrozen) frozenBuffer.push(markup);
    };
    const besideLinks = new Set(describingBesideLinks(header));
    for (const run of runsOf(header, row)) {
      const [painted] = run;
      const { column, describesRows, isStageLink } = painted;
      if (!describesRows) {
        const cell = valueCell(header, run, { row: 0, isFirst: false }, () => '');
        write(column.nId, cell, isStageLink && this.bFreezeDims);
      } else if (besideLinks.has(painted)) write(column.nId, describingCell(header, painted), false);
    }
    if (this.nPivots > 0 && hasOneIndicator && !this.bShowIndPiv) return [buffer, matrix, frozenBuffer];
    if (this.nKeyTableTemplate === FRAMED_SHEET) buffer.push(`<th class="${edgeClass}">&nbsp;&nbsp;</th>`);
    write(LINE_END, `</tr>${rowTag(this, this.nRowHeight)}`, true);
    return [buffer, matrix, frozenBuffer];
  },
};

/** Columns that describe rows have one cell beside all rows of the header, unless a link to a stage stands before them. */
function describingBesideLinks({ table, painting, hasOneIndicator }: Header): PaintedColumn[] {
  const hasPivots = table.nPivots > 0 && !table.bEditionMode && !hasOneIndicator;
  if (hasPivots && table._HaveScenariesLeft()) return [];
  const shown = painting.columns.filter(({ isShown }) => isShown);
  const link = shown.findIndex(({ isStageLink }) => isStageLink);
  const behind = link < 0 ? [] : shown.slice(link).filter(({ describesRows }) => describesRows);
  return table.bIndent ? behind.slice(0, 1) : behind;
}

function describingCell(header: Header, painted: PaintedColumn): string {
  const { column, hasKeys } = painted;
  const namesGroup = header.table.bTDRowInd && column.nType === NFT_Row_Indicator;
  const columns = 1 + Number(hasKeys) + (column.bAtributes ? column.Atribs.length : 0);
  const content = namesGroup ? groupName(header, column) : '';
  return th(painted, { columns, styles: [cellStyle(header, column)], content });
}
