import { afterEach, expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import '../actions/painted';
import { addActions } from '../actions/allowedCalls';
import { leaveHiddenCell } from './gridKeys';

const pressed: string[] = [];
addActions({
  testPress: ({ clientX, clientY }: MouseEvent, name: string) => pressed.push(`${name} ${clientX},${clientY}`),
});
const CLICK = (name: string) => `data-onclick="testPress(event,'${name}')"`;

afterEach(() => {
  pressed.length = 0;
  document.body.replaceChildren();
});

const focused = () => document.activeElement?.textContent;

async function after(...keys: string[]): Promise<(string | null | undefined)[]> {
  const names = [];
  for (const key of keys) {
    await userEvent.keyboard(`{${key}}`);
    names.push(focused());
  }
  return names;
}

const TABLE = `<table role="grid"><thead id="H1"><tr><th>Region</th><th ${CLICK('Product')}>Product</th><th>Amount</th></tr></thead>
  <tbody id="B1"><tr><td rowspan="2">Madrid</td><td>Tea</td><td>1</td></tr><tr><td>Cocoa</td><td>2</td></tr>
  <tr><td>Murcia</td><td ${CLICK('Honey')}>Honey</td><td>3</td></tr></tbody></table>`;

test('the Tab key leads to what can be clicked, and Enter presses it where it stands', async () => {
  document.body.innerHTML = `<div ${CLICK('box')}><b ${CLICK('Next')} style="position:fixed;left:9px;top:0;height:20px">Next</b></div>
    <i onclick="this.textContent = 'Done'">Do</i>`;
  await Promise.resolve();
  expect(await after('Tab', 'Enter', 'Tab', ' ')).toEqual(['Next', 'Next', 'Do', 'Done']);
  expect(pressed).toEqual(['Next 9,20', 'box 9,20']);
});

test('a table is one stop, arrows lead through it, and the focus outlives a painting', async () => {
  const paint = () => {
    document.body.innerHTML = `${TABLE}<button>Behind</button>`;
  };
  paint();
  await Promise.resolve();
  expect(await after('Tab', 'ArrowDown', 'ArrowDown', 'ArrowLeft', 'ArrowDown', 'End', 'ArrowUp', 'ArrowUp')).toEqual([
    'Product',
    'Tea',
    'Cocoa',
    'Madrid',
    'Murcia',
    '3',
    '2',
    '1',
  ]);
  expect(await after('Tab')).toEqual(['Behind']);
  await userEvent.keyboard('{Shift>}{Tab}{/Shift}');
  expect(focused()).toBe('1');
  paint();
  await Promise.resolve();
  expect(focused()).toBe('1');
});

test('a table whose reached row or column was hidden can still be reached, and its end is what shows', async () => {
  document.body.innerHTML = `<button>Before</button>${TABLE.replace('B1', 'B2')}`;
  await Promise.resolve();
  const grid = document.querySelector('table') as HTMLTableElement;
  const hide = (...elements: (HTMLElement | undefined)[]) => {
    for (const element of elements) if (element) element.style.display = 'none';
    leaveHiddenCell(grid);
    document.querySelector('button')?.focus();
  };
  hide();
  expect(await after('Tab', 'ArrowDown', 'ArrowDown')).toEqual(['Product', 'Tea', 'Cocoa']);
  hide(grid.rows[2]);
  expect(await after('Tab', 'ArrowRight')).toEqual(['Murcia', 'Honey']);
  hide(...Array.from(grid.rows, ({ cells }) => Array.from(cells).at(-2)), grid.rows[3]);
  expect(await after('Tab', 'ArrowRight')).toEqual(['Madrid', '1']);
  await userEvent.keyboard('{Control>}{End}{/Control}');
  expect(focused()).toBe('1');
});

test('what the server paints anew has the focus where it was', async () => {
  const paint = () => {
    document.body.innerHTML = '<section><p id="P1"><i onclick="">Amount</i><i onclick="">Cost</i></p></section>';
  };
  paint();
  await Promise.resolve();
  expect(await after('Tab', 'Tab')).toEqual(['Amount', 'Cost']);
  paint();
  await Promise.resolve();
  expect(focused()).toBe('Cost');
});
