/** What people see first: how the month went, where it went wrong, and with which customers and products. */
import * as codes from '../../src/webclient/table/model/codes';
import { amount, customerGroup, type Dimension, product, region, target, units } from '../business/cube';
import { alone, blue } from './chartLook';
import { chosenRows } from './components/chosenRows';
import { chronologicalTable } from './components/chronologicalTable';
import { dimensionFilter } from './components/dimensionFilter';
import { figureCard } from './components/figureCard';
import { heading } from './components/heading';
import { periodFilter } from './components/periodFilter';
import { type ShownIndicator, table } from './components/table';
import { conditionalFormat, OWN_VALUE } from './conditionalFormat';
import { across, type Box, type Component, type Dashboard, GAP, onWindow, type Place } from './dashboard';
import { half, whole } from './pageColumns';
import { tableLook } from './tableLook';

const GREY = '98A2B3';
const EUROS = '#,##0 €';
const CHANGE = '+0.0%;-0.0%';
const RED = 'B42318';
const LIGHT_RED = 'FEF3F2';

/** Where everything stands. */
interface Places {
  heading: Place;
  filters: readonly [Row, Row, Row];
  period: Place;
  /** Of the clicked customer group's name. */
  chosen: Place;
  /** In the order in which they are read. */
  cards: readonly [Card, Card, Card, Card, Card];
  months: Box;
  /** With the first so many of the changes. */
  customerGroups: Columns & { changes: number };
  regions: Columns;
  products: Columns;
}

interface Row extends Place {
  width: number;
}

interface Card extends Row {
  height?: number;
}

interface Columns extends Box {
  /** Of those with numbers. */
  minWidth: number;
}

/** Below the cards. */
const TOP = 230;
/** Every customer group in sight, and the total, by which people take back a choice. */
const ALL_GROUPS = 333;
/** Every region in sight. */
const ALL_REGIONS = 500;
const cardAt = (place: number) => ({ ...across(place, 1, 5), top: 110 });

/** Three blocks stand side by side. Where the window is narrower, two of them do, and the others below. */
const onDesktop: Places = {
  heading: { left: 24, top: 16 },
  period: { left: 24, top: 64 },
  chosen: { left: 760, top: 66, onTablet: { left: 620, top: 16 } },
  filters: [
    { left: 212, top: 64, width: 152 },
    { left: 372, top: 64, width: 152 },
    { left: 532, top: 64, width: 212 },
  ],
  cards: [cardAt(0), cardAt(1), cardAt(2), cardAt(3), cardAt(4)],
  months: {
    ...across(0, 18, 48),
    top: TOP,
    height: 160,
    reachesDown: ALL_GROUPS + GAP,
    onTablet: { ...across(0, 4.5), top: TOP, height: ALL_GROUPS },
  },
  customerGroups: {
    ...across(0, 18, 48),
    top: TOP + 160 + GAP,
    height: ALL_GROUPS,
    standsLow: true,
    minWidth: 62,
    changes: 2,
    onTablet: { ...across(4.5, 7.5), top: TOP, height: ALL_GROUPS },
  },
  regions: {
    ...across(18, 15, 48),
    top: TOP,
    height: ALL_REGIONS,
    reachesDown: true,
    minWidth: 54,
    onTablet: { ...across(0, 5.81), top: TOP + ALL_GROUPS + GAP, height: ALL_REGIONS, reachesDown: true },
  },
  products: {
    ...across(33, 15, 48),
    top: TOP,
    height: ALL_REGIONS,
    reachesDown: true,
    minWidth: 54,
    onTablet: { ...across(5.81, 6.19), top: TOP + ALL_GROUPS + GAP, height: ALL_REGIONS, reachesDown: true },
  },
};

const card = (place: 0 | 1, top: number) => ({ ...half(place, top), height: 120 }); // room for two lines of text

const inApp: Places = {
  heading: { left: whole.left, top: 12 },
  period: half(0, 48),
  chosen: { left: 250, top: 152 }, // on the first card
  filters: [half(1, 48), { ...half(0, 96), width: 158 }, { left: 178, top: 96, width: 200 }], // the last has the longest name
  cards: [{ ...whole, top: 144 }, card(0, 258), card(1, 258), card(0, 386), card(1, 386)],
  months: { ...whole, top: 518, height: 220 },
  customerGroups: { ...whole, top: 746, height: 330, minWidth: 64, changes: 1 },
  regions: { ...whole, top: 12, height: ALL_REGIONS, minWidth: 66, column: 1 },
  products: { ...whole, top: 12, height: ALL_REGIONS, minWidth: 61, column: 2 },
};

/** All over the dashboard, red is for what misses its target by more than a tenth. */
const farLess = (condition: string) => conditionalFormat('Far less', condition, RED, LIGHT_RED);

