/** The business on maps: one that filters what stands beside it, and others to drill into. */
import { amount, cost, product, target } from '../business/cube';
import { gauge } from './components/gauge';
import { markerMap } from './components/markerMap';
import { progressBar } from './components/progressBar';
import { regionMap } from './components/regionMap';
import { table } from './components/table';
import { across, type Box, type Component, type Dashboard, onWindow } from './dashboard';
import { whole } from './pageColumns';
import { tableLook } from './tableLook';
import { controls, controlsInApp } from './tables';

const BLUE = '2563EB';
const DARK = '101828';
const blues = ['#dbeafe', '#1d4ed8'] as const;
const greens = ['#d1fae5', '#047857'] as const;

type Places = Record<'regions' | 'gauge' | 'bar' | 'table' | 'drilled' | 'markers', Box>;

function parts(places: Places, size: number): Component[] {
  return [
    regionMap({ number: 1, name: 'Amount by region', size, filtersOthers: true, colours: blues, ...places.regions }),
    gauge({
      number: 1,
      name: 'Amount and target',
      angle: 180,
      size: 280,
      ...places.gauge,
      needles: [
        { indicator: amount, colour: BLUE },
        { indicator: target, colour: DARK },
      ],
    }),
    progressBar({ number: 1, name: 'On the way', value: amount, whole: target, colour: '#93c5fd', ...places.bar }),
    table({
      number: 1,
      dimensions: [product],
      indicators: [amount, cost],
      ...places.table,
      settings: { ...tableLook, bShowAlarms: false },
    }),
    regionMap({ number: 3, name: 'Regions to drill into', size, colours: greens, hasBar: true, ...places.drilled }),
    markerMap({ number: 2, name: 'Where it is sold', looks: 'Markers_Bar', ...places.markers }),
  ];
}

export const maps: Dashboard = {
  key: 76,
  name: 'Maps',
  ...onWindow,
  refillsInPlace: true,
  components: [
    ...controls('Maps'),
    ...parts(
      {
        regions: { ...across(0, 7), top: 110, height: 580, onTablet: { ...across(0, 12), top: 110 } },
        gauge: { ...across(7, 5), top: 110, height: 196, onTablet: { ...across(0, 6), top: 706 } },
        bar: { ...across(7, 5), top: 322, height: 84, onTablet: { ...across(0, 6), top: 918 } },
        table: { ...across(7, 5), top: 422, height: 268, onTablet: { ...across(6, 6), top: 706, height: 296 } },
        drilled: { ...across(0, 7), top: 706, height: 580, onTablet: { ...across(0, 12), top: 1018 } },
        markers: { ...across(7, 5), top: 706, height: 580, onTablet: { ...across(0, 12), top: 1614 } },
      },
      620,
    ),
  ],
  inColumns: {
    columnHeights: [828, 1060],
    components: [
      ...controlsInApp('Maps'),
      ...parts(
        {
          regions: { ...whole, top: 144, height: 380 },
          gauge: { ...whole, top: 532, height: 196 },
          bar: { ...whole, top: 736, height: 84 },
          table: { ...whole, top: 12, height: 300, column: 1 },
          drilled: { ...whole, top: 320, height: 380, column: 1 },
          markers: { ...whole, top: 708, height: 340, column: 1 },
        },
        342,
      ),
    ],
  },
};
