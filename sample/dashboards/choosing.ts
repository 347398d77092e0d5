/** Dashboards whose tables stand beside what people choose in them: rows, columns, and what they show. */
import { amount, cost, customerGroup, product, region, units } from '../business/cube';
import { blue } from './charts';
import { exchange } from './components/exchange';
import { heading } from './components/heading';
import { memberPanel } from './components/memberPanel';
import { periodFilter } from './components/periodFilter';
import { serverTable } from './components/serverTable';
import { table } from './components/table';
import { valueCell } from './components/valueCell';
import type { Dashboard } from './dashboard';
import { rulesOfColumn } from './filterPanels';
import { tableLook } from './tableLook';

const exchanges = { dimensions: [region, product, customerGroup], indicators: [amount, units, cost] };

const rules = [
  { name: 'Amount above 5,000', formula: '{(3) Amount} > 5000' },
  { name: 'Fewer than 100 units', formula: '{(4) Units} < 100' },
];

export const choosingDashboards: readonly Dashboard[] = [
  {
    key: 70,
    name: 'Choose what you see',
    width: 960,
    height: 640,
    refillsInPlace: false,
    components: [
      heading({ text: 'Choose what you see', left: 24, top: 16, link: { dashboard: 12, name: 'Sales overview' } }),
      periodFilter({ left: 24, top: 72 }),
      table({
        number: 1,
        dimensions: [region, customerGroup],
        indicators: [{ ...amount, column: { sVisibilities: rulesOfColumn(rules) } }, units, cost],
        minWidth: 140,
        panels: {
          rows: { left: 24, top: 112, width: 200, height: 360 },
          columns: { left: 24, top: 488, width: 200, height: 128 },
          rules,
        },
        ...{ left: 240, top: 112, width: 696, height: 504 },
        settings: { ...tableLook, bShowAlarms: false },
      }),
    ],
  },
  {
    key: 71,
    name: 'One table, many views',
    width: 960,
    height: 640,
    refillsInPlace: false,
    questions: exchanges.dimensions.map((dimension) => ({ dimensions: [dimension], months: [0] })),
    components: [
      heading({
        text: 'One table, many views',
        left: 24,
        top: 16,
        link: { dashboard: 70, name: 'Choose what you see' },
      }),
      periodFilter({ left: 24, top: 72 }),
      exchange({ table: 1, ...exchanges, left: 220, top: 72 }),
      table({
        number: 1,
        dimensions: [region],
        indicators: [amount],
        exchanges,
        ...{ left: 24, top: 112, width: 320, height: 504 },
        settings: { ...tableLook, bShowAlarms: false },
        chart: {
          left: 360,
          top: 112,
          width: 576,
          height: 504,
          kind: 'gantt',
          series: [{ colour: blue, hasLabels: true }],
        },
      }),
    ],
  },
  {
    key: 72,
    name: 'Painted by the server',
    width: 390,
    height: 640,
    refillsInPlace: false,
    components: [
      heading({ text: 'Sales', left: 12, top: 12, link: { dashboard: 71, name: 'One table, many views' } }),
      exchange({ table: 1, dimensions: [region, product], indicators: [amount, units], left: 12, top: 56 }),
      serverTable({
        ...{ number: 1, dimension: region, indicator: amount, exchanges },
        ...{ left: 12, top: 100, width: 366, height: 528 },
      }),
    ],
  },
  {
    key: 73,
    name: 'Members that go together',
    width: 960,
    height: 640,
    refillsInPlace: true,
    components: [
      heading({
        text: 'Members that go together',
        left: 24,
        top: 16,
        link: { dashboard: 70, name: 'Choose what you see' },
      }),
      periodFilter({ left: 24, top: 72 }),
      memberPanel({ number: 1, dimensions: [region, product], left: 24, top: 140, width: 216, height: 476 }),
      valueCell({ number: 1, indicator: amount, left: 264, top: 72 }),
      valueCell({ number: 2, indicator: units, left: 512, top: 72 }),
      table({
        ...{ number: 1, dimensions: [region, product], indicators: [amount, units], minWidth: 140 },
        ...{ left: 264, top: 176, width: 672, height: 440 },
        settings: { ...tableLook, bShowAlarms: false },
      }),
    ],
  },
];
