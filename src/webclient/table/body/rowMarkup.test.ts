import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import { readDrillText } from '../../common/actions/drillText';
import { doAtOnce } from '../../common/doInSlices';
import { RANGE_LEVEL } from '../grid/row';
import { NFT_Calculated, NFT_Dimension, NFT_Indicator, NFT_Ranges, NFT_Row_Indicator } from '../model/codes';
import { cJovrelTableRow } from '../model/row';
import type { cJovrelTable } from '../model/table';
import { addRow, columnOf, tableOf } from '../model/testTable';
import { preparePainting } from '../painting/preparation';
import { paintingBodyRows } from './rowMarkup';

const region = { nType: NFT_Dimension, nKey: 5 };
const product = { nType: NFT_Dimension, nKey: 6 };
const sales = { nType: NFT_Indicator, nKey: 9, indicatorCubeKey: 2 };

beforeEach(() => {
  page.bSeg_NF = page.bSeg_TBDrillDown = true;
});

function painted(table: cJovrelTable, frozen = false): HTMLTableRowElement[] {
  const painting = preparePainting(table, 27);
  doAtOnce(paintingBodyRows(painting));
  const element = document.createElement('table');
  element.innerHTML = ((frozen && painting.frozen) || painting.whole).body.join('');
  return Array.from(element.rows);
}

/** The texts of a row's cells; "Tea/2" is one that reaches over two rows. */
function texts(row: HTMLTableRowElement): string {
  const textOf = ({ textContent, rowSpan }: HTMLTableCellElement) =>
    textContent.replaceAll('\u00a0', ' ') + (rowSpan > 1 ? `/${rowSpan}` : '');
  return Array.from(row.cells, textOf).join('|');
}

test('a member in several rows stands in one cell, with its keys and attributes beside it', () => {
  const table = tableOf({ ...region, bShowKeys: true, bAtributes: true, Atribs: ['1'] }, product, sales);
  for (const [key, member, level] of [
    ['<b>1', 'North', 2],
    ['<b>1', 'North', 2],
    ['2', 'North', 1],
    ['3', 'Total', 0],
  ] as const) {
    addRow(table, { nLevel: level }, member, `${table.Table.nrows}`, 7);
    const [cell] = table.Table.cells.at(-1)?.Col ?? [];
    Object.assign(cell ?? {}, { SoloKeyValue: key, aAtributes: [[1, `<i>${key}`]] });
  }
  expect(painted(table).map(texts)).toEqual([
    '<b>1/2|North/3|<i><b>1|1|7',
    '<i><b>1|2|7',
    '2|<i>2|3|7',
    '3|Total| |4|7',
  ]);
  expect(painted(table, true).map(texts)[3]).toBe('3|Total| |4');
  table.filled.bSaveDataTable = true; // a slider may hide each of them
  expect(painted(table)[1]?.cells).toHaveLength(5);
});

test('members of one name share a cell only below the same member', () => {
  const table = tableOf(region, product, sales);
  for (const member of ['North', 'North', 'South']) addRow(table, { nLevel: 2 }, member, 'Tea', 7);
  expect(painted(table).map(texts)).toEqual(['North/2|Tea/2|7', '7', 'South|Tea|7']);
});

test('a member that leads to a dashboard keeps a cell in each row, its name in the middle', () => {
  const table = tableOf({ ...region, sDimsToEsc: '5' }, sales);
  for (let row = 1; row <= 4; row++) addRow(table, { nLevel: 1 }, 'North', row);
  const cells = painted(table).map(({ cells: [cell] }) => cell);
  expect(cells.map((cell) => cell?.textContent.trim())).toEqual(['', 'North', '', '']);
  expect(cells.map((cell) => cell?.dataset.onclick?.at(-4))).toEqual(['1', '2', '3', '4']);
});

test('indented members share a column, those of a hidden dimension too', () => {
  const table = tableOf(region, product, sales);
  table.bIndent = table.bShowTotal = true;
  addRow(table, { nLevel: 1 }, 'North', '', 3);
  addRow(table, { nLevel: 2 }, 'North', 'Tea', 3);
  addRow(table, { nLevel: 0 }, 'Total', '', 3);
  expect(painted(table).map(texts)).toEqual(['   North|3', '      Tea|3', 'Total|3']);
  columnOf(table, 1).bVisible = false;
  expect(painted(table).map(texts)).toEqual(['   |3', '   Tea|3', ' |3']);
});

