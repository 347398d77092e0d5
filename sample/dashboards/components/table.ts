import * as codes from '../../../src/webclient/table/model/codes';
import { canBeDivided, type Dimension, dimensionWith, type Indicator, sales } from '../../business/cube';
import { endsOf, formatOf, nameOf, periodAt, startOf } from '../../business/periods';
import { translated } from '../../server/language';
import { chartDefinition } from '../chartLook';
import { barPicture } from '../columnEditing';
import { type ColumnPeriods, hasOwnPeriod, periodsOfColumn } from '../columnPeriods';
import type { Component } from '../dashboard';
import { type PanelDescription, panelMetadata, panelSettings, type Rule, rulesOfColumn } from '../filterPanels';
import { monthsShown, type PeriodRange, rangeSettings, spanOf } from '../periodRange';
import {
  type ColumnExtra,
  type ColumnSettings,
  type TableSettings,
  tableDefinition,
  tableExtra,
} from '../tableDefinition';
import type { View } from '../view';
import { cellToFill } from './cellToFill';
import { drillLevels, keysOf } from './drillLevels';
import { tableButtons } from './tableButtons';
import { commonSettings, type TablePlace, tableComponent } from './tableComponent';

const DIMENSION = 4;
const INDICATOR = 1;
const CALCULATED = 6;

/** An indicator, and how its column shows it. */
export interface ShownIndicator extends Indicator {
  column?: ColumnSettings;
  /** By which people choose rows. */
  rules?: readonly Rule[];
}

export interface Calculation {
  name: string;
  formula: string;
  format: string;
  column?: ColumnSettings;
}

interface TableDescription extends TablePlace {
  dimensions: readonly Dimension[];
  indicators: readonly ShownIndicator[];
  /** Columns behind them, worked out from the others and from variables: "{(2) Amount} / [amount]". */
  calculations?: readonly Calculation[];
  /** So many months have columns of their own. */
  months?: number;
  /** They go back from the chosen one, behind their total: what counts is in sight on narrow screens too. */
  newestFirst?: boolean;
  /** Of columns with numbers, in pixels. */
  minWidth?: number;
  /** Columns may set the month against so many before it. */
  comparedMonths?: number;
  /** The last dimension's members open this dashboard, filtered by their row. */
  rowsLeadTo?: number;
  /** A click elsewhere puts one of these in the place of the first dimension or indicator. */
  exchanges?: { dimensions: readonly Dimension[]; indicators: readonly Indicator[] };
  panels?: PanelDescription;
  settings?: TableSettings;
}

interface Column {
  id: number;
  dimension?: Dimension;
  indicator?: ShownIndicator;
  calculation?: Calculation;
}

/** A table of members and numbers, which the client fills and paints from the data that its columns ask for. */
export function table(description: TableDescription): Component {
  const {
    number,
    dimensions,
    indicators,
    calculations = [],
    months,
    newestFirst,
    exchanges,
    panels = {},
    settings,
    chart,
  } = description;
  const columns: Column[] = [
    ...dimensions.map((dimension) => ({ dimension })),
    ...indicators.map((indicator) => ({ indicator })),
    ...calculations.map((calculation) => ({ calculation })),
  ].map((column, index) => ({ id: index + 1, ...column }));
  const chosen = (view: View, table: TableSettings = {}) => {
    const [ofTable, { months: count }] = withPivots(view, table, description);
    return {
      ...rangeSettings(ofTable, monthsShown(ofTable, count)),
      ...(newestFirst && goingBack(monthsShown(view, months))),
      sFilter: view.filter,
      sLevels: view.levels,
      ...(view.operand !== undefined && { nOperandKey: view.operand }),
      ...(view.divisor !== undefined && { nDivisor: view.divisor }),
    };
  };
  const pivots = months ? { sPivots: '-1', bPivoteTable: true } : { bFreezeDims: false };

  return tableComponent(description, {
    chosen: (view, _, table) => chosen(view, table),
    definition: (view) =>
      tableDefinition(
        {
          ...commonSettings(view, description),
          ...pivots,
          ...panelSettings(panels),
          ...settings,
          ...(settings?.sTotalTitle && { sTotalTitle: translated(settings.sTotalTitle, view.language) }),
          ...chosen(view),
          ...(view.dashboard.isOnPhone && { paddingCell: 3 }), // leaves room for another column
        },
        columns.map((column) => columnSettings(column, description, view)),
        [],
        chart && chartDefinition({ turnsNames: chart.kind === 'barSide' && !chart.numbers, ...chart }),
      ),
    extra: (view, shown, _, table) => extraInformation(...withPivots(view, table, description), shown),
    cells(view, shown, table) {
      const [ofTable, { months }] = withPivots(view, table, description);
      return cellsOf(`TD${number}`, shown, pivotsIn(table.sPivots), exchanges).map(({ column, ...cell }) => {
        const { asked } = periodsByDate(ofTable, column, months);
        const settings = { range: asked, hasOwnPeriod: hasOwnPeriod(column), operand: table.nOperandKey };
        return cellToFill(filteredFor(column, view), { ...cell, ...settings });
      });
    },
    metadata: ({ period, date, filter, language }, shown) => ({
      2: 0, // row subtotals
      28: `|||${shown.find(({ nType }) => nType === INDICATOR)?.sFilter ?? ''}`,
      37: shown.map(({ nId }) => nId),
      38: period.key,
      39: formatOf(period),
      43: months ? 1 : 0, // pivots
      ...(settings?.nZoomStep && { 80: 1, 81: settings.nZoomStep }), // a slider over its rows
      44: sales.key,
      48: 0, // period column
      55: shown.flatMap((column) => dimensionOf(column)?.key ?? []).join(),
      56: shown.filter(({ nType }) => nType === DIMENSION).length,
      57: shown.filter(({ nType }) => nType === INDICATOR).length,
      ...panelMetadata(panels, language),
      ...(settings?.bCapturable && { 28: `|||${filter}`, 59: date }),
    }),
  });
}

