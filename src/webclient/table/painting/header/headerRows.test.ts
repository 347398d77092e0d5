/*
 * Paints headers of small tables built in memory and compares the resulting cells with short
 * texts. The factories at the top describe columns, `paint` prepares and paints a table and parses
 * the markup into two sections, and `rowsOf` turns a section into one text per row. Most
 * expectations therefore concern spans and order, while the later tests read ids, colours and
 * calls from the markup or the painting. Columns are numbered from 1 in the order given to
 * `tableOf`, which the ids in the expectations rely on.
 */
import { expect, test } from 'vitest';
import * as codes from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { columnOf, tableOf } from '../../model/testTable';
import { preparePainting } from '../preparation';
import { paintHeader } from './headerRows';

const dimension = (sName: string, values: Partial<cJovrelTableColumn> = {}) => ({
  nType: codes.NFT_Dimension,
  sName,
  bShowPeriodTitle: false,
  ...values,
});
const indicator = (sName: string, values: Partial<cJovrelTableColumn> = {}) => ({
  nType: codes.NFT_Indicator,
  sName,
  bShowPeriodTitle: false,
  ...values,
});
/** A clone of column 1, 2 … for members of the pivots. */
const clone = (sName: string, nOriginalId: number, ...members: string[]) =>
  indicator(sName, { nOriginalId, aPivotDesc: members, sPivotKey: members.join('\t') });
const link = { nType: codes.NFT_Scenario, bShowPeriodTitle: false };

/**
 * `EscId` is set before the preparation because cell ids and drop calls are built from it. The
 * markup is parsed inside a table section, since an HTML parser drops rows and cells that stand in
 * an ordinary element.
 */
function paint(table: cJovrelTable): { header: HTMLElement; frozen: HTMLElement } {
  table.EscId = 'TD1';
  const painting = preparePainting(table, 0);
  paintHeader(painting);
  const [header, frozen] = [painting.whole, painting.frozen].map((painted) => {
    const section = document.createElement('thead');
    section.innerHTML = painted?.header.join('') ?? '';
    return section;
  });
  return { header, frozen } as { header: HTMLElement; frozen: HTMLElement };
}

/** Its rows, each as its texts, with "→" and "↓" for each more column and row that a cell spans. */
function rowsOf(header: HTMLElement): string[] {
  // Trimming removes non-breaking spaces, so a cell that holds just a placeholder reads as empty.
  // Styles are not looked at: a painted cell with `display:none` is still listed. A cell over two
  // columns and three rows adds "→↓↓" to its text.
  return [...header.querySelectorAll('tr')].map((row) =>
    [...row.cells]
      .map((cell) => cell.textContent.trim() + '→'.repeat(cell.colSpan - 1) + '↓'.repeat(cell.rowSpan - 1))
      .join(' | '),
  );
}

const hidden = { bVisible: false };
const region = dimension('Region');

// Settings are laid over the finished table. In the case of groups, column b is hidden, so Money
// spans a and c and gets one arrow, while e has no group and leaves an empty cell above its name.
test.each<[what: string, settings: Partial<cJovrelTable>, columns: Partial<cJovrelTableColumn>[], rows: string[]]>([
  ['neighbours of one name', {}, [region, indicator('Sales'), indicator('Sales')], ['Region | Sales→']],
  [
    'an edited table',
    { bEditionMode: true },
    [region, indicator('Sales'), indicator('Sales')],
    [' | Region | Sales | Sales'],
  ],
  [
    'columns that tabs show and hide',
    { bHaveShowTab: true },
    [region, indicator('Sales'), indicator('Sales', hidden)],
    ['Region | Sales | Sales'],
  ],
  [
    'groups, also around a hidden column',
    { bShowIndGroups: true },
    [region, ...['Money', 'Money', 'Money', 'Goods', ''].map(ofGroup)],
    ['Region↓ | Money→ | Goods | ', 'a | c | d | e'],
  ],
  [
    'a link before the dimension',
    { bShowIndGroups: true },
    [{ nType: codes.NFT_Scenario, sName: ' &nbsp;' }, region, indicator('Sales', { sGroup: 'Money' })],
    [' | Region↓ | Money', ' | Sales'],
  ],
  [
    'keys, attributes and indented dimensions',
    { bIndent: true },
    [dimension('Region', { bShowKeys: true }), dimension('Product'), indicator('Sales')],
    [' |  | Sales'],
  ],
])('header of %s', (_what, settings, columns, rows) => {
  expect(rowsOf(paint(Object.assign(tableOf(...columns), settings)).header)).toEqual(rows);
});

