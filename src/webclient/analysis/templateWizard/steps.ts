/** The five steps to a template: its name, dimensions, charts, columns, and who gets it. */
import { page } from '../../../page';
import { closeDialog, setDialogReturnValue } from '../../common/dialogs/answering';
import { GetElementWithId, setFieldValue } from '../../common/elements';
import '../../common/dialogs/mailbox';
import '../../common/texts/table';
import { Reset_Active_Col } from './columnEditor';
import { create_table_cols } from './columnStrip';
import { moveOperands } from './formulas';
import { chosenReceivers } from './receivers';
import { formField, isTicked, numberOfDimensions, show } from './template';

const FIRST = 1;
const LAST = 5;

const LEGENDS: Readonly<Record<number, () => string>> = {
  1: () => page.ML[318],
  2: () => page.ML[319],
  3: () => page.ML[217],
  4: () => page.ML[322],
  5: () => page.ML[327],
};

/** What must be right before the person goes on. */
const CHECKS: Readonly<Record<number, () => boolean>> = {
  1: hasName,
  2: hasDimensions,
  4: () => HaveCols(page.cols_ret) || refuse(page.ML[512]),
};

export function OnStart(): void {
  const { 69: ok, 70: cancel, 81: edit, 171: next, 174: back } = page.ML;
  for (const [id, text] of Object.entries({ botOK: ok, botCancel: cancel, botNext: next, botBack: back }))
    labelButton(id, text);
  show('botCancel', !page.bSaveInLocal);
  const tips = { img_add: page.ML[323], img_edit_cal: edit, img_editp_cal: edit, img_edit: page.ML[324] };
  for (const [id, tip] of Object.entries({ ...tips, img_del: page.ML[325], img_cancel: page.ML[326] })) {
    const icon = GetElementWithId(id);
    if (icon) icon.title = tip;
  }
  const groups = formField<HTMLSelectElement>('groups');
  if (groups) groups.name = 'groups[]';
  showStep(FIRST);
}

export function Next(): void {
  const { no_step } = page;
  if (no_step >= LAST || CHECKS[no_step]?.() === false) return;
  if (no_step === 2) takeDimensions();
  if (no_step === 4) Reset_Active_Col();
  showStep(no_step + 1);
}

export function Back(): void {
  const { no_step } = page;
  if (no_step <= FIRST) return;
  if (no_step === 4) Reset_Active_Col();
  showStep(no_step - 1);
}

/** Hands the template to who asked for it. */
export function On_Ok(button?: HTMLElement): void {
  if (page.no_step !== LAST) return;
  const flag = (id: string) => (isTicked(id) ? '1' : '0');
  const gallery = (GetElementWithId('gallery') as HTMLSelectElement | null) ?? formField('gallery');
  const options = [flag('cb_graficar_tabla'), gallery?.value ?? '', flag('cb_ver_ceros')].join('¬');
  const name = typedIn('name');
  const dimensions = typedIn('dimensions');
  setDialogReturnValue([name, dimensions, page.cols_ret.join('@'), chosenReceivers(), options].join('|REI|'));
  closeDialog(button);
}

/** Whether one of the columns hasn't been deleted. */
export function HaveCols(entries: readonly string[]): boolean {
  return entries.some(Boolean);
}

function showStep(step: number): void {
  page.no_step = step;
  for (let each = FIRST; each <= LAST; each++) show(`id_Step${each}`, each === step);
  show('id_Step5_a', step === LAST);
  show('botBack', step > FIRST);
  show('botNext', step < LAST);
  show('botOK', step === LAST);
  const legend = GetElementWithId('lbStep');
  if (legend) legend.textContent = LEGENDS[step]?.() ?? '';
  if (step <= 2) focusOn(step === FIRST ? 'name' : 'dimensions');
}

function hasName(): boolean {
  const isFine = /^[^/|@]+$/.test(typedIn('name'));
  return isFine || refuse(page.ML[320], 'name');
}

function hasDimensions(): boolean {
  const typed = typedIn('dimensions').trim();
  const isFine = typed !== '' && !Number.isNaN(Number(typed)) && Number.parseInt(typed, 10) > 0;
  return isFine || refuse(page.ML[328], 'dimensions');
}

/** Formulas go on meaning the columns that they were made of. */
function takeDimensions(): void {
  const typed = typedIn('dimensions');
  if (typed === page.dims) return;
  const before = numberOfDimensions();
  page.dims = typed;
  moveOperands(numberOfDimensions() - before);
  create_table_cols(typed);
}

function refuse(message: string, field?: string): false {
  alert(message);
  if (field) formField(field)?.focus();
  return false;
}

function focusOn(field: string): void {
  const input = formField(field);
  input?.focus();
  input?.select();
}

function typedIn(field: string): string {
  return formField(field)?.value ?? '';
}

function labelButton(id: string, text: string): void {
  const button = GetElementWithId(id);
  if (button instanceof HTMLInputElement) setFieldValue(id, text);
  else if (button) button.textContent = text;
}
