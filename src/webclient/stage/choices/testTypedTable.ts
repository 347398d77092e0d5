/** A table that people type a value into, for random series. The server paints it, or the page fills it with its data. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { LOADED } from '../../table/model/arrival';
import { NFT_Dimension } from '../../table/model/codes';
import { setTableWithId } from '../../table/model/tablesOfPage';
import { tableOf } from '../../table/model/testTable';

export type Painter = 'server' | 'page';

export function openTypedTable(painter: Painter): void {
  document.body.insertAdjacentHTML('beforeend', '<div id="DTD2"></div>');
  const columns = { C1: Object.assign([], { 3: NFT_Dimension, 19: 1 }) };
  page.aMetaTD = { TD2: Object.assign([], { 37: [1], 44: 3 }, columns) };
  if (painter === 'server') return;
  const table = tableOf({ nType: NFT_Dimension, nKey: 1 });
  Object.assign(table, { nCubeKey: 3, EscId: 'TD2', nDataFromGJD: LOADED, bCapturable: true });
  setTableWithId('TD2', table);
}

export function paintTypedTable(figure: string): void {
  const table = GetElementWithId('DTD2');
  if (table)
    table.innerHTML = `<input name="TD2_inputValue" strCombination="7_XWSepVal_14" oldValue="${figure}" value="${figure}">`;
}

function input(): HTMLInputElement | null {
  return document.querySelector('[name=TD2_inputValue]');
}

/** What it shows; nothing on a dashboard without one. */
export function inTypedTable(): string | undefined {
  return input()?.value;
}

export function typeIntoTable(text: string): void {
  const field = input();
  if (field) field.value = text;
}

/** What people answer when they are asked about values that they haven't saved. */
export const ANSWERS = { stay: 70, 'give up': 699, save: 698 } as const;

export function isAskedToSave(): boolean {
  return questionToSave() !== undefined;
}

export function answerQuestion(answer: keyof typeof ANSWERS): void {
  const buttons = [...(questionToSave()?.querySelectorAll('button') ?? [])];
  buttons.find(({ textContent }) => textContent === page.ML[ANSWERS[answer]])?.click();
}

function questionToSave(): HTMLDialogElement | undefined {
  return [...document.querySelectorAll<HTMLDialogElement>('dialog[open]')].find(({ textContent }) =>
    textContent.includes(page.ML[745]),
  );
}