test('with keys of one dimension all indented rows have a cell for keys, beside value ranges too', () => {
  const table = tableOf({ nType: NFT_Ranges }, region, { ...product, bShowKeys: true }, sales);
  Object.assign(table, { bIndent: true, bShowColNumber: true }).filled.nRangesCols = 1;
  addRow(table, { nLevel: 1 }, 'Low', 'North', '', 3);
  addRow(table, { nLevel: 2 }, 'Low', 'North', 'Tea', 3);
  addRow(table, { nLevel: RANGE_LEVEL }, 'Low', 'Total', '', 3);
  expect(painted(table).map(texts)).toEqual([' |Low/3| |North|3', '1|kTea|   Tea|3', ' | |Total|3']);
});

test('a chronological table writes its totals behind their rows, in the frozen columns too', () => {
  const table = tableOf({ nType: NFT_Row_Indicator }, sales);
  Object.assign(table, { bIndRows: 1, bShowRowTotalAbove: true, bShowSubtotalLine: true, sCellsUnderline: '2x1' });
  table.aRows = { 1: new cJovrelTableRow(), 2: Object.assign(new cJovrelTableRow(), { nHeight: 0 }) };
  const rows = [
    ['Income', 0],
    ['Sales', 1],
    ['Tea', 2],
    ['Rent', 1],
    ['Costs', 0],
  ] as const;
  for (const [name, nLevel] of rows) addRow(table, { nLevel, nRowId: 1 }, name, nLevel);
  addRow(table, { nLevel: 1, nRowId: 2 }, 'hidden', 1);
  const shown = painted(table);
  expect(shown.map(texts)).toEqual([
    'Income| ',
    'Sales| ',
    'Tea|2',
    'Sales|1',
    'Rent|1',
    'Income|0',
    'Costs| ',
    'Costs|0',
  ]);
  expect(painted(table, true).map(texts).slice(0, 6)).toEqual(['Income', 'Sales', 'Tea', 'Sales', 'Rent', 'Income']);
  expect(shown[3]?.cells[1]?.style.borderTop).toContain('solid');
  expect(shown[2]?.cells[1]?.style.borderBottom).toContain('solid');
});

test('preloaded rows open at the first branch, and arrows say which are open', () => {
  const table = tableOf(region, product, sales);
  table.filled.bPreloadedDims = true;
  for (const [member, nLevel] of [
    ['North', 1],
    ['Tea', 2],
    ['South', 1],
    ['Milk', 2],
  ] as const)
    addRow(table, { nLevel, nPreLoadedLevel: nLevel }, member, member, 1);
  const rows = painted(table);
  expect(rows.map(({ style }) => style.display)).toEqual(['', '', '', 'none']);
  expect(rows.map((row) => row.querySelector('img')?.src.split('/').at(-1))).toEqual([
    'img_redarrowopen.gif',
    undefined,
    'img_arrowclose.gif',
    undefined,
  ]);
});

test('clicks drill into rows and values, but for those that do something else', () => {
  const table = tableOf(region, sales, { nType: NFT_Calculated, nOriginalId: 2, nId: "2\tO'Hara" });
  Object.assign(table, { EscId: 'TD1', bMayCellDrillDown: true });
  addRow(table, { nLevel: 1 }, 'North', 5, 6);
  addRow(table, { nLevel: 1 }, 'South', '', 6);
  const filter = ` id='f_TD1_2' syncf='3_XWSep2_1' onclick="UpdStage('f', this.getAttribute('syncf'))"`;
  table.Table._set_cell_eas(2, 0, filter);
  const clicks = painted(table).map((row) => Array.from(row.cells, ({ dataset }) => dataset.onclick));
  const calculated = (row: number) => `DDRow(event,'TD1',${row},'2\tO\\'Hara')`;
  expect(clicks).toEqual([
    ["DDRow(event,'TD1',1,1)", "DDCell(event,'TD1',1,2)", calculated(1)],
    [readDrillText(filter).onclick, undefined, calculated(2)],
  ]);
  expect(readDrillText(table._get_cell_eas(1, 1) ?? '').onclick).toBe("DDCell(event,'TD1',1,2)");

  page.bSeg_TBDrillDown = false;
  table.Table._set_cell_eas(1, 0, '');
  expect(painted(table)[0]?.cells[0]?.dataset.onclick).toBeUndefined();
});

