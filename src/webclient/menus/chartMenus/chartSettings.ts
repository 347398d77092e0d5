/** What the menus of a chart tell of it: they read the text with which the chart wizard opens. */
import { GetElementWithId } from '../../common/elements';

export interface ChartSettings {
  series: readonly SerieSettings[];
  /** Those of the values, on the left and on the right, and that of the categories. */
  axes: Readonly<Record<AxisName, AxisSettings>>;
  /** Which lines show, then `lines`. */
  grid: string;
  /** How they show: colour, width, colour and width of lying and of upright ones, and more. */
  lines: string;
  /** The word of the chart as a whole. */
  kind: string;
  /** What dragging over the chart does, or how much it is enlarged. */
  zoom: string;
}

interface SerieSettings {
  name: string;
  kind: string;
  hasLabels: boolean;
  axis: string;
}

export const AXES = ['Y', 'Y2', 'X'] as const;
type AxisName = (typeof AXES)[number];

interface AxisSettings {
  isVisible: boolean;
  hasOwnMinimum: boolean;
  hasOwnMaximum: boolean;
}

/** Empty where the page has none under that id. */
export function settingsTextOf(chartId: string): string {
  return GetElementWithId(`CHART_${chartId}_MDWzd`)?.textContent?.replaceAll('?AMP?', '&') ?? '';
}

export function readChartSettings(text: string): ChartSettings {
  const { general, series, axes } = settingsParts(text);
  const fields = (general.split('_TitIzq_')[1] ?? '').split('_');
  const grid = fields[2] ?? '';
  const [left = '', right = '', bottom = ''] = axes.split('*');
  return {
    series: series.map(readSerie),
    axes: { Y: readAxis(left), Y2: readAxis(right), X: readAxis(bottom) },
    grid,
    lines: grid.split(',').slice(1).join(),
    kind: fields[21] ?? '',
    zoom: fields[29] ?? '',
  };
}

/** What is about the whole chart, a text for each series, and the axes. */
export function settingsParts(text: string): { general: string; series: string[]; axes: string } {
  const [general = '', series = '', axes = ''] = text.split(/\|GENERAL\||\|SERIES\||\|EJES\|/);
  return { general, series: series === '' ? [] : series.split('*SerSEP*'), axes };
}

/** The name of a series, and its settings by their places. */
export function serieParts(text: string): [name: string, fields: string[]] {
  const [name = '', settings = ''] = text.split('_Name_');
  return [name, settings.split('_')];
}

/** What the settings of a series have it drawn as. */
export function kindIn(fields: readonly string[]): string {
  const [kind = ''] = (fields[4] ?? '').split('@', 1); // a marker may follow
  return kind;
}

function readSerie(text: string): SerieSettings {
  const [name, fields] = serieParts(text);
  return { name, kind: kindIn(fields), hasLabels: fields[8] === '1', axis: fields[10] ?? '' };
}

function readAxis(text: string): AxisSettings {
  const fields = text.split('_');
  const isOn = (place: number) => Boolean(Number.parseInt(fields[place] ?? '', 10));
  return { isVisible: isOn(2), hasOwnMinimum: isOn(4), hasOwnMaximum: isOn(5) };
}
