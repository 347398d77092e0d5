/** The columns of the template: one is added after the other, and a click on a column lets it be changed. */
import { page } from '../../../page';
import { addActions } from '../../common/actions/table';
import { openWindowDialog } from '../../common/dialogs/opening';
import '../../common/texts/table';
import {
  CALCULATED,
  functionOf,
  OWN_PERIOD,
  readColumn,
  STATISTICAL,
  type TemplateColumn,
  variantOf,
  writeColumn,
} from './columnEntry';
import { appendToStrip, cellFor, create_table_cols, markActive } from './columnStrip';
import { closeGap, isUsedInFormula } from './formulas';
import { formField, isTicked, show, tablePeriod } from './state';

addActions({ In_Edit_Mode });

/** What the template joins its columns and their parts with. */
const RESERVED = /[@¬]|\|REI\|/;

/** What the dialog for the number of periods was opened for: the column's place, and whether it was to be charted. */
let restored = { place: -1, isCharted: false };

export function Add_Column(): void {
  if (functionOf(seenAs()) === STATISTICAL) askForCount(dcb_Add_Column_new_ana_template);
  else add();
}

export function dcb_Add_Column_new_ana_template(count: string): void {
  add(count);
}

function add(count?: string): void {
  const entry = entryOfChoices(isTicked('cb_graficar_columna'), count);
  if (entry === undefined) return;
  page.cols_ret.push(entry);
  const cell = cellOfChoice(page.cols_ret.length);
  page.cols.push(cell);
  appendToStrip(cell);
  Reset_Active_Col();
}

/** Writes the choices into the column that is being edited. */
export function Restore_Column(): void {
  if (!page.active_col) return;
  restored = { place: activePlace(), isCharted: isTicked('cb_graficar_columna') };
  if (functionOf(seenAs()) === STATISTICAL) askForCount(dcb_Restore_Column_new_ana_template);
  else restore();
}

export function dcb_Restore_Column_new_ana_template(count: string): void {
  restore(count);
}

function restore(count?: string): void {
  const { place, isCharted } = restored;
  const entry = entryOfChoices(isCharted, count);
  if (entry === undefined || !page.cols_ret[place]) return; // it may have been deleted meanwhile
  page.cols_ret[place] = entry;
  page.cols[place] = cellOfChoice(place + 1);
  Reset_Active_Col();
  create_table_cols(page.dims);
}

/** The dialog for the number of periods may also answer here, with more behind the number. */
export function SetModalValues(text: string): void {
  const [count = ''] = text.split('°', 1);
  if (!text.trim()) return;
  if (!page.active_col) {
    add(count);
    return;
  }
  restored = { place: activePlace(), isCharted: isTicked('cb_graficar_columna') };
  restore(count);
}

export function Del_Column(): void {
  if (!page.active_col) return;
  const place = activePlace();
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
  const column = readColumn(page.cols_ret[activePlace()] ?? '');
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
export function writeIntoActive(isMeant: (column: TemplateColumn) => boolean, changes: Partial<TemplateColumn>): void {
  const place = activePlace();
  const entry = page.cols_ret[place];
  if (!entry) return;
  const column = readColumn(entry);
  const changed = { ...column, ...changes, isCharted: isTicked('cb_graficar_columna') };
  if (isMeant(column) && isWritable(changed)) page.cols_ret[place] = writeColumn(changed);
}

/** The formula or the period can be set where the choices ask for it. */
export function Show_Hide_Edit_Cal(): void {
  const isCalculated = seenAs() === CALCULATED;
  const period = formField<HTMLSelectElement>('period');
  if (period) period.disabled = isCalculated;
  show('edit_cal', isCalculated);
  show('editp_cal', !isCalculated && period?.value === OWN_PERIOD);
}

export { Show_Hide_Edit_Cal as Show_Hide_Edit_Per };

export function seenAs(): string {
  return formField<HTMLSelectElement>('see_as')?.value ?? '';
}

function askForCount(answer: (count: string) => void): void {
  const given = [page.ML[1092], window, variantOf(seenAs())];
  openWindowDialog('previous_period_page.php', given, null, 280, 165, answer);
}

function entryOfChoices(isCharted: boolean, count?: string): string | undefined {
  const column: TemplateColumn = { seenAs: seenAs(), isCharted };
  if (column.seenAs === CALCULATED) {
    if (page.Params_ret.length === 0) {
      alert(page.ML[331]);
      return undefined;
    }
    column.formula = page.Params_ret;
  } else {
    column.period = formField<HTMLSelectElement>('period')?.value ?? '';
    column.ownPeriod = page.Params_Per_ret;
    column.count = count;
  }
  return isWritable(column) ? writeColumn(column) : undefined;
}

/** Whoever reads the template would take some signs for the end of the column. */
function isWritable({ formula = [] }: TemplateColumn): boolean {
  const isFine = !formula.some((text) => RESERVED.test(text));
  if (!isFine) alert(page.ML[320]);
  return isFine;
}

/** Several columns may be seen as the same: the tooltip tells them apart. */
function cellOfChoice(place: number): HTMLTableCellElement {
  const [label = '', period = ''] = ['see_as', 'period'].map(
    (list) => formField<HTMLSelectElement>(list)?.selectedOptions[0]?.text,
  );
  const cell = cellFor(place, seenAs(), label);
  cell.title = seenAs() === CALCULATED ? (page.Params_ret[1] ?? '') : period;
  return cell;
}

function activePlace(): number {
  return Number(page.active_col.replace('col_', '')) - 1;
}

function showEditing(isEditing: boolean): void {
  show('add_col', !isEditing);
  for (const id of ['edit_col', 'del_col', 'cancel_col']) show(id, isEditing);
}

function setChoices({ seenAs: value, period, isCharted }: TemplateColumn): void {
  const [seeAs, periods] = [formField<HTMLSelectElement>('see_as'), formField<HTMLSelectElement>('period')];
  const box = document.getElementById('cb_graficar_columna');
  if (box instanceof HTMLInputElement) box.checked = isCharted;
  if (seeAs) seeAs.value = value;
  if (periods && period !== undefined) periods.value = period;
  Show_Hide_Edit_Cal();
}
