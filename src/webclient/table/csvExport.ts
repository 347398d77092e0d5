import { mustWait, noticeAround } from '../common/components/componentMarks';
import { GetElementWithId } from '../common/elements';
import { descriptionMarkup, plainText } from '../common/markup';
import { formatNumber } from '../common/masks/formatNumber';
import { offerDownload } from '../common/requests/download';
import { maskIn } from './calculation/seeAs/columnCells';
import type { cBIFLXTable } from './grid/grid';
import { NFM_Advance, NFM_Comparative } from './model/codes';
import type { cJovrelTableColumn } from './model/column';
import { memberText } from './model/column/members';
import type { cJovrelTable } from './model/table';
import { columnsOf, showsHiddenColumns } from './model/table/columns';
import { tableIds } from './painting/paintedIds';

const BYTE_ORDER_MARK = '\uFEFF';

const UNSEEN_PICTURE = /<img[^>]*\btransparent\.gif[^>]*>/g;

/** Spreadsheets run a text that begins like this. */
const FORMULA = /^[=+@-]/;
/** Figures have signs, too. Among them stand texts, such as comments: they do harm only when they call something. */
const FORMULA_AMONG_FIGURES = /^(?:[=@]|[+-].*[(|])/s;
/** Where ";" or a tab parts the fields, as in Spain, one begins behind it, and our quotes hold no line breaks. */
const FORMULA_WITHIN = /[;\t\n]["\s]*(?=[=@]|[+-][^;\t\n]*[(|])/g;

export const csvExport = {
  /** Offers the table as it is shown, as a file for spreadsheets. */
  _ExportCSV(this: cJovrelTable): void {
    const painted = GetElementWithId(tableIds(this).table);
    if (mustWait(painted)) return;
    const notice = noticeAround(painted);
    if (notice) alert(notice); // the file can't say it
    const columns = columnsOf(this).filter((column) => column._Visible(showsHiddenColumns(this)));
    let lines = BYTE_ORDER_MARK;
    this.Table.cells.forEach(({ bVisible }, row) => {
      if (!bVisible) return;
      const fields = columns.flatMap((column) => fieldsOf(this, column, row));
      lines += `${fields.map((field) => field.replace(FORMULA_WITHIN, "$&'")).join(',')}\n`;
    });
    offerDownload('eas_export.csv', lines, 'text/csv');
  },
};

/** A column that describes rows and shows keys has the key in a field of its own. */
function fieldsOf(table: cJovrelTable, column: cJovrelTableColumn, row: number): string[] {
  const value = shownText(table, column, row);
  if (!column._IsDimensionDesc()) {
    if ((row === 0 ? FORMULA : FORMULA_AMONG_FIGURES).test(value)) return [textField(value)];
    return [/["\n,]/.test(value) ? quoted(value) : value];
  }
  if (!column.bShowKeys) return [textField(value)];
  return [textField(inOneLine(table.Table._get_SoloKeyValue(row, column.nColumn))), textField(value)];
}

function shownText(table: cJovrelTable, column: cJovrelTableColumn, row: number): string {
  const { Table, bShowIndGroups } = table;
  const { nColumn, nMask } = column;
  const line = Table.cells[row];
  const showsPicture = nMask === NFM_Comparative || nMask === NFM_Advance;
  if (line && row > 0 && showsPicture) {
    // The value for charts is 0 there, which would say that nothing has changed.
    if (Table._get_Textmatrix(row, nColumn).replace(UNSEEN_PICTURE, '').trim() === '') return '';
    const mask = Table._get_FormatCell(row, nColumn) || maskIn(table, column, line);
    return formatNumber(Table._get_MaskValueToChart(row, nColumn) ?? '', mask);
  }
  if (row > 0) return inOneLine(Table._get_Textmatrix(row, nColumn));
  const name = headerText(Table, column);
  const group = column.sGroup.trim() === '' ? column.indicatorGroup : column._getGroupName();
  return bShowIndGroups && group !== '' && !column._IsDimensionDesc() ? `${group} ${name}` : name;
}

/** Columns that the client fills may have no text in the grid, and clones for members only the name of their source. */
function headerText(grid: cBIFLXTable, column: cJovrelTableColumn): string {
  const markup = grid._get_Textmatrix(0, column.nColumn) || descriptionMarkup(column._getName());
  const name = column._AddDateBegin(inOneLine(markup));
  if (typeof column.aPivotDesc === 'string') return name; // the period stands in it
  const members = column.aPivotDesc.map(memberText);
  return [name, ...members].join(' ');
}

function inOneLine(markup: string): string {
  return plainText(markup)
    .replace(/\r\n?|\n/g, ' ')
    .replace(/_XWNL_/gi, '\n');
}

/** Spreadsheets keep a text as it is, leading zeros and all, when it is written as a formula: ="0012". */
function textField(text: string): string {
  const formula = `=${quoted(text)}`;
  if (!/[\n,]/.test(text)) return formula;
  return FORMULA.test(text) ? quoted(formula) : quoted(text);
}

function quoted(text: string): string {
  return `"${text.replaceAll('"', '""')}"`;
}
