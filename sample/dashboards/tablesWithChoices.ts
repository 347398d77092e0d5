/** Dashboards whose tables stand beside what people choose in them: rows, columns, and what they show. */
import { amount, cost, customerGroup, type Indicator, product, region, units } from '../business/cube';
import { blue } from './chartLook';
import { barsBeside } from './components/barsBeside';
import { exchange } from './components/exchange';
import { heading } from './components/heading';
import { memberPanel } from './components/memberPanel';
import { panelPlace } from './components/panelPlace';
import { periodFilter } from './components/periodFilter';
import { serverTable } from './components/serverTable';
import { table } from './components/table';
import { valueCell } from './components/valueCell';
import { across, type Box, type Dashboard, onWindow, type Place } from './dashboard';
import { half, whole } from './pageColumns';
import { tableLook } from './tableLook';
import { below } from './tables';

/**
 * Dashboard 71 gives this one object to its control and to its table, so that both offer the same,
 * and asks one question for each of its dimensions. The table of dashboard 72 gets it whole,
 * though the control there offers only two dimensions and two indicators.
 */
const exchanges = { dimensions: [region, product, customerGroup], indicators: [amount, units, cost] };

/**
 * The numbers in the formulas count the table's columns, dimensions first: region is 1, customer
 * group 2, amount 3 and units 4. So units must be the first indicator after the amount in every
 * call of chooseWhatYouSee, and another dimension in that table would shift both numbers.
 */
const rules = [
  { name: 'Amount above 5,000', formula: '{(3) Amount} > 5000' },
  { name: 'Fewer than 100 units', formula: '{(4) Units} < 100' },
];

/** Panels stay as wide as they are; what stands beside them gets the rest. */
const besidePanel = { left: 256, width: 1000, stretch: 1 };
/**
 * Together with rightHalf it fills the width of besidePanel: 492 + 16 between them + 492 = 1000.
 * The two stretches of 0.5 add up to its 1.
 */
const leftHalf = { left: 256, width: 492, stretch: 0.5 };
/**
 * Starts at 256 + 492 + 16 = 764. Its shift equals the stretch of leftHalf, so that it makes way
 * as that one grows.
 */
const rightHalf = { left: 764, width: 492, shift: 0.5, stretch: 0.5 };

/**
 * Dashboards 70 and 73 build their components twice, with one set of places for the window and
 * another for inColumns; 71 and 72 have one list, whose places carry their own onPhone. Heights
 * depend on each other: in dashboard 70 the panel of rows ends at 110 + 358 = 468, and its
 * reachesDown of 148 is the 16 between the panels plus the 132 of the panel of columns. On a
 * tablet that is 16 + 236 = 252. Change one of these and the others must follow.
 */
