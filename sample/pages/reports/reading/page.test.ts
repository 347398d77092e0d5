import { expect, test } from 'vitest';
import type { ElementProperties } from '../../../../src/surroundings/reportLayout/definition/elements';
import { reportText, type StoredSection } from '../../../../src/surroundings/reportLayout/definition/report';
import { NFF_Above, NFV_Customized, NFV_Higher_Avg } from '../../../../src/webclient/table/model/codes';
import { amount, customerGroup, memberTerm, product, region } from '../../../business/cube';
import { type SalesRow, salesRows } from '../../../business/sales';
import type { PageRequest } from '../../../server/request';
import { band, type Column, element, hidden, label, member, parametersOfReport, total, value } from '../given/layout';
import { readReportPage } from './page';

const MARCH = 26;
const TEA = 1;
const COFFEE = 10;
const AT: Column = [0, 100];
const groupBreak = (dimension: number, id: string, ...totals: Partial<ElementProperties>[]) => ({
  dimension: `${dimension}`,
  before: band(20, [member(dimension === 3 ? customerGroup : region, AT)]),
  after: band(20, [label('Sum', AT), ...totals.map((each) => total(amount, AT, each))]),
  more: { id },
});

/** What a reader sees, band by band. */
function read(section: Partial<StoredSection>, settings: Record<string, unknown> = {}): string[] {
  const parts = { ReportHeader: hidden, ReportTitle: hidden, ReportSummary: hidden, ReportFoot: hidden };
  const whole = { header: hidden, body: hidden, footer: hidden, groupBreaks: [], ...section };
  const sections = [{ ...whole, settings: { id: 'Section1', cubekey: 3, ...settings } }];
  const EASMD = reportText({ parameters: parametersOfReport(), parts, sections });
  const { text } = readReportPage({ form: new URLSearchParams({ EASMD }), headers: {} } as PageRequest);
  const [, ...bands] = text.split('<div role="row"');
  return bands.map((each) =>
    Array.from(each.matchAll(/<div role="cell"[^>]*>(.*?)<\/div>/gs), ([, cell = '']) =>
      cell.replace(/<[^>]*>/g, ''),
    ).join(' '),
  );
}

function soldInMarch(passes: (row: SalesRow) => boolean): number {
  return salesRows.filter((row) => row.month === MARCH && passes(row)).reduce((sum, row) => sum + row.amount, 0);
}
const written = (number: number) => number.toLocaleString('en');

test('Groups show their rows in the chosen order, with shares and totals of what the filter lets through', () => {
  const inGroup = (where: number, who: number) => (row: SalesRow) =>
    [TEA, COFFEE].includes(row.members[1]) && row.members[0] === where && row.members[2] === who;
  const filter = [
    [13, 17].map((key) => memberTerm(region, key)).join(' OR '),
    [TEA, COFFEE].map((key) => memberTerm(product, key)).join(' OR '),
    memberTerm(customerGroup, 1),
  ].join(' AND ');
  const lines = read(
    {
      groupBreaks: [groupBreak(3, 'Cut1', { Rep_TotalType: 0 }), groupBreak(1, 'Cut2', { Rep_TotalType: 4 })],
      body: band(20, [
        member(product, AT),
        value(amount, AT, { Rep_id: 'Amount' }),
        value(amount, AT, { Rep_nMask: 26, Rep_format: '0%' }),
      ]),
      footer: band(
        20,
        [1, 2, 3, 4].map((Rep_TotalType) => total(amount, AT, { Rep_TotalType, Rep_format: '#,##0' })),
      ),
    },
    {
      filter,
      nIdOrder:
        'body_XWSepSSS_Amount_XWSepSSS_1_XWSepSSS_0_XWSepSortSubSec_Cut2_XWSepSSS_Element1_XWSepSSS_1_XWSepSSS_1',
    },
  );
  const all: number[] = [];
  const regions = [17, 13].flatMap((where) => {
    const whole = soldInMarch(inGroup(where, 1));
    const rows = [TEA, COFFEE].map((what) => ({
      name: product.members[what - 1]?.name,
      sold: soldInMarch((row) => inGroup(where, 1)(row) && row.members[1] === what),
    }));
    const sold = rows.filter((row) => row.sold > 0).sort((one, other) => other.sold - one.sold);
    all.push(...sold.map((row) => row.sold));
    const shown = sold.map((row) => `${row.name} ${written(row.sold)} ${Math.round((100 * row.sold) / whole)}%`);
    return [region.members[where - 1]?.name, ...shown, `Sum ${written(whole)}`];
  });
  const sum = all.reduce((one, other) => one + other, 0);
  const totals = [Math.round(sum / all.length), Math.max(...all), Math.min(...all), sum];
  expect(all.length).toBeGreaterThan(2);
  expect(lines).toEqual(['Cafés', ...regions, `Sum ${written(sum)}`, totals.map(written).join(' ')]);
});