/**
 * Serves as a callback of `map`, so `index` is the position in the list and the second entry, b,
 * is hidden. It has to stay a function declaration: the cases above call it before this point is
 * reached.
 */
function ofGroup(sGroup: string, index: number) {
  return indicator('abcde'.charAt(index), { sGroup, bVisible: index !== 1 });
}

test('other scripts get the row of groups, with a cell for what stands behind a link', () => {
  const row = (table: cJovrelTable) => {
    const [whole, , frozen] = table._AddHTMLIndGpo('', '', '', false, false, false, [], 0);
    return [whole, frozen].map((cells) => {
      const section = document.createElement('thead');
      // One row is opened here, yet two are expected below: the second comes from the pieces
      // themselves and has no cells.
      section.innerHTML = `<tr>${cells.join('')}`;
      return rowsOf(section);
    });
  };
  const groups = ['Money', 'Money', 'Money', 'Goods'].map(ofGroup);
  expect(row(tableOf(region, ...groups))).toEqual([
    ['Money→ | Goods', ''],
    ['', ''],
  ]);
  // The link adds the first empty cell. The next one spans the keys and the name of Region, hence
  // its arrow.
  expect(row(tableOf(link, dimension('Region', { bShowKeys: true }), ...groups))).toEqual([
    [' | → | Money→ | Goods', ''],
    ['', ''],
  ]);
});

test('header of pivots', () => {
  const months = [
    ['2023', 'Dec'],
    ['2024', 'Jan'],
    ['2024', codes.TOTAL_MARK],
    ['2025', codes.TOTAL_MARK],
  ];
  const rows = (indicators: string[], settings: Partial<cJovrelTable>) => {
    const sources = indicators.map((name) => indicator(name, hidden));
    // Region is column 1, so the hidden sources start at 2, which gives `index + 2`. Months form
    // the outer loop to keep the indicators of one month side by side.
    const clones = months.flatMap((month) => indicators.map((name, index) => clone(name, index + 2, ...month)));
    return rowsOf(paint(Object.assign(tableOf(region, ...sources, ...clones), { nPivots: 2, ...settings })).header);
  };
  const both = ['Sales', 'Cost'];
  const monthRows = ['2023 | 2024→ | 2025', 'Dec | Jan | Total | Total'];
  // 2024 has two members with two indicators each, so it spans four columns and shows three
  // arrows.
  expect(rows(both, {})).toEqual([
    'Region↓↓ | 2023→ | 2024→→→ | 2025→',
    'Dec→ | Jan→ | Total→ | Total→',
    'Sales | Cost | Sales | Cost | Sales | Cost | Sales | Cost',
  ]);
  // A single indicator is named once above all members instead of below each. The two totals stay
  // apart because their years differ.
  expect(rows(['Sales'], {})).toEqual(['Region↓↓ | Sales→→→', ...monthRows]);
  expect(rows(['Sales'], { bShowIndPiv: false })).toEqual([`Region↓ | ${monthRows[0]}`, monthRows[1]]);
});

test('things are dropped on the topmost cell of a column, and on the names below it', () => {
  const sources = ['Sales', 'Cost'].map((name) => indicator(name, hidden));
  const clones = ['Sales', 'Cost'].map((name, index) => clone(name, index + 2, 'North'));
  const table = Object.assign(tableOf(region, ...sources, ...clones), { nPivots: 1, EscId: 'TD1' });
  const painting = preparePainting(table, 0);
  paintHeader(painting);
  // The entries come in the order of painting. North bears the id of column 4, the first it spans,
  // so the name below it gets `_row1`. Column 5 first appears among the names and keeps the plain
  // id.
  expect([...painting.dropZones]).toEqual([
    ['TTD1_1', "hDDTD1(1,0,4,'1|1')"],
    ['TTD1_4', "hDDTD1(1,0,1,'2|4')"],
    ['TTD1_4_row1', "hDDTD1(1,0,1,'2|4')"],
    ['TTD1_5', "hDDTD1(1,0,1,'3|5')"],
  ]);
});

