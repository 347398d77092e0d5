/** The series get their kinds, axes, labels and marks. */
import { decimalColorToHTMLcolor_HC } from '../colours/storedColours';
import { type Construction, versionOf } from '../construction/construction';
import { guarded } from '../construction/guarded';
import { getGenericFontBackColor, getGenericFontStyle } from '../definition/fontStyles';
import { translateGallery } from '../definition/galleries';
import type { oCG_Serie } from '../definition/series';
import { axisX_CategoryLimit } from '../model/drawingState';
import { RedondeaNum } from '../model/readableNumbers';
import type { ChartKind, DataLabels, SeriesEntry } from '../model/series';
import { seriesSettings } from '../points/seriesSources';
import { type Look, looksOf } from './looks';
import { makePillar, setMarks } from './marks';

type Style = (entry: SeriesEntry, look: Look, construction: Construction) => void;

const STYLES: readonly (readonly [failure: string, style: Style])[] = [
  ['Error, function:cChart BeforeEnd 2,  ', setLook],
  ['Error, function:cChart BeforeEnd 3,  ', setMarks],
  ['Error, function:cChart BeforeEnd 4,  ', makePillar],
];

/** Each series is styled for itself: where one fails, the others have their looks. */
export function styleSeries(construction: Construction): void {
  const { chart, oPyramid } = construction;
  if (chart.type === 'waterfall') return labelSteps(construction);
  if (chart.Series.oData.length > 3 * axisX_CategoryLimit && oPyramid.masterDetail !== 1) chart.AxisX.enabled = false;
  for (const [entry, look] of looksOf(construction)) {
    if (entry.name === '__hidden') continue; // the gap between two slices
    for (const [failure, style] of STYLES) guarded(failure, () => style(entry, look, construction));
  }
}

/** Steps between two series have labels of their own. What their first point says counts for all. */
function labelSteps(construction: Construction): void {
  const [settings] = seriesSettings(construction);
  const [first] = construction.chart.Series.oData;
  if (!settings || !first) return;
  first.bShowPointLabels = isOn(settings.showLabels);
  first.desplazaLabel = Number.parseInt(settings.desplazaLabel, 10) || 0;
  first.rotation = settings.objFont.rot === '' ? '' : Number.parseInt(settings.objFont.rot, 10);
}

function setLook(entry: SeriesEntry, { at, word, settings }: Look, construction: Construction): void {
  const { chart } = construction;
  const type = kindOf(word, chart.type as ChartKind);
  const desplazaLabel = shiftOf(settings);
  const dataLabels = { ...labelsOf(type, settings, construction), desplazaLabel };
  const seriesMark = settings.markers;
  Object.assign(entry, { type, dataLabels, bShowPointLabels: dataLabels.enabled, desplazaLabel, seriesMark });
  entry.iSerDesplazaLabel = at;
  entry.border = decimalColorToHTMLcolor_HC(settings.border);
  if (chart.type === 'bubble' || chart.type === 'scatter') return;

  const isOnSecondAxis = Number(settings.axis) === 1;
  entry.yAxis = isOnSecondAxis ? 1 : 0;
  entry.visible = isOn(settings.visible);
  entry.step = word === 'lineStep';
  entry.pointPlacement = chart.bPolar ? 'on' : null;
  entry.borderStyle = settings.borderStyle;
  entry.volumen = Number(settings.volumen);
  if (chart.sSparklingType === 'bullet') colourBullet(entry, construction.aBulletColors[at], construction);
  if (chart.bBarInc) return;
  entry.stack = `${settings.stackGpo.split('Y', 1)[0]}${isOnSecondAxis ? 'Y2' : 'Y'}`;
  if (!word.includes('barStack')) entry.zIndex = settings.zIndex;
  if (/bar|gantt/.test(word) && entry.volumen >= 0 && entry.volumen <= 0.6) entry.pointPadding = 0.6 - entry.volumen;
}

function kindOf(word: string, kind: ChartKind): ChartKind {
  const own = word === '' ? kind : translateGallery(word);
  return kind === 'funnel' && own === 'pyramid' ? kind : own;
}

function labelsOf(type: ChartKind, settings: oCG_Serie, { chart, oPyramid, ...others }: Construction): DataLabels {
  const font = Object.values(settings.objFont);
  const { rot } = settings.objFont;
  return {
    enabled: isOn(settings.showLabels),
    style: getGenericFontStyle(font),
    backgroundColor: getGenericFontBackColor(font),
    padding: 0,
  };
}
