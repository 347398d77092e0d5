/** What the person has chosen for a column: the next one, or the one that is being edited. */
import { page } from '../../../page';
import { CALCULATED, OWN_PERIOD, type TemplateColumn } from './columnEntry';
import { formField, isTicked, show } from './template';

/** What a dialog was opened for: a new column, or the one of this cell. */
export interface Asked {
  cell: string;
  column: TemplateColumn;
}

export function askedNow(): Asked {
  return { cell: page.active_col, column: chosenColumn() };
}

/** The choices may change until the dialog answers. But when another column was clicked, they are of that one. */
export function latest({ cell, column }: Asked): TemplateColumn {
  return cell === page.active_col ? chosenColumn() : column;
}

function chosenColumn(): TemplateColumn {
  const column = { seenAs: seenAs(), isCharted: isTicked('cb_graficar_columna') };
  if (column.seenAs === CALCULATED) return { ...column, formula: page.Params_ret };
  return { ...column, period: formField<HTMLSelectElement>('period')?.value, ownPeriod: page.Params_Per_ret };
}

function seenAs(): string {
  return formField<HTMLSelectElement>('see_as')?.value ?? '';
}

export function setChoices({ seenAs: value, period, isCharted }: TemplateColumn): void {
  const seeAs = formField<HTMLSelectElement>('see_as');
  const periods = formField<HTMLSelectElement>('period');
  const box = document.getElementById('cb_graficar_columna');
  if (box instanceof HTMLInputElement) box.checked = isCharted;
  if (seeAs) seeAs.value = value;
  if (periods && period !== undefined) periods.value = period;
  Show_Hide_Edit_Cal();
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

export function textInList(list: string, chosen: string | undefined): string {
  const options = Array.from(formField<HTMLSelectElement>(list)?.options ?? []);
  return options.find(({ value }) => value === chosen)?.text ?? '';
}
