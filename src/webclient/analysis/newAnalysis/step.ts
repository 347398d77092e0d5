/**
 * What the steps to a new analysis have in common. A step is shown by whoever drives the wizard, and answers with the
 * next step and what was chosen so far; or its page posts the form `New_Ent_Ana` to the next one.
 */
import { page } from '../../../page';
import { closeDialog, setDialogReturnValue } from '../../common/dialogs/answering';
import { fieldWithId, GetElementWithId } from '../../common/elements';
import { cerrar as closePage } from '../../common/forServerPages/closePage';
import { checkBackKey } from '../../common/inputs/keys';
import { setEmptyInputValue } from '../../common/inputs/placeholder';
import { isInApp } from '../../common/pageContext';
import '../../common/texts/table';
import '../../common/valuesOfEveryPage';
import { takeSwitchesAsTexts } from '../../common/values/flags';

declare module '../../../page' {
  interface PageState {
    /** The type of the component that the wizard is for; none for an analysis or a report of its own. */
    sCompType?: string | number;
    /** The second half of a progress bar is being chosen: what its value is divided by. */
    bDivisor?: boolean | 0 | 1;
    /** The indicators that a page posts, each closed by ";0". */
    sInds: string;
  }
}
page.sInds ??= '';

page.bLoading ??= 0; // no menu opens before the step has started

/** The components for which steps differ. */
export const PROGRESS_BAR = 100;
takeSwitchesAsTexts('bDivisor');
export const PERIOD_CONTROL = 120;
export const DIMENSION_FILTER = 140;
export const CHRONOLOGICAL_TABLE = 82;
export const BANNER = 104;
export const GAUGE = 175;
export const REPORT = 310;

export type StepNumber = 0 | 1 | 2 | 3 | 4 | 5;

type Field = HTMLInputElement | HTMLSelectElement | HTMLTextAreaElement;
type ChosenFields = Readonly<Record<string, string>>;

export function isFor(...components: readonly number[]): boolean {
  return components.includes(Number(page.sCompType));
}

export function isDivisor(): boolean {
  return isFor(PROGRESS_BAR) && Boolean(page.bDivisor);
}

/** The whole wizard is about a concept, which has indicators and attributes instead of periods and dimensions. */
export function isConcept(): boolean {
  return chosen('sReportType') === '1';
}

/** Somebody drives the wizard and waits for answers. Otherwise the page posts a form. */
export function hasDriver(): boolean {
  return chosen('bAsModal') === '1';
}

/** The server's pages may give a field an id or only a name. */
export function field(name: string): Field | null {
  const named = document.forms.namedItem('New_Ent_Ana')?.elements.namedItem(name);
  return fieldWithId(name) ?? (named instanceof Element ? (named as Field) : null);
}

export function chosen(name: string): string {
  return field(name)?.value ?? '';
}

/** -1 where the list has nothing to choose. */
export function chosenInList(name: string): string {
  return chosen(name) || '-1';
}

/** The fields of these names as the steps before have left them. */
export function chosenBefore(...names: readonly string[]): ChosenFields {
  return Object.fromEntries(names.map((name) => [name, chosen(name)]));
}

/** Ends this step. Values go as they are; in a list of names nothing may look like the end of a field. */
export function answer(next: StepNumber, fields: ChosenFields): void {
  const query = Object.entries(fields).map(([name, value]) => `${name}=${value}`);
  setDialogReturnValue(`${next}_XWSepModal_${query.join('&')}`);
  closeDialog();
}

export function withoutAmpersands(names: string): string {
  return names.replaceAll('&', '_XWAmp_');
}

/** Ends the wizard: a step that closes without an answer has no next one. */
export function cerrar(): void {
  if (hasDriver() && !isInApp()) closeDialog();
  else closePage();
}

/** Elements that a page lacks are passed over. Texts may have line breaks. */
export function label(texts: Readonly<Record<string, string>>): void {
  for (const [id, text] of Object.entries(texts)) {
    const element = GetElementWithId(id);
    if (element instanceof HTMLInputElement) element.value = text;
    else element?.replaceChildren(...text.split('<br>').flatMap((line, at) => (at > 0 ? [newLine(), line] : [line])));
  }
}

function newLine(): HTMLElement {
  return document.createElement('br');
}

/** For buttons; the page may begin with them hidden. */
export function show(id: string, isShown: boolean): void {
  const button = GetElementWithId(id);
  if (!button) return;
  button.hidden = !isShown;
  button.style.display = isShown ? 'inline-block' : 'none';
  if (isShown) button.style.visibility = 'visible';
}

export function disable(id: string, isDisabled: boolean): void {
  const button = GetElementWithId(id);
  if (button && 'disabled' in button) button.disabled = isDisabled;
}

export function isDisabled(id: string): boolean {
  return GetElementWithId(id)?.matches(':disabled') ?? false;
}

/** Of the two numbers of a progress bar, the one that is being chosen. */
export function withPartOfBar(text: string): string {
  if (!isFor(PROGRESS_BAR)) return text;
  return `${text} - ${page.bDivisor ? page.ML[782] : page.ML[781]}`;
}

/** A window of its own says what is made in it. Elsewhere the driver does. */
export function nameWindow(): void {
  if (hasDriver()) return;
  const { 89: newAnalysis, 168: product, 576: newReport } = page.ML;
  document.title = chosen('bAsReport') === '0' ? `${product} - ${newAnalysis}` : newReport;
}

const WIDTH = 500;
const WIDTH_IN_DIALOG = 425;

interface StepSize {
  /** Heights of the step in a window and in a dialog. */
  window: number;
  dialog: number;
  /** Where the phone app has the buttons, and how far apart they stand at most elsewhere. */
  buttonsInApp?: number;
  buttonsWidth?: number;
}

export function fitStep(size: StepSize): void {
  const step = GetElementWithId('id_Step1');
  const buttons = GetElementWithId('tbButtons');
  const { nAddToResize } = page;
  if (hasDriver()) {
    resizeBy(WIDTH - innerWidth, size.dialog + nAddToResize - innerHeight);
    if (step) step.style.width = `${WIDTH_IN_DIALOG}px`;
  } else resizeTo(WIDTH, size.window + nAddToResize);
  if (!buttons) return;
  if (!isInApp()) {
    const { buttonsWidth } = size;
    buttons.style.width = 'calc(100% - 25px)';
    if (buttonsWidth) buttons.style.maxWidth = `${buttonsWidth}px`;
  } else if (size.buttonsInApp !== undefined) {
    const width = step ? `${step.offsetWidth}px` : '';
    Object.assign(buttons.style, { width, bottom: 'auto', top: `${size.buttonsInApp}px` });
  }
}

/** Backspace would leave the page, and with it all that was chosen. */
export function guardBackspace(): void {
  document.addEventListener('keydown', checkBackKey);
}

/** The search box above the lists of a step is as wide as these. */
export function fitSearchBox(): void {
  const box = GetElementWithId('filter_dims');
  const lists = GetElementWithId('Columns');
  if (box && lists) box.style.width = `${lists.offsetWidth}px`;
  setEmptyInputValue('filter_dims');
}
