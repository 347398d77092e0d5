/** Tables whose values people type: what they changed goes to the server, which stores it and fills the table again. */
import { page } from '../../../page';
import { forgetData } from '../../cells/requests/earlierData';
import { componentOf } from '../../common/components/componentIds';
import { tell } from '../../common/dialogs/tell';
import { replaceFilterForText } from '../../common/forServerPages/filterText';
import { readTypedNumber, whyUnreadable } from '../../common/masks/typedNumber';
import { failureOf } from '../../common/requests/failureText';
import type { PostEvents } from '../../common/requests/framePosts';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import { columnSetting, tableSetting } from '../../data/stageState/tableSettings';
import { NFT_Dimension } from '../../table/model/codes';
import { postIntoUpdateFrame } from '../posts/updateFrame';
import { hidePogressPage, ShowPogressPage } from '../posts/waitOverlay';
import { storesTypedValues } from './commentsAndCubeValues';

const FIELD = 'valuesToSaveTC';
const PAGE = 'saveTC.php';

interface Change {
  /** The members that the value is for and, last, its indicator. */
  combination: string;
  /** In full, also where the table shows thousands: the server isn't told in which units people typed. */
  value: number;
}

/** What is under way to the server, or stored there, by its field; the field still has the old value beside it. */
const sent = new WeakMap<HTMLInputElement, string>();

interface Save {
  table: string;
  /** Why the values are not stored; nothing once they are. */
  failure: Promise<string | undefined>;
}
const underWay = new Set<Save>();

/** What the server hasn't answered yet about these tables, or about any. */
export function savesUnderWay(tables?: readonly string[]): Save['failure'][] {
  return [...underWay].filter(({ table }) => tables?.includes(table) ?? true).map(({ failure }) => failure);
}

/** Sends what was typed into a table since it was painted. What can't be read is marked, and nothing is sent. */
export function checkCapturableTables(tableId: string): void {
  saveTable(tableId);
}

/** `failed`: the values are not stored, as the person is told. */
export function saveTable(tableId: string, saved?: () => void, failed?: () => void): void {
  ShowPogressPage();
  const typed = inputsOf(tableId).filter(isTyped);
  const wrong = typed.filter((input) => valueIn(input) === undefined);
  if (wrong.length > 0) {
    hidePogressPage();
    failed?.();
    refuse(wrong);
    return;
  }
  const changes = typed.flatMap((input) => changeOf(input) ?? []);
  const dimensions = dimensionsOf(tableId);
  if (dimensions.length === 0 || changes.length === 0) {
    hidePogressPage();
    saved?.();
    return;
  }
  for (const input of typed) sent.set(input, input.value);
  const end = beginSave(tableId);
  const fails = (message: string) => {
    for (const input of typed) sent.delete(input);
    end(message);
    failed?.();
  };
  const isSent = post(describe(tableId, dimensions, changes), {
    answered() {
      forgetData();
      end();
      saved?.();
    },
    failed(message) {
      fails(message);
      tell(message);
    },
    replaced: () => fails(failureOf()), // its frame is gone
  });
  if (isSent) return;
  hidePogressPage();
  fails(failureOf());
}

/** To be called with the answer. */
function beginSave(table: string): (failure?: string) => void {
  let end = (_failure?: string) => {};
  const failure = new Promise<string | undefined>((resolve) => {
    end = resolve;
  });
  const save = { table, failure };
  underWay.add(save);
  return (reason) => {
    underWay.delete(save);
    end(reason);
  };
}

/**
 * Whether people can type values into these components that the server stores: it has to know what is chosen. Those over a
 * value follow every choice.
 */
export function takeTypedValues(components: readonly string[]): boolean {
  return storesTypedValues() || components.some((id) => inputsOf(componentOf(id)).length > 0);
}

/** The tables that hold values which the server should get, and has not. */
export function tablesToSave(): string[] {
  const inputs = [...document.querySelectorAll<HTMLInputElement>('input[name$="_inputValue"]')];
  const tables = new Set(inputs.filter(isUnsaved).map(({ name }) => name.replace(/_inputValue$/, '')));
  return [...tables].filter((table) => dimensionsOf(table).length > 0);
}

