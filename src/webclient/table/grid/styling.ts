/** Gives the cells of a row, or one cell, the look of a format. */
import type { JOVRELColor } from '../model/rowColour';
import type { cBIFLXCell } from './cell';
import type { cBIFLXTable } from './grid';
import { cellAt } from './readingCells';
import { cellStyleText } from './styleText';

type RowFormat = Omit<JOVRELColor, 'bActive' | '_Save' | '_Restore'>;
/** The same as a chronological table lists it for each row level. */
export type ListedFormat = readonly [
  BackColor?: string,
  FontSize?: number,
  ForeColor?: string,
  FontItalic?: number,
  FontBold?: number,
  FontUnderline?: number,
  FontName?: string,
  PautadoColor?: string,
];

/** Says nothing. */
const OPEN: RowFormat = named([]);

export const styling = {
  _get_cell_style(
    this: cBIFLXTable,
    row: number,
    col: number,
    showsAlarmImage?: boolean,
    isHeader?: boolean,
    picturePath?: string,
    mayDrill?: boolean,
    stageBackColor?: string,
    bodyStyle?: string,
    withAlignment?: boolean,
  ): string {
    const choice = { showsAlarmImage, isHeader, picturePath, mayDrill, stageBackColor, bodyStyle, withAlignment };
    const cell = cellAt(this, row, col);
    return cell ? cellStyleText(cell, choice) : '';
  },

  _set_row_FontBold(this: cBIFLXTable, row: number): void {
    for (const cell of cellsOf(this, row)) cell.FontBold = true;
  },

  _set_row_backcolor(this: cBIFLXTable, row: number, colour: string): void {
    for (const cell of cellsOf(this, row)) cell.BackColor = colour;
  },

  /** What the format leaves open stays as it is. A striped row takes the format's colour of stripes. */
  _set_row_style(
    this: cBIFLXTable,
    row: number,
    given: Partial<RowFormat> | ListedFormat,
    isStriped = false,
    changesBackColor = true,
  ): void {
    const format = named(given);
    const backColor = isStriped ? format.PautadoColor : format.BackColor;
    for (const cell of cellsOf(this, row)) {
      setForeColor(cell, format.ForeColor);
      setFont(cell, format);
      if (!changesBackColor || backColor === '') continue;
      setBackColor(cell, backColor);
      cell.bPautado = isStriped;
    }
  },

  /** Takes only the named parts of the format. */
  _set_row_style_options(
    this: cBIFLXTable,
    row: number,
    given: Partial<RowFormat> | ListedFormat,
    foreColor = false,
    backColor = false,
    fontSize = false,
    fontName = false,
    bold = false,
    italic = false,
    underline = false,
  ): void {
    const format = named(given);
    const font = {
      FontSize: fontSize ? format.FontSize : 0,
      FontName: fontName ? format.FontName : '',
      FontBold: bold ? format.FontBold : 0,
      FontItalic: italic ? format.FontItalic : 0,
      FontUnderline: underline ? format.FontUnderline : 0,
    };
    for (const cell of cellsOf(this, row)) {
      if (foreColor) setForeColor(cell, format.ForeColor);
      if (backColor) setBackColor(cell, format.BackColor);
      setFont(cell, font);
    }
  },

  /** The colours of stripes or of a row level. Alarms that show and conditional formats keep their text colour. */
  _set_row_guideline(
    this: cBIFLXTable,
    row: number,
    backColor: string,
    picture: string,
    foreColor = '',
    showAlarms = false,
    excludedColumn = -1,
    changesBackColor = true,
    isStriped = false,
  ): void {
    cellsOf(this, row).forEach((cell, column) => {
      if (column === excludedColumn) return;
      if (changesBackColor) {
        setBackColor(cell, backColor);
        cell.bPautado = isStriped;
      }
      cell.Picture = picture;
      const hasAlarm = cell.Alarms !== '' && cell.Alarms !== '-1';
      if (!(hasAlarm && showAlarms) && !cell.bApplyDynProp) setForeColor(cell, foreColor);
    });
  },

  _set_cell_OldStyle(
    this: cBIFLXTable,
    row: number,
    col: number,
    format: cBIFLXCell,
    takesBackColor = true,
    isBold = false,
    takesForeColor = false,
    isStriped = false,
  ): void {
    const cell = cellAt(this, row, col);
    if (!cell) return;
    if (takesBackColor) {
      cell.BackColor = format.BackColor;
      cell.bPautado = isStriped;
    }
    if (takesForeColor) cell.ForeColor = format.ForeColor;
    cell.FontName = format.FontName;
    cell.FontSize = format.FontSize;
    cell.Picture = format.Picture;
    cell.Alignment = format.Alignment;
    cell.FontBold = format.FontBold || isBold;
  },

  _set_cell_OldStyleRow(this: cBIFLXTable, row: number, format: cBIFLXCell, takesForeColor = true): void {
    for (const cell of cellsOf(this, row)) {
      cell.BackColor = format.BackColor;
      if (takesForeColor) cell.ForeColor = format.ForeColor;
      cell.FontName = format.FontName;
      cell.FontSize = format.FontSize;
      cell.Picture = format.Picture;
      cell.FontBold = format.FontBold;
      cell.FontItalic = format.FontItalic;
      cell.FontUnderline = format.FontUnderline;
    }
  },
};

function cellsOf(grid: cBIFLXTable, row: number): cBIFLXCell[] {
  return grid.cells[row]?.Col ?? [];
}

function named(format: Partial<RowFormat> | ListedFormat): RowFormat {
  if (!isListed(format)) return { ...OPEN, ...format };
  const [BackColor = '', FontSize = 0, ForeColor = '', FontItalic = 0, FontBold = 0, ...others] = format;
  const [FontUnderline = 0, FontName = '', PautadoColor = ''] = others;
  return { BackColor, FontSize, ForeColor, FontItalic, FontBold, FontUnderline, FontName, PautadoColor };
}

function isListed(format: Partial<RowFormat> | ListedFormat): format is ListedFormat {
  return Array.isArray(format);
}

function setForeColor(cell: cBIFLXCell, colour: string): void {
  if (colour === '' || colour === cell.ForeColor) return;
  cell.ForeColor = colour;
  cell.bSetForeColor = colour !== '000000' && colour !== '010000';
}

function setBackColor(cell: cBIFLXCell, colour: string): void {
  if (colour === '' || colour === cell.BackColor) return;
  cell.BackColor = colour;
  cell.bSetBackColor = colour !== 'FFFFFF';
}

/** Of bold, italic and underlined, 0 keeps what the cell has, 1 is on and more is off. Pages may write texts: "1". */
function setFont(
  cell: cBIFLXCell,
  font: Pick<RowFormat, 'FontSize' | 'FontName' | 'FontBold' | 'FontItalic' | 'FontUnderline'>,
): void {
  if (font.FontSize > 0) cell.FontSize = Number(font.FontSize);
  if (font.FontName !== '') cell.FontName = font.FontName;
  if (font.FontBold > 0) cell.FontBold = Number(font.FontBold) === 1;
  if (font.FontItalic > 0) cell.FontItalic = Number(font.FontItalic) === 1;
  if (font.FontUnderline > 0) cell.FontUnderline = Number(font.FontUnderline) === 1;
}
