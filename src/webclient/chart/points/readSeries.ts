/** The first look at the data: its series and the names of their points, and which of the two stands for the other. */
import { myLogD } from '../../common/log';
import { formatNumber } from '../../common/masks/formatNumber';
import { type Construction, effectsOf } from '../construction/construction';
import { readSeriesData, type SerieData } from '../data/seriesData';
import { axes } from '../definition/axes';
import { EFFECT } from '../definition/effects';
import { oAxis } from '../model/axis';
import { maxCategoryLength } from '../model/drawingState';
import { getMaxOfArray } from '../model/plottedValues';
import { oSeries } from '../model/series';
import { readAlarmColours } from './alarmColours';

/** Names of more points than these are cut when they are long. */
const FEW_CATEGORIES = 25;

/** Reads series and points. A chart shows the indicators of a table as series, whether these are its columns or rows. */
export function readSeries(construction: Construction): void {
  const { chart, packet, bIsCrono } = construction;
  const series = readSeriesData(typeof packet.srcChartData === 'string' ? packet.srcChartData : '');
  const points = packet.srcPoints?.split('_XWSSep_') ?? [''];
  const isInverted = Number(effectsOf(construction).InvertAxis) !== 0;
  const isTurned = bIsCrono !== isInverted;

  construction.aSeries = isTurned ? turned(series, points) : series;
  chart.Series = new oSeries();
  chart.nSeries = series.length;
  chooseCloud(construction);

  chart.AxisX = new oAxis();
  const names = isTurned ? series.map(({ name }) => name) : points;
  if (names.length === 1 && !names[0] && !chart.sSparklingType) myLogD('Error, Categories is empty!!!');
  chart.AxisX.categories = names;
  chart.AxisX.categoriesLng = [...names];
  if (!chart.bBubbleXYZ) measureNames(chart.AxisX);
  if (isTurned) chart.AxisX.categories = [...names]; // those of indicators are never cut
  if (chart.bBubbleXYZ || chart.bScatter) measureValues(construction);
}

type ListOfPoints = 'dataTooltip' | 'dataFormat' | 'dataFormatOper' | 'dataRC' | 'dataOnClick' | 'dataValues';

/** Every point becomes a series, which has a point for each of the series. */
function turned(series: readonly SerieData[], points: readonly string[]): SerieData[] {
  const colours = series.map(readAlarmColours);
  const images = series.map(({ dataAlarmImages }) => dataAlarmImages.split('@'));
  const hasColours = colours.some(Boolean);
  return points.map((name, at) => {
    const ofPoint = (list: ListOfPoints) => series.map((serie) => serie[list][at] ?? '');
    const coloursOf = (side: 'behind' | 'text') => colours.map((lists) => lists?.[side][at] ?? '#').join(',');
    return {
      name,
      format: series.at(-1)?.format ?? '',
      dataTooltip: ofPoint('dataTooltip'),
      dataFormat: ofPoint('dataFormat'),
      dataFormatOper: ofPoint('dataFormatOper'),
      dataRC: ofPoint('dataRC'),
      dataOnClick: ofPoint('dataOnClick'),
      dataValues: ofPoint('dataValues'),
      dataAlarmColor: hasColours ? `${coloursOf('behind')}X${coloursOf('text')}` : '',
      dataAlarmImages: images.map((names) => names[at] ?? '').join('@'),
    };
  });
}

/** Bubbles and dots stand for two or three series at once. A single series is drawn as bars instead. */
function chooseCloud({ chart, aEffects, aSeries }: Construction): void {
  const gallery = aEffects[EFFECT.gallery] ?? '';
  const count = Math.min(chart.nSeries, aSeries.length);
  chart.bBubble = gallery.includes('bubble') && count > 1;
  chart.bBubbleXYZ = chart.bBubble && count > 2;
  chart.bScatter = gallery.includes('scatter') && count > 1;
  if (count < 2 && /^(bubble|scatter)#/.test(gallery)) {
    aEffects[EFFECT.gallery] = 'barSide#barSide';
    myLogD('Bubble to barSide, no cumple con las Series minimas');
  }
}

/** Cuts long names when there are many, and notes how long the longest is and where names may break. */
function measureNames(axis: oAxis): void {
  const limit = axis.categories.length > FEW_CATEGORIES ? maxCategoryLength : Number.POSITIVE_INFINITY;
  let longest = 0;
  let blanks = 0;
  axis.categories = axis.categories.map((name) => {
    const shown = name.length > limit ? `${name.slice(0, limit)}...` : name;
    longest = Math.max(longest, Math.min(name.length, limit));
    blanks = Math.max(blanks, shown.split(' ').length - 1);
    return shown;
  });
  axis.maxDescLng = longest;
  axis.maxWordWrap = blanks;
}

/** A cloud has values along both axes. */
function measureValues({ chart, aSeries, sAxisFrmt }: Construction): void {
  const mask = axes.read(sAxisFrmt).objAxisX.format_per;
  const largest = getMaxOfArray(aSeries[1]?.dataValues ?? []);
  chart.AxisX.maxDescLng = formatNumber(largest, mask).length + 2;
}
