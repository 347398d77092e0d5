/** What a chart is asked for changes its definition, or only how it is drawn this time. */
import { applyCommands } from '../definition/commands';
import { EFFECT, effects } from '../definition/effects';
import { readAnswer } from '../definition/wizard/reading';
import { wizardSections } from '../definition/wizard/settingsOrder';
import type { Construction } from './construction';

/** The words of dashboards are those of analyses with something added; that of a depth has the number behind it. */
const DEPTH = /^Depth(.*)$/s;
const PLAIN_WORDS: Readonly<Record<string, string>> = {
  CommandScs: 'Command',
  WizardScs: 'Wizard',
  GalleryScs: 'Gallery',
  CHARTGalleryScs: 'Gallery',
};

export function readRequest(construction: Construction): void {
  const word = construction.EASOption.replaceAll('EffectsMenuScs', '');
  const [, depth] = DEPTH.exec(word) ?? [];
  construction.EASOption = depth === undefined ? (PLAIN_WORDS[word] ?? word) : 'Depth';
  if (depth !== undefined) construction.EASNewValue = depth;
}

/** Only the width grows. */
export function widenChart({ chart, EASOption, EASNewValue }: Construction): void {
  const factor = EASOption === 'Expand' ? percentageOf(EASNewValue) / 100 : 0;
  if (factor === 0) return;
  if (chart.width === 0 && chart.height === 0) {
    chart.width = chart.usualWidth;
    chart.height = chart.usualHeight;
  }
  chart.width *= factor;
}

export function applyRequest(construction: Construction): void {
  requests[construction.EASOption]?.(construction, construction.EASNewValue);
}

/** What the zoom says when dragging over the chart does something. */
const DRAGGING_ZOOMS = '101';
const DRAGGING_SELECTS = '102';

const AXES = ['Y', 'Y2', 'X'];
const VISIBLE = 6;
const AXIS_ITEMS: Readonly<Record<string, number>> = { visible: VISIBLE, minCalc: 7, maxCalc: 8 };

type Request = (construction: Construction, value: string) => void;

const requests: Readonly<Record<string, Request>> = {
  Wizard: applyWizard,
  WizardTrend: applyWizard,
  WizardEASReport: applyWizard,
  Command: ({ aMetaChart }, value) => applyCommands(value, aMetaChart),

  Gallery(construction, word) {
    if (word !== 'redrawChart') changeGallery(construction, word);
  },
  GalleryMultiple(construction, gallery) {
    setEffect(construction, EFFECT.gallery, () => gallery);
    if (/bar|gantt/.test(gallery)) styleSeries(construction, '32/cil;');
  },

  ZoomXY: (construction) => setEffect(construction, EFFECT.Zoom, switched(DRAGGING_ZOOMS)),
  MultiSelect: (construction) => setEffect(construction, EFFECT.Zoom, switched(DRAGGING_SELECTS)),
  Zoom: (construction, value) => setEffect(construction, EFFECT.Zoom, () => String(percentageOf(value))),
  Expand: (construction, value) => setEffect(construction, EFFECT.Zoom, () => String(-percentageOf(value))),

  Depth({ overrides }, depth) {
    overrides.Depth = depth;
  },
  '3D': (construction) =>
    setEffect(construction, EFFECT.Chart3D, (setting) => setting.replace(/^./, (digit) => (digit === '1' ? '0' : '1'))),

  AxisItem({ aMetaChart }, value) {
    const [axis = '', item = ''] = value.split(',');
    const place = AXIS_ITEMS[item];
    if (place === undefined) return;
    aMetaChart.axis = withEntry(aMetaChart.axis, '@', AXES.indexOf(axis), (settings) =>
      withEntry(settings, '|', place, toggled),
    );
  },
  SeriesItem(construction, value) {
    const { aMetaChart } = construction;
    const [serie = '', item = ''] = value.split(',');
    const changes: Record<string, [place: number, change: Change]> = {
      labels: [4, toggled],
      YAxi: [5, () => '0'],
      Y2Axi: [5, () => '1'],
    };
    const [place, change] = changes[item] ?? [];
    if (!place || !change) return;
    aMetaChart.ser = withEntry(settingsOfAll(construction), '#S#', Number(serie), (settings) =>
      withEntry(settings, ',', place, change),
    );
    if (item === 'Y2Axi') showSecondAxis(construction);
  },

  G: (construction, grid) => showGrid(construction, grid, false, false),
  GH: (construction, grid) => showGrid(construction, grid, true, false),
  GV: (construction, grid) => showGrid(construction, grid, false, true),
  GVH: (construction, grid) => showGrid(construction, grid, true, true),
};

/** Series that the definition doesn't know are drawn like the first. A change of one must not change the others. */
function settingsOfAll({ aMetaChart, packet, bIsCrono }: Construction): string {
  const [first = '', ...others] = aMetaChart.ser.split('#S#');
  if (first === '') return aMetaChart.ser;
  const isInverted = Number(effects.read(aMetaChart.effects).InvertAxis) !== 0;
  const [data, separator] =
    bIsCrono === isInverted ? [packet.srcChartData, '&XWSSep&'] : [packet.srcPoints, '_XWSSep_'];
  const count = typeof data === 'string' ? data.split(separator).length : 0;
  while (others.length + 1 < count) others.push(first);
  return [first, ...others].join('#S#');
}

