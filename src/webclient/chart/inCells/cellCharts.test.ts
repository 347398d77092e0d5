import { beforeEach, expect, test } from 'vitest';
import '../../../look/styles/charts.css';
import { page } from '../../../page';
import { drawing } from '../../../surroundings/drawing/drawing';
import type { PeriodValue } from '../../table/grid/periodSeries';
import * as codes from '../../table/model/codes';
import type { cJovrelTableColumn } from '../../table/model/column';
import type { cJovrelTable } from '../../table/model/table';
import { addRow, columnOf, tableOf } from '../../table/model/testTable';
import './cellCharts';

const INDICATOR = { nType: codes.NFT_Indicator, indicatorName: 'Sales', indicatorFormat: '#,##0' };

/** A column of charts beside one with values. The second of three rows is hidden. */
function tableWith(mask: number, values: Partial<cJovrelTableColumn> = {}): cJovrelTable {
  const table = Object.assign(tableOf(INDICATOR, { ...INDICATOR, nMask: mask, ...values }), { EscId: 'TD3' });
  addRow(table, {}, 80, 10);
  addRow(table, { bVisible: false }, 90, 20);
  addRow(table, {}, 100, 30);
  return table;
}

/** Lays out the column, paints it and draws the charts, on a slow computer one after the other. */
async function draw(table: cJovrelTable): Promise<void> {
  const column = columnOf(table, 2);
  table._SeeAsGraphTrend(column);
  document.body.innerHTML = table.Table.cells.map(({ Col }) => Col[1]?.Text).join('');
  table._SeeAsGraphTrend(column, true);
  const undrawn = () => document.querySelectorAll('.cellChart:empty').length;
  await expect.poll(undrawn).toBe(0);
}

const chartAt = (row: number) => page.aChartsHC[`TD3_R${row}_C2`];

beforeEach(() => {
  page.aChartsHC = {};
});

test('visible rows show how the value went, with a gap where there was none', async () => {
  const table = tableWith(codes.NFM_GraphTrend);
  const cell = table.Table.cells[3]?.Col[1];
  for (const [date, Value] of [
    ['20240101', 10],
    ['20240201', ''],
    ['20240301', 30],
  ] as const)
    cell?._addTrendDate(date, { Value, DateDesc: date } as PeriodValue);
  await draw(table);
  expect(Object.keys(page.aChartsHC)).toEqual(['TD3_R1_C2', 'TD3_R3_C2']);
  expect(chartAt(3)?.series.map(({ points }) => points.map(({ y }) => y))).toEqual([[10, null, 30]]);
  expect([chartAt(3)?.width, chartAt(3)?.height]).toEqual([117, 39]);
  expect(cell).toMatchObject({ MaskValue: 0, Alignment: 1, KeyValue: 30 });
  expect(page.oCharts.DTD3_CHART).toBeUndefined(); // that is the table's own
});

test.each([codes.NFM_GraphTrend, codes.NFM_Bullet, codes.NFM_Gauge])(
  'a chart (%i) takes the room that was made for it',
  async (mask) => {
    const table = tableWith(mask, { metaChart: '1,V,255' });
    table._SeeAsGraphTrend(columnOf(table, 2));
    document.body.innerHTML = table.Table.cells[1]?.Col[1]?.Text ?? '';
    const size = () => {
      const { offsetWidth, offsetHeight } = document.querySelector<HTMLElement>('.cellChart') ?? {};
      return [offsetWidth, offsetHeight];
    };
    const before = size();
    await draw(table);
    expect(size()).toEqual(before);
  },
);

test('a bullet sets the indicators of a row against each other', async () => {
  await draw(tableWith(codes.NFM_Bullet, { metaChart: '1,V,255|2,M,0' }));
  expect(chartAt(1)?.series[0]?.points.map(({ y }) => y)).toEqual([80]);
  expect(chartAt(3)?.yAxis[0]?.spec.plotLines).toMatchObject([{ value: 30 }]);
  expect(document.getElementById('CHART_TD3_R3_C2_MD')?.textContent).toContain('|POS|');
});

test('a gauge shows a value on its way to its target', async () => {
  page.aProperties = { 7: [7, 'Low', 'FF0000', 'FFEEEE', '', '', false, false, false, ''] };
  const table = tableWith(codes.NFM_Gauge, { target_alarm_key: 9 });
  table.nPeriodKey = -99;
  const cell = table.Table.cells[1]?.Col[1];
  if (cell)
    cell.aAlarms = [
      [7, 5, '<', 5],
      [9, 120, '>=', 120],
    ];
  await draw(table);
  const [below, alone] = [1, 3].map((row) => page.oGauges[`GAUGE_TD3_R${row}_C2`]);
  expect(below?.AlarmsSrc).toBe('Low@Low <@#FF0000@5@<@0');
  expect(below?.aNeedles[0]?.src).toBe('Needle 1@<b>Sales</b><br>10<br>Period(All Periods)@255@10@@Needle1@0@@@1');
  expect([below?.maxCalc, alone?.maxCalc]).toEqual([120, 30]);
  expect(drawing.chartIn('gaugeScale_R1_C2')?.series[0]?.points.map(({ y }) => y)).toEqual([10]);
});

test('a gauge takes alarms as records, and one that fails leaves the others', async () => {
  page.aProperties = { 7: [7, 'Low', 'FF0000', 'FFEEEE', '', '', false, false, false, ''] };
  const table = tableWith(codes.NFM_Gauge, { target_alarm_key: 7 });
  const [, broken, , sent] = table.Table.cells.map(({ Col }) => Col[1]);
  Object.assign(broken ?? {}, { aAlarms: [null] });
  Object.assign(sent ?? {}, { aAlarms: [{ Key: 7, Value: 120 }] });
  const column = columnOf(table, 2);
  table._SeeAsGraphTrend(column);
  document.body.innerHTML = table.Table.cells.map(({ Col }) => Col[1]?.Text).join('');
  page.oGauges = {};
  table._SeeAsGraphTrend(column, true);
  expect(Object.values(page.oGauges).map((gauge) => gauge?.maxCalc)).toEqual([120]);
});

test('where a table has many charts, the page goes on answering, and only the latest values are drawn', async () => {
  const table = tableWith(codes.NFM_Bullet, { metaChart: '1,V,255|2,M,0' });
  for (let row = 4; row <= 250; row++) addRow(table, {}, 1, 2);
  const isDrawn = draw(table);
  expect(chartAt(250)).toBeUndefined();
  const [cell] = table.Table.cells[250]?.Col ?? [];
  if (cell) cell.KeyValue = 5;
  table._SeeAsGraphTrend(columnOf(table, 2), true);
  await isDrawn;
  expect(Object.keys(page.aChartsHC)).toHaveLength(249);
  expect(chartAt(250)?.series[0]?.points.map(({ y }) => y)).toEqual([5]);
});
