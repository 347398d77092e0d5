import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import * as codes from '../../table/model/codes';
import type { cJovrelTableColumn } from '../../table/model/column';
import { cJovrelTableRow } from '../../table/model/row';
import type { cJovrelTable } from '../../table/model/table';
import { addRow, columnOf, tableOf } from '../../table/model/testTable';
import { getChartDefault } from '../definition/defaults';
import { type ChartPacket, readPacket } from './packet';
import { readSeriesData } from './seriesData';
import './tableChart';

const REGION = { nType: codes.NFT_Dimension, sName: 'Region' };
const PRODUCT = { nType: codes.NFT_Dimension, sName: 'Product' };
const SALES = { nType: codes.NFT_Indicator, sName: 'Sales', sFormat: '#,##0' };
const UNITS = { nType: codes.NFT_Indicator, sName: 'Units', sFormat: '0.0' };

beforeEach(() => {
  Object.assign(page, { gMAX_POINTS: 0, gMAX_SERIES: 0, aProperties: {}, bSeg_TBDrillDown: false });
});

/** Regions with their sales and units, and the total below. */
function regions(...columns: Partial<cJovrelTableColumn>[]): cJovrelTable {
  const table = Object.assign(tableOf(REGION, SALES, UNITS), { EscId: 'TD1', nCubeKey: 3, bShowTotal: true });
  for (const [at, values] of columns.entries()) Object.assign(columnOf(table, at + 1), values);
  addRow(table, { nLevel: 1 }, 'North', 1200, 5);
  addRow(table, { nLevel: 1 }, 'South', 700, '');
  addRow(table, { nLevel: 0 }, '', 1900, 5);
  return table;
}

/** Regions, products below them, and the sum of each region in front. */
function products(): cJovrelTable {
  const table = Object.assign(tableOf(REGION, PRODUCT, SALES), { EscId: 'TD1', nCubeKey: 3 });
  addRow(table, { nLevel: 1 }, 'North', '', 1200);
  addRow(table, { nLevel: 2 }, 'North', 'Tea', 900);
  addRow(table, { nLevel: 2 }, 'North', 'Coffee', 300);
  return table;
}

function packetOf(table: cJovrelTable, ...request: Parameters<cJovrelTable['_paintChart']>): ChartPacket {
  return readPacket(String(table._paintChart(...request)));
}

function seriesOf(table: cJovrelTable, ...request: Parameters<cJovrelTable['_paintChart']>) {
  return readSeriesData(String(packetOf(table, ...request).srcChartData));
}

/** The default definition with other effects, by their places. */
function withEffects(table: cJovrelTable, effects: Record<number, string>): cJovrelTable {
  const [position = '', definition = ''] = getChartDefault().split('|POS|');
  const [fields = '', rest = ''] = definition.split('|EFFECTS|');
  table.GraphMD = `${position}|POS|${Object.assign(fields.split(','), effects).join(',')}|EFFECTS|${rest}`;
  return table;
}

const names = ({ srcPoints }: ChartPacket) => srcPoints?.split('_XWSSep_');

test('series of a pivot are named by its members, and also by their values where there are several', () => {
  const pivots = { nPivots: 1, aPivotDesc: ['Tea'] };
  const total = { nPivots: 1, aPivotDesc: [codes.TOTAL_MARK] };
  const named = { nPivots: 1, aPivotDesc: ["L'Haÿ"] };
  const namesOf = (...columns: Partial<cJovrelTableColumn>[]) =>
    seriesOf(Object.assign(regions({}, ...columns), { nPivots: 1 })).map(({ name }) => name);
  expect(namesOf(pivots, named)).toEqual(['Tea', "L'Haÿ"]);
  expect(namesOf(pivots, pivots)).toEqual(['Sales Tea', 'Units Tea']);
  expect(namesOf(total, total)).toEqual(['Sales Total', 'Units Total']);
});

