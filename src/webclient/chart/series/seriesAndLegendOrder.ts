/** In which order series are drawn (`index`), overlap (`zIndex`) and are in the legend (`legendIndex`, else `index`). */
import { type Construction, versionOf } from '../construction/construction';
import { EFFECT } from '../definition/effects';
import { onlyOneGallery } from '../definition/galleries';
import { getMaxOfArray } from '../model/plottedValues';
import { plottedValue, type SeriesEntry } from '../model/series';

export function orderSeries(construction: Construction): void {
  const { chart } = construction;
  const series = chart.Series.oData;
  const hasOnlyAreas = series.every(({ type }) => !type || isArea(type));
  construction.bHasGantt = series.find(({ type }) => type && !isArea(type))?.type === 'bar';

  if (!chart.bBarInc && (chart.stacking || (chart.bCluster && hasOnlyAreas))) {
    const hasFixedAreas = chart.bCluster || (hasOnlyAreas && chart.stacking !== 'percent');
    const ordered = mirrored(series, ({ type }) => type === 'column' || type === 'bar');
    chart.Series.oData = hasFixedAreas ? ordered : mirrored(ordered, ({ type }) => type === 'area');
    numberStack(construction);
  } else if (chart.bCluster || hasOnlyAreas) numberFromBehind(construction);
}

/** Those chosen trade places: the first one's goes to the last. */
function mirrored(series: readonly SeriesEntry[], isChosen: (entry: SeriesEntry) => boolean): SeriesEntry[] {
  const chosen = series.filter(isChosen);
  return series.map((entry) => (isChosen(entry) ? (chosen.pop() as SeriesEntry) : entry));
}

function numberStack(construction: Construction): void {
  const { bCluster, Series } = construction.chart;
  for (const [at, entry] of Series.oData.entries()) {
    entry.index = bCluster ? Series.oData.length - at : at;
    if (bCluster && entry.type === 'area' && versionOf(construction) < 0) entry.index = undefined;
  }
}

/** The first series is drawn last, in front of the others. Clusters of bars do so if all are of one kind. */
function numberFromBehind(construction: Construction): void {
  const { chart, aEffects, bHasGantt } = construction;
  const { oData } = chart.Series;
  const gallery = aEffects[EFFECT.gallery] ?? '';
  const turnsBars = !chart.bCluster || (versionOf(construction) > 20190500 && onlyOneGallery(gallery));
  for (const [at, entry] of oData.entries()) {
    if (turnsBars || entry.type !== 'column') entry.index = oData.length - at;
    if (bHasGantt) entry.legendIndex = at;
  }
}

/** Lying bars go from the bottom upwards, unless they are stacked. */
export function mirrorBars({ chart }: Construction): void {
  if (chart.type !== 'bar' || chart.stacking) return;
  const { AxisX, Series } = chart;
  AxisX.categories.reverse();
  AxisX.categoriesLng.reverse();
  for (const [at, entry] of Series.oData.entries()) {
    for (const list of ['data', 'dataF', 'dataFmt', 'dataRC', 'eas'] as const) {
      const values = entry[list];
      if (Array.isArray(values)) Object.assign(entry, { [list]: values.toReversed() });
    }
    entry.index = Series.oData.length - 1 - at;
    entry.legendIndex = at;
  }
}

/** On the first axis, series with small values may stand in front of those with large ones. */
export function putSmallestInFront({ chart, oPyramid }: Construction): void {
  if (!Number.parseInt(oPyramid.minOnTop, 10)) return;
  const series = chart.Series.oData.flatMap((entry) => {
    if (entry.yAxis === 1 || !Array.isArray(entry.data)) return [];
    const values = entry.data.map(plottedValue).filter((value) => value !== null);
    return [{ entry, largest: values.length > 0 ? getMaxOfArray(values) : 0 }];
  });
  series.sort((one, other) => one.largest - other.largest);
  for (const [at, { entry }] of series.entries()) entry.zIndex = series.length - at;
}

function isArea(kind: string): boolean {
  return kind.startsWith('area');
}
