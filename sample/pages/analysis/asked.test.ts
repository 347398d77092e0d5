import { expect, test } from 'vitest';
import { RemoveHtmlNonChar } from '../../../src/webclient/common/requests/escapeCodes';
import { amount, region, units } from '../../business/cube';
import { MONTHLY, periodAt, periodsOf } from '../../business/periods';
import { ask } from '../../business/query';
import { tableIn } from '../../dashboards/tableDefinition';
import { languages } from '../../server/language';
import type { PageRequest } from '../../server/request';
import { askedAnalysis, defined } from './asked';
import { shownAnalysis } from './rows';
import { changedBy } from './words';

const CELLS = 12;
const NAME = 0;
const VALUE = 5;

/** Its rows, as names and numbers; the total comes last. */
function rowsOf(definition: string): unknown[][] {
  const { rows } = shownAnalysis(definition, languages[0]);
  const cells = rows.slice(1).map((row) => row[CELLS] as unknown[][]);
  return cells.map((row) => row.map((cell) => (typeof cell[VALUE] === 'number' ? cell[VALUE] : cell[NAME])));
}

const changed = (...changes: [word: string, value: string][]) =>
  changes.reduce((definition, [word, value]) => changedBy(definition, word, value), defined([region], [amount, units]));

test('the filter of a column is for that column, what somebody drills into for all', () => {
  const filtered = changed(['FilterCol', '2_DimF_3_1_XWSep_13']);
  expect(rowsOf(filtered).at(-1)?.slice(-2)).toEqual([30392, 42398]);
  const drilled = changedBy(filtered, 'RowNav', '2_XWSep_1_XWSep_13');
  expect(rowsOf(drilled).at(-1)?.slice(-2)).toEqual([30392, 5072]);
});

test.each([
  ['1_XWSep_13_XWDim_11', 'clicked in a chart'],
  ['1_XWSep_13_XWDim_1_XWSep_11', 'ticked'],
])('the rows %s, %s, are those that somebody drills into', (rows) => {
  const both = '[Region].[RegionKey].[13] OR [Region].[RegionKey].[11]';
  expect(tableIn(changed(['RowNav', `2_XWSep_${rows}`])).sFilter).toBe(both);
});

test('members that stand in one row stay together', () => {
  const rows = '2_XWSep_13_XWSep_18_XWDim_2_XWSep_11_XWSep_19';
  const drilled = changed(['AddDim', '3,2_XWS_0_XWS_'], ['RowNav', `3_XWSep_${rows}`]);
  const filter = (place: number, item: number) =>
    `[Region].[RegionKey].[${place}] AND [Product].[ProductKey].[${item}]`;
  expect(tableIn(drilled).sFilter).toBe(`((${filter(13, 18)}) OR (${filter(11, 19)}))`);
  const march = periodAt(MONTHLY, '2024-03-01');
  const sold = [filter(13, 18), filter(11, 19)].map(
    (each) => ask({ dimensions: [], filter: each, periods: [march] })[0],
  );
  const total = sold.reduce((sum, each) => sum + (each?.totals.amount ?? 0), 0);
  expect(rowsOf(drilled).at(-1)).toContain(total);
});

test('the ticked total stands for all rows', () => {
  const drilled = changed(['RowNav', '2_XWSep_0']);
  expect(tableIn(drilled).sFilter).toBe('');
  expect(rowsOf(drilled).map(([name]) => name)).toContain('Cocoa');
});

test('a value that was clicked keeps its operand; its analysis is called after its own member, and the window after the saved one', () => {
  const filter = '[Region].[RegionKey].[13] OR [Region].[RegionKey].[14] AND [Region].[RegionKey].[13]';
  const value = `11;0|1|4|2024-03-01|2024-03-01|1|1|1_1||-1_XWSDSS_${filter}_XWSDSS__XWSDSS_`;
  const form = new URLSearchParams({ EASMD: `DSSxDIM,2,${value}`, sNameFav: 'Every month' });
  const { definition, name, savedName } = askedAnalysis({ form, headers: {} } as PageRequest);
  expect(tableIn(definition)).toMatchObject({ nOperandKey: 1, nDivisor: 1 });
  expect([name, savedName]).toEqual(['Product, Madrid', 'Every month']);
});

test('a trend shows the clicked indicator of the clicked members, added up, over the twelve months up to the value', () => {
  const filter = '[Region].[RegionKey].[13] OR [Region].[RegionKey].[14] AND [Product].[ProductKey].[18]';
  const value = `12;0|1,2|4|2024-02-01|2024-02-01|-1|1|1_1||-1_XWSDSS_${filter}_XWSDSS__XWSDSS_`;
  const form = new URLSearchParams({ EASMD: `2,3,DSSxDIM,T1,${value}` });
  const { definition, name } = askedAnalysis({ form, headers: {} } as PageRequest);
  expect(name).toBe('Trend, Units, Madrid, Murcia, Cocoa');
  const sold = periodsOf(MONTHLY).map((month) => ask({ dimensions: [], filter, periods: [month] })[0]?.totals.units);
  const ofMonths = rowsOf(definition).map(([, , ...values]) => values); // behind the name and the sum
  expect(ofMonths).toEqual([sold.slice(-13, -1)]);
});

test('a saved analysis begins the path with its name', () => {
  const form = new URLSearchParams({ EASMD: RemoveHtmlNonChar(defined([region], [amount])), sNameFav: 'Margins' });
  expect(askedAnalysis({ form, headers: {} } as PageRequest).name).toBe('Margins');
});

test('the path names what an analysis was filtered by before somebody drilled into it', () => {
  const filter = '[Region].[RegionKey].[13] OR [Region].[RegionKey].[11]';
  const EASMD = RemoveHtmlNonChar(defined([region], [amount], { sFilter: filter }));
  const form = new URLSearchParams({ EASMD, EASOption: 'RowNav', EASNewValue: '2_XWSep_0' });
  expect(askedAnalysis({ form, headers: {} } as PageRequest).name).toBe('Product, Galicia, Madrid');
});

test.each([
  {
    steps: [
      ['AddDim', '3,3'],
      ['ShowIndent', ''],
    ],
  },
  {
    steps: [
      ['ShowIndent', ''],
      ['AddDim', '3,3'],
    ],
  },
  {
    steps: [
      ['AddDim', '3,3'],
      ['ShowIndent', ''],
      ['ShowRowSubtotal', ''],
    ],
  },
] satisfies { steps: [string, string][] }[])('indented members stand below their groups after $steps', ({ steps }) => {
  const [, first, second] = rowsOf(changed(...steps));
  expect(first?.[0]).toBe('Andalucía');
  expect(second?.[1]).toBe('Cafés');
});
