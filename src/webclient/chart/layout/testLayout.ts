/** Charts that are measured, for tests. Their texts have letters of one width. */
import type { Construction } from '../construction/construction';
import { FontWidthPixel } from '../model/textSizes';
import { built, chartOf, serieOf } from '../points/testData';
import { arrangeSeries, chooseKind } from '../series/gallery';
import { orderSeries } from '../series/seriesAndLegendOrder';
import { styleSeries } from '../series/styleSeries';
import { chooseMasks } from '../series/valueAxes';
import { furnishPlot, placeLegends, readAxes, readTitles, takeMargins } from './aroundPlot';

const STEPS = [
  arrangeSeries,
  placeLegends,
  takeMargins,
  furnishPlot,
  readTitles,
  readAxes,
  chooseKind,
  styleSeries,
  orderSeries,
  chooseMasks,
];

/** The font of all texts as definitions and as styles have it. */
export const storedFont = 'monospace-.ttf|10|0|-1|0_F_';
const font = { fontFamily: 'monospace', fontSize: '13px', fontWeight: 'normal', fontStyle: 'normal' };

export function widthOfText(text: string): number {
  return FontWidthPixel(text, font);
}
export const lineHeight = FontWidthPixel('A', font, true);

/** A chart of 600 by 300 pixels up to its measures. Names of points and values are joined by "@". */
export function laidOut(
  gallery: string,
  points: string,
  values: readonly string[],
  effects: Readonly<Record<number, string>> = {},
  version = '20200401',
): Construction {
  const series = values.map((list, at) => serieOf(`Series ${at}`, list));
  const construction = chartOf(gallery, points, series, effects);
  const { chart, oPyramid, sAxisFrmt, aTit, sSerProps } = construction;
  oPyramid.chartUpdateCtrl = version;
  const withFont = (text: string) => text.replace(/calibri[^_]*_F_/g, storedFont);
  Object.assign(construction, {
    sAxisFrmt: withFont(sAxisFrmt),
    aTit: withFont(aTit),
    sSerProps: withFont(sSerProps),
  });
  built(construction);
  Object.assign(chart, { width: 600, height: 300 });
  for (const step of STEPS) step(construction);
  return construction;
}
