import type { DrawnChart, SeriesSpec } from '../../../surroundings/drawing/surface';

/** Of the series that stand in a drawn chart's legend the one at that place ("Serie"), or how many there are. */
export function getDataFromHighChart(
  chart: Pick<DrawnChart, 'spec'> | null | undefined,
  sTipoData: 'Serie' | 'SeriesLength',
  idx = 0,
): SeriesSpec | number | undefined {
  if (!chart) return undefined;
  const listed = chart.spec.series?.filter(({ showInLegend }) => showInLegend !== false);
  if (sTipoData === 'SeriesLength') return listed?.length ?? -1;
  return sTipoData === 'Serie' ? listed?.[idx] : undefined;
}
