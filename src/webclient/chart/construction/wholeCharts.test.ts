import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { fedTable } from '../../table/filling/testFilling';
import { NFT_Dimension, NFT_Indicator } from '../../table/model/codes';
import type { cJovrelTable } from '../../table/model/table';
import { readPacket } from '../data/packet';
import '../data/tableChart';
import type { oChart } from '../model/chart';
import { constructChart } from './steps';

const REGION = { nType: NFT_Dimension, nKey: 1 };
const SALES = { nType: NFT_Indicator, nKey: 11, sName: 'Sales', sFormat: '#,##0' };
const UNITS = { nType: NFT_Indicator, nKey: 12, sName: 'Units', sFormat: '#,##0' };

/** Region, product, sales and units. */
const ROWS = [
  ['1 North', '1 Tea', 1200, 50],
  ['1 North', '2 Coffee', 300, 10],
  ['2 South', '1 Tea', 700, 80],
];

beforeEach(() => {
  Object.assign(page, { jsonChart: {}, gMAX_POINTS: 0, gMAX_SERIES: 0, oEASJovrelTable: {} });
});

/** From the data in the page over the table to what is drawn. */
function chartOf(table: cJovrelTable, gallery: string): oChart {
  table._setcellsoffline();
  table._refresh();
  page.oJovrelTable = table;
  const packet = readPacket(String(table._paintChart()));
  const request = { renderTo: 'DTD1_CHART', srcEASOption: 'GalleryMultiple', srcEASNewValue: gallery };
  return constructChart(Object.assign(packet, request), 'DTD1_CHART');
}

test('a table becomes a bar chart, with a series for each indicator', () => {
  const chart = chartOf(fedTable([REGION, SALES, UNITS], ROWS), 'barSide#barSide@barSide');
  expect(chart).toMatchObject({ type: 'column', stacking: null, bLegendFromLegendPoint: false });
  expect(chart.AxisX.categories).toEqual(['North', 'South']);
  expect(chart.Series.oData).toMatchObject([
    { name: 'Sales', type: 'column', data: [1500, 700], dataF: ['1,500', '700'], colorBak: '#009176', yAxis: 0 },
    { name: 'Units', type: 'column', data: [60, 80], dataF: ['60', '80'], colorBak: '#d62e2b', yAxis: 0 },
  ]);
});

test('a table becomes a pie, with a slice for each row', () => {
  const chart = chartOf(fedTable([REGION, SALES, UNITS], ROWS), 'pie#pie');
  expect(chart).toMatchObject({ type: 'pie', indName: 'Sales', bLegendFromLegendPoint: true });
  expect(chart.Series.oData).toMatchObject([
    { name: 'North', y: 1500, dataF: '1,500', colorBack: '#009176' },
    { name: 'South', y: 700, dataF: '700', colorBack: '#d62e2b' },
  ]);
});

test('members side by side in a table lie on each other in its chart', () => {
  const byProduct = { sPivots: '2', aPivots: ['2'], nPivots: 1 };
  const table = Object.assign(fedTable([REGION, SALES], ROWS, { aDims: ['1', '2'] }), byProduct);
  const { type, stacking, Series } = chartOf(table, 'barStack#barStack@barStack');
  expect([type, stacking]).toEqual(['column', 'normal']);
  expect(Series.oData).toMatchObject([
    { name: 'Tea', data: [1200, 700], stack: '1Y' },
    { name: 'Coffee', data: [300, null], stack: '1Y' },
  ]);
});

test.each([
  'barSide',
  'barStack',
  'barStack100',
  'gantt',
  'ganttStack100',
  'line',
  'lineStep',
  'lineCurve',
  'radar',
  'area',
  'areaStack',
  'areaStack100',
  'areaCurve',
  'pie',
  'dona',
  'pyramid',
  'funnel',
  'bubble',
  'scatter',
  'pareto',
  'barSide|barIncSettings|1|255|65280|0|Total|0',
  'barSide|barIncSettings|1|255|65280|0|Total|1',
])('all steps to a chart of %s succeed, and leave it a plot', (word) => {
  const log = vi.spyOn(console, 'log').mockReturnValue();
  page.bJSLog = true;
  const [main] = word.split('|');
  const chart = chartOf(fedTable([REGION, SALES, UNITS], ROWS), `${main}#${word}`);
  page.bJSLog = false;
  expect(log.mock.calls.filter(([line]) => String(line).includes('Error'))).toEqual([]);
  log.mockRestore();
  expect(chart.Series.oData.length).toBeGreaterThan(0);
  expect(chart.marginLeft + chart.marginRight).toBeLessThan(300);
  expect(chart.marginTop + chart.marginBottom).toBeLessThan(200);
});
