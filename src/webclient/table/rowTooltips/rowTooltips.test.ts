import { afterEach, beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import '../../common/actions/painted';
import { NFT_Dimension, NFT_Indicator } from '../model/codes';
import { addRow, tableOf } from '../model/testTable';
import { setAdvTextDataForRowTooltip } from './rowTooltips';

beforeEach(() => {
  const table = tableOf({ nType: NFT_Dimension }, { nType: NFT_Indicator }, { nType: NFT_Indicator, nId: '2_1' });
  addRow(table, { nLevel: 1 }, 'North', 50, 200);
  table.Table._set_Textmatrix(1, 1, '50.0');
  page.oEASJovrelTable = { TD1: table };
  document.body.innerHTML = `<input id="Variables" value="[rate]_XWDim_<i>">
    <table style="margin-top: 200px"><tr data-onmouseover="setAdvTextDataForRowTooltip(this,'TD1',1)"><td>a</td><td>b</td></tr></table>`;
});
afterEach(() => {
  page.sLogginFrom = 'XYLAR';
  page.oEASJovrelTable = {};
  document.body.replaceChildren();
});

/** Moves the pointer onto a cell and reads what appears. */
function hover(template: string, cell = 0): string[] {
  const [table] = Object.values(page.oEASJovrelTable ?? {});
  table.sTooltipRenglon = template;
  document.querySelectorAll('td')[cell]?.dispatchEvent(new MouseEvent('mouseover', { bubbles: true, clientY: 5 }));
  return Array.from(document.querySelectorAll('.tabletooltipTD1 .tooltip-inner'), ({ innerHTML }) => innerHTML);
}

test.each([
  ['<b>@[(1_0) Region]@</b>: @[(2) Sales]@, @[(2) again]@, @[(99) gone]@.', '<b>North</b>: 50.0, 50.0, .'],
  ['{= @[(2) Sales]@ / @[(2#XWGb#1_1) Cost]@}', '0.25'],
  ['{=<span class="n">1,234</span> * -1}{= @[(2)]@ / 0}', '-1,234'],
  ['{= sales }, {= 1', '#error( sales ), {= 1'],
  ['at [rate]', 'at &lt;i&gt;'],
  ['<img src="data:," onerror="alert()">', '<img src="data:,">'],
])('%s', (template, text) => {
  expect(hover(template)).toEqual([text]);
});

test('the variables of the table are shown, and stay', () => {
  const [table] = Object.values(page.oEASJovrelTable ?? {});
  table.aVariables = { '[goal]': '1500', '[rate]': '7' };
  expect(hover('[goal] at [rate]')).toEqual(['1,500 at &lt;i&gt;']);
  expect(Object.values(table.aVariables)).toEqual(['1500', '7']);
});

test('it stands beside its cell, and goes with the pointer', () => {
  hover('first');
  expect(hover('second', 1)).toEqual(['second']);
  const tooltip = document.querySelector('.tooltip');
  const cell = document.querySelectorAll('td')[1];
  expect(tooltip?.getBoundingClientRect().bottom).toBeCloseTo(cell?.getBoundingClientRect().top ?? 0, 0);
  document.body.dispatchEvent(new MouseEvent('mouseover', { bubbles: true }));
  expect(document.querySelector('.tooltip')).toBeNull();
});

test('scripts may ask for it without an event', () => {
  const [table] = Object.values(page.oEASJovrelTable ?? {});
  table.sTooltipRenglon = '@[(2)]@';
  const row = document.querySelector('tr');
  expect(row && setAdvTextDataForRowTooltip(row, 'TD1', 1)).toBe('50.0');
});

test('in the app it stays until it is closed or another comes', () => {
  document.querySelector('table')?.style.setProperty('position', 'absolute'); // like all that dashboards show
  page.sLogginFrom = 'appDashboards';
  hover('first');
  hover('second', 1);
  document.body.dispatchEvent(new MouseEvent('mouseover', { bubbles: true }));
  const tooltips = document.querySelectorAll<HTMLElement>('#apptooltip');
  expect(Array.from(tooltips, ({ textContent }) => textContent)).toEqual(['second']);
  expect(tooltips[0]?.style.top, 'where it was touched').toBe('5px');
  document.querySelector<HTMLElement>('#close_btn_tooltip')?.click();
  expect(document.querySelector('#apptooltip')).toBeNull();
});
