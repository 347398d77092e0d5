import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { LOADED } from '../../table/model/arrival';
import { NFT_Dimension, NFT_Indicator } from '../../table/model/codes';
import { columnOf, tableOf } from '../../table/model/testTable';
import { ExecTDShowColOffline } from './choiceInData';
import { ExecTDShowCol } from './showChosenColumns';

const DIMENSION = [0, 0, 'Region', NFT_Dimension];
const INDICATOR = [0, 0, 'Amount', NFT_Indicator];

/** A painted table with these columns. */
function paint(id: string, columns: readonly string[], head = ''): void {
  const cells = (tag: string) => columns.map((column) => `<${tag} colid="${column}">${column}</${tag}>`).join('');
  document.body.insertAdjacentHTML(
    'beforeend',
    `<div id="D${id}"><div id="DivScrollH${id}"><table id="Table${id}">
    ${columns.map((column) => `<col colid="${column}" width="100">`).join('')}
    <thead id="H${id}"><tr>${head}</tr><tr>${cells('th')}</tr></thead>
    <tbody id="BT${id}"><tr>${cells('td')}</tr></tbody></table></div></div>`,
  );
}

const shown = (id: string) =>
  Array.from(document.querySelectorAll<HTMLElement>(`#BT${id} td`))
    .filter(({ offsetWidth }) => offsetWidth > 0)
    .map(({ textContent }) => textContent);

beforeEach(() => {
  document.body.replaceChildren();
  Object.assign(page, { bOffline: false, oEASJovrelTable: {} });
});

test('the chosen columns show, in the copies of the table too, and names of groups shrink with them', () => {
  const columns = { 37: [1, 2, 3], 68: '3_2_0_11', 83: [300, 280], C1: DIMENSION, C2: INDICATOR, C3: INDICATOR };
  page.aMetaTD = { TD1: Object.assign([], columns) };
  const group = '<th></th><th colsids="2_3" colid_2="1" colid_3="1" colspan="2">Sales</th>';
  paint('TD1', ['1', '2', '3'], group);
  paint('TD1_3_2_0_11', ['1', '2', '3']);
  const name = document.querySelector<HTMLTableCellElement>('[colsids]');

  ExecTDShowCol('TD1', '3');
  expect([shown('TD1'), shown('TD1_3_2_0_11')]).toEqual(Array(2).fill(['1', '3']));
  expect([name?.colSpan, document.getElementById('TableTD1')?.getAttribute('width')]).toEqual([1, '208px']);
  ExecTDShowCol('TD1', '');
  expect([shown('TD1'), name?.style.display]).toEqual([['1'], 'none']);
  ExecTDShowCol('TD1', '2,3');
  expect([shown('TD1'), name?.colSpan, name?.style.display]).toEqual([['1', '2', '3'], 2, '']);
});

test('in a table with pivots single clones are chosen', () => {
  page.aMetaTD = { TD1: Object.assign([], { 37: [1, 2], 43: 1, C1: DIMENSION, C2: INDICATOR }) };
  paint('TD1', ['1', '2_XWTab_Tea', '2\tCocoa', '2_XWTab_Iced-tea_XWTab_']);
  ExecTDShowCol('TD1', '2-Iced#XWMenos#tea');
  expect(shown('TD1')).toEqual(['1', '2_XWTab_Iced-tea_XWTab_']);
  ExecTDShowCol('TD1', '2-Cocoa\t');
  expect(shown('TD1')).toEqual(['1', '2\tCocoa']);
});

test('a table that carries its data is painted again with the chosen columns', () => {
  const columns = [{ nType: NFT_Dimension }, { nType: NFT_Indicator }, { nType: NFT_Indicator, bVisible: false }];
  const table = tableOf(...columns);
  const stubs = { _restoreFromMD: vi.fn(), _updateInputMD: vi.fn() };
  const painted: unknown[] = [];
  const _paintCSSTable = () => painted.push([1, 2, 3].map((id) => columnOf(table, id)._Visible()));
  Object.assign(table, stubs, { _paintCSSTable, EscId: 'TD1', nDataFromGJD: LOADED, bShowZeros: true });
  Object.assign(page, { bOffline: true, oEASJovrelTable: { TD1: table }, aMetaTD: {} });
  Object.assign(window, { ExecTDShowColOffline });
  ExecTDShowCol('TD1', '3');
  expect(painted).toEqual([[true, false, true]]);
});
