/** What the gallery words of its definition make of a chart as a whole. */
import type { Construction } from '../construction/construction';
import { EFFECT } from '../definition/effects';
import { translateGallery } from '../definition/galleries';
import type { oChart } from '../model/chart';
import type { ChartKind } from '../model/series';

/** How series share their place: on each other, behind each other, or side by side. */
export function arrangeSeries({ chart, aEffects }: Construction): void {
  const gallery = aEffects[EFFECT.gallery] ?? '';
  chart.bCluster = aEffects[EFFECT.Chart3D]?.includes('CLUSTER') ?? false;
  chart.type = chart.bCluster ? gallery : gallery.replaceAll('barDepth', 'barSide');
  aEffects[EFFECT.gallery] = chart.type;
  chart.grouping = !/barDepth|ganttDepth/.test(chart.type);
  chart.gapPoint = aEffects[EFFECT.gapPoint] ?? '';
  chart.stacking = stackingOf(chart);
}

/** The word of the chart alone makes no stack, unless it is one of areas. */
function stackingOf({ type, bBarInc, bTipoRuzet }: oChart): oChart['stacking'] {
  if (bBarInc) return bTipoRuzet ? null : 'normal'; // steps stand on bars that nobody sees
  const [main = '', ...series] = type.split('#');
  const isStack = series.some((words) => words.includes('Stack')) || main.startsWith('areaStack');
  if (!isStack) return null;
  return type.includes('Stack100') ? 'percent' : 'normal';
}

/** From here on the chart's type is its kind. */
export function chooseKind({ chart, oPyramid }: Construction): void {
  const [main = ''] = chart.type.split('#');
  chart.bPolar = main.includes('radar');
  chart.labelMinToShow = Number(/Stack\w*V(\d+)/.exec(main)?.[1] ?? 0);
  chart.type = kindOf(main, chart, oPyramid.style);
  if (main === 'pyramid' && /^(pyr|cone)$/.test(oPyramid.style)) {
    chart.neckWidth = '0%';
    chart.neckHeight = '0%';
  }
}

function kindOf(main: string, { bBarInc, bTipoRuzet }: oChart, pyramid: string): ChartKind {
  if (bBarInc) return bTipoRuzet ? 'waterfall' : 'column';
  return main === 'pyramid' && pyramid === 'funnel' ? 'funnel' : translateGallery(main);
}
