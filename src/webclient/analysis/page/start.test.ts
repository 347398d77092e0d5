/*
 * Runs Start on a page built by hand and checks the values it leaves on page, the copy of the
 * definition, and which cells stay in view while the box scrolls. Each test calls load before
 * Start, since load writes the markup and the fields that Start reads and resets the shared page
 * state. The functions that beforeEach puts on window stand in for the server's script and the
 * scroll handlers. The scroll tests read cells by screen position, so they need real layout and
 * the imported styles.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import '../../../look/styles/tables.css';
import { page } from '../../../page';
import { NFT_Dimension, NFT_Indicator } from '../../table/model/codes';
import { analysisTable } from '../../table/model/tablesOfPage';
import { tableOf } from '../../table/model/testTable';
import { EASScroll, setTableHeaderHeightsRows, setTableScroll } from '../scrolling/scrolling';
import { Start } from './start';

/**
 * With at least 120 pixels for each of 14 indicators and 60 rows, the table outgrows its box of
 * 400 by 300 both ways, so it can scroll.
 */
const INDICATORS = 14;
const ROWS = 60;

function definition(): string {
  const indicators = Array.from({ length: INDICATORS }, (_, place) => ({
    nType: NFT_Indicator,
    nKey: 11 + place,
    sName: `Amount ${place}`,
    ColMinWidth: 120,
  }));
  const table = tableOf({ nType: NFT_Dimension, nKey: 2, sName: 'Product' }, ...indicators);
  table.aColsIdsOriginal = [...table.aCoslIDs];
  return Object.assign(table, { nCubeKey: 3, nPeriodKey: 4, bFreezeDims: true })._Save();
}

const cell = (text: string) => [text, 1, 1, '', 0, text];
/**
 * The last entry holds 15 cells, one for the dimension and one per indicator; row 59 at place 9
 * reads "59.9".
 */
const row = (level: number, descriptor: string, text: string) => [
  level,
  1,
  -1,
  '',
  descriptor,
  text,
  '',
  '',
  '',
  0,
  0,
  -1,
  [cell(text), ...Array.from({ length: INDICATORS }, (_, place) => cell(`${text}.${place}`))],
];
const rows = [
  row(-1, '', 'head'),
  ...Array.from({ length: ROWS }, (_, place) => row(1, `1_XWSep_${place}`, `${place}`)),
];

/** The server's page: its table stands in a box that scrolls, or in an area that does, beside other parts of the page. */
function load(isSinglePage = false): void {
  // The top of 40 pixels is what the first test expects back as nTableTop.
  const size = 'style="max-width: 400px; height: 300px; overflow: auto; position: absolute; left: 0; top: 40px"';
  const box = isSinglePage
    ? `<div id="divNewEASLay" ${size}><div id="DTDN0"></div></div>`
    : `<div id="TDN0" ${size}></div>`;
  document.body.innerHTML = `<div id="backtool"></div>${box}<input id="EASMD"><input id="EASMDBack">`;
  (document.getElementById('EASMD') as HTMLInputElement).value = `2,3,${definition()}`;
  // The page object outlives a test, so a table or an IsReport left by an earlier one has to be
  // undone here.
  Object.assign(page, { bNewEas: isSinglePage, bLoading: 0, IsReport: false, oEASJovrelTable: null, jovrelTables: {} });
}

beforeEach(() => {
  const StartSetCells = vi.fn(() => {
    analysisTable()?._setcells(rows as never);
    Object.assign(analysisTable() ?? {}, { nDataFromGJD: 1 });
  });
  Object.assign(window, { StartSetCells, setTableScroll, EASScroll, setTableHeaderHeightsRows });
  // Vitest runs a function returned from beforeEach as the cleanup after the test.
  return () => document.body.replaceChildren();
});

test('the page shows the rows that the server hands over, and knows what menus ask for', () => {
  load();
  Start();
  expect(document.getElementById('TDN0')?.textContent).toContain('59.9');
  const { nCube, sDims, nDims, nInds, bHaveColWithPeriod, bF, nTableTop, bLoading } = page;
  expect([nCube, sDims, nDims, nInds, bHaveColWithPeriod, bF, nTableTop, bLoading]).toEqual([
    3,
    ',2,',
    1,
    INDICATORS,
    false,
    true,
    40,
    1,
  ]);
  expect((document.getElementById('EASMDBack') as HTMLInputElement).value).toBe(`2,3,${definition()}`);
});

test('without rows the table is left as the server has painted it, and a report has none', () => {
  load();
  Reflect.deleteProperty(window, 'StartSetCells');
  Start();
  expect([document.getElementById('TDN0')?.innerHTML, analysisTable()?.nDataFromGJD, page.bLoading]).toEqual([
    '',
    0,
    1,
  ]);
  // Loading again empties EASMDBack; a report copies its definition only into an empty field.
  load();
  page.IsReport = true;
  Start();
  const [given, kept] = ['EASMD', 'EASMDBack'].map((id) => (document.getElementById(id) as HTMLInputElement).value);
  expect([page.oEASJovrelTable, page.bLoading, kept]).toEqual([null, 1, given]);
});

/** What a person reads at the corner, in the head, in the first column and in the middle. */
function seen(): (string | undefined)[] {
  // The box starts 40 pixels down, so y 50 falls in the head and y 200 among the rows.
  const places: [x: number, y: number][] = [
    [80, 50],
    [300, 50],
    [80, 200],
    [300, 200],
  ];
  return places.map(([x, y]) => document.elementFromPoint(x, y)?.closest('td, th')?.textContent?.trim());
}

test.each([
  ['classic', false],
  ['single-page', true],
])('head and first column stay in view (%s layout)', (_, isSinglePage) => {
  load(isSinglePage);
  Start();
  const scrolled = document.getElementById(isSinglePage ? 'divNewEASLay' : 'TDN0');
  const at = (left: number, top: number) => {
    scrolled?.scrollTo(left, top);
    // The browser sends its scroll event later, so the handler is called directly before the cells
    // are read.
    EASScroll();
    return seen();
  };
  const start = seen();
  expect(start[0]).toBe('Product');
  const down = at(0, 600);
  expect(down.slice(0, 2)).toEqual(start.slice(0, 2));
  const both = at(250, 600);
  expect([both[0], both[2]]).toEqual([down[0], down[2]]);
  expect(both[1]).not.toBe(down[1]);
  // The part before the dot is the row: "20.1" and "20.3" both give "20", so only the column may
  // have changed.
  expect(both[3]?.split('.')[0]).toBe(down[3]?.split('.')[0]);
  expect(at(0, 0)).toEqual(start);
});