/** Columns behind the one with members. What the amount is compared with stays out of sight. */
const compared: readonly ShownIndicator[] = [
  { ...amount, column: { sName: 'Amount, €' } },
  { ...target, column: { bVisible: false } },
  { ...amount, column: { bVisible: false, nMovePeriods: -12 } },
];
const changes = [
  {
    ...change('vs target', '{(3) Target}'),
    column: {
      sDynProp: farLess('{(2) Amount} < {(3) Target} * 0.9'),
      bWDDynProp: true,
    },
  },
  change('vs last year', '{(4) Amount}'),
];

/** This month and the eleven before. */
const lastYear = Array.from({ length: 12 }, (_, index) => index - 11);

export const salesOverview: Dashboard = {
  key: 12,
  name: 'Sales overview',
  ...onWindow,
  refillsInPlace: true,
  showsMonths: true,
  questions: [
    { dimensions: [region, customerGroup], months: [-12, 0] },
    { dimensions: [customerGroup], months: lastYear },
    { dimensions: [product, customerGroup], months: [-12, -1, 0] },
  ],
  components: componentsAt(onDesktop),
  inColumns: { columnHeights: [1080, 536, 536], endsWith: { 1: 'DTD1', 2: 'DTD2' }, components: componentsAt(inApp) },
};

function componentsAt(places: Places): Component[] {
  const { filters, cards } = places;
  return [
    heading({ text: 'Sales overview', ...places.heading, link: { dashboard: 13, name: 'Product detail' } }),
    dimensionFilter({ number: 1, dimension: region, ...filters[0] }),
    dimensionFilter({ number: 2, dimension: product, ...filters[1] }),
    dimensionFilter({ number: 3, dimension: customerGroup, ...filters[2] }),
    periodFilter(places.period),
    ...figureCard({
      number: 1,
      ...cards[0],
      figure: { name: 'Amount', indicator: amount, format: EUROS, variable: 'Amount' },
      note: { name: 'Target', indicator: target, format: EUROS, variable: 'Target' },
    }),
    ...figureCard({
      number: 3,
      ...cards[1],
      figure: {
        name: 'vs target',
        formula: '[Amount] / [Target] - 1',
        format: CHANGE,
        looks: farLess(`${OWN_VALUE} < -0.1`),
      },
      note: { name: 'Difference', formula: '[Amount] - [Target]', format: '+#,##0 €;-#,##0 €' },
    }),
    ...figureCard({
      number: 4,
      ...cards[2],
      monthsBack: 1,
      figure: { name: 'vs last month', formula: '[Amount] / [Before] - 1', format: CHANGE },
      note: { name: 'Amount', indicator: amount, format: EUROS, variable: 'Before' },
    }),
    ...figureCard({
      number: 5,
      ...cards[3],
      monthsBack: 12,
      figure: { name: 'vs last year', formula: '[Amount] / [LastYear] - 1', format: CHANGE },
      note: { name: 'Amount', indicator: amount, format: EUROS, variable: 'LastYear' },
    }),
    ...figureCard({
      number: 2,
      ...cards[4],
      figure: { name: 'Units', indicator: units, variable: 'Units' },
      note: { name: 'Price', formula: '[Amount] / [Units]', format: '#,##0.00 €' },
    }),
    chronologicalTable({
      number: 1,
      ...alone,
      months: 12,
      indicators: [amount, target],
      chart: {
        ...places.months,
        kind: 'barSide',
        title: 'The last twelve months, €',
        legend: 'bottom',
        series: [{ colour: blue }, { colour: GREY, kind: 'line' }],
      },
    }),
    chosenRows({ number: 2, table: 3, ...places.chosen }),
    {
      ...table({
        number: 3,
        ...places.customerGroups,
        dimensions: [customerGroup],
        indicators: [
          ...compared,
          {
            ...amount,
            column: {
              nMask: codes.NFM_GraphTrend,
              nPreviousPeriods: 12,
              bUseTrendCurrentPeriod: true,
              sName: 'Last twelve months',
              bShowPeriodTitle: false,
            },
          },
        ],
        calculations: changes.slice(0, places.customerGroups.changes),
        comparedMonths: 12,
        filtersOthers: true,
        settings: { ...tableLook, bShowAlarms: false },
      }),
      narrows: ['TXT2'],
    },
    worstFirst(1, region, places.regions),
    worstFirst(2, product, places.products),
  ];
}

/** Members with what they sold: those that miss their target most stand first. A click opens the next dashboard. */
function worstFirst(number: number, dimension: Dimension, place: Columns): Component {
  return table({
    number,
    ...place,
    dimensions: [dimension],
    indicators: compared,
    calculations: changes,
    rowsLeadTo: 13,
    settings: { ...tableLook, nRowHeight: 26, bFixedTotal: 1, bShowAlarms: false, nIdOrder: 5 },
  });
}

function change(name: string, other: string) {
  return { name, formula: `{(2) Amount} / ${other} - 1`, format: CHANGE };
}
