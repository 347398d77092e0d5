/*
 * Turns a description into row and column settings, and gives tableComponent callbacks that derive
 * the definition, extra information, cells and metadata from them. A single column holds all the
 * values: it is marked bPivoteDate and spreads over the months. Apart from the definition, the
 * callbacks take the range from the columns they are handed, and cells and extra information also
 * go by the rows they are handed, so that requests match what is shown.
 */
import { canBeDivided, type Dimension, dimensionWith, type Indicator, indicatorWith, sales } from '../../business/cube';
import { formatOf, nameOf, periodAt, startOf } from '../../business/periods';
import { chartDefinition } from '../chartLook';
import type { Component } from '../dashboard';
import { monthsShown, type PeriodRange, rangeSettings } from '../periodRange';
import {
  type ColumnExtra,
  type ColumnSettings,
  type RowSettings,
  type TableSettings,
  tableDefinition,
  tableExtra,
} from '../tableDefinition';
import type { View } from '../view';
import { cellToFill } from './cellToFill';
import { drillLevels } from './drillLevels';
import { tableButtons } from './tableButtons';
import { commonSettings, type TablePlace, tableComponent } from './tableComponent';

const INDICATOR = 1;
const DIMENSION = 4;
const CALCULATED = 6;
const ROW_NAMES = 9;
/** Numbers of tables that show periods in a fixed order begin behind this one. */
const LAST_PIVOT_TABLE = 100;

/** Their numbers count from 1. */
interface Description extends TablePlace {
  months: number;
  /** They go back from the chosen one. */
  newestFirst?: boolean;
  indicators: readonly Indicator[];
  /** Its members stand below the first indicator. */
  members?: Dimension;
  /** Further rows, worked out from those of the indicators: "{(1) Amount}-{(2) Cost}". */
  calculations?: readonly { name: string; formula: string; format: string }[];
  settings?: TableSettings;
  /** A slider below the chart chooses from so many months. */
  monthsToChoose?: number;
}

/** A table with a row for each indicator and a column for each month. */
export function chronologicalTable(description: Description): Component {
  const { months, indicators, members, calculations = [], settings, chart, monthsToChoose } = description;
  // Number 1 becomes 101, so the cells of that table have ids that begin with TD101. The raised
  // number replaces the one in the description wherever it is passed on, which keeps all ids in
  // step.
  const number = LAST_PIVOT_TABLE + description.number;
  // Ids follow the order of this list: two indicators, a calculation and members get 1, 2, 3 and
  // 4. An indicator has to come first, because the row of members names 1 as its parent. Each row
  // is spread over the defaults, so its nLevel of 1 replaces the 0.
  const rows: RowSettings[] = [
    ...indicators.map(({ key, name, format }) => ({ nType: INDICATOR, nKey: key, sName: name, sFormat: format })),
    ...calculations.map(({ name, formula, format }) => {
      return { nType: CALCULATED, sName: name, sFormula: formula, sFormat: format, bCalcBD: false };
    }),
    ...(members ? [{ nType: DIMENSION, nKey: members.key, sName: members.name, nParentId: 1, nLevel: 1 }] : []),
  ].map((row, index) => ({ nId: index + 1, nLevel: 0, nHeight: 28, ...row }));
  const columns: ColumnSettings[] = [
    { nId: 1, nType: ROW_NAMES, sName: 'Sales' },
    {
      nId: 2,
      nType: INDICATOR,
      sName: '@DATE_BEGIN(mmm yyyy)',
      bPivoteDate: true,
      ColMinWidth: 72,
      nPreviousPeriods: months,
    },
  ];
  // The definition calls this without columns and gets the full set. A view without a divisor adds
  // no nDivisor at all.
  const chosen = (view: View, shown: readonly ColumnSettings[] = columns) => ({
    ...rangeSettings(view, rangeOf(view, shown)),
    sFilter: view.filter,
    sLevels: view.levels,
    ...(view.divisor !== undefined && { nDivisor: view.divisor }),
  });

  return tableComponent(
    { ...description, number },
    {
      chosen,
      // Later spreads win: settings can replace the defaults above them, but not the range, filter
      // and levels that the view dictates. Only rows of indicators carry the filter.
      definition: (view) =>
        tableDefinition(
          {
            ...commonSettings(view, description),
            bShowTotal: false,
            bIndRows: 1,
            nTCRowHeight: 23,
            ...settings,
            ...chosen(view),
            ...(view.dashboard.isOnPhone && { paddingCell: 3 }), // three months fit in
          },
          columns,
          rows.map((row) => (row.nType === INDICATOR ? { ...row, sFilter: view.filter } : row)),
          chart && chartDefinition(chart),
        ),
      extra: (view, shown, shownRows) =>
        extraInformation(view, { ...description, number }, rangeOf(view, shown), shownRows),
      // One request for each indicator covers the whole range and brings the members' rows along.
      // Calculated rows ask for nothing. Inside, rows means the dimensions found among the shown
      // rows, not the settings above.
      cells: (view, shown, _, shownRows) => {
        const rows = dimensionsIn(shownRows);
        return indicatorsIn(shownRows).map((indicator) =>
          cellToFill(view, { id: `TD${number}_GR1xw1_${indicator.key}`, indicator, rows, range: rangeOf(view, shown) }),
        );
      },
      // Without monthsToChoose, or with 0, the last spread adds nothing and the slider's entries
      // 71 to 76 are absent.
      metadata: (view, shown) => ({
        37: [1, 2],
        38: view.period.key,
        39: formatOf(view.period),
        43: 0,
        44: sales.key,
        56: 0,
        57: 1,
        ...(monthsToChoose && periodSlider(view, monthsToChoose, rangeOf(view, shown))),
      }),
    },
  );
}

