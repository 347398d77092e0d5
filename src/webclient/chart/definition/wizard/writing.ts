import type { DrawnChart } from '../../../../surroundings/drawing/surface';
import { logCaught } from '../../../common/log';
import type { oChart } from '../../model/chart';
import type { SeriesEntry } from '../../model/series';
import { colours } from '../colours';
import { EFFECT } from '../effects';
import { namesInLegend } from '../legends';
import { cutDefinition, type DefinitionParts } from '../sections';
import { layAside } from '../tooltipTemplates';
import { GetMarkerShape } from './markerShapes';
import { AXIS, GENERAL, SERIES, wizardSections, wizardTitles, writeFields } from './settingsOrder';

/**
 * What the chart wizard opens with: the chart's definition, and what it looks like as it was last drawn. The margins are
 * those of the definition: the drawn ones have room for texts in them, which would be added again to each answer. Pages
 * have the drawn chart at hand, others its model.
 */
export function getChart_MetaDesignerToWizard(definition: string, drawn: DrawnChart | oChart): string | undefined {
  const chart = drawn && 'spec' in drawn ? drawn.spec.model : drawn;
  try {
    if (!chart) throw new Error('There is no such chart.');
    const [parts] = cutDefinition(definition);
    if (!isWhole(parts)) throw new Error('The definition of the chart is damaged.');
    return writeSettings(parts, chart);
  } catch (error) {
    logCaught(`Error, ${chart?.renderTo} function:getChart_MetaDesignerToWizard,  `, error);
    return undefined;
  }
}

/** The wizard would save what a damaged definition lacks as empty. */
function isWhole({ effects, colors, axis }: DefinitionParts): boolean {
  const axes = axis.split('@');
  return (
    /^[^,]*#/.test(effects) &&
    colors.includes('|ChartColors|') &&
    axes.length > 2 &&
    axes.every((settings) => /^(?:[^|]*\|){4}[^|]*_F_/.test(settings))
  );
}

function writeSettings(parts: DefinitionParts, chart: oChart): string {
  const [top = '', bottom = '', left = '', right = ''] = parts.tit.split(/\|TSup\||\|TInf\||\|TIzq\||\|TDer\|/);
  const effects = parts.effects.split(',');
  const { aChartColors, aSeriesColors, aUserColors } = colours.read(parts.colors);
  const general = writeFields(GENERAL, effects, {
    [EFFECT.iChartG8]: effects[EFFECT.iChartG8] ?? '3',
    stack: stackOf(effects),
    grid: `${gridLines(parts.grid)},${parts.grid}`,
    backColour: `${aUserColors.join(',')}|UserColors|${aChartColors[0]}`,
    boxColour: aChartColors[1],
    gallery: effects[EFFECT.gallery]?.split('#')[0],
    style: `${effects[EFFECT.axesStyle] ?? ''}@${effects[EFFECT.OnlyChart] ?? ''}`,
    pie: parts.pie.replaceAll('_', '*'),
    [EFFECT.objPyramid]: withTooltipAside(effects[EFFECT.objPyramid] ?? '', chart.renderTo),
    template: `${effects[EFFECT.colorTemplate] ?? ''}.${effects[EFFECT.Border] ?? ''}`,
  });
  return wizardSections.write({
    general: wizardTitles.write({ top, right, bottom, left }) + general,
    series: writeSeries(effects[EFFECT.gallery] ?? '', parts.ser, aSeriesColors, chart),
    axes: parts.axis.split('@').map(writeAxis).join('*'),
    params: `INF|@|${parts.colors}|Colors|`,
  });
}

/** 0 no stack, 1 a stack, 2 one of 100 %; behind "T" where its totals are shown. */
function stackOf(effects: readonly string[]): string {
  const gallery = effects[EFFECT.gallery] ?? '';
  const totals = effects[EFFECT.showTotalStacked];
  if (gallery.indexOf('Stack') <= 0) return '0';
  return `${gallery.indexOf('Stack100') > 0 ? 2 : 1}${Number(totals) > 0 ? `T${totals}` : ''}`;
}

