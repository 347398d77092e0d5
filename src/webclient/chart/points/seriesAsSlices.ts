/** Pies and rings show the first series, a slice for each point. What is written beside them: `options/sliceLabels.ts`. */
import { getColorForPieDonaPyramid } from '../colours/effectChoice';
import { decimalColorToHTMLcolor_HC } from '../colours/storedColours';
import type { Construction } from '../construction/construction';
import { isInDepth } from '../construction/depth';
import type { SerieData } from '../data/seriesData';
import { castNumVal } from '../model/plottedValues';
import { hiddenSlice, type SeriesEntry } from '../model/series';
import { alarmColours } from './alarmColours';
import { anyColour } from './paints';

export function seriesAsSlices(construction: Construction): SeriesEntry[] {
  const { chart, aSeries } = construction;
  const { Layout, Exp } = chart.PieInf;
  const [serie] = aSeries as [SerieData];
  chart.innerSize = chart.type.includes('dona') ? '85%' : '0%';
  chart.indName = serie.name;
  if (Number(Layout[3]) === 1 && !['3', '4'].includes(Layout[5] ?? '')) addValues(construction, serie);

  const alarms = alarmColours(construction, serie);
  const effect = getColorForPieDonaPyramid(chart);
  const { categories, categoriesLng } = chart.AxisX;
  const parts = categories.map((name, at): SeriesEntry => {
    const colour = alarms?.[at] ?? chart.aSerColor[at] ?? anyColour(50, 1_000_049);
    return {
      name,
      nameLng: categoriesLng[at],
      id: `id${at}`,
      y: castNumVal(serie.dataValues[at], chart),
      sliced: Number(Exp[at] ?? Exp[0]) > 0,
      selected: false,
      eas: serie.dataOnClick[at] ?? '',
      dataF: serie.dataTooltip[at] ?? '',
      dataFmt: serie.dataFormat[at] ?? '',
      dataRC: serie.dataRC.slice(at, at + 1),
      color: decimalColorToHTMLcolor_HC(colour, effect, chart),
      colorBack: decimalColorToHTMLcolor_HC(colour, 'normal'),
    };
  });

  const isSlim = Number(Layout[6]) > 0 && !isInDepth(construction);
  const total = parts.reduce((sum, { y }) => sum + (y ?? 0), 0);
  const gap = hiddenSlice(Number(Layout[7]) > 0 ? total / 100 : 0);
  chart.Series.type = 'pie';
  chart.Series.showInLegend = !isSlim;
  return isSlim ? parts.flatMap((slice) => [{ ...slice, sliced: false }, gap]) : parts;
}

/** Names of slices may end with their values. */
function addValues({ chart }: Construction, { dataTooltip }: SerieData): void {
  const withValue = (name: string, at: number) => `${name}  ${dataTooltip[at] ?? ''}`;
  chart.AxisX.categories = chart.AxisX.categories.map(withValue);
  chart.AxisX.categoriesLng = chart.AxisX.categoriesLng.map(withValue);
}