/** Members show that of the row above them. */
function indicatorOf({ nType, nKey, nParentId }: RowSettings, rows: readonly RowSettings[]): Indicator | undefined {
  // A row of members climbs to its parent until it meets an indicator, so parents must not form a
  // circle. Ids are compared as numbers, whether they come as text or not. Calculated rows and
  // rows without a matching parent give undefined.
  if (nType === INDICATOR) return indicatorWith(Number(nKey));
  const above = nType === DIMENSION && rows.find(({ nId }) => Number(nId) === Number(nParentId));
  return above ? indicatorOf(above, rows) : undefined;
}

function indicatorsIn(rows: readonly RowSettings[]): Indicator[] {
  // Both a row of another type and a key without an indicator end as an empty list, which flatMap
  // drops.
  return rows.flatMap(({ nType, nKey }) => (nType === INDICATOR && indicatorWith(Number(nKey))) || []);
}

/** Whose members stand below indicators. */
function dimensionsIn(rows: readonly RowSettings[]): Dimension[] {
  // The set keeps a dimension once, even if it stands below several indicators.
  const keys = new Set(rows.flatMap(({ nType, nKey }) => (nType === DIMENSION ? Number(nKey) : [])));
  return [...keys].flatMap((key) => dimensionWith(key) ?? []);
}

/** The column with values says how many months it makes columns of. */
function rangeOf(view: View, columns: readonly ColumnSettings[]): PeriodRange {
  const { nPreviousPeriods, nMovePeriods } = columns.find(({ bPivoteDate }) => bPivoteDate) ?? {};
  return monthsShown(view, nPreviousPeriods, nMovePeriods);
}

/** What the slider stops at, and which range it shows. */
function periodSlider(view: View, count: number, { first, last }: PeriodRange): Readonly<Record<number, unknown>> {
  // Dates and names are parallel lists, so the order must stay the same in both.
  const dates = monthsShown(view, count).dates.split(',');
  const names = dates.map((date) => nameOf(periodAt(view.period.key, date), view.language.texts));
  return { 71: 1, 72: dates, 73: names, 74: startOf(first), 75: startOf(last), 76: 0 };
}

function extraInformation(
  view: View,
  { number, top, chart, members, newestFirst }: Description,
  range: PeriodRange,
  rows: readonly RowSettings[],
): string {
  const { period, language } = view;
  const dates = { dFechaIni: startOf(range.first), dFechaFin: startOf(range.last) };
  const periodTitle = nameOf(period, language.texts);
  // For January to June with newestFirst, TempFI takes June and TempFF January, while dFechaIni
  // and dFechaFin keep the order of the calendar.
  const values = {
    ...dates,
    nColumn: 1,
    nGroup: 1,
    TempPK: period.key,
    TempFI: newestFirst ? dates.dFechaFin : dates.dFechaIni,
    TempFF: newestFirst ? dates.dFechaIni : dates.dFechaFin,
    TempAllPeriods: range.dates,
    sFormatDate: formatOf(period),
  };
  // The keys 1 and 2 of the first map are the nId values of the two columns, and the second map
  // goes by the nId of each row.
  return tableExtra(
    {
      ...dates,
      periodTitle,
      sPerFormat: formatOf(period),
      OnClick: tableButtons(`TD${number}`, view, 'none'),
      nTop: top,
      bEditionMode: false,
      bChart: Boolean(chart),
    },
    new Map<number, ColumnExtra>([
      [1, { nColumn: 0, nGroup: 1 }],
      [2, values],
    ]),
    new Map(
      rows.map((row) => {
        const indicator = indicatorOf(row, rows);
        // With members there are two levels: at 0 all dimensions are left and none is shown, at 1
        // the members' dimension has moved to the shown ones. For a calculated row this is false,
        // and spreading it adds nothing.
        const drill = row.nType !== CALCULATED && { drillLevels: drillLevels(members ? [members] : []) };
        return [row.nId ?? 0, { nGroup: 1, is_divisor: indicator !== undefined && canBeDivided(indicator), ...drill }];
      }),
    ),
  );
}
