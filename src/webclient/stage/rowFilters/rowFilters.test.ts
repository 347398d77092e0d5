import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { NFT_Dimension } from '../../table/model/codes';
import { setTableWithId } from '../../table/model/tablesOfPage';
import { addRow, tableOf } from '../../table/model/testTable';
import { UpdStageSync } from './clickedRow';
import './tickedRows';

const SELECTION = '3_XWSep2_1_XWSep2_[Region].[RegionKey].[7]';
let posts: string[];

beforeEach(() => {
  posts = [];
  Object.assign(page, { nAuxStage: null, bLoading: 1, bMaySincFilters: true, sLogginFrom: 'XYLAR', jsDir: '' });
  document.body.innerHTML = `<div id="nStage">JOVREL_STAGE_12.php</div>
    <form id="ScenForm"><input id="TDF1" name="TDF1"><input id="currentMF" name="currentMF"></form>`;
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    const fields = Array.from(new FormData(this)).filter(([, value]) => value !== '');
    posts.push([this.getAttribute('action'), ...fields.map((field) => field.join('='))].join(' '));
  });
});
afterEach(() => vi.restoreAllMocks());

test('a row of a table filters what it synchronises, and says which table it was', () => {
  UpdStageSync('TD1', 'TDF1', SELECTION);
  expect(posts).toEqual([`JOVREL_STAGE_12_TD1.php TDF1=${SELECTION}_XWSep2_TDF1 currentMF=TDF1`]);
  page.bMaySincFilters = false;
  UpdStageSync('TD1', 'TDF1', 'all');
  expect(posts[1]).toBe('JOVREL_STAGE_12.php TDF1=all currentMF=TDF1');
});

const click = (id: string) => document.getElementById(id)?.click();
const valueIn = (id: string) => (document.getElementById(id) as HTMLInputElement).value;

test('one ticked row applies at once, several when the button is pressed', () => {
  const rows = [1, 2, 3].map(
    (row) =>
      `<input type="checkbox" id="ck_TD1_${row}" data-onclick="MayUpdSyncF(this)"><i id="f_TD1_${row}" syncf="r${row}"></i>`,
  );
  document.body.insertAdjacentHTML(
    'beforeend',
    `<button id="bOk_TD1" bFromOk="1" data-onclick="UpdSyncF('TDF1','TD1',4)"></button>${rows.join('')}`,
  );
  const image = () => document.getElementById('bOk_TD1')?.style.backgroundImage;
  click('ck_TD1_1');
  expect(posts).toEqual(['JOVREL_STAGE_12_TD1.php TDF1=r1']);
  click('ck_TD1_3');
  expect([posts.length, valueIn('TDF1')]).toEqual([1, 'r1']);
  expect(image()).toContain('dimlistapply.png');
  click('bOk_TD1');
  expect(valueIn('TDF1')).toBe('r1_XWMul_r3');
  click('bOk_TD1');
  click('ck_TD1_1');
  expect([valueIn('TDF1'), image()]).toEqual(['r3', 'none']);
});

test('a table remembers its ticked rows, whichever copy of a box was clicked', () => {
  const table = Object.assign(tableOf({ nType: NFT_Dimension, nKey: 1 }, { nType: NFT_Dimension, nKey: 2 }), {
    EscId: 'TD1',
    bSyncComps: true,
    bShowColSyncComps: true,
    FilterID: 'TDF1',
    bFreezeDims: true,
  });
  addRow(table, { nLevel: 2 }, 'North', 'Tea');
  addRow(table, { nLevel: 2 }, 'South', 'Tea');
  table._setRowEAS(table.Table, 0);
  setTableWithId('TD1', table);
  page.bSeg_TBDrillDown = true; // members have clicks of their own
  document.body.insertAdjacentHTML('beforeend', '<div id="DTD1"></div><div id="DTD1_FreezeDims"></div>');
  const boxes = (row: number) => [...document.querySelectorAll<HTMLInputElement>(`[id="ck_TD1_${row}"]`)];
  table._paintTable();
  expect(document.getElementById('f_TD1_2')?.getAttribute('syncf')).toBe(table.Table.cells[2]?.sDesc);
  boxes(2).at(-1)?.click();
  expect(posts).toEqual([`JOVREL_STAGE_12_TD1.php TDF1=${table.Table.cells[2]?.sDesc}`]);
  table.Table.cells.splice(1, 2, ...table.Table.cells.slice(1).reverse());
  table._paintTable();
  expect([1, 2].map((row) => boxes(row).map(({ checked }) => checked))).toEqual([
    [true, true],
    [false, false],
  ]);
});
