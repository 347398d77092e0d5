/** What series that lie on each other have in common. A group is the text that they are stacked by, such as "1Y". */
import type { DrawnChart } from '../../../surroundings/drawing/surface';
import { plottedValue, type SeriesEntry } from '../model/series';
import type { FontStyle } from '../model/textLook';

/** Pages' own records call the group `stackGpo`. */
type Stacked = Partial<SeriesEntry> & { stackGpo?: string; rotation?: number | string };

/** The model of a chart, or the chart as it is drawn. */
interface Charted {
  readonly type?: string;
  readonly Series?: { readonly oData: readonly Stacked[] };
  readonly spec?: DrawnChart['spec'];
}

const BARS = /^(column|bar)$/;
const BARS_AND_AREAS = /^(column|bar)$|area/;

function allSeriesOf({ Series, spec }: Charted): readonly Stacked[] {
  return Series?.oData ?? spec?.model?.Series.oData ?? [];
}

function seriesOf(group: string, chart: Charted, kinds = /./): Stacked[] {
  return allSeriesOf(chart).filter(
    ({ stackGpo, stack, type }) => (stackGpo ?? stack) === group && kinds.test(type ?? ''),
  );
}

/** The look of the group's labels, in a drawn chart. */
export function getFirstSerie_ForStackGpo(group: string, { series }: DrawnChart): FontStyle | undefined {
  if (group === '') return undefined;
  return series.find(({ kind, spec }) => spec.stack === group && BARS_AND_AREAS.test(kind))?.spec.dataLabels?.style;
}

/** How far the group's labels are turned, in degrees. */
export function getFirstSerieRotation_ForStackGpo(group: string, chart: Charted): number {
  if (group === '') return 0;
  return firstTurn(seriesOf(group, chart, BARS_AND_AREAS).map(({ dataLabels }) => dataLabels?.rotation));
}

/** The sum of the group's bars at a category. */
export function totalizaForThisStackGroup(group: string, chart: Charted, point: number): number {
  const values = seriesOf(group, chart, BARS).map(({ data }) => plottedValue([data].flat()[point]));
  return values.reduce<number>((sum, value) => sum + Number(value), 0);
}

/** How far the first turned series is turned: of "allGroups", or of "allTypes", when these are asked for. */
export function thisStackGroupHasRotation(group: string, chart: Charted, _point?: number, kinds?: string): number {
  const wanted = kinds === 'allTypes' ? undefined : BARS;
  const series =
    group === 'allGroups'
      ? allSeriesOf(chart).filter(({ type }) => !wanted || wanted.test(type ?? ''))
      : seriesOf(group, chart, wanted);
  return firstTurn(series.map(({ rotation, dataLabels }) => rotation ?? dataLabels?.rotation));
}

export function getStackGroupGallery(group: string, chart: Charted): string | undefined {
  return seriesOf(group, chart)[0]?.type ?? chart.type;
}

export function thisChartHasThisGallery(chart: Charted, kind: string): boolean {
  return allSeriesOf(chart).some(({ type }) => type === kind);
}

function firstTurn(rotations: readonly (number | string | undefined)[]): number {
  return Number(rotations.find((rotation) => Number(rotation)) ?? 0);
}
