import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import { watchCommands } from '../requests/testCommands';
import { GetMarkedDims, schkm, UpdFilter } from './tickedRows';
import { CheckCB } from './tickingSeveral';

const ROWS = ['1_XWSep_7', '1_XWSep_8', '0'];
const rows = ROWS.map((row, place) => `<tr MD="${row}"><td><input type="checkbox" id="ck${place + 1}"></td></tr>`);

beforeEach(() => {
  page.bLoading = 1;
  const table = `<table><thead><tr><th><i id="bOk_" style="display: none">✓</i></th></tr></thead>${rows.join('')}</table>`;
  document.body.innerHTML = `<div id="TDN0">${table}</div><div id="TDN0_FreezeDims">${table}</div>`;
});

/** In the copy of the first columns or in the table: both show the same. */
function tick(place: number, box = 'TDN0', isTicked = true): void {
  const tickBox = document.querySelector<HTMLInputElement>(`#${box} #ck${place}`);
  if (!tickBox) throw new Error('There is no such row.');
  tickBox.checked = isTicked;
  schkm(tickBox);
}
const ticked = (box: string) =>
  [...document.querySelectorAll<HTMLInputElement>(`#${box} input`)].flatMap(({ checked }, place) =>
    checked ? place + 1 : [],
  );
const buttons = () => [...document.querySelectorAll<HTMLElement>('#bOk_')].map(({ style }) => style.display);

test('ticked rows become the filter, and the total stands for all of them', () => {
  const commands = watchCommands();
  tick(1);
  tick(2, 'TDN0_FreezeDims');
  expect([ticked('TDN0'), ticked('TDN0_FreezeDims'), buttons()]).toEqual([
    [1, 2],
    [1, 2],
    ['', ''],
  ]);
  expect(GetMarkedDims()).toBe('1_XWSep_7_XWDim_1_XWSep_8');
  UpdFilter();
  tick(3);
  expect([ticked('TDN0'), ticked('TDN0_FreezeDims')]).toEqual([[3], [3]]);
  UpdFilter();
  tick(1);
  expect(ticked('TDN0')).toEqual([1]);
  tick(1, 'TDN0', false);
  expect([GetMarkedDims(), buttons()]).toEqual(['', ['none', 'none']]);
  expect(commands).toEqual([
    ['ApplyFilter', '1_XWSep_7_XWDim_1_XWSep_8'],
    ['AddFilter', '_XWSepMFilter_'],
  ]);
});

test('all rows but the total are ticked at once, or some from either end', () => {
  const after = (...asked: Parameters<typeof CheckCB>) => {
    CheckCB(...asked);
    return ticked('TDN0');
  };
  expect([after(-1, false), after('1', ['CheckLast']), after(1, ['CheckFirst']), after(0, false)]).toEqual([
    [1, 2],
    [2],
    [1],
    [],
  ]);
});
