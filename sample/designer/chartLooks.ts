/** How the charts of a design look: as their author has chosen in the panel, or else as charts here usually do. */
import { chartKinds } from '../../src/webclient/data/catalogue/chartKinds';
import { NFT_Dimension, NFT_None } from '../../src/webclient/table/model/codes';
import { amber, blue, type ChartDescription, type Side, teal } from '../dashboards/chartLook';
import { columnsIn } from '../dashboards/tableDefinition';
import { typeOf } from './componentIds';
import type { DesignedBox } from './design';
import { indicatorsOf } from './indicators';

export interface ChartLook {
  legend: Side | 'none';
  hiddenAxes: readonly ('X' | 'Y')[];
  /** In the order of the chart. */
  series: readonly SeriesLook[];
}

interface SeriesLook {
  kind: string;
  hasLabels: boolean;
  isOnSecondAxis: boolean;
}

/** Series of these kinds can stand beside each other. */
export const MIXABLE = ['barSide', 'line', 'lineCurve', 'lineStep', 'area'];
export const SIDES = ['none', 'top', 'bottom', 'left', 'right'] as const;

/** These have no axes. Their slices have their names beside them, or in the legend where there is one. */
export const ROUND = ['pie', 'dona'];

const COLOURS = [blue, teal, amber] as const;

export function describedChart(chart: DesignedBox, count: number): ChartDescription {
  const { id, left, top, width, height, column, text: title = '', kind = 'barSide', chartLook } = chart;
  const isRound = ROUND.includes(kind);
  const { legend = isRound ? 'none' : 'bottom', hiddenAxes = [], series = [] } = chartLook ?? {};
  const usual = { hasLabels: typeOf(id) === 171 }; // those of values have room for them
  return {
    left,
    top,
    width,
    height,
    kind,
    title,
    hiddenAxes,
    ...(column && { column }),
    ...(legend !== 'none' && { legend, ...(isRound && { numbers: legend }) }),
    series: Array.from({ length: count }, (_, at) => ({
      colour: COLOURS[at % COLOURS.length] ?? blue,
      ...usual,
      ...series[at],
      ...(!MIXABLE.includes(kind) && { kind }),
    })),
  };
}

/** The names of the columns that a table's chart shows. */
export function seriesOfTable(table: DesignedBox): string[] {
  if (!table.definition) return indicatorsOf(table).map(({ name }) => name);
  const columns = columnsIn(table.definition).filter(
    ({ nType = NFT_None, bVisible = true, bPlottedOriginal = true }) =>
      ![NFT_Dimension, NFT_None].includes(nType) && bVisible && bPlottedOriginal,
  );
  return columns.map(({ sName = '' }) => sName);
}

/** The panel sends the chart's kind and all of its look. */
export function changeChart(chart: DesignedBox, value: string): void {
  const { kind, legend, hiddenAxes, series } = JSON.parse(value) as ChartLook & { kind: string };
  if (!chartKinds.some(({ key }) => key === kind) || !SIDES.includes(legend)) return;
  const known = series.map((each) => ({ ...each, kind: MIXABLE.includes(each.kind) ? each.kind : kind }));
  Object.assign(chart, { kind, chartLook: { legend, hiddenAxes, series: known } });
}