/** Without it, nobody could read the values that are drawn against it. */
function showSecondAxis({ aMetaChart }: Construction): void {
  aMetaChart.axis = withEntry(aMetaChart.axis, '@', AXES.indexOf('Y2'), (settings) =>
    withEntry(settings, '|', VISIBLE, () => '1'),
  );
}

type Change = (entry: string) => string;

/** A list with one of its entries changed; the same list when it has no such entry. */
function withEntry(list: string, separator: string, at: number, change: Change): string {
  const entries = list.split(separator);
  const entry = entries[at];
  return entry === undefined ? list : entries.with(at, change(entry)).join(separator);
}

function setEffect({ aMetaChart }: Construction, at: number, change: Change): void {
  aMetaChart.effects = withEntry(aMetaChart.effects, ',', at, change);
}

function toggled(setting: string): string {
  return Number(setting) === 1 ? '0' : '1';
}

/** Asked for again, dragging does nothing. */
function switched(mode: string): Change {
  return (zoom) => (zoom === mode ? '100' : mode);
}

/** From "Zoom150" or "Expand300". */
function percentageOf(value: string): number {
  return Number.parseInt(value.replace(/Zoom|Expand/g, ''), 10) || 0;
}

/** The answer of the chart wizard. Without series it is no chart, and there is nothing more to do. */
function applyWizard(construction: Construction, answer: string): void {
  const { general, series } = wizardSections.read(answer);
  construction.isOver = series === '';
  if (construction.isOver) return;
  const { aMetaChart } = construction;
  Object.assign(aMetaChart, readAnswer(general, aMetaChart.effects));
}

const GRID = '12632256,1,12632256,1,4,4,0,0,0';
/** Where the layout of a pie says how large its hole is, in percent. */
const HOLE = 6;
const NO_GRID = '-1,0,-1,0,0,0,0,0,0';
const STEPS = 'barSide#barSide|barIncSettings|1|255|65408|0|Total incremental|1|barIncSettings|';

interface Look {
  readonly words: readonly string[];
  readonly Grid: string;
  readonly Chart3D: '0' | '1';
  readonly Depth?: string;
  readonly markers?: string; // of all series
}

/** What comes with a kind of chart. Others keep the look that the chart has. */
const LOOKS: readonly Look[] = [
  {
    words: ['pareto', 'line', 'lineCurve', 'lineStep', 'area', 'areaCurve'],
    Grid: GRID,
    Chart3D: '0',
    markers: '32;3;3;0;0',
  },
  { words: ['bar', 'barSide', 'gantt', 'incbar2cols'], Grid: GRID, Chart3D: '0', markers: '0/normal' },
  { words: ['bubble', 'scatter'], Grid: GRID, Chart3D: '1' },
  { words: ['pie', 'dona'], Grid: NO_GRID, Chart3D: '0', Depth: '10' },
];

function changeGallery(construction: Construction, word: string): void {
  const { aMetaChart } = construction;
  setEffect(construction, EFFECT.gallery, () => (word === 'incbar2cols' ? STEPS : `${word}#${word}`));
  if (word === 'pie' || word === 'dona') {
    aMetaChart.pie = aMetaChart.pie.replace(/(?<=\|Texture\|).*?(?=\|Layout\|)/s, (layout) =>
      Object.assign(layout.split(','), { [HOLE]: word === 'dona' ? '75' : '0' }).join(','),
    );
  }
  const look = LOOKS.find(({ words }) => words.includes(word));
  if (!look) return;
  const { words: _, markers, ...overrides } = look;
  Object.assign(construction.overrides, overrides, { SemiTransparentColors: '0' });
  if (markers) styleSeries(construction, markers);
}

/** All series show, without outlines and with these markers. */
function styleSeries({ aMetaChart }: Construction, markers: string): void {
  if (aMetaChart.ser === '') return;
  const series = aMetaChart.ser.split('#S#').map((settings) => {
    const [font = '', , , , ...others] = settings.split(',');
    return [font, '-1', markers, '1', ...others].join(',');
  });
  aMetaChart.ser = series.join('#S#');
}

/** Changes which lines of a grid are shown. Shown ones that had no colour or width get some. */
function showGrid({ overrides }: Construction, grid: string, isHorizontal: boolean, isVertical: boolean): void {
  const [colourH = '', widthH = '', colourV = '', widthV = '', ...others] = grid.split(',');
  const lines = (shows: boolean, colour: string, width: string) =>
    shows ? [colour === '-1' ? '14737632' : colour, Number(width) <= 0 ? '1' : width] : ['-1', width];
  overrides.Grid = [...lines(isHorizontal, colourH, widthH), ...lines(isVertical, colourV, widthV), ...others].join(
    ',',
  );
}
