/*
 * Replays a press during which the page is painted anew, and checks whether a click reaches what
 * has taken the place of the pressed element. The tests send only mousedown and mouseup, so a
 * recorded click is one that the listeners behind the painted import have made.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import './painted';

/**
 * Returns the text of the clicked element, so that the results tell which one got the click.
 */
const clicked = vi.fn((event: Event) => (event.target as Element).textContent);
beforeEach(() => {
  clicked.mockClear();
  document.body.onclick = clicked;
});

/**
 * The id joins the row's key and the month. The month is cut off before names are compared, so key
 * 13 gives TD1_XWId_1_xws_13 in March and in April.
 */
const row = (name: string, key: number, month: string, value: number) =>
  `<tr><td>${name}</td><td id="TD1_XWId_1_xws_${key}_XWF_${month}">${value}</td></tr>`;
const march = `<table>${row('Madrid', 13, '2024-03-01', 30)}${row('Murcia', 14, '2024-03-01', 9)}</table>`;
const april = `<table>${row('Murcia', 14, '2024-04-01', 8)}${row('Madrid', 13, '2024-04-01', 31)}</table>`;

const choice = (name: string) => `<button title="Delete ${name}"><b>×</b></button>`;
const choices = (...names: string[]) => `<table><td id="chosen">${names.map(choice).join('')}</td></table>`;

/** The answer to an earlier choice comes between pressing and letting go. */
function press(before: string, pressed: string, after: string, underPointer: string): unknown[] {
  document.body.innerHTML = before;
  const send = (kind: string, selector: string) =>
    document.querySelector(selector)?.dispatchEvent(new MouseEvent(kind, { bubbles: true }));
  send('mousedown', pressed);
  document.body.innerHTML = after;
  send('mouseup', underPointer);
  return clicked.mock.results.map(({ value }) => value);
}

// An empty list means that no click may be made. In April the first cell belongs to key 14 instead
// of 13, and the buttons, which all show ×, differ only by title.
test.each([
  ['a button', '<b id="back">‹</b>', 'b', '<b id="back">‹ </b>', 'b', ['‹ ']],
  ['a row', march, 'td', april, 'tr:last-child td', ['Madrid']],
  ['a value', march, '[id]', april, 'tr:last-child [id]', ['31']],
  ['a row that is somewhere else now', march, 'td', april, 'td', []],
  ['a button beside others', choices('Region', 'Product'), 'b', choices('Region'), 'b', ['×']],
  ['a button whose neighbour moves up', choices('Region', 'Product'), 'b', choices('Product'), 'b', []],
  ['an answer to a question', '<dialog><b>Yes</b></dialog>', 'b', '<dialog open><b>Yes</b></dialog>', 'b', []],
  ['one of several bars', '<svg><path/></svg>', 'path', '<svg><path/></svg>', 'path', []],
])('%s that is replaced while it is pressed', (_, before, pressed, after, underPointer, texts) => {
  expect(press(before, pressed, after, underPointer)).toEqual(texts);
});
