/** From the grid of a table to the data of its chart: columns become series, rows their points. */
import type { cJovrelTableColumn } from '../../table/model/column';
import type { cJovrelTable } from '../../table/model/table';
import { cutDefinition, joinDefinition } from '../definition/sections';
import { serie as serieFormat, series as seriesFormat } from '../definition/series';
import { pageLimit } from '../points/limits';
import { type ChartedColumns, chartedColumns, seriesIdentity, seriesNames } from './chartedColumns';
import { availableRows, type ChartedRow, isCharted, withinMostValues } from './chartedRows';
import { type ChartRequest, type ChartSetting, chartSetting } from './chartSetting';
import type { ChartPacket } from './packet';
import { pointActions } from './pointActions';
import { pointAlarms, pointColours, pointImages } from './pointLooks';
import { pointMasks, seriesMask } from './pointMasks';
import { pointKeys, pointNames, rowKeys } from './pointNames';
import { pointValues } from './pointValues';
import { type SerieData, writeSeriesData } from './seriesData';

interface Contents {
  readonly setting: ChartSetting;
  readonly columns: ChartedColumns;
  readonly named: readonly cJovrelTableColumn[]; // these may be one more, which tells that there are
  readonly available: readonly ChartedRow[]; // also totals that are not charted
  readonly charted: readonly ChartedRow[];
  readonly isCut: boolean; // there are more than charts can show
  readonly rows: readonly ChartedRow[]; // all of them, or the one that was asked for
}

function contentsOf(table: cJovrelTable, request: ChartRequest): Contents {
  const setting = chartSetting(table, request);
  const [points, series] = limits(setting);
  const { values, ...others } = chartedColumns(setting);
  const columns = { ...others, values: values.slice(0, series) };
  const named = values.slice(0, series + 1);
  const available = availableRows(setting);
  const all = available.filter((row) => isCharted(row, setting));
  const shown = withinMostValues(all, named.length, setting);
  const charted = shown.slice(0, points + 1);
  const chosen = all.filter(({ at, isTotal }) => at === request.row && !isTotal);
  const isCut = chosen.length === 0 && shown.length < all.length;
  return { setting, columns, named, available, charted, isCut, rows: chosen.length > 0 ? chosen : charted };
}

/** Of long tables a little more than charts may draw, so that these can say so. Views that show a hierarchy need all. */
function limits({ table, view, isHierarchy }: ChartSetting): [points: number, series: number] {
  const isWhole = isHierarchy && ['Wheel', 'Tree', 'Grafo', 'TreeMap', 'HeatMap'].includes(view);
  if (isWhole || table.Table.nrows <= 500) return [Number.POSITIVE_INFINITY, Number.POSITIVE_INFINITY];
  return [limitWithin('gMAX_POINTS', 10_000), limitWithin('gMAX_SERIES', 1000)];
}

function limitWithin(name: Parameters<typeof pageLimit>[0], most: number): number {
  const limit = pageLimit(name);
  return Number.isFinite(limit) ? Math.min(limit + 1, most) : limit;
}

export function chartPacketOf(table: cJovrelTable, request: ChartRequest = {}): ChartPacket {
  const { setting, columns, named, available, charted, isCut, rows } = contentsOf(table, request);
  const series = rows.length > 0 ? seriesOf(rows, columns, setting, request.drillsIntoCells) : [];
  const identities = columns.values.map(seriesIdentity);
  const names = pointNamesOf(rows, columns, setting);
  // without series, the lists of keys begin with an empty one
  const keysOf = (keys: string[]) => (series.length > 0 || keys.length === 0 ? keys : ['', ...keys]).join('_XWSSep_');
  const keys = keysOf(columns.describing.flatMap(({ nColumn }) => pointKeys(rows, nColumn, table)));
  return {
    srcChartGUI: setting.areSeriesRows ? table.GraphMD : withHiddenSeries(table.GraphMD, columns),
    srcChartData: writeSeriesData(series),
    srcSerieID: named.map(seriesIdentity).join('@XWSep@'),
    srcChartDataKey: series.length > 0 ? identities.join('&XWSSep&') : '',
    srcChartDataDesc: series.map(({ name }) => name).join('&XWSSep&'),
    ...(names && { srcPoints: names.join('_XWSSep_') }),
    srcPointsID: keys,
    srcPointsIDKey: keys,
    srcPointsIDRow: names ? keysOf(rowKeys(rows, table)) : '',
    srcTooltipFmtAll: columns.values.flatMap((column) => pointMasks(charted, column, table)).join('_XWSSep_'),
    srcProps: JSON.stringify(pointAlarms(rows, columns.values)),
    srcCrono: Number(Boolean(table.bIndRows)),
    srcParam: setting.view === 'Venn' ? totalActions(available, columns, table).join('_XWSep_') : '',
    bVisibility: Number(table.filled.bHaveColVisibility),
    srcColID: named.map(({ nId }) => nId).join('@'),
    bRead: 0,
    ...(isCut && { isCut }),
  };
}

