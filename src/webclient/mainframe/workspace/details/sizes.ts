/** How large the dashboard is: as a usual screen, or as its author says. */
import { page } from '../../../../page';
import { ui } from '../../../../surroundings/ui/ui';
import '../../../common/texts/table';
import '../panel/tabs';
import { changeStage, SHOWN } from './changing';
import { stored } from './stored';

/** By the row's id: its name, unless that is the size, and its picture. */
const SCREENS = [
  { id: 'dash_resolution5', size: '640x480', picture: 'images/dash_800x600.gif' },
  { id: 'dash_resolution0', size: '800x600', picture: 'images/dash_800x600.gif' },
  { id: 'dash_resolution1', size: '1024x768', picture: 'images/dash_1024x768.gif' },
  { id: 'dash_resolution2', size: '1280x1024', picture: 'images/dash_1280x1024.gif' },
  { id: 'dash_resolution6', size: '320x480', picture: 'images/dash_320x480.gif', name: 'Smartphone' },
];
const OWN = 'dash_resolution4';
const OWN_PICTURE = 'images/dash_1600x1200.gif';
const FIRST_SIZE = '1024x800';

const inWords = (size: string) => size.replace('x', ' x ');

export function buildSizes(place: HTMLElement): void {
  const rows = SCREENS.map(({ id, size, picture, name }) => ({ id, picture, label: name ?? inWords(size) }));
  const own = { id: OWN, picture: OWN_PICTURE, label: page.ML[336] };
  const list = ui.radioList(place, page.ML[289], [...rows, own]);
  page.listDashSize = list;
  const size = stored('size');
  // An unusual size such as 1200x1000 falls to the own row; without a stored size no row is chosen
  // here.
  if (size !== undefined) list.selected = SCREENS.find((screen) => screen.size === size)?.id ?? OWN;
  // An empty size counts as missing here, so the fields start with 1024 and 800.
  list.row(OWN)?.append(...ownSize(String(size || FIRST_SIZE)));
  list.on('select', (id) => {
    // The own row isn't among the screens: pressing it sends nothing until its size is saved.
    const screen = SCREENS.find((each) => each.id === id);
    if (screen) changeStage('Res', screen.size, SHOWN);
  });
}

/** What was chosen, and the fields that change it. */
function ownSize(size: string): HTMLElement[] {
  // This span, the button and the form must lie directly in the row, as setEditing and
  // saveEditCustomSize look for them there.
  const shown = document.createElement('span');
  shown.textContent = inWords(size);
  const editor = document.createElement('form');
  editor.hidden = true;
  const [width = '', height = ''] = size.split('x');
  const apply = document.createElement('button');
  Object.assign(apply, { type: 'submit', textContent: page.ML[197] });
  editor.append(sizeField('idCustomW4', width), '×', sizeField('idCustomH4', height), apply);
  editor.addEventListener('submit', (event) => {
    // Otherwise the browser would submit the form and load a page.
    event.preventDefault();
    saveEditCustomSize();
  });
  const edit = document.createElement('button');
  Object.assign(edit, { type: 'button', textContent: page.ML[81] });
  edit.addEventListener('click', enableEditCustomSize);
  return [shown, edit, editor];
}

function sizeField(id: string, value: string): HTMLInputElement {
  const field = document.createElement('input');
  return Object.assign(field, { id, value, maxLength: 4, inputMode: 'numeric' });
}

export function enableEditCustomSize(): void {
  if (page.listDashSize) page.listDashSize.selected = OWN;
  // Comes before the focus, since a hidden field can't take it.
  setEditing(true);
  fields()[0]?.focus();
}

/** A side that is no size gets the focus. */
export function saveEditCustomSize(): void {
  const sides = fields();
  // parseInt drops what follows the digits, so "90px" counts as 90, while an empty side or "x"
  // gives 0 and stops the saving. What is sent is built from these numbers, as in 1024x900.
  const lengths = sides.map(({ value }) => Number.parseInt(value, 10) || 0);
  const wrong = lengths.findIndex((length) => length <= 0);
  if (wrong >= 0) {
    sides[wrong]?.focus();
    return;
  }
  const size = lengths.join('x');
  const shown = row()?.querySelector(':scope > span');
  if (shown) shown.textContent = inWords(size);
  setEditing(false);
  if (page.listDashSize) page.listDashSize.selected = OWN; // another may have been pressed meanwhile
  changeStage('Res', size, SHOWN);
}

const row = () => page.listDashSize?.row(OWN);
/**
 * In the order of the document: width, then height, which saving relies on when it joins them.
 */
const fields = () => Array.from(row()?.querySelectorAll('input[id]') ?? []) as HTMLInputElement[];

/**
 * While editing, the form shows and the text and button are hidden; otherwise it is the other way
 * round.
 */
function setEditing(isEditing: boolean): void {
  for (const part of row()?.querySelectorAll<HTMLElement>(':scope > :is(span, button, form)') ?? [])
    part.hidden = part.matches('form') !== isEditing;
}