export const choosingDashboards: readonly Dashboard[] = [
  {
    key: 70,
    name: 'Choose what you see',
    ...onWindow,
    refillsInPlace: false,
    components: chooseWhatYouSee([units, cost], {
      heading: { left: 24, top: 16 },
      period: { left: 24, top: 64 },
      rows: {
        left: 24,
        top: 110,
        width: 216,
        height: 358,
        reachesDown: 148,
        onTablet: { left: 24, top: 110, width: 216, height: 338, reachesDown: 252 },
      },
      columns: {
        left: 24,
        top: 484,
        width: 216,
        height: 132,
        standsLow: true,
        onTablet: { left: 24, top: 464, width: 216, height: 236, standsLow: true }, // as fingers need it
      },
      table: { ...besidePanel, ...below },
    }),
    inColumns: {
      columnHeights: [592, 592],
      components: chooseWhatYouSee([units], {
        heading: { left: whole.left, top: 12 },
        period: half(0, 48),
        rows: { ...whole, top: 104, height: 288 },
        columns: { ...whole, top: 404, height: 176 },
        table: { ...whole, top: 12, height: 568, column: 1 },
      }),
    },
  },
  {
    key: 71,
    name: 'One table, many views',
    ...onWindow,
    refillsInPlace: false,
    fitsPhones: true,
    followsTable: 'DTD1_CHART',
    questions: exchanges.dimensions.map((dimension) => ({ dimensions: [dimension], months: [0] })),
    components: [
      heading({
        text: 'One table, many views',
        left: 24,
        top: 16,
        onPhone: { left: whole.left, top: 12 },
        link: { dashboard: 70, name: 'Choose what you see' },
      }),
      periodFilter({ left: 24, top: 64, onPhone: half(0, 48) }),
      exchange({ table: 1, ...exchanges, left: 218, top: 64, onPhone: { ...whole, top: 104 } }),
      table({
        number: 1,
        dimensions: [region],
        indicators: [amount],
        exchanges,
        ...across(0, 5),
        ...below,
        onPhone: { ...whole, top: 200, height: 528 },
        settings: { ...tableLook, bShowAlarms: false },
        chart: {
          ...across(5, 7),
          ...below,
          onPhone: { ...whole, top: 740, height: 420 },
          kind: 'gantt',
          legend: 'top', // it names what is chosen
          series: [{ colour: blue, hasLabels: true }],
        },
      }),
    ],
  },
  {
    key: 72,
    name: 'Painted by the server',
    ...onWindow,
    refillsInPlace: false,
    fitsPhones: true,
    components: [
      heading({
        text: 'Painted by the server',
        left: 24,
        top: 16,
        onPhone: { left: whole.left, top: 12 },
        link: { dashboard: 71, name: 'One table, many views' },
      }),
      exchange({
        table: 1,
        dimensions: [region, product],
        indicators: [amount, units],
        left: 24,
        top: 64,
        onPhone: { left: whole.left, top: 48 },
      }),
      serverTable({
        number: 1,
        dimension: region,
        indicator: amount,
        exchanges,
        ...across(0, 5),
        ...below,
        onPhone: { ...whole, top: 100, height: 568 },
      }),
      barsBeside(customerGroup, amount, { ...across(5, 7), ...below, onPhone: { ...whole, top: 680, height: 300 } }),
    ],
  },
  {
    key: 73,
    name: 'Members that go together',
    ...onWindow,
    refillsInPlace: true,
    components: membersThatGoTogether({
      heading: { left: 24, top: 16 },
      period: { left: 24, top: 64 },
      panel: { left: 24, top: 138, width: 216, height: 478, reachesDown: true },
      values: [
        { ...leftHalf, top: 110 },
        { ...rightHalf, top: 110 },
      ],
      table: { ...besidePanel, top: 206, height: 410, reachesDown: true },
    }),
    inColumns: {
      columnHeights: [382, 616], // the link beside the name reaches into the second one
      components: membersThatGoTogether({
        heading: { left: whole.left, top: 12 },
        period: half(0, 48),
        panel: { ...whole, top: 126, height: 280 },
        values: [
          { ...half(0, 48), column: 1 },
          { ...half(1, 48), column: 1 },
        ],
        table: { ...whole, top: 148, height: 456, column: 1 },
      }),
    },
  },
];

/**
 * The callers differ in places and in the indicators besides the amount: the version in columns
 * leaves out the cost. What both must share, such as the rules and the texts, stands here once.
 */
function chooseWhatYouSee(
  besidesAmount: readonly Indicator[],
  places: Record<'heading' | 'period', Place> & Record<'rows' | 'columns' | 'table', Box>,
) {
  // The boxes of the two panels are used twice, by panelPlace and in the table's panels, and must
  // be the same in both. The rules, too, go to the amount and to the panels from one list.
  // Spreading the amount makes a copy, so that the indicator other dashboards use stays without
  // rules.
  return [
    heading({ text: 'Choose what you see', ...places.heading, link: { dashboard: 12, name: 'Sales overview' } }),
    periodFilter(places.period),
    panelPlace('rowPanel', places.rows),
    panelPlace('columnPanel', places.columns),
    table({
      number: 1,
      dimensions: [region, customerGroup],
      indicators: [{ ...amount, rules }, ...besidesAmount],
      panels: { rows: places.rows, columns: places.columns, rules },
      ...places.table,
      settings: { ...tableLook, bShowAlarms: false, bShowTotalVis: true, sTotalTitle: 'All rows, also hidden ones' },
    }),
  ];
}

/**
 * The two values are taken by position: the first place is for the amount, the second for the
 * units. The type is a pair, so a caller can't leave one out.
 */
function membersThatGoTogether(
  places: Record<'heading' | 'period', Place> & Record<'panel' | 'table', Box> & { values: [Place, Place] },
) {
  // Leads back to the first dashboard of this list, whereas that one leads to the sales overview.
  const link = { dashboard: 70, name: 'Choose what you see' };
  // The panel and the table name the same two dimensions, so that what is chosen in the one are
  // members that the other shows. The value cells need different numbers, as there are two of
  // them.
  return [
    heading({ text: 'Members that go together', ...places.heading, link }),
    periodFilter(places.period),
    memberPanel({ number: 1, dimensions: [region, product], ...places.panel }),
    valueCell({ number: 1, indicator: amount, ...places.values[0] }),
    valueCell({ number: 2, indicator: units, ...places.values[1] }),
    table({
      number: 1,
      dimensions: [region, product],
      indicators: [amount, units],
      ...places.table,
      settings: { ...tableLook, bShowAlarms: false },
    }),
  ];
}
