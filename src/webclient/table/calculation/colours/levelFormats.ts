/** A chronological table looks different on each level of its rows, and a defined row may have a look of its own. */
import { page } from '../../../../page';
import { isFromWebDesigner } from '../../../common/pageKind';
import type { ListedFormat } from '../../grid/styling';
import { NFT_Calculated, NFT_Edit } from '../../model/codes';
import type { JOVRELColor } from '../../model/rowColour';
import type { cJovrelTable } from '../../model/table';

declare module '../../../../page' {
  interface PageState {
    /** By row level, how the rows of chronological tables look. The server's page may come without. */
    TCColorLevels?: readonly (ListedFormat | undefined)[];
  }
}

export function colourByLevel(table: cJovrelTable): void {
  if (!page.TCColorLevels) return;
  const formats = formatsByLevel(table);
  const isStriped: boolean[] = []; // by level, the row above
  let levelAbove = Number.POSITIVE_INFINITY;
  for (const [at, { bVisible, nLevel, nRowId }] of table.Table.cells.entries()) {
    if (at === 0 || !bVisible) continue;
    const row = table.aRows[nRowId];
    const format = formats.get(nLevel);
    if (format) {
      if (nLevel < levelAbove) isStriped.length = nLevel + 1; // stripes begin anew below each parent
      levelAbove = nLevel;
      isStriped[nLevel] = Boolean(format[STRIPE]) && !isStriped[nLevel];
      layLevelFormat(table, at, format, isStriped[nLevel] ?? false, row?.nType === NFT_Calculated);
    }
    if (row?.cColor.bActive) {
      layOwnColours(table, at, row.cColor, row.nType === NFT_Calculated || row.nType === NFT_Edit);
    }
  }
}

const BACK = 0;
const STRIPE = 7;

/** Of the levels that defined rows stand on. Where people design their dashboards, all look like the table's body. */
function formatsByLevel(table: cJovrelTable): Map<number, ListedFormat> {
  const formats = new Map<number, ListedFormat>();
  const { BackColor, FontSize, ForeColor, FontItalic, FontBold, FontUnderline, FontName } = table.Table.Body;
  const [italic, bold, underline] = [FontItalic, FontBold, FontUnderline].map((isOn) => (isOn ? 1 : 2));
  const ofBody: ListedFormat = [BackColor, FontSize, ForeColor, italic, bold, underline, FontName, table.ColorPautado];
  for (const id of table.aRowsIDs) {
    const level = table.aRows[id]?.nLevel ?? 0;
    const listed = isFromWebDesigner() ? table.bPautado && ofBody : page.TCColorLevels?.[level];
    if (listed) formats.set(level, listed);
  }
  return formats;
}

/** A table with a template keeps its backgrounds, and alarms that colour cells keep their colours. */
function layLevelFormat(
  table: cJovrelTable,
  at: number,
  format: ListedFormat,
  isStriped: boolean,
  isCalculated: boolean,
): void {
  const { Table: grid, bShowAlarms, bShowColorAlarm } = table;
  const mayChangeBack = table.nKeyTableTemplate === 0;
  if (!bShowAlarms) {
    grid._set_row_style(at, format, isStriped, mayChangeBack);
  } else if (!bShowColorAlarm) {
    const colour = format[isStriped ? STRIPE : BACK];
    if (colour) grid._set_row_guideline(at, colour, '', '', false, -1, mayChangeBack, isStriped);
    grid._set_row_style_options(at, format, isCalculated, false, true, true, true, true, true);
  } else if (isCalculated) {
    const stripe = isFromWebDesigner() ? '' : format[STRIPE];
    if (stripe) grid._set_row_guideline(at, stripe, '', '', false, -1, mayChangeBack);
    grid._set_row_style_options(at, format, true, !stripe, true, true, true, true, true);
  } else {
    grid._set_row_style_options(at, format, false, false, true, true);
  }
}

function layOwnColours(table: cJovrelTable, at: number, colours: JOVRELColor, isWorkedOut: boolean): void {
  const { Table: grid, bShowAlarms, bShowColorAlarm } = table;
  if (!bShowAlarms) {
    grid._set_row_style(at, colours);
  } else if (isWorkedOut) {
    grid._set_row_style_options(at, colours, true, true, true, true, true, true, true);
  } else if (!bShowColorAlarm) {
    if (colours.BackColor) grid._set_row_guideline(at, colours.BackColor, '');
    grid._set_row_style_options(at, colours, false, false, true, true, true, true, true);
  } else {
    grid._set_row_style_options(at, colours, false, false, true, true);
  }
}
