/*
 * Draws charts from small models and compares what their tooltips say. The helper builds the
 * model, draws it, asks the drawn chart for the text of one point and flattens the markup, so the
 * tests go through the same tooltip function as a chart does. Tables that a test puts into the
 * page state are taken out after it.
 */
import { afterEach, expect, test } from 'vitest';
import { page } from '../../../page';
import { NFT_Dimension, NFT_Indicator } from '../../table/model/codes';
import { addRow, tableOf } from '../../table/model/testTable';
import type { ChartOptions } from '../model/chart';
import type { SeriesEntry } from '../model/series';
import { drawModel, modelOf } from '../options/testModel';

afterEach(() => {
  page.oEASJovrelTable = {};
});

/** What is said of a point, with "|" between its lines and cells. */
function said(type: string, categories: string, series: Partial<SeriesEntry>[], options = {}, [at, index] = [0, 0]) {
  const model = modelOf(type, categories, series);
  model.oPyramid = { tooltip: 'none', tooltip_RTF: '', ...options } as ChartOptions;
  // Makes 'Tea and more' the whole name behind the shortened 'Tea...', so a test can tell which of
  // them is shown.
  model.AxisX.categoriesLng = categories.split('@').map((name) => name.replace('...', ' and more'));
  const chart = drawModel(model);
  const point = chart.series[at]?.points[index];
  const markup = (point && chart.spec.tooltip?.text?.(point)) || '';
  // Has to look before the tags are stripped below, which would take an image away unseen.
  expect(markup).not.toContain('<img');
  // A closing b and a br each become a bar, hence the two bars after a series name.
  return markup.replace(/<br>|<\/b>|<td>/g, '|').replace(/<[^>]+>/g, '');
}

const sales = { name: 'Sales <img>', data: [1200, 30], dataF: ['1,200', '30'] };
/**
 * With a mask the value is formatted from data, so 20 reads 20.0; sales have none and show their
 * dataF.
 */
const costs = { name: 'Costs', data: [5, 20], dataF: ['5', '20'], dataFmt: ['#,##0.0'] };

test('a point tells its series, the whole name of its category and its value', () => {
  expect(said('column', 'Tea...@Coffee', [sales, costs])).toBe('Sales &lt;img&gt;||Tea and more|1,200');
  expect(said('line', 'Tea...@Coffee', [sales, costs], {}, [1, 1])).toBe('Costs||Coffee|20.0');
  // One mask for each category: the second point takes '#0%', and 0.25 reads 25%.
  const mixed = { name: 'March', data: [1200, 0.25], dataFmt: ['#,##0', '#0%'] };
  expect(said('column', 'Sales@Margin', [mixed], {}, [0, 1])).toBe('March||Margin|25%');
});

test('so does the piece of an area that shows an alarm', () => {
  const piece = { ...sales, type: 'area', showInLegend: false } as const;
  expect(said('area', 'Tea@Coffee', [piece])).toBe('Sales &lt;img&gt;||Tea|1,200');
});

test('or what all series say there', () => {
  const hidden = { ...costs, name: 'Sales_AlarmPto1', showInLegend: false };
  const text = said('column', 'Tea@Coffee', [sales, costs, hidden], { tooltip: 'multiple' }, [0, 1]);
  expect(text).toBe('Coffee|| Sales &lt;img&gt;|30| Costs|20');
});

test('slices tell their share of all that can be seen', () => {
  const slice = (name: string, y: number) => ({ name, y, dataF: `${y}`, dataFmt: '#,##0' });
  // The hidden slice stays out of the total: 30 + 90 is 120, of which 30 is 25%.
  const slices = [slice('Tea', 30), { ...slice('__hidden', 1), color: 'none' }, slice('Coffee', 90)];
  expect(said('pie', 'Tea@Coffee', slices)).toBe('Tea||30 of 120|25%');
});

test('a written text has the values of the row behind the point, and so have other columns', () => {
  const table = tableOf({ nType: NFT_Dimension, sName: 'Drink' }, { nType: NFT_Indicator, sName: 'Sales' });
  addRow(table, { nLevel: 1 }, 'Coffee', 30);
  addRow(table, { nLevel: 1 }, 'Tea', 1200);
  page.oEASJovrelTable = { TD1: table };
  // The first point, Tea, belongs to the row that was added second.
  const ofTable = { ...sales, dataRC: ['2,1', '1,1'] }; // the chart has turned the rows around
  const rich = { tooltip: 'rtf', tooltip_RTF: '@[(1) Drink]@ {= @[(2) Sales]@ / 2}<script>alert()</script>' };
  // Half of 1200 is 600. Only tags are stripped from the result, so the content of the script
  // would show here if it were kept.
  expect(said('column', 'Tea@Coffee', [ofTable], rich)).toBe('Tea 600');
  // A rich tooltip without a template says nothing, rather than falling back to the value.
  expect(said('column', 'Tea@Coffee', [ofTable], { tooltip: 'rtf' })).toBe('');
  expect(said('column', 'Tea@Coffee', [{ ...ofTable, tooltipInf: '1;9' }], {}, [0, 1])).toBe('Coffee|Drink Coffee');
});