function seriesOf(
  rows: readonly ChartedRow[],
  columns: ChartedColumns,
  setting: ChartSetting,
  drillsIntoCells = false,
): SerieData[] {
  const actionsOf = pointActions(rows, columns, setting, drillsIntoCells);
  const names = seriesNames(columns.values, setting);
  return columns.values.map((column, at) => {
    const points = pointValues(rows, column, setting);
    return {
      name: names[at] ?? '',
      format: seriesMask(column, setting.table),
      dataTooltip: points.map(({ shown }) => shown),
      dataFormat: points.map(({ mask }) => mask),
      dataFormatOper: points.map(() => ''),
      dataRC: rows.map(({ at }) => `${at},${column.nColumn}`),
      dataOnClick: withoutEnds(actionsOf(column)),
      dataValues: points.map(({ value }) => value),
      dataAlarmColor: pointColours(rows, column, setting),
      dataAlarmImages: pointImages(rows, column),
    };
  });
}

/** The list has no blanks around it. */
function withoutEnds(actions: readonly string[]): string[] {
  return actions.map((action, at) => {
    const begun = at === 0 ? action.trimStart() : action;
    return at === actions.length - 1 ? begun.trimEnd() : begun;
  });
}

/** Several columns name a point together. None: the points have no names. */
function pointNamesOf(
  rows: readonly ChartedRow[],
  { describing }: ChartedColumns,
  setting: ChartSetting,
): string[] | undefined {
  const [first, ...others] = describing.map(({ nColumn }, index) => pointNames(rows, nColumn, index === 0, setting));
  return first?.map((name, at) => [name, ...others.map((names) => names[at])].join('_DSep_'));
}

/** Series whose columns the user has hidden or shown are so in the chart, whatever its definition says. */
function withHiddenSeries(definition: string, { values }: ChartedColumns): string {
  if (values.every(({ bHiddenChart }) => bHiddenChart === undefined)) return definition;
  const [parts, rest] = cutDefinition(definition);
  const known = seriesFormat.read(parts.ser);
  const [first = serieFormat.read(undefined)] = known;
  const shown = values.map(({ bHiddenChart }, at) => {
    const own = known[at] ?? first; // series that the definition doesn't know look like the first
    return bHiddenChart === undefined ? own : { ...own, visible: bHiddenChart ? '0' : '1' };
  });
  return joinDefinition({ ...parts, ser: seriesFormat.write([...shown, ...known.slice(shown.length)]) }, rest);
}

/** What clicks on the totals do. */
function totalActions(rows: readonly ChartedRow[], { values }: ChartedColumns, table: cJovrelTable): string[] {
  const totals = rows.filter(({ isTotal }) => isTotal);
  return values.flatMap(({ nColumn }) => totals.map(({ at }) => table._get_cell_eas(at, nColumn) ?? ''));
}

/** For who only asks what there is to chart. */
export interface ChartNames {
  aSeries: string[];
  aSerFmt: string[];
  aSeriesID: string[];
  aPuntos: string[];
  aPuntosID: string[];
  aPuntosIDRow: string[];
}

export function chartNames(table: cJovrelTable, request: ChartRequest): ChartNames {
  const { setting, columns, rows } = contentsOf(table, request);
  const { describing, values } = columns;
  const [first] = describing;
  return {
    aSeries: seriesNames(values, setting),
    aSerFmt: values.map((column) => seriesMask(column, table)),
    aSeriesID: values.map(seriesIdentity),
    aPuntos: first ? pointNames(rows, first.nColumn, true, setting) : ['No Data'],
    aPuntosID: describing.flatMap(({ nColumn }) => pointKeys(rows, nColumn, table)),
    aPuntosIDRow: rowKeys(rows, table).map((key) => key.replaceAll('\t', '_XWSep_')),
  };
}
