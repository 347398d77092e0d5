/** What led from one series to another: the total of the first, the difference at each point, the total of the second. */
import { formatNumber } from '../../common/masks/formatNumber';
import type { StoredColour } from '../colours/paint';
import { decimalColorToHTMLcolor_HC } from '../colours/storedColours';
import type { Construction } from '../construction/construction';
import type { SerieData } from '../data/seriesData';
import { axes } from '../definition/axes';
import { castNumVal } from '../model/plottedValues';
import type { SeriesEntry } from '../model/series';
import { type Increments, levelTexts, stepColours, stepTexts } from './increments';
import { colourOfPoint } from './paints';
import { seriesSettings } from './seriesSources';

export function comparison(construction: Construction, increments: Increments): SeriesEntry[] {
  const { chart, aSeries, aFmt, sAxisFrmt } = construction;
  const [first, second] = aSeries as [SerieData, SerieData];
  const axis = chart.AxisX;
  axis.categories = [first.name, ...axis.categories, second.name];
  axis.categoriesLng = [first.name, ...axis.categoriesLng, second.name];

  const mask = axes.read(sAxisFrmt).objAxisY.format_per || first.format || (first.dataFormat.find(Boolean) ?? '');
  aFmt.AxisY = mask;
  chart.indName = first.name;
  const paint = (colour: StoredColour) => decimalColorToHTMLcolor_HC(colour, increments.effect, chart);
  Object.assign(chart.Series, {
    color: paint(increments.fall),
    upColor: paint(increments.rise),
    name: first.name,
    borderWidth: 0,
  });

  const [settings] = seriesSettings(construction);
  const { rise, fall } = stepColours(settings?.barIncColors ?? '', increments.effect, increments);
  const write = (value: number) => formatNumber(value, mask);
  const bars: SeriesEntry[] = [];
  const add = (value: number, colour: StoredColour, look: Partial<SeriesEntry>): void => {
    const at = bars.length;
    const y = castNumVal(value, chart);
    const shown = write(value);
    bars.push({
      name: axis.categories[at] ?? '',
      nameLng: axis.categoriesLng[at],
      yAxis: 0,
      y,
      data: y,
      eas: '',
      dataF: shown,
      yFmt: shown,
      dataFmt: mask,
      isSum: false,
      ...(colour !== null && { color: paint(colour), colorBak: decimalColorToHTMLcolor_HC(colour) }),
      ...look,
    });
  };

  const values = [first, second].map(({ dataValues }) => dataValues.map((value) => castNumVal(value, chart) ?? 0));
  const [before = [], after = []] = values;
  let level = before.reduce((sum, value) => sum + value, 0);
  add(level, colourOfPoint(chart, 0), levelTexts(level, write));
  for (const [at, value] of before.entries()) {
    const step = (after[at] ?? 0) - value;
    const colour = step === 0 ? null : step > 0 ? rise : fall;
    add(step, colour, {
      ...stepTexts(level, level + step, write),
      eas: first.dataOnClick[at] ?? '',
      dataRC: first.dataRC.slice(at, at + 1),
    });
    level += step;
  }
  add(level, colourOfPoint(chart, 0), { ...levelTexts(level, write), isSum: true });
  return bars;
}
