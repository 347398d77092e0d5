import { expect, test } from 'vitest';
import { page } from '../../../page';
import '../../chart/inCells/cellCharts';
import { fedTable } from '../../table/filling/testFilling';
import { LOADED } from '../../table/model/arrival';
import { NFM_Bullet, NFT_Dimension, NFT_Indicator } from '../../table/model/codes';
import type { cJovrelTable } from '../../table/model/table';
import { setJovrelTable2 } from './dataArrival';

/** So many that no computer is done with them before the page answers again. */
const ROWS = 20_000;
const block = () => document.getElementById('DTD1') as HTMLElement;
const first = () => block().querySelector('#BTTD1 tr')?.textContent;

/** The work has begun. */
const begun = () => new Promise((resolve) => setTimeout(resolve));

/** A dashboard with one table, which shows so many members. */
function tableWith(rows: number): cJovrelTable {
  document.body.innerHTML = '<div id="TD1"></div><div id="DTD1"></div>';
  const data = Array.from({ length: rows }, (_, member) => [`${member + 1} Member`, member + 1]);
  const columns = [
    { nType: NFT_Dimension, nKey: 1 },
    { nType: NFT_Indicator, nKey: 11, sFormat: '0' },
  ];
  const table = fedTable(columns, data, { aDims: ['1'], aIndKeys: ['11'] });
  page.oEASJovrelTable = { TD1: Object.assign(table, { nDataFromGJD: LOADED, nIdOrder: 2 }) };
  return table;
}

test('a table of thousands of rows is filled while the page answers, and the latest change holds', async () => {
  const table = tableWith(ROWS);
  setJovrelTable2('TD1');
  expect([first(), block().inert, block().ariaBusy]).toEqual([undefined, true, 'true']);
  await begun();
  table.bOrderDesc = true;
  setJovrelTable2('TD1');
  await expect.poll(() => block().inert).toBe(false);
  expect([first(), block().ariaBusy]).toEqual([`Member${ROWS}`, null]);

  // Commands in the midst of the work, the second as soon as the first has begun.
  setJovrelTable2('TD1');
  await begun();
  table._easdrop('ORDER', 'ORDER,0,0,2');
  await begun();
  table._easdrop('HIDE', '2');
  expect([first(), block().ariaBusy]).toEqual([`Member${ROWS}`, 'true']);
  await expect.poll(() => block().inert).toBe(false);
  expect([first(), table.Table.nrows]).toEqual(['Member', ROWS + 2]);
});

test('so is one of nearly two thousand rows, all of which show', async () => {
  tableWith(1900);
  setJovrelTable2('TD1');
  expect([first(), block().inert]).toEqual([undefined, true]);
  await expect.poll(first).toBe('Member1');
});

test('the rows of a long table get their charts, also those that come later', async () => {
  document.body.innerHTML = '<div id="TD1"></div><div id="DTD1"></div>';
  const data = Array.from({ length: 600 }, (_, member) => [`${member + 1} Member`, member + 1]);
  const indicator = { nType: NFT_Indicator, nKey: 11, sFormat: '0' };
  const columns = [{ nType: NFT_Dimension, nKey: 1 }, indicator, { ...indicator, nMask: NFM_Bullet }];
  const table = fedTable(columns, data, { aDims: ['1'], aIndKeys: ['11'] });
  page.oEASJovrelTable = { TD1: Object.assign(table, { nDataFromGJD: LOADED, bHaveGraphBullet: true }) };
  setJovrelTable2('TD1');
  const later = () => document.querySelectorAll('#BTTD1 tr')[160]?.querySelector('.cellChart:not(:empty)');
  await expect.poll(later, { timeout: 55_000 }).toBeTruthy(); // its first 150 rows come at once
});
