/*
 * Marks a row in one table, builds a second with other dimensions or rows, and checks which rows
 * inherit the mark. Choices are kept per table object, so they must be handed over with
 * takeOverChosenRows before showChosenRows can paint them.
 */
import { expect, test } from 'vitest';
import * as codes from '../model/codes';
import type { cJovrelTable } from '../model/table';
import { addRow, tableOf } from '../model/testTable';
import { chosenMembers, markChosenRows, showChosenRows, takeOverChosenRows } from './chosenRows';

const REGION = 1;
const PRODUCT = 2;
const CLIENT = 3;

/** A painted table with these rows, each named by its members in the order of the dimensions. */
function tableBy(dimensions: readonly number[], ...rows: readonly string[]): cJovrelTable {
  const table = tableOf(...dimensions.map((nKey) => ({ nType: codes.NFT_Dimension, nKey })));
  table.EscId = 'TD1';
  for (const members of rows) {
    const nLevel = members.split(' ').length;
    // The level leads sMD and is skipped when members are read; the rest pair with the dimensions
    // by position.
    addRow(table, { nLevel, sMD: [nLevel, ...members.split(' ')].join('_XWSep_') });
  }
  document.body.innerHTML = `<table id="TableTD1">${rows.map((_, row) => `<tr trNoF="${row + 1}"></tr>`).join('')}</table>`;
  return table;
}

// The choice is always 1=7 and 2=8. A joined dimension marks all rows that contain both, unless a
// visible row has exactly two members: then 7 8 is marked and 7 8 1 is not.
test.each([
  { change: 'dimensions change places', dimensions: [PRODUCT, REGION], rows: ['7 8', '8 7'], marked: ['8 7'] },
  {
    change: 'another one joins',
    dimensions: [REGION, PRODUCT, CLIENT],
    rows: ['7 8 1', '7 8 2', '8 7 1'],
    marked: ['7 8 1', '7 8 2'],
  },
  { change: 'filters leave it out', dimensions: [REGION, PRODUCT], rows: ['8 7'], marked: [] },
  { change: 'the row becomes a sum', dimensions: [REGION, PRODUCT, CLIENT], rows: ['7 8 1', '7 8'], marked: ['7 8'] },
])('a chosen row is marked by its members when $change', ({ dimensions, rows, marked }) => {
  const former = tableBy([REGION, PRODUCT], '7 8', '8 7');
  markChosenRows(former, former.Table.cells.slice(1, 2));
  const table = tableBy(dimensions, ...rows);
  takeOverChosenRows(table, chosenMembers(former));
  showChosenRows(table);
  // trNoF counts from 1 because cell 0 of the grid is no data row.
  const places = [...document.querySelectorAll('[aria-current]')].map((row) => Number(row.getAttribute('trNoF')));
  expect(places.map((place) => rows[place - 1])).toEqual(marked);
  expect(document.querySelector('[data-chosen]'), 'the table still filters').not.toBeNull();
});