test('Formulas know the values beside them, totals and variables; what was deleted leaves a gap', () => {
  const sold = [13, 17].map((where) => soldInMarch((row) => row.members[0] === where));
  const [madrid = 0, valencia = 0] = sold;
  const formulas = [
    '{(Amount) Amount} / {(Amount)(+) Total Amount} * 100',
    '[All] - {(Amount) Amount}',
    '{(Deleted) Cost} + 1',
    '{(Amount',
  ];
  const lines = read(
    {
      header: band(20, [total(amount, AT, { Rep_name: 'All', Rep_bAsVariable: true })]),
      body: band(20, [
        member(region, AT),
        value(amount, AT, { Rep_id: 'Amount' }),
        value({ ...amount, key: 99 }, AT),
        ...formulas.map((Rep_formula) => element(4, AT, { Rep_formula, Rep_format: '#,##0' })),
      ]),
      footer: band(20, [
        total(amount, AT, { Rep_id: 'Amount', Rep_nMask: 26, Rep_format: '0%' }),
        element(4, AT, { Rep_formula: '{(body.Amount)(+) Total Turnover} * 2', Rep_format: '#,##0' }),
      ]),
    },
    { filter: [13, 17].map((key) => memberTerm(region, key)).join(' OR ') },
  );
  const share = (part: number) => written(Math.round((100 * part) / (madrid + valencia)));
  expect(lines.map((line) => line.trim())).toEqual([
    written(madrid + valencia),
    `Madrid ${written(madrid)}  ${share(madrid)} ${written(valencia)}`,
    `Valencia ${written(valencia)}  ${share(valencia)} ${written(madrid)}`,
    `100% ${written(2 * (madrid + valencia))}`,
  ]);
});

test('Members of a pivot make columns beside their sum, and a rule picks the rows', () => {
  const filter = [
    [1, 9, 13].map((key) => memberTerm(region, key)),
    [1, 2].map((key) => memberTerm(customerGroup, key)),
  ];
  const lines = read(
    {
      header: band(20, [label('Pivot', AT, { Rep_bPivotValue: true })]),
      body: band(20, [member(region, AT), value(amount, AT, { Rep_nVisibility: NFV_Higher_Avg })]),
    },
    { sPivots: '3', bShowPivotTotal: true, filter: filter.map((terms) => terms.join(' OR ')).join(' AND ') },
  );
  const sold = [1, 9, 13].map((where) => {
    const [cafes = 0, hotels = 0] = [1, 2].map((who) =>
      soldInMarch(({ members }) => members[0] === where && members[2] === who),
    );
    return { name: region.members[where - 1]?.name, values: [cafes, hotels, cafes + hotels] };
  });
  const [andalusia, catalonia] = sold.map(({ name, values }) => `${name} ${values.map(written).join(' ')}`);
  const sums = sold.map(({ values }) => values[2] ?? 0);
  const average = sums.reduce((one, other) => one + other) / sums.length;
  expect(sums.map((sum) => sum >= average)).toEqual([true, true, false]);
  expect(lines).toEqual(['Cafés Hotels Total', andalusia, catalonia]);
});

test.each([true, false])(
  'Totals follow a rule of their own where people want that: %s',
  (Rep_PersonalizedFilterInQuery) => {
    const [madrid, valencia] = [13, 17].map((where) => soldInMarch(({ members }) => members[0] === where)) as [
      number,
      number,
    ];
    const rule = {
      Rep_nVisibility: NFV_Customized,
      Rep_PersonalizedFilterType: NFF_Above,
      Rep_PersonalizedFilterInQuery,
    };
    const lines = read(
      {
        body: band(20, [
          member(region, AT),
          value(amount, AT, { ...rule, Rep_PersonalizedFilterValue: `${valencia}` }),
        ]),
        footer: band(20, [total(amount, AT)]),
      },
      { filter: [13, 17].map((key) => memberTerm(region, key)).join(' OR ') },
    );
    const sum = Rep_PersonalizedFilterInQuery ? madrid : madrid + valencia;
    expect(lines).toEqual([`Madrid ${written(madrid)}`, written(sum)]);
  },
);
