import type { Dimension, Indicator } from '../../business/cube';
import { alone, blue } from '../chartLook';
import type { Box, Component } from '../dashboard';
import { table } from './table';

const NUMBER = 9; // no dashboard has so many tables

/** A chart that stands beside something else, and says where an indicator comes from. */
export function barsBeside(dimension: Dimension, indicator: Indicator, place: Box): Component {
  return table({
    number: NUMBER,
    ...alone,
    dimensions: [dimension],
    indicators: [indicator],
    settings: { bShowAlarms: false, bCellDrillDown: true },
    chart: {
      ...place,
      kind: 'gantt',
      title: `${indicator.name} by ${dimension.name.toLowerCase()}`,
      series: [{ colour: blue, hasLabels: true }],
    },
  });
}
