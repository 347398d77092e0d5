/** From where a chart in three dimensions is seen. */
import { type Construction, overrideOr, versionOf } from '../construction/construction';
import { isInDepth } from '../construction/depth';
import { EFFECT } from '../definition/effects';

type View = readonly [alpha: number, beta: number, depth: number, viewDistance: number];

/** What the single number in a definition stands for. */
const VIEWS: Readonly<Record<string, View>> = {
  10: [5, 5, 0, 0],
  20: [5, 15, 0, 0],
  30: [0, 10, 30, 25],
  40: [0, 10, 20, 25],
  50: [10, 10, 20, 25],
  60: [15, 10, 20, 25],
  70: [15, 15, 30, 30],
  80: [25, 20, 30, 30],
  90: [35, 25, 40, 35],
  100: [40, 30, 50, 35],
};
/**
 * Matched against the whole first word of the type, so 'barStack100' fits and 'area' doesn't.
 */
const TURNED_KINDS = /^(pie|dona|column|line(Step)?|(bar|gantt)(Depth|Stack(100)?)?|barSide)$/;

export function chooseView(construction: Construction): void {
  const { chart } = construction;
  chart.v3D_enabled = isInDepth(construction) || (chart.bCluster && chart.type.includes('barDepth#barDepth'));
  if (!chart.v3D_enabled) return;
  // Without a view the chart stays in three dimensions and keeps the angles that it already has.
  const view = versionOf(construction) >= 20190500 ? viewOf(construction) : olderViewOf(construction);
  if (view) [chart.v3D_alpha, chart.v3D_beta, chart.v3D_depth, chart.v3D_viewDistance] = view;
}

/** Charts that are hard to read when they are turned have none of their own. */
function viewOf(construction: Construction): View | undefined {
  const { chart, aEffects, aMetaChart } = construction;
  const [main = ''] = chart.type.split('#');
  const hasCylinders = aMetaChart.ser.includes(',32/soft;');
  if (!TURNED_KINDS.test(main) || chart.bCluster || hasCylinders || isMixed(chart.type)) return undefined;

  const setting = aEffects[EFFECT.Depth] ?? '';
  const items = setting.split('|').map((item) => Number.parseInt(item, 10) || 0);
  const isPie = /^(pie|dona)$/.test(main);
  const known = isPie ? undefined : VIEWS[items[0] ?? 0];
  // Three or more items are the view itself, and a missing fourth is 0. Fewer are looked up by the
  // first: '30' gives 0, 10, 30 and 25. An unknown number gives zeros, as does a single number for
  // a pie.
  const [alpha = 0, beta = 0, depth = 0, distance = 0] = items.length > 2 ? items : (known ?? []);
  const isTilted = /pie#pie|dona#dona/.test(chart.type) && chart.iChartG8 < 3;
  // The tilt is three times the depth, up to 85: a depth of 20 gives 60, one of 30 gives 85.
  return isTilted ? [Math.min(85, 3 * depthOf(construction)), beta, 15, distance] : [alpha, beta, depth, distance];
}

/** Whether bars, lines and areas come together. The word that a definition begins with doesn't count. */
function isMixed(gallery: string): boolean {
  // In 'column#bar#line' both bar and line stand past the start, so it is mixed. In 'bar#line' the
  // bar is found at 0, and only the line counts.
  return ['bar', 'line', 'area'].filter((kind) => gallery.indexOf(kind) > 0).length > 1;
}

function olderViewOf(construction: Construction): View | undefined {
  const { type } = construction.chart;
  if (type.includes('barDepth#barDepth')) return [0, 0, 15, 45];
  return /^(pie#pie|dona#dona)$/.test(type) ? [45, 0, depthOf(construction), 0] : undefined;
}

function depthOf(construction: Construction): number {
  // A missing setting, or one that doesn't begin with a number, is a depth of 0.
  return Number.parseInt(String(overrideOr(construction, 'Depth', construction.aEffects[EFFECT.Depth])), 10) || 0;
}