/** Where an author has given periods columns of their own, the table shows these, whatever the dashboard's period is. */
function withPivots(view: View, table: TableSettings, description: TableDescription): [View, TableDescription] {
  const dates = table.sPivotDates?.split(';') ?? [];
  const last = dates.at(-1);
  if (!last) return [view, description];
  return [
    { ...view, period: periodAt(table.nPeriodKey ?? 0, last) },
    { ...description, months: dates.length },
  ];
}

function goingBack({ dates }: PeriodRange): TableSettings {
  return { bPivDateDesc: true, sPivOrderKeys: dates.split(',').reverse().join('_XWSep_') };
}

/** The cells that bring a table's data: as it is, and as it will be when it shows something else. */
/** The dimensions whose members make columns; none where periods do. */
function pivotsIn(keys = ''): Dimension[] {
  return keys.split(',').flatMap((key) => dimensionWith(Number(key)) ?? []);
}

function cellsOf(
  tableId: string,
  shown: readonly ColumnSettings[],
  pivots: readonly Dimension[],
  exchanges: TableDescription['exchanges'],
) {
  const rows = [...shown.flatMap((column) => dimensionOf(column) ?? []), ...pivots];
  const { dimensions = [], indicators = [] } = exchanges ?? {};
  const tables = [
    { id: tableId, rows },
    ...dimensions.map((dimension) => ({
      id: `${tableId}_${sales.key}_${dimension.key}_0`,
      rows: [dimension, ...rows.slice(1)],
    })),
  ];
  const [first] = shown.flatMap((column) => indicatorOf(column) ?? []);
  return tables.flatMap(({ id, rows }) =>
    shown.flatMap((column) => {
      const indicator = indicatorOf(column);
      if (!indicator) return [];
      const others = indicator === first ? indicators : [];
      const name = `${id}Col${column.nId}`;
      return [
        { id: name, column, indicator, rows },
        ...others.map((other) => ({ id: `${name}_${other.key}`, column, indicator: other, rows })),
      ];
    }),
  );
}

/** A mask on a dimension would turn its keys into dates, so only indicators have one. */
function columnSettings(
  { id, dimension, indicator, calculation }: Column,
  { minWidth, dimensions, rowsLeadTo, newestFirst }: TableDescription,
  { language }: View,
): ColumnSettings {
  if (calculation) {
    const { name, formula, format, column } = calculation;
    const settings = { nId: id, nType: CALCULATED, sName: name, sFormula: formula, sFormat: format };
    return { ...settings, ColMinWidth: minWidth, ...column };
  }
  if (indicator) {
    const { key, name, format, column, rules } = indicator;
    const settings = { nId: id, nType: INDICATOR, nKey: key, sName: name, sFormat: format, ColMinWidth: minWidth };
    return {
      ...settings,
      bShowTotalPivoteLeft: newestFirst,
      ...(rules && { sVisibilities: rulesOfColumn(rules, language) }),
      ...column,
    };
  }
  const nStage = dimension === dimensions.at(-1) ? rowsLeadTo : undefined;
  return { nId: id, nType: DIMENSION, nKey: dimension?.key, sName: dimension?.name, nStage };
}

