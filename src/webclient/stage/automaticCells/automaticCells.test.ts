import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { UpdateOuterHtml } from '../replies/elementUpdates';
import { checkAutomaticCells } from './clicks';
import { changeCellsAutomatic, initializeCellsAutomatic } from './request';

const AMOUNTS = { cube: 3, indi: 11, fini: '', ffin: '', perk: 4, allp: '', oper: -1, divi: 1, filt: '', leve: '' };
const selection = (member: string) => `3_XWSep2_7_XWSep2_${member}`;
const shown = () => document.getElementById('CELL1') as HTMLElement;
const menus: unknown[] = [];

beforeEach(async () => {
  document.body.innerHTML = `<font id="CELL1" onclick="EASMenu(event,'all')" style="font-weight:bold">36</font>`;
  page.aCellsAutomatic = { CELL1: { id: 'CELL1', ...AMOUNTS, alar: '', dime: 1, styl: '' } };
  page.aCellsTotalDataDim = { CELL1: ['', ` onclick="EASMenu(event,'all')" `, '', '36'] };
  Reflect.set(window, 'EASMenu', (_: Event, member: string) => menus.push(member));
  const values = {
    _Tea_XWS__XWParI_A_XWParF_: { Text: '12', EAS: ` onclick="EASMenu(event,'tea')" `, STYLE: 'Color: red' },
    _Water: { Text: '0', EAS: '', STYLE: '' },
  };
  const reply = `retrieveDataCellsAuto(${JSON.stringify({ cells: ['CELL1'], CELL1: values })})`;
  vi.spyOn(window, 'fetch').mockResolvedValue(new Response(reply));
  changeCellsAutomatic(7);
  await vi.waitFor(() => expect(page.aCellsDataDim.CELL1).toEqual(values));
});

function synchronise(ids: string): void {
  const TD1: unknown[] = [];
  TD1[69] = ids;
  Reflect.set(window, 'aMetaTD', { TD1 });
}

test('a cell follows the clicked row without the server, with its look and its own menu', () => {
  synchronise('CELL1');
  expect(checkAutomaticCells('TD1', selection('Tea (A)'))).toBe(false);
  expect([shown().textContent, shown().style.color, shown().style.fontWeight]).toEqual(['12', 'red', 'normal']);
  shown().click();
  expect(checkAutomaticCells('TD1', selection('XWSREMOVE'))).toBe(false);
  expect(shown().textContent).toBe('36');
  shown().click();
  expect(menus).toEqual(['tea', 'all']);
});

test('a member without a menu takes it from no other', () => {
  synchronise('CELL1');
  menus.length = 0;
  for (const member of ['Water', 'Tea (A)']) {
    checkAutomaticCells('TD1', selection(member));
    shown().click();
  }
  expect(menus).toEqual(['tea']);
});

test('the server is asked for members that it did not tell, and for other components', () => {
  synchronise('CELL1');
  expect(checkAutomaticCells('TD1', selection('Coffee'))).toBe(true);
  synchronise('CELL1,TD2');
  expect(checkAutomaticCells('TD1', selection('Tea (A)'))).toBe(true);
  expect(shown().textContent).toBe('12');
});

test('once the server has painted a cell for another month, it also answers the clicks', async () => {
  synchronise('CELL1');
  initializeCellsAutomatic(); // whose answer comes late
  UpdateOuterHtml('CELL1', '<font id="CELL1">40</font>');
  await new Promise((done) => setTimeout(done, 20));
  for (const member of ['Tea (A)', 'XWSREMOVE']) expect(checkAutomaticCells('TD1', selection(member))).toBe(true);
  expect(shown().textContent).toBe('40');
});
