/** Dashboards may limit how much a chart shows. */
import { page } from '../../../page';
import { isAnalysis } from '../../common/pageKind';
import { parentPage } from '../../common/windows/parentPage';
import type { Construction } from '../construction/construction';
import type { SerieData } from '../data/seriesData';

/** Leaves out the points and series beyond the limits, and notes that there are more. Charts in cells show all. */
export function limitSeries(construction: Construction): void {
  const { chart, packet, aSeries, isTrend } = construction;
  if (isTrend) return;
  const points = pageLimit('gMAX_POINTS');
  const series = pageLimit('gMAX_SERIES');
  chart.bPOINTS_Exceeded = chart.AxisX.categories.length > points || Boolean(packet.isCut);
  chart.bSERIES_Exceeded = aSeries.length > series;
  if (chart.bSERIES_Exceeded) construction.aSeries = aSeries.slice(0, series);
  if (!chart.bPOINTS_Exceeded) return;
  chart.AxisX.categories = chart.AxisX.categories.slice(0, points);
  construction.aSeries = construction.aSeries.map((serie) => firstPoints(serie, points));
}

/** An analysis has the limits of the page around it. */
export function pageLimit(name: 'gMAX_POINTS' | 'gMAX_SERIES'): number {
  const setting = (isAnalysis() ? parentPage()?.[name] : undefined) ?? page[name];
  return Number.parseInt(String(setting), 10) || Number.POSITIVE_INFINITY;
}

function firstPoints(serie: SerieData, count: number): SerieData {
  return {
    ...serie,
    dataTooltip: serie.dataTooltip.slice(0, count),
    dataFormat: serie.dataFormat.slice(0, count),
    dataFormatOper: serie.dataFormatOper.slice(0, count),
    dataRC: serie.dataRC.slice(0, count),
    dataOnClick: serie.dataOnClick.slice(0, count),
    dataValues: serie.dataValues.slice(0, count),
  };
}
