import { page } from '../../../../page';
import { logFailure } from '../../../common/log';
import '../../model/drawingState';
import type { DefinitionParts } from '../sections';
import { storeTemplate, templateBehind } from '../tooltipTemplates';
import { GetMarkerShape } from './markerShapes';
import { AXIS, type Fields, GENERAL, readFields, SERIES, wizardSections, wizardTitles } from './settingsOrder';

/** The names under which pages find the effects of an answer. Some of them count when the chart is drawn. */
const EFFECTS = [
  'mainGallery',
  'Chart3D',
  'Depth',
  'gapPoint',
  'gapSerie',
  'seriesBox',
  'legendBox',
  'InvertAxis',
  'DrawTotal',
  'DrawDetail',
  'HideAllZeros',
  'border',
  'hideLastZeros',
  'OnlyChart',
  'axesStyle',
  'showTotalStacked',
  'AlarmChart',
  'BackColorAlarm',
  'DefaultColorAlarm',
  'Margenes',
  'Cuadrantes',
  'InvertGantt',
  'NoPlott',
  'BubbleSizeFactor',
  'SemiTransparentColors',
  'NavScsFav',
  'Zoom',
  'CenterLabelVert',
  'DrawSubTotal',
  'HideAllNulls',
  'chart3Gen',
  '3GenY2',
  '3GenYGal',
  'doAnimation',
  'areaGradiante',
  'pyramid',
  'maximizar',
  'colorTemplate',
  'iChartG8',
  'sIncDecWW',
];

/** Takes the answer of the chart wizard: until the next drawing its parts count instead of the definition's. */
export function read_MetaDataWizard(answer: string): void {
  try {
    const { general, series, axes, params } = wizardSections.read(answer);
    page.jsonChart.Ejes = axes.split('*').map(readAxis).join('@');

    page.jsonChart.Titulos = readTitles(general);

    const entries = series.split('*SerSEP*').map(readSerie);
    page.jsonChart.Series = entries.map(({ settings }) => settings).join('#S#');

    const fields = readGeneral(general);
    const PieSrc = required(fields.pie).split('|PIE|')[0];
    const effects = readEffects(fields, entries);
    const Grid = fields.grid?.slice(2); // behind the number of the lines that it shows
    const Efectos = `${effects.join(',')},`;
    const values = Object.fromEntries(EFFECTS.map((name, at) => [name, effects[at]]));
    Object.assign(page.jsonChart, { ...values, Grid, PieSrc, Efectos });

    if (params !== '') page.bHC_Edited_From_Old_Wizard = params.includes('|1|HC|');
    page.jsonChart.Colors = readColours(fields, entries, params);
  } catch (error) {
    logFailure('read_MetaDataWizard', error);
  }
}

/**
 * Titles and effects of an answer, for a definition with these effects: it keeps its kinds of series, its border and
 * whether it hides trailing zeros.
 */
export function readAnswer(general: string, effects: string): Pick<DefinitionParts, 'tit' | 'effects'> {
  const own = effects.split(',');
  const fields = readGeneral(general);
  const answered = readEffects({ ...fields, 38: fields[38] ?? own[38], 39: fields[39] ?? own[39] }, []);
  for (const place of [0, 11, 12]) answered[place] = own[place] ?? '';
  return { tit: readTitles(general), effects: answered.join(',') };
}

function readTitles(general: string): string {
  const { top, right, bottom, left } = wizardTitles.read(general);
  return `${top}|TSup|${bottom}|TInf|${left}|TIzq|${right}|TDer|`;
}

/** The fields behind the titles. */
function readGeneral(general: string): Fields {
  return readFields(GENERAL, general.slice(general.indexOf('_TitIzq_') + '_TitIzq_'.length));
}

/** What an answer must have. Without it the answer is no chart. */
function required(field: string | undefined): string {
  if (field === undefined) throw new Error('The answer of the chart wizard is incomplete.');
  return field;
}