test('a value opens the dashboard that its column links to, unless a click on the row filters others', () => {
  const table = Object.assign(tableOf(region, { ...sales, nStage: 7 }), { EscId: 'TD1' });
  addRow(table, { nLevel: 1 }, 'North', 5);
  table._setRowEAS(table.Table, 0);
  const linked = () => painted(table)[0]?.cells[1];
  expect(linked()?.dataset.onclick).toMatch(/^FilterStage\('JOVREL_STAGE_7.php'/);
  expect(linked()?.id).toBe('');
  table.bSyncToCompsWithJS = true;
  expect(linked()?.dataset.onclick).toBeUndefined();
});

test.each(['bSyncToCompsWithJS', 'bSyncToGauge'] as const)('rows take clicks for what shows them: %s', (setting) => {
  const table = Object.assign(tableOf(region, sales), { EscId: 'TD1', [setting]: true });
  addRow(table, { nLevel: 1 }, 'North', 5);
  expect(painted(table)[0]?.dataset.onclick).toBe('fSyncCompJS(this);');
});

test('values of two members with one name have ids of their own', () => {
  const table = Object.assign(tableOf(region, product, sales), { EscId: 'TD1', bMayCellDrillDown: true });
  for (const key of [1, 1, 2]) {
    addRow(table, { nLevel: 2 }, 'North', 'Tea', 7);
    Object.assign(table.Table.cells.at(-1)?.Col[0] ?? {}, { SoloKeyValue: String(key) });
  }
  const regions = painted(table).map(({ cells }) => /5_xws_\d/.exec(cells[cells.length - 1]?.id ?? '')?.[0]);
  expect(regions).toEqual(['5_xws_1', '5_xws_1', '5_xws_2']);
});

test('rows are numbered between totals, and a click on their last member is one on their number', () => {
  const table = tableOf(region, product, sales);
  Object.assign(table, { EscId: 'TD1', bShowColNumber: true, bMayCellDrillDown: true });
  columnOf(table, 3).TempFI = '2024-01-01';
  const click = ` onclick="UpdStage('f','1')"`;
  addRow(table, { nLevel: 2, sEAS: click }, 'North', 'Tea', 1);
  addRow(table, { nLevel: 2 }, 'North', 'Milk', 2);
  addRow(table, { nLevel: 1 }, 'North', '', 3);
  addRow(table, { nLevel: 2 }, 'South', 'Tea', 4);
  page.bSeg_TBDrillDown = false;
  const rows = painted(table);
  expect(rows.map(({ cells: [number] }) => number?.textContent.trim())).toEqual(['1', '2', '', '1']);
  expect(rows[3]?.cells[3]?.id).toBe('TD1_XWId_5_xws_kSouth_XWD_6_xws_kTea_XWC_9_xws_3_XWF_2024-01-01');

  const clicked: unknown[][] = [];
  Reflect.set(window, 'UpdStage', (...values: unknown[]) => clicked.push(values));
  document.body.append(...rows);
  rows[0]?.cells[2]?.click();
  expect(clicked).toEqual([['f', '1']]);
  document.body.replaceChildren();
});

test('who listens to fields and ticks learns what they belong to', () => {
  const table = tableOf(region, { ...sales, sName: 'Target' });
  Object.assign(table, { bCapturable: true, bCk: true, bEditionMode: true });
  addRow(table, { nLevel: 1 }, 'Castilla &amp; León', 7);
  const names = painted(table).flatMap((row) =>
    Array.from(row.querySelectorAll('input'), ({ ariaLabel }) => ariaLabel),
  );
  expect(names).toEqual(['Castilla & León', 'Castilla & León, Target']);
});
