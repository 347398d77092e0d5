/** Measures the texts of a column's cells. */
import { type Measured, widthOfCell } from '../../grid/cellWidth';
import * as codes from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { givesLevel } from '../../model/table/columns';
import { PICTURE_MASKS } from '../pictureMasks';
import type { WidthPass } from './columnWidths';
import { pictureHeader, textHeader } from './headerText';

const INDENT = '&nbsp;&nbsp;&nbsp;';

/** Of a total. */
const SHARES = [codes.NFM_Porcentage, codes.NFM_AcumulatedPorc, codes.NFM_PorcentageSup, codes.NFM_AcumulatedPorcSup];

/** Charts need room to be read. Progress is as wide as its picture, whatever its header says. */
const SMALLEST: Partial<Record<number, [limit: number, width: number]>> = {
  [codes.NFM_GraphTrend]: [120, 120],
  [codes.NFM_Gauge]: [100, 100],
  [codes.NFM_Bullet]: [100, 100],
  [codes.NFM_Advance]: [100, 65],
};

/** What is around the texts of a cell. */
function paddingOf({ nVersion, paddingCell, bIndRows }: cJovrelTable): number {
  const isOnce = nVersion === 3 && paddingCell >= 6;
  return nVersion !== 4 && (isOnce || bIndRows) ? paddingCell : 2 * paddingCell;
}

/** Keys get more room when they need it, and keep it. */
export function measureKeys(table: cJovrelTable, column: cJovrelTableColumn): void {
  const { Table: grid } = table;
  let widest = 0;
  grid.cells.forEach(({ bVisible }, row) => {
    if (bVisible) widest = Math.max(widest, widthOfCell(grid, row, column.nColumn, { ofKey: true }) + 2);
  });
  if (widest > column.nColKeyWidth) column.nColKeyWidth = widest + paddingOf(table);
}

export function measureColumn(table: cJovrelTable, column: cJovrelTableColumn, pass: WidthPass): void {
  const padding = paddingOf(table);
  column.ColWidth = column.ColMinWidth + padding;
  if (column.nType === codes.NFT_Scenario) column.ColWidth = 15 + padding;
  else if (column.nMask === codes.NFM_Ulvren_Comms) column.ColWidth = 150 + padding;
  else if (showsTexts(column)) measureTexts(table, column, pass);
  else measurePictures(table, column, pass);
}

function showsTexts({ nMask, nTypeVar, bShowColImages, bShowHTML }: cJovrelTableColumn): boolean {
  if (nMask === codes.NFM_Comparative && nTypeVar === 3) return true;
  return !PICTURE_MASKS.includes(nMask) && !bShowColImages && !bShowHTML;
}

function measureTexts(table: cJovrelTable, column: cJovrelTableColumn, pass: WidthPass): void {
  const { Table: grid, bIndent } = table;
  const describesRows = column._IsDimensionDesc();
  if (givesLevel(table, column) && countsAsLevel(column)) pass.dimensions++;
  const indent = INDENT.repeat(Math.max(pass.dimensions - (table.bShowTotal ? 0 : 1), 0));
  const header = textHeader(table, column, pass);
  const isFree = isAsWideAsItsTexts(table, column);
  const usual: Measured = {
    wraps: table.bWordWrap,
    asHeader: !isFree,
    isDimension: describesRows,
    inHeaderSize: column.Colors === null,
  };
  const headerMeasured = { ...usual, name: header, isBold: false };

  let widestText = 0;
  grid.cells.forEach(({ bVisible, nLevel }, row) => {
    if (!bVisible) return;
    const isHeader = row === 0;
    let measured = isHeader ? headerMeasured : usual;
    if (bIndent && describesRows && !isHeader) {
      const isBold = nLevel !== 0 && nLevel < pass.levels;
      measured = { ...usual, name: nLevel === pass.dimensions ? indent : '', isBold };
    }
    widestText = Math.max(widestText, widthOfCell(grid, row, column.nColumn, measured));
    if (!column.bAtributes || (!isHeader && nLevel <= 0)) return;
    column.Atribs.forEach((key, attribute) => {
      const name = isHeader ? column._getAttName(table.nCubeKey, key) : measured.name;
      const width = painted(table, widthOfCell(grid, row, column.nColumn, { ...measured, name, attribute }));
      column.WAtribs[key] = Math.max(column.WAtribs[key] ?? 0, width);
    });
  });
  const widest = widestText === 0 ? 0 : painted(table, widestText);
  if (isFree) column.ColWidth = Math.max(column.ColWidth, widest);
  else if (widest > column.ColMinWidth) {
    column.ColMinWidth = widest;
    column.ColWidth = widest + paddingOf(table);
  }
}

/** Rows are indented by how many dimensions stand before theirs. */
function countsAsLevel({ nMask, nVisibility, PersonalizedFilterType }: cJovrelTableColumn): boolean {
  const showsFirstRows = nVisibility === codes.NFV_Customized && PersonalizedFilterType === codes.NFF_First;
  return !SHARES.includes(nMask) && !showsFirstRows;
}

/** A column with a width of its own only grows for its longest word. */
function isAsWideAsItsTexts(table: cJovrelTable, column: cJovrelTableColumn): boolean {
  if (column.ColMinWidth === 0 || table.bEAS) return true;
  const namesRows = table.bPreloadedRows && column.nType === codes.NFT_Row_Indicator;
  return Boolean(table.bIndRows) && (column.nOriginalId !== -1 || column.sPivots !== '' || namesRows);
}

function measurePictures(table: cJovrelTable, column: cJovrelTableColumn, pass: WidthPass): void {
  const { Table: grid } = table;
  const { nColumn, nMask } = column;
  if (grid._is_RowVisible(0)) {
    const name = pictureHeader(table, column, pass);
    const width = painted(
      table,
      widthOfCell(grid, 0, nColumn, { name, wraps: table.bWordWrap }),
      table.bIndRows ? 0 : 2,
    );
    column.ColWidth = Math.max(column.ColWidth, width);
    const [limit, smallest] = SMALLEST[nMask] ?? [0, 0];
    if (column.ColWidth < limit) column.ColWidth = smallest;
    else if (column.bShowColImages) {
      table.imageSize = Math.max(table.imageSize, column.ColWidth);
      column.ColWidth = table.imageSize;
      column.nColImgWidth = table.imageSize;
    }
  }
  if (nMask !== codes.NFM_Advance || !(table.bShowTotal || table.filled.bAppliedSubTotal)) return;
  grid.cells.forEach(({ bVisible, nLevel, bOthers }, row) => {
    if (!bVisible || nLevel >= pass.levels || (nLevel === 0 && bOthers)) return;
    column.ColWidth = Math.max(column.ColWidth, painted(table, widthOfCell(grid, row, nColumn, { isBold: true })));
  });
}

/** The width that a column needs for a text of this width. */
function painted(table: cJovrelTable, width: number, more = 1): number {
  const needed = width * scaleOf(table) + more + paddingOf(table);
  return table.bEAS ? Math.ceil(needed) : needed;
}

/** Tables of older versions were given some room for texts that are painted wider than measured. */
function scaleOf({ nVersion, paddingCell, bEAS }: cJovrelTable): number {
  if (nVersion === 4) return bEAS ? 1.04 : 1;
  if (nVersion === 3 && paddingCell >= 6) return bEAS ? 1.01 : 1;
  return bEAS || paddingCell > 2 ? 1.04 : 1;
}
