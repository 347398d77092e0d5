/** Dashboards whose tables stand beside what people choose in them: rows, columns, and what they show. */
import { amount, cost, customerGroup, product, region, units } from '../business/cube';
import { blue } from './chartLook';
import { whole } from './columns';
import { barsBeside } from './components/barsBeside';
import { exchange } from './components/exchange';
import { heading } from './components/heading';
import { memberPanel } from './components/memberPanel';
import { periodFilter } from './components/periodFilter';
import { serverTable } from './components/serverTable';
import { table } from './components/table';
import { valueCell } from './components/valueCell';
import { across, type Dashboard, onWindow } from './dashboard';
import { rulesOfColumn } from './filterPanels';
import { tableLook } from './tableLook';
import { below } from './tables';

const exchanges = { dimensions: [region, product, customerGroup], indicators: [amount, units, cost] };

const rules = [
  { name: 'Amount above 5,000', formula: '{(3) Amount} > 5000' },
  { name: 'Fewer than 100 units', formula: '{(4) Units} < 100' },
];

/** Panels stay as wide as they are; what stands beside them gets the rest. */
const besidePanel = { left: 256, width: 1000, stretch: 1 };
const leftHalf = { left: 256, width: 492, stretch: 0.5 };
const rightHalf = { left: 764, width: 492, shift: 0.5, stretch: 0.5 };

export const choosingDashboards: readonly Dashboard[] = [
  {
    key: 70,
    name: 'Choose what you see',
    ...onWindow,
    refillsInPlace: false,
    components: [
      heading({ text: 'Choose what you see', left: 24, top: 16, link: { dashboard: 12, name: 'Sales overview' } }),
      periodFilter({ left: 24, top: 64 }),
      table({
        number: 1,
        dimensions: [region, customerGroup],
        indicators: [{ ...amount, column: { sVisibilities: rulesOfColumn(rules) } }, units, cost],
        panels: {
          rows: { left: 24, top: 110, width: 216, height: 364 },
          columns: { left: 24, top: 490, width: 216, height: 126 },
          rules,
        },
        ...{ ...besidePanel, ...below },
        settings: { ...tableLook, bShowAlarms: false, bShowTotalVis: true },
      }),
    ],
  },
  {
    key: 71,
    name: 'One table, many views',
    ...onWindow,
    refillsInPlace: false,
    questions: exchanges.dimensions.map((dimension) => ({ dimensions: [dimension], months: [0] })),
    components: [
      heading({
        text: 'One table, many views',
        left: 24,
        top: 16,
        link: { dashboard: 70, name: 'Choose what you see' },
      }),
      periodFilter({ left: 24, top: 64 }),
      exchange({ table: 1, ...exchanges, left: 218, top: 64 }),
      table({
        number: 1,
        dimensions: [region],
        indicators: [amount],
        exchanges,
        ...{ ...across(0, 5), ...below },
        settings: { ...tableLook, bShowAlarms: false },
        chart: {
          ...{ ...across(5, 7), ...below },
          kind: 'gantt',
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
        ...{ table: 1, dimensions: [region, product], indicators: [amount, units] },
        ...{ left: 24, top: 64, onPhone: { left: whole.left, top: 56 } },
      }),
      serverTable({
        ...{ number: 1, dimension: region, indicator: amount, exchanges },
        ...{ ...across(0, 5), ...below, onPhone: { ...whole, top: 100, height: 528 } },
      }),
      barsBeside(customerGroup, amount, { ...across(5, 7), ...below, onPhone: { ...whole, top: 640, height: 300 } }),
    ],
  },
  {
    key: 73,
    name: 'Members that go together',
    ...onWindow,
    refillsInPlace: true,
    components: [
      heading({
        text: 'Members that go together',
        left: 24,
        top: 16,
        link: { dashboard: 70, name: 'Choose what you see' },
      }),
      periodFilter({ left: 24, top: 64 }),
      memberPanel({ number: 1, dimensions: [region, product], left: 24, top: 138, width: 216, height: 478 }),
      valueCell({ number: 1, indicator: amount, ...leftHalf, top: 110 }),
      valueCell({ number: 2, indicator: units, ...rightHalf, top: 110 }),
      table({
        ...{ number: 1, dimensions: [region, product], indicators: [amount, units] },
        ...{ ...besidePanel, top: 206, height: 410, reachesDown: true },
        settings: { ...tableLook, bShowAlarms: false },
      }),
    ],
  },
];