test('columns become series, and rows their points', () => {
  const table = regions();
  const packet = packetOf(table);
  expect(packet).toMatchObject({
    srcSerieID: '2@XWSep@3',
    srcChartDataKey: '2&XWSSep&3',
    srcChartDataDesc: 'Sales&XWSSep&Units',
    srcPoints: 'North_XWSSep_South',
    srcPointsID: 'North_XWSSep_South',
    srcColID: '2@3',
    srcPointsIDRow: 'KeyEmpty1_XWSSep_KeyEmpty2',
    srcTooltipFmtAll: '#,##0_XWSSep_#,##0_XWSSep_0.0_XWSSep_0.0',
    srcProps: 'null',
    srcCrono: 0,
    bVisibility: 0,
    srcParam: '',
    bRead: 0,
    srcChartGUI: getChartDefault(),
  });
  expect(readSeriesData(String(packet.srcChartData))).toMatchObject([
    { name: 'Sales', format: '#,##0', dataValues: ['1200', '700'], dataTooltip: ['1200', '700'] },
    { name: 'Units', dataValues: ['5', ''], dataRC: ['1,2', '2,2'], dataAlarmColor: '#,#X#,#' },
  ]);
  expect(table.GraphMD).toBe(getChartDefault());
});

test('the definition says which rows are charted', () => {
  expect(names(packetOf(withEffects(regions(), { 8: '1' })))).toEqual(['North', 'South', 'Total']);
  expect(names(packetOf(withEffects(regions(), { 8: '1', 9: '0' })))).toEqual(['Total']);
  expect(names(packetOf(products()))).toEqual(['North_DSep_ ', 'North_DSep_Tea', 'North_DSep_Coffee']);
  expect(names(packetOf(withEffects(products(), { 28: '0' })))).toEqual(['North_DSep_Tea', 'North_DSep_Coffee']);
  expect(names(packetOf(withEffects(regions(), { 21: '1' })))).toEqual(['South', 'North']);
  const lying = Object.assign(withEffects(regions(), { 0: 'ganttStack#ganttStack@ganttStack' }), { nDataFromGJD: 1 });
  expect(names(packetOf(lying))).toEqual(['South', 'North']);
  const withRowsAsSeries = Object.assign(lying, { bIndRows: 1 }); // which keep their colours and axes
  expect(names(packetOf(withRowsAsSeries))).toEqual(['North', 'South', 'Total']);
});

test('columns that are hidden or not to be drawn make no series', () => {
  const shown = (...columns: Partial<cJovrelTableColumn>[]) => packetOf(regions(...columns)).srcChartDataDesc;
  expect(shown({ bVisible: false })).toBe('Sales&XWSSep&Units');
  expect(shown({}, { bVisible: false })).toBe('Units');
  expect(shown({}, { bPlotted: false })).toBe('Units');
  expect(shown({}, { bVisible: false }, { nMask: codes.NFM_Bullet })).toBe('Sales&XWSSep&Units (Bullet)');
  const { srcChartData, srcPoints } = packetOf(regions({ bPlotted: false }, { bPlotted: false }, { bPlotted: false }));
  expect([srcChartData, srcPoints]).toEqual(['', undefined]);
});

test('a chart can show one row of its table, and views need the subtotals', () => {
  expect(names(packetOf(regions(), 1))).toEqual(['South']);
  expect(names(packetOf(regions(), 2))).toEqual(['North', 'South']);
  const [sales] = seriesOf(withEffects(products(), { 28: '0' }), -2, true, 'TreeMap');
  expect(sales?.dataTooltip).toEqual(['subtotal_1*1200', '900', '300']);
});

test('views that show how much each row has leave out the total, which charts may show', () => {
  const shown = (view: string, table = regions()) =>
    names(packetOf(withEffects(table, { 8: '1' }), -2, true, view))?.join();
  expect(['', 'HeatMap', 'Tree', 'TreeMap', 'Venn', 'Wheel'].map((view) => shown(view))).toEqual([
    'North,South,Total',
    'North,South,Total',
    'North,South',
    'North,South',
    'North,South',
    'North,South',
  ]);
  expect(shown('TreeMap', Object.assign(regions(), { bIndRows: 1 })), 'all rows may be topmost').toContain('Total');
});

test('long tables are cut', () => {
  const table = tableOf(REGION, SALES, UNITS);
  for (let row = 0; row < 8000; row++) addRow(table, { nLevel: 1 }, `R${row}`, row, row);
  expect(names(packetOf(table))).toHaveLength(3333);
  expect(packetOf(table).isCut).toBe(true);
  expect(names(packetOf(table, 6999))).toEqual(['R6999']);
  page.gMAX_POINTS = 10;
  expect(names(packetOf(table))).toHaveLength(12); // more than 10 tell the chart that there are more
  expect(names(packetOf(table, -2, true, 'TreeMap'))).toHaveLength(3333);
});

