/** The columns of the template: one is added after the other, and a click on a column lets it be changed. */
import { page } from '../../../page';
import { addActions } from '../../common/actions/allowedCalls';
import { openWindowDialog } from '../../common/dialogs/opening';
import '../../common/texts/table';
import { type Asked, askedNow, latest, setChoices, textInList } from './choices';
import { functionOf, readColumn, STATISTICAL, type TemplateColumn, variantOf, writeColumn } from './columnEntry';
import { appendToStrip, cellFor, create_table_cols, markActive } from './columnStrip';
import { closeGap, isUsedInFormula } from './formulas';
import { formField, show, tablePeriod } from './template';

addActions({ In_Edit_Mode });

/** What the template joins its columns and their parts with. */
const RESERVED = /[@¬]|\|REI\|/;

export function Add_Column(): void {
  const asked = askedNow();
  if (functionOf(asked.column.seenAs) === STATISTICAL) askForCount(dcb_Add_Column_new_ana_template, asked);
  else add(asked.column);
}

export function dcb_Add_Column_new_ana_template(count: string, asked = askedNow()): void {
  add({ ...latest(asked), count });
}

function add(column: TemplateColumn): void {
  if (!isComplete(column)) return;
  page.cols_ret.push(writeColumn(column));
  const cell = cellOf(column, page.cols_ret.length);
  page.cols.push(cell);
  appendToStrip(cell);
  Reset_Active_Col();
}

/** Writes the choices into the column that is being edited. */
export function Restore_Column(): void {
  if (!page.active_col) return;
  const asked = askedNow();
  if (functionOf(asked.column.seenAs) === STATISTICAL) askForCount(dcb_Restore_Column_new_ana_template, asked);
  else restore(asked.cell, asked.column);
}

export function dcb_Restore_Column_new_ana_template(count: string, asked = askedNow()): void {
  restore(asked.cell, { ...latest(asked), count, isCharted: asked.column.isCharted });
}

function restore(cell: string, column: TemplateColumn): void {
  const place = placeOf(cell);
  if (!page.cols_ret[place] || !isComplete(column)) return; // it may have been deleted meanwhile
  if (column.formula && isUsedInFormula(place)) {
    alert(page.ML.usedInFormula); // formulas are made of other columns only
    return;
  }
  page.cols_ret[place] = writeColumn(column);
  page.cols[place] = cellOf(column, place + 1);
  Reset_Active_Col();
  create_table_cols(page.dims);
}

/** The dialog for the number of periods may also answer here, with more behind the number. */
export function SetModalValues(answer: number | string = ''): void {
  const [count = ''] = String(answer).split('°', 1);
  if (!count.trim()) return;
  if (page.active_col) dcb_Restore_Column_new_ana_template(count);
  else dcb_Add_Column_new_ana_template(count);
}

export function Del_Column(): void {
  if (!page.active_col) return;
  const place = placeOf(page.active_col);
  if (isUsedInFormula(place)) {
    alert(page.ML.usedInFormula);
    return;
  }
  closeGap(place);
  page.cols_ret[place] = '';
  page.cols[place] = null;
  Reset_Active_Col();
  create_table_cols(page.dims);
}

export function In_Edit_Mode(cellId: string): void {
  if (cellId === page.active_col) return;
  markActive(page.active_col, false);
  markActive(cellId, true);
  page.active_col = cellId;
  const column = readColumn(page.cols_ret[placeOf(page.active_col)] ?? '');
  page.Params_ret = column.formula ?? [];
  page.Params_Per_ret = column.ownPeriod ?? tablePeriod();
  showEditing(true);
  setChoices(column);
}

/** Goes on with a new column. */
export function Reset_Active_Col(): void {
  markActive(page.active_col, false);
  page.active_col = '';
  page.Params_ret = [];
  page.Params_Per_ret = tablePeriod();
  showEditing(false);
  const [first, table] = ['see_as', 'period'].map((name) => formField<HTMLSelectElement>(name)?.options[0]?.value);
  setChoices({ seenAs: first ?? '', period: table, isCharted: true });
}

/** The formula and the period that were set in their dialogs are part of the column at once, if it has such. */
export function writeInto(
  asked: Asked,
  isMeant: (column: TemplateColumn) => boolean,
  changes: Partial<TemplateColumn>,
): void {
  const place = placeOf(asked.cell);
  const entry = page.cols_ret[place];
  if (!entry) return;
  const column = readColumn(entry);
  const changed = { ...column, ...changes, isCharted: latest(asked).isCharted };
  if (!isMeant(column) || !isWritable(changed)) return;
  page.cols_ret[place] = writeColumn(changed);
  const cell = page.cols[place];
  if (cell) cell.title = tooltipOf(changed);
}

function askForCount(answer: (count: string, asked: Asked) => void, asked: Asked): void {
  const given = [page.ML[1092], window, variantOf(asked.column.seenAs)];
  openWindowDialog('previous_period_page.php', given, asked, 280, 165, answer);
}

function isComplete(column: TemplateColumn): boolean {
  const isMissing = column.formula?.length === 0;
  if (isMissing) alert(page.ML[331]);
  return !isMissing && isWritable(column);
}

/** Whoever reads the template would take some signs for the end of the column. */
function isWritable({ formula = [] }: TemplateColumn): boolean {
  const isFine = !formula.some((text) => RESERVED.test(text));
  if (!isFine) alert(page.ML[320]);
  return isFine;
}

/** Several columns may be seen as the same: the tooltip tells them apart. */
function cellOf(column: TemplateColumn, place: number): HTMLTableCellElement {
  const cell = cellFor(place, column.seenAs, textInList('see_as', column.seenAs));
  cell.title = tooltipOf(column);
  return cell;
}

function tooltipOf({ formula, period }: TemplateColumn): string {
  return formula?.[1] ?? textInList('period', period);
}

function placeOf(cell: string): number {
  return Number(cell.replace('col_', '')) - 1;
}

function showEditing(isEditing: boolean): void {
  show('add_col', !isEditing);
  for (const id of ['edit_col', 'del_col', 'cancel_col']) show(id, isEditing);
}