/** The labels are turned by a field of their own. */
function readAxis(entry: string): string {
  const { font, rotation = '', ...settings } = readFields(AXIS, entry);
  const turned = required(font).replace(/[^|]*_F_$/, () => `${rotation}_F_`);
  return turned + Array.from({ length: 19 }, (_, at) => settings[at] ?? '').join('|');
}

interface Entry {
  readonly gallery: string;
  readonly colour: string;
  readonly settings: string;
}

function readSerie(entry: string): Entry {
  const [, saved] = entry.split('_Name_');
  const { kind, colour = '', ...settings } = readFields(SERIES, required(saved).replace('_F_', '_F__'));
  const [gallery = '', ...markers] = required(kind).split('@');
  settings[2] = readMarker(markers[1] ?? markers[0]);
  return { gallery, colour, settings: Array.from({ length: 14 }, (_, at) => settings[at] ?? '').join(',') };
}

function readMarker(marker: string | undefined): string {
  if (marker === undefined) return '';
  const [shape = '', ...others] = marker.split(';');
  return `${GetMarkerShape(shape, false)};${others.join(';')}`;
}

function readEffects(fields: Fields, entries: readonly Entry[]): string[] {
  const [axesStyle = '', onlyChart = ''] = fields.style?.split('@') ?? [];
  const [palette = '0', border = 'none'] = fields.template?.split(/\.(.*)/s) ?? [];
  const made: Fields = {
    0: readGallery(fields, entries),
    11: border,
    12: fields[12] ?? fields[10],
    13: onlyChart,
    14: axesStyle,
    15: String(Number.parseInt(fields.stack?.split('T')[1] ?? '', 10) || 0),
    35: fields[35]?.replace(/ReadDataOn-[^.|]+/, (name) => storeTemplate(templateBehind(name))),
    36: fields[36] ?? '0',
    37: palette,
    38: fields[38] ?? '3',
    39: fields[39] ?? '0',
  };
  return Array.from({ length: 40 }, (_, at) => made[at] ?? fields[at] ?? '');
}

/** The word of the chart and those of its series. */
function readGallery({ gallery = '', 1: chart3D = '' }: Fields, entries: readonly Entry[]): string {
  const steps = entries.map((entry) => entry.gallery.split('|barIncSettings|')[1]).findLast((found) => found);
  const words = entries.map((entry) => (steps ? gallery : wordInStack(entry.gallery, gallery))).join('@');
  if (words.startsWith('pareto')) return 'pareto#pareto';
  const settings = steps ? `|barIncSettings|${steps.replaceAll('!XWUnders!', '_')}|barIncSettings|` : '';
  const text = `${gallery}#${words}`;
  return (chart3D.includes('CLUSTER') ? text.replace(/bar(Depth|Side)?/g, 'barDepth') : text) + settings;
}

/** The wizard calls what is stacked a bar or an area too. Only the word of the stack keeps it there. */
function wordInStack(word: string, gallery: string): string {
  const [, kind] = /^(bar|gantt|area)Stack/.exec(gallery) ?? [];
  return kind && word.startsWith(kind) && word !== 'areaCurve' ? gallery : word;
}

/** Those of the answer's series, then those that the chart has kept for more. */
function readColours(fields: Fields, entries: readonly Entry[], params: string): string {
  const [, background = ''] = fields.backColour?.split('|UserColors|') ?? [];
  const kept = params.split('|@|').find((item) => item.indexOf('|Colors|') > 0);
  const [, lists = ''] = kept?.split('|Colors|')[0]?.split(/\|ChartColors\|(.*)/s) ?? [];
  const [seriesColours = '', linked = ''] = lists.split(/\|SeriesColor\|(.*)/s);
  const more = seriesColours === '' ? [] : seriesColours.split(',').slice(entries.length);
  const all = [...entries.map(({ colour }) => colour), ...more];
  return `|UserColors|${background},${fields.boxColour}|ChartColors|${all.join(',')}|SeriesColor|${linked}`;
}