test('hidden rows take no room from those that show', () => {
  const table = tableOf(REGION, SALES, UNITS);
  for (let row = 0; row < 8000; row++) addRow(table, { nLevel: 1, bVisible: row % 3000 === 0 }, `R${row}`, row, row);
  const packet = packetOf(table);
  expect([names(packet), packet.isCut]).toEqual([['R0', 'R3000', 'R6000'], undefined]);
});

test('values are charted as what they are seen as', () => {
  const charted = (column: Partial<cJovrelTableColumn>, cell: object = {}, table: Partial<cJovrelTable> = {}) => {
    const charting = withEffects(Object.assign(regions({}, column), table), { 8: '1' });
    for (const row of charting.Table.cells.slice(1)) Object.assign(row.Col[1] ?? {}, { MaskValue: 0.25 }, cell);
    const [sales] = seriesOf(charting);
    return [sales?.dataValues, sales?.dataFormat[0], sales?.format];
  };
  expect(charted({})).toEqual([['1200', '700', '1900'], '#,##0', '#,##0']);
  expect(charted({ nTotalType: codes.NFA_Average })[0]).toEqual(['1200', '700', '0.25']);
  const months = charted({ nTotalType: codes.NFA_Average }, { MaskValue: 0 }, { bIndRows: 1 });
  expect(months[0]).toEqual(['1200', '700', '1900']);
  expect(charted({ nMask: codes.NFM_Porcentage })).toEqual([['0.25', '0.25', '0.25'], '#0.00%', '#0.0# %']);
  expect(charted({ nMask: codes.NFM_Average }, { MaskValue: 0 })[0]).toEqual(['0', '0', '1900']);
  expect(charted({ nMask: codes.NFM_Average }, { MaskValue: 0, Text: '0.00' })[0]).toEqual(['0', '0', '0']);
  const comparison = { MaskValueToChart: -3, Text: '<img src="down.png">' };
  expect(charted({ nMask: codes.NFM_Comparative }, comparison)[0]).toEqual(['-3', '-3', '-3']);
  const shares = { bIndRows: 1, TCSeeAs: 1, PorcFormat: '0.0' } as const;
  expect(charted({}, {}, shares)).toEqual([['25', '25', '25'], '0.0', '#0.00 (%)']);
  expect(charted({ nMask: codes.NFM_PorcentageSup }, {}, { bIndRows: 1 })[0]).toEqual(['0.25', '0.25', '0.25']);
  const shareOfRow = { nMask: codes.NFM_Row_Porcentage };
  const member = charted({ ...shareOfRow, nOriginalId: 9 }, {}, { bIndRows: 1 });
  expect(member.slice(0, 2)).toEqual([['0.25', '0.25', '0.25'], '#0.0# %']);
  const besideMembers = charted(shareOfRow, { MaskValue: 0 }, { bIndRows: 1 });
  expect(besideMembers.slice(0, 2)).toEqual([['1200', '700', '1900'], '#,##0']);
});

test('rows of a chronological table bring their own masks', () => {
  const table = Object.assign(regions(), { bIndRows: 1 });
  const definitions = [
    { nType: codes.NFT_Indicator, sFormat: '0.00' },
    { nType: codes.NFT_Calculated },
    { nHeight: 0 },
  ];
  for (const [at, values] of definitions.entries()) {
    table.aRows[at + 1] = Object.assign(new cJovrelTableRow(), { nId: at + 1 }, values);
    Object.assign(table.Table.cells[at + 1] ?? {}, { nRowId: at + 1, nLevel: 0 });
  }
  Object.assign(table.Table.cells[2]?.Col[1] ?? {}, { FormatCell: '0 %' });
  expect(seriesOf(table)[0]).toMatchObject({ dataFormat: ['0.00', '0 %'], dataValues: ['1200', '700'] });
});