function extraInformation(
  view: View,
  { number, top, months, settings, chart }: TableDescription,
  columns: readonly ColumnSettings[],
) {
  const { period, language } = view;
  const range = monthsShown(view, months);
  const periodTitle = settings?.bShowPeriodTitle === false ? '' : nameOf(period, language.texts);
  const titleOfColumns = months ? '' : periodTitle; // each month stands in a head of its own
  const dates = { dFechaIni: startOf(range.first), dFechaFin: startOf(range.last) };
  const dimensions = columns.flatMap((column) => dimensionOf(column) ?? []);
  const columnExtra = (column: ColumnSettings, nColumn: number): ColumnExtra => {
    const indicator = indicatorOf(column);
    const { shown, compared } = periodsByDate(view, column, months);
    return {
      dFechaIni: startOf(shown.first),
      dFechaFin: startOf(shown.last),
      periodTitle: hasOwnPeriod(column) ? spanOf(shown, language.texts) : titleOfColumns,
      nColumn,
      nGroup: 1,
      bMustFillAlone: Boolean(column.sFilter || column.sNoFilterDims),
      TempPK: period.key,
      TempFI: startOf(shown.first),
      TempFF: startOf(shown.last),
      TempAllPeriods: shown.dates,
      ...comparedPeriods(compared.map(startOf)),
      indicatorName: indicator?.name,
      indicatorFormat: indicator?.format,
      indicatorCubeKey: indicator && sales.key,
      is_divisor: indicator !== undefined && canBeDivided(indicator),
      sFormat: column.sFormat,
      urlImgAdvance: barPicture(column.sMDAdvancedPos),
      urlImgAdvanceNeg: barPicture(column.sMDAdvancedNeg),
      ...(needsTarget(column) && { target_alarm_key: targetAlarmOf(indicator) }),
      ...(indicator && settings?.bCellDrillDown && { drillLevels: drillLevels(dimensions) }),
    };
  };
  const pivoted = months ? { PivAllPeriods: range.dates } : {};
  return tableExtra(
    {
      ...dates,
      ...pivoted,
      periodTitle,
      sPerFormat: formatOf(period),
      OnClick: tableButtons(`TD${number}`, view, settings?.bCapturable ? 'typed' : 'analysis'),
      nTop: top,
      bEditionMode: false,
      bChart: Boolean(chart),
      ...(settings?.bCellDrillDown && { sMenuKeys: keysOf(sales.dimensions).join() }),
    },
    new Map(columns.map((column, index) => [Number(column.nId), columnExtra(column, index)])),
  );
}

function needsTarget({ nMask }: ColumnSettings): boolean {
  return nMask === codes.NFM_Gauge || nMask === codes.NFM_Target;
}

/** Gauges go up to what sets it off. */
function targetAlarmOf(indicator: Indicator | undefined): number | undefined {
  return indicator?.alarms.find(({ target, operator }) => target === 'target' && operator === '>=')?.key;
}

/** The client finds earlier values by their date. What several periods add up to has none, and is set against nothing. */
function periodsByDate(...column: Parameters<typeof periodsOfColumn>): ColumnPeriods {
  const periods = periodsOfColumn(...column);
  const areFound = periods.compared.every((each) => new Set(endsOf(each)).size === 1);
  return areFound ? periods : { ...periods, compared: [], asked: periods.shown };
}

function comparedPeriods(dates: readonly string[]): ColumnExtra {
  return dates.length > 0 ? { TempCompFI: dates[0], TempCompFF: dates.at(-1), TempCompAllPeriods: dates.join() } : {};
}

/** A column may have a filter of its own, such as the row that somebody drilled into, and leave out others. */
function filteredFor({ sFilter = '', sNoFilterDims = '' }: ColumnSettings, view: View): View {
  const left = sNoFilterDims.split(',');
  const choices = view.choices.filter(({ dimension, filter }) => filter && !left.includes(String(dimension.key)));
  const dimensions = sales.dimensions.filter(({ fullName }) => sFilter.includes(fullName));
  return {
    ...view,
    filter: [...choices.map(({ filter }) => filter), sFilter].filter(Boolean).join(' AND '),
    levels: [...choices.map(({ dimension }) => dimension.key), ...keysOf(dimensions)].join(),
  };
}

function dimensionOf({ nType, nKey }: ColumnSettings): Dimension | undefined {
  return nType === DIMENSION ? dimensionWith(Number(nKey)) : undefined;
}

function indicatorOf({ nType, nKey }: ColumnSettings): Indicator | undefined {
  return nType === INDICATOR ? sales.indicators.find(({ key }) => key === nKey) : undefined;
}
