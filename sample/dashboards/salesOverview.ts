/** What people see first: how the month went, where it went wrong, and with which customers and products. */
import * as codes from '../../src/webclient/table/model/codes';
import { amount, cost, customerGroup, type Dimension, product, region, target, units } from '../business/cube';
import { alone, blue } from './charts';
import { chronologicalTable } from './components/chronologicalTable';
import { dimensionFilter } from './components/dimensionFilter';
import { figureCard } from './components/figureCard';
import { heading } from './components/heading';
import { periodFilter } from './components/periodFilter';
import { type ShownIndicator, table } from './components/table';
import { conditionalFormat, OWN_VALUE } from './conditionalFormat';
import type { Component, Dashboard } from './dashboard';
import { tableLook } from './tableLook';

const GREY = '98A2B3';
const EUROS = '#,##0 €';
const CHANGE = '+0.0%;-0.0%';
const [RED, LIGHT_RED, GREEN] = ['B42318', 'FEF3F2', '067647'];

/** Five cards stand side by side. Of what stands below, the left part is as wide as two of them. */
const TOP = 188;
const cardAt = (place: number) => ({ top: 64, left: 24 + place * 251, width: 227 });

const better = [
  conditionalFormat('Less', `${OWN_VALUE} < 0`, RED, ''),
  conditionalFormat('More', `${OWN_VALUE} >= 0`, GREEN, ''),
].join('_XWSep_');

/** Columns behind the one with members. What the amount is compared with stays out of sight. */
const compared: readonly ShownIndicator[] = [
  { ...amount, column: { sName: 'Amount, €' } },
  { ...target, column: { bVisible: false } },
  { ...amount, column: { bVisible: false, nMovePeriods: -12 } },
];
const changes = [change('vs target', '{(3) Target}'), change('vs last year', '{(4) Amount}')];

/** Thirteen months: this one and those since the same one a year ago. */
const lastYear = Array.from({ length: 13 }, (_, index) => index - 12);

export const salesOverview: Dashboard = {
  key: 12,
  name: 'Sales overview',
  width: 1280,
  height: 724,
  refillsInPlace: false,
  questions: [
    { dimensions: [region, customerGroup], months: [-12, 0] },
    { dimensions: [customerGroup], months: lastYear.slice(1) },
    { dimensions: [customerGroup], months: lastYear },
    { dimensions: [product, customerGroup], months: [-12, -1, 0] },
  ],
  components: [
    heading({ text: 'Sales overview', left: 24, top: 16, link: { dashboard: 13, name: 'Product detail' } }),
    dimensionFilter({ number: 1, dimension: region, left: 440, top: 18, width: 180 }),
    dimensionFilter({ number: 2, dimension: product, left: 636, top: 18, width: 180 }),
    dimensionFilter({ number: 3, dimension: customerGroup, left: 832, top: 18, width: 228 }),
    periodFilter({ left: 1076, top: 18 }),
    ...figureCard({
      ...{ number: 1, ...cardAt(0) },
      figure: { name: 'Amount', indicator: amount, format: EUROS, variable: 'Amount' },
      note: { name: 'Cost', indicator: cost, format: EUROS },
    }),
    ...figureCard({
      ...{ number: 3, ...cardAt(1) },
      figure: { name: 'Against target', formula: '[Amount] / [Target] - 1', format: CHANGE, looks: better },
      note: { name: 'Target', indicator: target, format: EUROS, variable: 'Target' },
    }),
    ...figureCard({
      ...{ number: 4, ...cardAt(2), monthsBack: 1 },
      figure: { name: 'Against the month before', formula: '[Amount] / [Before] - 1', format: CHANGE, looks: better },
      note: { name: 'Amount', indicator: amount, format: EUROS, variable: 'Before' },
    }),
    ...figureCard({
      ...{ number: 5, ...cardAt(3), monthsBack: 12 },
      figure: { name: 'Against the year before', formula: '[Amount] / [LastYear] - 1', format: CHANGE, looks: better },
      note: { name: 'Amount', indicator: amount, format: EUROS, variable: 'LastYear' },
    }),
    ...figureCard({
      ...{ number: 2, ...cardAt(4) },
      figure: { name: 'Units', indicator: units, variable: 'Units' },
      note: { name: 'Price', formula: '[Amount] / [Units]', format: '#,##0.00 €' },
    }),
    chronologicalTable({
      ...{ number: 1, ...alone },
      months: 12,
      indicators: [amount, target],
      chart: {
        ...{ left: 24, top: TOP, width: 478, height: 220 },
        kind: 'barSide',
        title: 'The last twelve months, €',
        legend: 'bottom',
        series: [{ colour: blue }, { colour: GREY, kind: 'line' }],
      },
    }),
    table({
      ...{ number: 3, left: 24, top: TOP + 228, width: 495, height: 290 },
      dimensions: [customerGroup],
      indicators: [
        ...compared,
        {
          ...amount,
          column: { nMask: codes.NFM_GraphTrend, nPreviousPeriods: 12, sName: 'Last year', bShowPeriodTitle: false },
        },
      ],
      calculations: changes,
      comparedMonths: 12,
      minWidth: 78,
      filtersOthers: true,
      settings: { ...tableLook, bShowAlarms: false, bShowTotal: false },
    }),
    worstFirst(1, region, { left: 526, width: 355, minWidth: 63 }),
    worstFirst(2, product, { left: 888, width: 384, minWidth: 67 }),
  ],
};

interface Columns {
  left: number;
  width: number;
  /** Of those with numbers. */
  minWidth: number;
}

/** Members with what they sold: those that miss their target most stand first. A click opens the next dashboard. */
function worstFirst(number: number, dimension: Dimension, place: Columns): Component {
  return table({
    ...{ number, ...place, top: TOP, height: 518 }, // all regions fit
    dimensions: [dimension],
    indicators: compared,
    calculations: changes,
    rowsLeadTo: 13,
    settings: { ...tableLook, nRowHeight: 27, bFixedTotal: 1, bShowAlarms: false, nIdOrder: 5 },
  });
}

function change(name: string, other: string) {
  const formula = `{(2) Amount} / ${other} - 1`;
  const sDynProp = conditionalFormat('Far less', `{(2) Amount} < ${other} * 0.9`, RED, LIGHT_RED);
  return { name, formula, format: CHANGE, column: { sDynProp, bWDDynProp: true } };
}
