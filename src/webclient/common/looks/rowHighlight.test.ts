import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import { markSelectedRow, SetSelectedRow, UnSetSelectedRow } from './rowHighlight';

const OWN = ['rgb(1, 1, 1)', ''];
const PAGE = 'rgb(0, 0, 255)';
const TABLE = 'rgb(0, 128, 0)';

beforeEach(() => {
  const row = (n: number) =>
    `<tr trNoF="${n}" trLevel="1"> <td style="background-color:${OWN[0]}"><b>Tea</b></td> <td>5</td></tr>`;
  document.body.innerHTML = ['TD1', 'TD2'].map((id) => `<table id="Table${id}">${row(1)}${row(2)}</table>`).join('');
  page.nColorSelectedRow = PAGE;
  Object.assign(window, {
    oEASJovrelTable: { TD1: { colorSelectedRow: '#D7E8F9' }, TD2: { colorSelectedRow: TABLE } },
  });
});

const cellsOf = (table: string, row: number) => [
  ...document.querySelectorAll<HTMLElement>(`#Table${table} [trNoF="${row}"] td`),
];
const colours = (table: string, row: number) => cellsOf(table, row).map((cell) => cell.style.backgroundColor);
const within = (table: string, row: number) => document.querySelector(`#Table${table} [trNoF="${row}"] b`);

test('the row under the pointer takes the colour of its table, else of the page, and gets its own back', () => {
  for (const [table, colour] of [
    ['TD1', PAGE],
    ['TD2', TABLE],
  ] as const) {
    SetSelectedRow(within(table, 1), table);
    expect(colours(table, 1)).toEqual([colour, colour]);
    SetSelectedRow(within(table, 2), table);
    expect(colours(table, 2)).toEqual(OWN);
    UnSetSelectedRow(within(table, 1));
    expect(colours(table, 1)).toEqual(OWN);
  }
});

test('a cell that changes colour under the pointer keeps the new one', () => {
  SetSelectedRow(within('TD1', 1), 'TD1');
  const [cell] = cellsOf('TD1', 1);
  if (cell) cell.style.backgroundColor = 'red';
  UnSetSelectedRow(within('TD1', 1));
  expect(colours('TD1', 1)).toEqual(['red', '']);
});

test('a clicked row stays marked until another of its table is clicked', () => {
  SetSelectedRow(within('TD2', 1), 'TD2');
  markSelectedRow(within('TD2', 1), 'TD2');
  UnSetSelectedRow(within('TD2', 1));
  markSelectedRow(within('TD1', 1), 'TD1');
  expect([colours('TD1', 1), colours('TD2', 1)]).toEqual([
    [PAGE, PAGE],
    [PAGE, PAGE],
  ]);
  SetSelectedRow(within('TD2', 2), 'TD2');
  expect(colours('TD2', 2)).toEqual([TABLE, TABLE]);
  markSelectedRow(within('TD2', 2), 'TD2');
  expect([colours('TD1', 1), colours('TD2', 1), colours('TD2', 2)]).toEqual([[PAGE, PAGE], OWN, [PAGE, PAGE]]);
});

test('rows of a table that was painted again answer like new', () => {
  SetSelectedRow(within('TD1', 1), 'TD1');
  markSelectedRow(within('TD1', 2), 'TD1');
  const table = document.getElementById('TableTD1');
  if (table) table.outerHTML = document.getElementById('TableTD2')?.outerHTML.replace('TD2', 'TD1') ?? '';
  SetSelectedRow(within('TD1', 2), 'TD1');
  expect(colours('TD1', 2)).toEqual([PAGE, PAGE]);
  UnSetSelectedRow(within('TD1', 2));
});