/** Shows again what the server has. */
export function giveUpTyped(tableId: string): void {
  for (const input of inputsOf(tableId).filter(isUnsaved)) {
    input.value = sent.get(input) ?? input.getAttribute('oldValue') ?? '';
    accept(input);
  }
}

function isUnsaved(input: HTMLInputElement): boolean {
  return isTyped(input) && sent.get(input) !== input.value && isChanged(input);
}

function inputsOf(tableId: string): HTMLInputElement[] {
  return [...document.querySelectorAll<HTMLInputElement>(`input[name="${tableId}_inputValue"]`)];
}

function isTyped(input: HTMLInputElement): boolean {
  return input.value !== input.getAttribute('oldValue');
}

/** Also by what is no number. */
function isChanged(input: HTMLInputElement): boolean {
  return valueIn(input) === undefined || changeOf(input) !== undefined;
}

/** An emptied cell stands for 0. */
function valueIn({ value }: HTMLInputElement): number | undefined {
  return value.trim() === '' ? 0 : readTypedNumber(value);
}

function changeOf(input: HTMLInputElement): Change | undefined {
  const value = valueIn(input) ?? 0;
  if (value === (Number.parseFloat(input.getAttribute('oldValue') ?? '') || 0)) return undefined;
  const inFull = Number((value * Number(input.dataset.divisor ?? 1)).toPrecision(15));
  return { combination: input.getAttribute('strCombination') ?? '', value: inFull };
}

/** The browser tells what is wrong beside the first of them. Each is right again as soon as somebody types in it. */
function refuse(inputs: readonly HTMLInputElement[]): void {
  for (const input of inputs) {
    input.ariaInvalid = 'true';
    input.setCustomValidity(whyUnreadable(input.value));
    input.addEventListener('input', () => accept(input), { once: true });
  }
  inputs[0]?.reportValidity();
}

function accept(input: HTMLInputElement): void {
  input.ariaInvalid = null;
  input.setCustomValidity('');
}

function dimensionsOf(tableId: string): Key[] {
  const columns = (tableSetting(tableId, 'columns') ?? []) as readonly Key[];
  const describing = columns.filter((id) => Number(columnSetting(tableId, id, 'type')) === NFT_Dimension);
  return describing.map((id) => (columnSetting(tableId, id, 'key') ?? 0) as Key);
}

function describe(tableId: string, dimensions: readonly Key[], changes: readonly Change[]): string {
  const indicators = changes.map(({ combination }) => combination.split('_XWSepVal_').at(-1));
  const filter = String(tableSetting(tableId, 'filters') ?? '').split('|')[3] ?? '';
  return [
    tableSetting(tableId, 'cube') ?? 0,
    tableSetting(tableId, 'entryDate') ?? '9999-99-99',
    tableSetting(tableId, 'periodKey') ?? -99,
    replaceFilterForText(filter),
    dimensions.join('_XWD_'),
    [...new Set(indicators.filter(Boolean))].join('_XWD_'),
    changes.map(({ combination, value }) => `${combination}_XWSepVal_${value}`).join('_XWSepCell_'),
  ].join('_XWSepTC_');
}

let oCapturableForm: HTMLFormElement | undefined;

function post(values: string, events: PostEvents): boolean {
  if (!oCapturableForm) {
    oCapturableForm = CreateForm('', PAGE, '');
    CreateInput(oCapturableForm, FIELD, 'hidden', '');
    document.body.append(oCapturableForm);
  }
  const field = oCapturableForm.querySelector('input');
  if (!field) {
    alert('Error, no se pudo mandar la información');
    return false;
  }
  field.value = values;
  postIntoUpdateFrame(page.jsDir + PAGE, { expects: 'change', ...events }, oCapturableForm);
  return true;
}

/** A form that nobody sees, without a place on the page yet. */
export function CreateForm(_name: string, action: string, target: string): HTMLFormElement {
  const form = document.createElement('form');
  form.method = 'post';
  form.action = page.jsDir + action;
  form.style.display = 'none';
  if (target) form.target = target;
  return form;
}

export function CreateInput(form: HTMLFormElement, name: string, type: string, value: string): void {
  const input = document.createElement('input');
  form.append(Object.assign(input, { type, name, id: name, value }));
}
