/** The page that lists the templates for a new component. One of them is ticked, or none. */
import { page } from '../../../page';
import { closeDialog, getDialogArgument, setDialogReturnValue } from '../../common/dialogs/answering';
import { GetElementWithId } from '../../common/elements';
import '../../common/texts/table';

declare module '../../../page' {
  interface PageState {
    /** What the server offers: "7_XWTemp_Blue_XWSep_9_XWTemp_Grey". */
    Templates: string;
  }
}
// A list that the page has set before this module loads is kept.
page.Templates ??= '';

/**
 * Serves both as the id of the first row's picture and as the answer when no template is taken.
 */
const NO_TEMPLATE = '-1';
const NONE_FITS = '-2';
const PREVIOUS = 'Previous';

const UNTICKED = 'bpm/checkempty.gif';
const TICKED = 'bpm/checkfull.gif';

/** The key of the ticked row. */
let chosen: string | null = null;

export function Start(): void {
  // With nothing on offer the dialog answers by itself, before any label or row is made.
  if (!page.Templates) {
    answer(NONE_FITS);
    return;
  }
  const [title, , , showsBack] = getDialogArgument();
  document.title = String(title ?? '');
  const { 69: ok, 70: cancel, 174: back, 754: step } = page.ML;
  const labels = { botOK: ok, botCancel: cancel, botBack: back, lbStep: step };
  for (const [id, text] of Object.entries(labels)) GetElementWithId(id)?.replaceChildren(text);
  const backButton = GetElementWithId('botBack');
  if (backButton) backButton.hidden = String(showsBack) !== 'true'; // arguments may have come as texts
  fillElements();
}

export function fillElements(): void {
  // Two separators in a row leave an empty entry, which would otherwise become a row without key
  // or name.
  const offered = page.Templates.split('_XWSep_').filter(Boolean);
  const entries = offered.map((entry) => entry.split('_XWTemp_') as [key: string, name?: string]);
  const rows = [[NO_TEMPLATE, page.ML[245]] as const, ...entries].map(([key, name = '']) => rowFor(key, name));
  GetElementWithId('templates')?.replaceChildren(...rows);
  // Set directly and not through ChangeSelected: the rows are new and all unticked, and a key kept
  // from an earlier filling must not count any more.
  chosen = NO_TEMPLATE;
  tick(NO_TEMPLATE, true);
}

function rowFor(key: string, name: string): HTMLTableRowElement {
  const image = new Image();
  // The template's key is the picture's id. tick finds the picture by it, and On_Ok returns it as
  // the answer.
  Object.assign(image, { id: key, name, alt: name, src: UNTICKED, role: 'radio', ariaChecked: 'false', tabIndex: 0 });
  const row = document.createElement('tr');
  row.insertCell().append(image);
  row.insertCell().append(name);
  // A click on the picture bubbles up to the row, so the picture itself needs a listener for the
  // keyboard alone.
  row.addEventListener('click', () => ChangeSelected(image));
  image.addEventListener('keydown', (event) => {
    if (event.key !== ' ') return;
    event.preventDefault(); // the page would scroll
    ChangeSelected(image);
  });
  return row;
}

export function ChangeSelected({ id }: HTMLImageElement): void {
  // Must come before the new key is stored, as it unticks whatever chosen still names. Pressing
  // the ticked row again unticks and ticks it, so it stays chosen.
  UnSelOption();
  chosen = id;
  tick(id, true);
}

export function UnSelOption(): void {
  if (chosen !== null) tick(chosen, false);
}

function tick(key: string, isTicked: boolean): void {
  const image = GetElementWithId(key);
  if (!(image instanceof HTMLImageElement)) return;
  image.src = isTicked ? TICKED : UNTICKED;
  image.ariaChecked = String(isTicked);
}

export function On_Ok(): void {
  // The answer is read from the page's aria-checked mark, not from chosen, so tick has to keep
  // that mark in step with the picture.
  answer(document.querySelector('#templates [aria-checked="true"]')?.id ?? NO_TEMPLATE);
}

export function OnPrevious(): void {
  answer(PREVIOUS);
}

function answer(text: string): void {
  setDialogReturnValue(text);
  closeDialog();
}