/** Which lines the grid shows: 0 none, 1 lying, 2 upright, 3 both. */
function gridLines(grid: string): number {
  const [colourH = 0, widthH = 0, colourV = 0, widthV = 0] = grid.split(',').map(Number);
  return (colourH > 0 && widthH > 0 ? 1 : 0) + (colourV > 0 && widthV > 0 ? 2 : 0);
}

function withTooltipAside(pyramid: string, chartId: string): string {
  const [before = '', ...behind] = pyramid.split('.rtf.');
  if (behind.length === 0) return pyramid;
  const [template = '', ...others] = behind.join('.rtf.').split('.');
  return `${before}.rtf.${[layAside(template, chartId), ...others].join('.')}`;
}

function writeAxis(axis: string, key: number): string {
  const [font = '', settings = ''] = axis.split('_F_');
  return writeFields(AXIS, settings.split('|'), {
    key: String(key),
    rotation: font.split('|')[4],
    font: `${font}_F_`,
  });
}

function writeSeries(gallery: string, settings: string, seriesColours: readonly string[], chart: oChart): string {
  const entries = settings.split('#S#').map((entry) => entry.split(','));
  const kinds = kindsOf(gallery, chart.bIWasParetto);
  const names = chart.bIWasParetto ? shownNames(chart).slice(0, 1) : shownNames(chart);
  const written = names.map((name, at) => {
    const serie = entries[at] ?? entries[0] ?? [];
    const fields = writeFields(SERIES, serie, {
      key: `S${at}`,
      colour: seriesColours[at] ?? String(chart.aSerColor[at] ?? ''),
      kind: kinds(at, serie[2] ?? ''),
      rotation: serie[0]?.split('|')[4]?.replace('_F_', ''),
      10: '0',
      11: serie[11] ?? '-1',
      13: serie[13] ?? '1Y',
    });
    return `${name}_Name_${fields.replace('_F__', '_F_')}`; // the font ends with its own separator
  });
  return written.join('*SerSEP*');
}

/** The names in the legend, in the order of the definition: what is stacked is drawn from its last series on. */
function shownNames({ Series }: oChart): string[] {
  if (Series.type === 'pie') return Series.oData.slice(0, 1).map(({ name }) => name);
  const placeOf = ({ iSerDesplazaLabel = 0 }: SeriesEntry) => iSerDesplazaLabel;
  const oData = Series.oData.toSorted((one, other) => placeOf(one) - placeOf(other));
  return namesInLegend({ Series: { ...Series, oData } });
}

/** Says the kind of each series in the wizard's words, with its marker. */
function kindsOf(gallery: string, isPareto: boolean): (at: number, marker: string) => string {
  const [main = '', words = ''] = gallery.split('#');
  const kinds = words.split('@');
  const steps = gallery.indexOf('|barIncSettings|') > 0 ? gallery.slice(gallery.indexOf('|')) : '';
  const hidesSmall = main.indexOf('Stack') > 0 && main.indexOf('V') > 0;
  let stack = hidesSmall ? `V${main.split('V')[0]}` : ''; // only the first bars or areas say it
  return (at, marker) => {
    const kind = isPareto ? 'pareto' : (kinds[at] ?? (stack || kinds[0] || ''));
    const [shape = '', size = '3', width, dash = '', last] = marker.split(';');
    const symbol = GetMarkerShape(shape, true);
    if (/^(pareto|line)|^(areaCurve|radar)$/.test(kind)) {
      const line = width === undefined ? [] : [width, dash];
      return [kind, symbol, size, ...line, ...(last === undefined ? [] : [last])].join('@');
    }
    const [word] = /^bar|gantt|area(?!Curve)/.exec(kind) ?? [];
    if (!word) return kind;
    const stacked = word + stack;
    stack = '';
    if (word === 'area') return stacked;
    return `${stacked}${word === 'bar' ? steps.replaceAll('_', '!XWUnders!') : ''}@${symbol}`;
  };
}
