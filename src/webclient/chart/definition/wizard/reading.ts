import { page } from '../../../../page';
import { logFailure } from '../../../common/log';
import '../../model/drawingState';
import { EFFECT } from '../effects';
import type { DefinitionParts } from '../sections';
import { storeTemplate, templateBehind } from '../tooltipTemplates';
import { GetMarkerShape } from './markerShapes';
import { AXIS, type Fields, GENERAL, readFields, SERIES, wizardSections, wizardTitles } from './settingsOrder';

/** Pages find the effects of an answer under their names, but for these. Some of them count when the chart is drawn. */
const NAMES_FOR_PAGES: Partial<Record<string, string>> = {
  gallery: 'mainGallery',
  objSeriesBox: 'seriesBox',
  objLegendBox: 'legendBox',
  Border: 'border',
  HideLastZeros: 'hideLastZeros',
  objMargenes: 'Margenes',
  ChartSubtotal: 'DrawSubTotal',
  chart3GenY2: '3GenY2',
  chart3GenYGal: '3GenYGal',
  objPyramid: 'pyramid',
};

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
    const named = Object.entries(EFFECT).map(([name, place]) => [NAMES_FOR_PAGES[name] ?? name, effects[place]]);
    Object.assign(page.jsonChart, { ...Object.fromEntries(named), Grid, PieSrc, Efectos });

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
  for (const place of [EFFECT.iChartG8, EFFECT.sIncDecWW]) fields[place] ??= own[place];
  const answered = readEffects(fields, []);
  for (const place of [EFFECT.gallery, EFFECT.Border, EFFECT.HideLastZeros]) answered[place] = own[place] ?? '';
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
    [EFFECT.gallery]: readGallery(fields, entries),
    [EFFECT.Border]: border,
    [EFFECT.HideLastZeros]: fields[EFFECT.HideLastZeros] ?? fields[EFFECT.HideAllZeros],
    [EFFECT.OnlyChart]: onlyChart,
    [EFFECT.axesStyle]: axesStyle,
    [EFFECT.showTotalStacked]: String(Number.parseInt(fields.stack?.split('T')[1] ?? '', 10) || 0),
    [EFFECT.objPyramid]: fields[EFFECT.objPyramid]?.replace(/ReadDataOn-[^.|]+/, (name) =>
      storeTemplate(templateBehind(name)),
    ),
    [EFFECT.maximizar]: fields[EFFECT.maximizar] ?? '0',
    [EFFECT.colorTemplate]: palette,
    [EFFECT.iChartG8]: fields[EFFECT.iChartG8] ?? '3',
    [EFFECT.sIncDecWW]: fields[EFFECT.sIncDecWW] ?? '0',
  };
  return Object.values(EFFECT).map((place) => made[place] ?? fields[place] ?? '');
}

/** The word of the chart and those of its series. */
function readGallery({ gallery = '', [EFFECT.Chart3D]: chart3D = '' }: Fields, entries: readonly Entry[]): string {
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