test('cells that span several columns take turns with the colours of their row', () => {
  // Bars separate the rows and commas the pairs of background and text colour. The text colours
  // are empty here, so AA0000 and AA0001 are the two backgrounds that alternate.
  const sPivColors = 'AA0000,,AA0001|BB0000,,BB0001|CC0000,,CC0001';
  const members = [
    ['2024', 'Jan'],
    ['2024', 'Feb'],
    ['2025', 'Jan'],
    ['2025', 'Feb'],
  ];
  const coloursOf = (indicators: string[], settings: Partial<cJovrelTable>) => {
    const sources = indicators.map((name) => indicator(name, hidden));
    const clones = members.flatMap((path) => indicators.map((name, index) => clone(name, index + 2, ...path)));
    const table = Object.assign(tableOf(region, ...sources, ...clones), { nPivots: 2, sPivColors, ...settings });
    return [...paint(table).header.querySelectorAll('tr')].map(({ innerHTML }) => innerHTML.match(/(AA|BB|CC)000./g));
  };
  // Months span one column each and take no colours, hence null.
  expect(coloursOf(['Sales'], {})).toEqual([['AA0000'], ['BB0000', 'BB0001'], null]);
  expect(coloursOf(['Sales'], { bShowIndPiv: false }), 'the row of names is left out').toEqual([
    ['BB0000', 'BB0001'],
    null,
  ]);
  const months = ['BB0000', 'BB0001', 'BB0000', 'BB0001'];
  // With two indicators the years move to the first set and the months, now two columns wide, to
  // the second. Four months run through its two colours twice.
  expect(coloursOf(['Sales', 'Cost'], { bShowIndGroups: true })).toEqual([['AA0000', 'AA0001'], months, null, null]);
});

test('names in several lines are level at the bottom and share equal lines', () => {
  const names = ['Plan', 'Sales_XWEnter_net_XWEnter_2023', 'Sales_XWEnter_2024'];
  const table = tableOf(
    { nType: codes.NFT_Row_Indicator, bShowPeriodTitle: false },
    ...names.map((name) => indicator(name)),
  );
  Object.assign(table, { bIndRows: 1, nRowHeight: 24 });
  const { header, frozen } = paint(table);
  // The longest name has three lines, so there are three rows, and shorter names are filled up
  // with empty cells from above.
  expect(rowsOf(header)).toEqual([' |  | Sales | ', ' |  | net | Sales', ' | Plan | 2023 | 2024']);
  // The row height is shared among the lines: 24 / 3 = 8.
  expect(header.querySelector('tr')?.getAttribute('height')).toBe('8px');
  expect(rowsOf(frozen)).toEqual(['', '', '']);
  // Keys, name and one attribute make three columns, which the upper lines cover with one cell,
  // hence two arrows.
  Object.assign(columnOf(table, 1), { bShowKeys: true, bAtributes: true, Atribs: ['1'] });
  table.bFreezeDims = true;
  const withKeys = paint(table);
  expect(rowsOf(withKeys.header).slice(0, 2)).toEqual(['→→ |  | Sales | ', '→→ |  | net | Sales']);
  expect(rowsOf(withKeys.frozen).slice(0, 2)).toEqual(['→→', '→→']);
});

test('what a header cell offers', () => {
  const columns = [dimension('Region', { bShowKeys: true }), indicator('Sales', { sFilter: 'Year "24"' }), link];
  const table = Object.assign(tableOf(...columns), { nIdOrder: 1, bOrderByKey: true, bEditionMode: true });
  const { header, frozen } = paint(table);
  const [corner, keys, name, sales, stage] = header.querySelectorAll('th');
  // Sorting by key puts the arrow on the keys, and the name goes without because the column shows
  // its keys.
  expect([corner, keys, name, sales].map((cell) => cell?.style.backgroundImage.includes('up.gif'))).toEqual([
    false,
    true,
    false,
    false,
  ]);
  expect(sales?.dataset.onclick).toBe(`colMenu(event,1,2,'TD1')`);
  expect(sales?.title).toBe('Year "24"');
  expect([sales?.id, columnOf(table, 2).sDrop]).toEqual(['TTD1_2', `hDDTD1(1,0,1,'2|2')`]);
  // The id joins `cm`, the prefix `TTD1` and column number 2.
  expect(sales?.querySelector('img')?.dataset.onmousedown).toBe(`HanDrSt('MOVEC,2','cmTTD12')`);
  expect([stage?.id, stage?.dataset.onclick, columnOf(table, 3).sDrop]).toEqual(['', undefined, '']);
  // What stays in view: the corner, the dimension and the link.
  expect([...frozen.querySelectorAll('th')].map((cell) => cell.getAttribute('colid'))).toEqual([null, '1', '1', '3']);
});
