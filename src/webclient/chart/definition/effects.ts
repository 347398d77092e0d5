import { withFont } from './fonts';
import { type Format, integer, joined, text, type ValueOf } from './formats';
import { formerAnimation, readPyramid } from './formerAnimation';
import { storedObject } from './storedObjects';
import { chartUpdateCtrl } from './version';

const legendItems = withFont(
  joined('|', {
    pos: text('none'), // "none", "top", "bottom", "left" or "right"
    border: text('0'), // "0", "none" or nothing for no frame
    centrarEtiq: text('0'), // 1: the items are centred
  }),
);
export const legendBox = storedObject('', legendItems);

/** The room around the plot, in pixels. */
const marginItems = joined('@', { sup: integer(40), der: integer(20), inf: integer(30), izq: integer(10) });
export const margins = storedObject('', marginItems);

const settings = {
  gallery: text('barSide#'),
  Chart3D: text('0'), // begins with 1 for three dimensions; "CLUSTER": series stand behind one another
  Depth: text('20'), // one number, or two angles, the depth and the distance joined by "|"
  gapPoint: text('30'), // a number, "none", "small" or "normal"
  gapSerie: text('0'),
  objSeriesBox: legendBox, // the legend of the series
  objLegendBox: legendBox, // that of the categories; pies, funnels and pyramids have only this one
  InvertAxis: text('0'), // rows become series
  DrawTotal: text('0'), // the total row, the rows themselves
  DrawDetail: text('1'),
  HideAllZeros: text('0'),
  Border: text('none'), // anything else adds a shadow
  HideLastZeros: text('0'),
  OnlyChart: text('0'), // no title, axes or grid
  axesStyle: text('0'), // carried
  showTotalStacked: text('0'), // totals of stacks: 1 bars, 2 areas, 3 both
  AlarmChart: text('0'), // points have the colours of their alarms:
  BackColorAlarm: text('0'), // those behind the text instead of the text's own
  DefaultColorAlarm: text('00FF00'),
  objMargenes: margins,
  Cuadrantes: text('0'), // lines part the plot into quadrants
  InvertGantt: text('0'), // rows in reverse order
  NoPlott: text('-1'), // carried
  BubbleSizeFactor: text('0'),
  SemiTransparentColors: text('0'), // in percent; 1 for half
  NavScsFav: text('0'), // clicks follow the links of the table to stages
  Zoom: text('100'), // in percent; below 0 only wider; 101 and 102: dragging zooms or selects
  CenterLabelVert: text('0'), // carried
  ChartSubtotal: text('1'), // subtotal rows
  HideAllNulls: text('1'),
  chart3Gen: text('0'), // carried, with the next two
  chart3GenY2: text(),
  chart3GenYGal: text('2|1'),
  doAnimation: text('0'),
  areaGradiante: text('0'),
  objPyramid: formerAnimation,
  maximizar: text('0'),
  colorTemplate: text('-1'), // number of the palette; -1 that of the table
  iChartG8: text('0'), // what made the chart: 2 the desktop designer, 3 the web designer
  sIncDecWW: text(), // carried
};
const items = joined(',', settings);

/** Where each setting stands in the list of effects, for who changes one and keeps the others letter by letter. */
export const EFFECT = Object.fromEntries(Object.keys(settings).map((name, place) => [name, place])) as Readonly<
  Record<keyof typeof settings, number>
>;

/** What a chart looks like as a whole. */
export type oCG_Effects = Omit<ValueOf<typeof items>, 'gallery'> & {
  MainGallery: string; // word for the kind of the chart
  aGallery: string[]; // a word for each series
};

const namedItems: Format<oCG_Effects> = {
  read(saved) {
    const { gallery, ...others } = items.read(saved);
    const [MainGallery = '', ...series] = gallery.split('#');
    const words = series.join('#');
    return { MainGallery, aGallery: words === '' ? [] : words.split('@'), ...others };
  },
  write: ({ MainGallery, aGallery, ...others }) =>
    items.write({ gallery: `${MainGallery}#${aGallery.join('@')}`, ...others }),
};
export const effects = storedObject('|EFFECTS|', namedItems);

/** The version as a list of effects says it: older charts say none. Those without any options look as they do today. */
export function savedVersion(saved: string): string {
  const options = saved.split(',')[EFFECT.objPyramid];
  return options === undefined ? chartUpdateCtrl : readPyramid(options, '').chartUpdateCtrl;
}
