/** The series get their kinds, axes, labels and marks. */
import { decimalColorToHTMLcolor_HC } from '../colours/storedColours';
import { type Construction, versionOf } from '../construction/construction';
import { guarded } from '../construction/guarded';
import { getGenericFontBackColor, getGenericFontStyle } from '../definition/fontStyles';
import { translateGallery } from '../definition/galleries';
import { axisX_CategoryLimit } from '../model/drawingState';
import type { ChartKind, DataLabels, SeriesEntry } from '../model/series';
import { setMarks, shadePillar } from './marks';
import { type Look, looksOf } from './settingsOfSeries';

type Style = (entry: SeriesEntry, look: Look, construction: Construction) => void;

/**
 * For each series these run in this order, each in a guarded call with its own failure text.
 * setLook comes first and gives the entry its type and labels.
 */
const STYLES: readonly (readonly [failure: string, style: Style])[] = [
  ['Error, function:cChart BeforeEnd 2,  ', setLook],
  ['Error, function:cChart BeforeEnd 3,  ', setMarks],
  ['Error, function:cChart BeforeEnd 4,  ', shadePillar],
];

/** Each series is styled for itself: where one fails, the others have their looks. */
export function styleSeries(construction: Construction): void {
  for (const [entry, look] of looksOf(construction)) {
    if (entry.name === '__hidden') continue; // the gap between two slices
    for (const [failure, style] of STYLES) guarded(failure, () => style(entry, look, construction));
    // One whole series is enough to switch the category axis off for the chart; entries that are
    // points leave it alone.
    if (isCrowded(construction) && !look.isPoint) construction.chart.AxisX.enabled = false;
  }
}

/** Among so many series nobody could read labels. With a smaller chart below only some are shown at a time. */
function isCrowded({ chart, oPyramid }: Construction): boolean {
  // Hidden entries count too. Were the limit 10, 30 entries would keep their labels and 31 would
  // lose them.
  return oPyramid.masterDetail !== 1 && chart.Series.oData.length > 3 * axisX_CategoryLimit;
}

function setLook(entry: SeriesEntry, look: Look, construction: Construction): void {
  const { chart } = construction;
  const { at, word, settings } = look;
  // Has to come before the labels and the stack, which are chosen by this type.
  entry.type = kindOf(look, construction);
  entry.dataLabels = labelsOf(entry.type, look, construction);
  entry.iSerDesplazaLabel = at;
  entry.bShowPointLabels = entry.dataLabels.enabled;
  // A shift of 0 is falsy and becomes the text '0'; 12 or '50%' stays as it is.
  entry.desplazaLabel = entry.dataLabels.desplazaLabel || '0';
  if (look.isPoint) return;

  const isOnSecondAxis = Number(settings.axis) === 1;
  entry.yAxis = isOnSecondAxis ? 1 : 0;
  if (!word.includes('barStack')) entry.zIndex = settings.zIndex; // a stack has an order of its own
  entry.visible = isOn(settings.visible);
  entry.step = word === 'lineStep';
  entry.pointPlacement = chart.bPolar ? 'on' : null;
  entry.seriesMark = settings.markers;
  entry.border = decimalColorToHTMLcolor_HC(settings.border);
  entry.borderStyle = settings.borderStyle;
  entry.volumen = Number(settings.volumen);
  if (chart.bBarInc) return;

  // The name of a stack carries its axis, so series on different axes never share one: '2Y1' is
  // cut to '2' and becomes '2Y' on the first axis, '2Y2' on the second.
  if (/column|bar|area/.test(entry.type))
    entry.stack = `${settings.stackGpo.split('Y', 1)[0]}${isOnSecondAxis ? 'Y2' : 'Y'}`;
  else Object.assign(entry, { stacking: null, stack: '' });
  entry.stackGpo = entry.stack;
  const isBullet = chart.sSparklingType === 'bullet';
  if (isBullet) colourBullet(entry, construction.aBulletColors[at], construction);
  // A volume of 0.2 leaves a padding of 0.4. One of 0.8 gives -0.2, and a volume that is no number
  // gives NaN; both fail the test below, and the entry gets no padding here.
  const padding = 0.6 - (isBullet ? 0.5 : Number(settings.volumen));
  if (/bar|gantt/.test(word) && padding >= 0) entry.pointPadding = padding;
}

function kindOf({ word }: Look, { chart }: Construction): ChartKind {
  const kind = chart.type as ChartKind;
  return chart.bBarInc || kind === 'funnel' || word === '' ? kind : translateGallery(word);
}

function labelsOf(type: ChartKind, { settings }: Look, construction: Construction): DataLabels {
  const { objFont, showLabels, desplazaLabel } = settings;
  // The font functions get the bare values without their names, in the order that the fields have
  // in objFont.
  const font = Object.values(objFont);
  const isCloud = type === 'bubble' || type === 'scatter';
  const isSlice = type === 'pie' || type === 'funnel' || type === 'pyramid';
  const isNear = type === 'bar' || (versionOf(construction) >= 20190510 && !isCloud);
  // Counts only where the angle below comes out as 0 or NaN: '45' turns the labels by 45, while
  // '0' and '' both fall through to this.
  const level = objFont.rot === '0' && versionOf(construction) >= 20200501 ? 0 : ''; // earlier, 0 was as it suits
  // Turns labels on even where the setting has them off, but not in a crowded chart. PieInf is
  // read for pies alone.
  const hasPieTexts = type === 'pie' && Number(construction.chart.PieInf.Layout[5]) > 1;
  return {
    enabled: (isOn(showLabels) || hasPieTexts) && !isCrowded(construction),
    style: getGenericFontStyle(font),
    backgroundColor: getGenericFontBackColor(font),
    rotation: isSlice ? 0 : Number.parseInt(objFont.rot, 10) || level,
    autoRotation: objFont.rot === '' ? 90 : 0,
    padding: 0,
    y: isNear ? -1 : -6,
    desplazaLabel: desplazaLabel.includes('%') ? desplazaLabel : Number.parseFloat(desplazaLabel) || 0,
  };
}

/** The last value of a bullet is only there for the length of its axis. */
function colourBullet(entry: SeriesEntry, colour: string | undefined, { chart }: Construction): void {
  // Only -1 hides the value. A missing colour becomes NaN here and still goes through the
  // conversion.
  if (Number(colour) !== -1) entry.color = decimalColorToHTMLcolor_HC(colour, 'cilGantt', chart);
  else Object.assign(entry, { color: 'transparent', enableMouseTracking: false, showInLegend: false });
}

function isOn(setting: string): boolean {
  // '1' and '2' are on; '0', '-1', an empty text and words are off, as NaN is not above 0.
  return Number.parseInt(setting, 10) > 0;
}
