/** Two lists side by side: what is offered, and what was chosen of it, in an order that the person can change. */
import { page } from '../../../page';
import { create } from '../../../surroundings/ui/create';
import { fieldWithId, GetElementWithId } from '../../common/elements';
import '../../common/texts/table';

interface Item {
  key: string;
  name: string;
}

let offered: readonly Item[] = [];
let chosen: readonly Item[] = [];
/** The chosen item that the arrows move. */
let active = '';

/** Puts the lists into the page. Both come as options, `<option value="12">City</option>`. */
export function NewDivs(offeredOptions: string, chosenOptions: string): void {
  chosen = itemsIn(chosenOptions);
  const isChosen = new Set(chosen.map(({ key }) => key));
  offered = [...itemsIn(offeredOptions).filter(({ key }) => !isChosen.has(key)), ...chosen];
  active = '';
  for (const type of ['input', 'search']) GetElementWithId('filter_dims')?.addEventListener(type, paint);
  GetElementWithId('up_column')?.addEventListener('click', moveUp);
  GetElementWithId('down_column')?.addEventListener('click', moveDown);
  paint();
}

/** The keys of what was chosen, or of all that is offered (false). */
export function getSelectedValues(onlyChosen: boolean, separator: string): string {
  return (onlyChosen ? chosen : offered).map(({ key }) => key).join(separator);
}

/** One with the separator in it would count as two, and those behind it would get each other's names. */
export function getSelectedNames(separator: string): string {
  return chosen.map(({ name }) => name.replaceAll(separator, '¦')).join(separator);
}

/** Only keys and names are read: the markup itself doesn't enter the page. */
function itemsIn(options: string): Item[] {
  const { body } = new DOMParser().parseFromString(`<select>${options}</select>`, 'text/html');
  return Array.from(body.querySelectorAll('option'), ({ value, text }) => ({ key: value, name: text }));
}

function paint(): void {
  const holder = GetElementWithId('Columns');
  if (!holder) return;
  const search = searchedText();
  const isChosen = new Set(chosen.map(({ key }) => key));
  const left = offered.filter(({ key, name }) => !isChosen.has(key) && name.toLowerCase().includes(search));
  holder.replaceChildren(
    create('ul', 'itemList', ...left.map(offeredRow)),
    create('ol', 'itemList chosenItems', ...chosen.map(chosenRow)),
  );
  for (const [id, isAtEnd] of [
    ['up_column', chosen[0]?.key === active],
    ['down_column', chosen.at(-1)?.key === active],
  ] as const) {
    const arrow = GetElementWithId(id);
    if (arrow instanceof HTMLButtonElement) arrow.disabled = !active || isAtEnd;
  }
}

/** Some pages write a grey text into the empty box. */
function searchedText(): string {
  const box = fieldWithId('filter_dims');
  const hint = page.ML[box?.getAttribute('emptytxt') ?? ''];
  return !box || box.value === hint ? '' : box.value.trim().toLowerCase();
}

function offeredRow(item: Item): HTMLElement {
  const button = buttonFor(item, item.name, () => choose([...chosen, item], item.key));
  return create('li', '', button);
}

function chosenRow(item: Item): HTMLElement {
  const name = buttonFor(item, item.name, () => choose(chosen, item.key));
  name.ariaPressed = String(item.key === active);
  const others = () => chosen.filter((each) => each !== item);
  const remove = buttonFor(item, '×', () => choose(others(), active === item.key ? '' : active));
  remove.title = page.ML[85];
  remove.ariaLabel = `${page.ML[85]}: ${item.name}`;
  remove.className = 'removeItem';
  return create('li', '', name, remove);
}

function buttonFor({ key }: Item, text: string, press: () => void): HTMLButtonElement {
  const button = create('button', '', text);
  button.type = 'button';
  button.dataset.key = key;
  button.addEventListener('click', press);
  return button;
}

/** Who works by keyboard goes on where the list has changed. */
function choose(items: readonly Item[], nowActive: string): void {
  const { activeElement } = document;
  const row = activeElement?.closest('li');
  const list = row?.parentElement?.tagName.toLowerCase();
  const place = row ? Array.from(row.parentElement?.children ?? []).indexOf(row) : -1;
  chosen = items;
  active = nowActive;
  paint();
  const rows = GetElementWithId('Columns')?.querySelectorAll<HTMLElement>(`${list} > li > button:first-child`);
  rows?.[Math.min(place, rows.length - 1)]?.focus();
}

function moveUp(): void {
  move(-1);
}

function moveDown(): void {
  move(1);
}

function move(steps: -1 | 1): void {
  const from = chosen.findIndex(({ key }) => key === active);
  const item = chosen[from];
  const other = chosen[from + steps];
  if (!item || !other) return;
  chosen = chosen.map((each) => (each === item ? other : each === other ? item : each));
  paint();
}