test('a click on a point does what a click on its row or value does', () => {
  const clicks = (table: cJovrelTable, ...request: Parameters<cJovrelTable['_paintChart']>) =>
    seriesOf(table, ...request).map(({ dataOnClick }) => dataOnClick.map((action) => action.trim()));
  const withClick = (column: number, EAS: string, table = regions()) => {
    for (const { Col } of table.Table.cells.slice(1)) Object.assign(Col[column] ?? {}, { EAS });
    return table;
  };
  const filter = `UpdStage('f_TD1')`;
  expect(clicks(withClick(0, filter))).toEqual([
    [filter, filter],
    [filter, filter],
  ]);
  expect(clicks(withClick(0, `TDRow(event,3)`))[0]).toEqual([`TDRowEAS(event,3)`, `TDRowEAS(event,3)`]);
  const chronological = withClick(1, 'TDRow(event,3)', Object.assign(regions(), { bIndRows: 1 }));
  expect(clicks(chronological)[0]?.[1]).toBe('TDRowGraph(event,3)');
  expect(clicks(withClick(0, `TDRow(event,[[]],3)`))[0]).toEqual(['', '']);
  expect(clicks(regions())[0]).toEqual(['', '']);
  page.bSeg_TBDrillDown = true;
  expect(clicks(regions())[0]?.[1]).toBe(`"DDRow(event,'TD1',2,1)"`);

  const [sales = []] = clicks(products(), -2, true, 'Tree');
  expect(sales[1]).toBe(`"DDRow(event,'TD1',2,3)"`);
  const link = `FilterStage('JOVREL_STAGE_3.php')`; // of the first of the columns that name a point
  expect(clicks(withClick(0, link, products()))[0]?.[1]).toBe(link);
  const linked = withClick(1, `FilterStage('JOVREL_STAGE_3.php')`, regions({}, { nStage: 3 }));
  page.bSeg_TBDrillDown = false;
  expect(clicks(linked)).toEqual([
    [`FilterStage('JOVREL_STAGE_3.php')`, `FilterStage('JOVREL_STAGE_3.php')`],
    ['', ''],
  ]);
});

test('rows that a rule has put together have nothing to drill into, and leave the other points their clicks', () => {
  page.bSeg_TBDrillDown = true;
  const table = regions();
  const [, north, others] = table.Table.cells;
  const action = ` onclick="DDRow(event,'TD1',1,1)"`; // as painting writes it
  Object.assign(north?.Col[0] ?? {}, { EAS: action });
  Object.assign(others ?? {}, { nLevel: 0, bOthers: true });
  expect(seriesOf(table)[0]?.dataOnClick.map((text) => text.trim())).toEqual([`"DDRow(event,'TD1',1,1)"`, '']);
});

test('points have the colours and alarms of their cells', () => {
  page.aProperties = { 7: [0, 'Late', 'FFFFFF', 'CC0000', 0, 0, false, false, false, ''] };
  const table = Object.assign(regions(), { bShowAlarms: true, bShowColorAlarm: true });
  const cell = {
    Alarms: '7',
    ForeColor: 'FFFFFF',
    BackColor: 'CC0000',
    aAlarms: [[7, 1000, '<', 1000], { Key: 8, Value: 0 }],
  };
  Object.assign(table.Table.cells[2]?.Col[1] ?? {}, cell);
  const packet = packetOf(table);
  expect(readSeriesData(String(packet.srcChartData))[0]?.dataAlarmColor).toBe('#,#CC0000X#,#FFFFFF');
  expect(JSON.parse(packet.srcProps ?? '')).toEqual([
    { key: 7, Value: 1000, Condition: '<', FCColor: '#FFFFFF', BGColor: '#CC0000' },
  ]);
});

test('the wizard and the columns that people hide change the definition', () => {
  const table = regions({}, { bHiddenChart: true }, { bHiddenChart: false });
  const effects = getChartDefault().split('|POS|')[1]?.split('|EFFECTS|')[0]?.replace('barSide', 'line');
  const { srcChartGUI } = packetOf(table, -1, false, '', { Efectos: effects });
  expect(table.GraphMD).toContain('|POS|line#');
  const visible = (definition: string) =>
    definition
      .split('|REG|')[1]
      ?.split('#S#')
      .map((settings) => settings.split(',')[3]);
  expect(visible(srcChartGUI)).toEqual(['0', '1']);
  const chronological = Object.assign(regions({}, { bHiddenChart: true }), { bIndRows: 1 }); // its rows are the series
  expect(visible(packetOf(chronological).srcChartGUI)).toEqual(['1', '1']);
  // of a definition for one series, only the hidden one is to go
  table.GraphMD = table.GraphMD.replace(/#S#.*\|SER\|/, '|SER|');
  expect(visible(packetOf(table).srcChartGUI)).toEqual(['0', '1']);
  table.GraphMD = table.GraphMD.replace(/\|REG\|.*\|SER\|/, '|REG||SER|');
  expect(visible(packetOf(table).srcChartGUI)).toEqual(['0', '1']);
});
