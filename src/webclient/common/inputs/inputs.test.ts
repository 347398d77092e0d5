import { beforeEach, expect, test } from 'vitest';
import { type MapDataPage, page } from '../../../page';
import { check_datanumber, check_keypress, checkBackKey, TextArea_onkeydown } from './keys';
import { addListFilters, FilterList } from './listFilter';
import { setEmptyInputValue, textBlur, textClicked } from './placeholder';
import { gotoKeyPress } from './typeAhead';

const key = (keyCode: number, type = 'keydown') =>
  new KeyboardEvent(type, { keyCode, bubbles: true, cancelable: true } as KeyboardEventInit);

/** Whether the element lets this key through. */
function passes(element: Element, listener: (event: KeyboardEvent) => void, code: number): boolean {
  element.addEventListener('keydown', listener as EventListener, { once: true });
  return element.dispatchEvent(key(code));
}

let input: HTMLInputElement;
beforeEach(() => {
  document.body.innerHTML = `
    <input id="filter_dims" emptytxt="106" qFuncSet="testFilter"><textarea>tea</textarea>
    <div id="list" style="height:20px;overflow:auto;position:relative"><table id="tblist">
    ${['apple', 'banana', 'berry'].map((name) => `<tr id="${name}" style="height:40px"><td>${name}</td></tr>`).join('')}
    </table></div>`;
  input = document.querySelector('input') as HTMLInputElement;
});

test('keys that an input does not take are swallowed', () => {
  expect(['5', '-', 'a', ' '].map((typed) => passes(input, check_datanumber, typed.charCodeAt(0)))).toEqual([
    true,
    true,
    false,
    false,
  ]);
  expect([65, 53].map((code) => passes(input, () => check_datanumber(), code))).toEqual([false, true]);
  expect(passes(input, () => check_keypress(), 13)).toBe(false);
  const area = document.querySelector('textarea') as HTMLTextAreaElement;
  expect([input, area].map((element) => passes(element, checkBackKey, 8))).toEqual([true, false]);
  area.select();
  expect(passes(area, () => TextArea_onkeydown(area), 9)).toBe(false);
  expect(area.value).toBe('\t');
});

test('an empty input shows its grey text until somebody types', () => {
  const look = () => [input.value, input.style.color, input.style.fontStyle];
  setEmptyInputValue(input.id);
  expect(look()).toEqual([page.ML[106], 'rgb(153, 153, 153)', '']);
  textClicked(input); // or what is typed would follow the grey text
  expect(input.value).toBe('');
  input.value = ' ';
  textBlur(input);
  expect(look()).toEqual([page.ML[106], 'rgb(153, 153, 153)', 'italic']);
  textClicked(input);
  input.value = 'Tea';
  textBlur(input);
  setEmptyInputValue(input.id);
  expect(look()).toEqual(['Tea', 'rgb(0, 0, 0)', 'normal']);
});

test('a list is filtered by the keys that change the text, and only by a registered filter', () => {
  const seen: string[] = [];
  addListFilters({ testFilter: () => seen.push(input.value) });
  input.value = 'te';
  for (const code of [65, 40]) FilterList(key(code), input);
  passes(input, () => FilterList(), 27);
  Reflect.set(window, 'testGlobal', () => seen.push('not registered'));
  input.setAttribute('qFuncSet', 'testGlobal');
  FilterList(key(65), input);
  expect(seen).toEqual(['te', '']);
});

test('a letter goes to the next row that begins with it, whatever its case', () => {
  const owner = window as unknown as MapDataPage;
  owner.col_active = 'apple';
  owner.set_color = ({ id }) => {
    owner.col_active = id;
  };
  const visited = ['b', 'b', 'B', 'x'].map((letter) => {
    gotoKeyPress(key(letter.charCodeAt(0), 'keypress'), 'list');
    return owner.col_active;
  });
  expect(visited).toEqual(['banana', 'berry', 'banana', 'banana']);
  expect(document.getElementById('list')?.scrollTop).toBeGreaterThan(20);
});
