/** The finished rows of an analysis, as the server hands them to the client, and what it tells besides. */
import { escapeMarkup } from '../../../src/webclient/common/markup';
import * as codes from '../../../src/webclient/table/model/codes';
import { canBeDivided, type Dimension, dimensionWith, indicatorWith, sales } from '../../business/cube';
import { endOf, formatOf, nameOf, type Period, periodAt, startOf } from '../../business/periods';
import { ask, askByKeys, keyOf, type Result } from '../../business/query';
import { drillLevels } from '../../dashboards/components/drillLevels';
import {
  type ColumnExtra,
  type ColumnSettings,
  type DefinedColumn,
  definedColumns,
  tableExtra,
  tableIn,
} from '../../dashboards/tableDefinition';
import { tableLook } from '../../dashboards/tableLook';
import { isBrief } from '../../server/brevity';
import type { Language } from '../../server/language';
import { CUBE_TYPE } from '../cubeForms';
import { type Cell, memberCell, textCell, valueCell, withBackground } from './cells';
import { earlierDates, earlierValues } from './earlierPeriods';
import { filterIn, membersIn, questionOf } from './filters';
import { ownDates, resultsOfColumns } from './ownPeriods';
import { askedOnce, pivotColumns } from './pivots';
import { factorOf } from './properties';
import { titleAt, withSubtotals } from './subtotals';
import { shownPeriod } from './words';

export interface Shown {
  /** The header, the details and the total, which stands above or below them. */
  rows: unknown[][];
  totalRow: number;
  extra: string;
  dimensions: readonly Dimension[];
  /** By the ids of the columns that look back. */
  earlier: Record<string, ReturnType<typeof earlierValues>>;
}

const DIMENSION = 4;
const INDICATOR = 1;

export function shownAnalysis(definition: string, language: Language): Shown {
  const table = tableIn(definition);
  const defined = definedColumns(definition);
  const columns = defined.map(({ settings }) => settings);
  const dimensions = columns.flatMap((column) => dimensionOf(column) ?? []);
  const period = shownPeriod(table);
  const filter = filterIn(definition);
  const question = { filter, dimensions };
  const factor = factorOf(table);
  const found = ask({ ...question, periods: [period] });
  const results = withSubtotals(found, { ...question, periods: [period] }, definition);
  const resultOf = resultsOfColumns(columns, period, question);
  const pivoted = pivotColumns(defined, table, period, question, results, language);
  const valueIn = (column: DefinedColumn, value: number, totals: Result['totals'] | undefined) => {
    const shown = { indicator: indicatorOf(column.settings), hasConditionalFormats: column.section('DynProp') !== '' };
    return valueCell(value, { ...shown, totals }, table, language);
  };
  const acrossPivots = (row: number) =>
    pivoted.map(({ column, values, totals }) => valueIn(column, factor * (values[row] ?? 0), totals[row]));
  const shownValue = (column: ColumnSettings, result: Result | undefined) => {
    return factor * (resultOf(column, result)?.totals[indicatorOf(column)?.measure ?? 'amount'] ?? 0);
  };
  const details = results.map((result, place) => {
    const keys = result.members.map(({ key }) => key);
    const names = result.members.map(({ name }) => name);
    const cells = defined.map((column) => {
      const { settings } = column;
      if (describesRows(settings)) return nameCell(settings, result, dimensions);
      return valueIn(column, shownValue(settings, result), resultOf(settings, result)?.totals);
    });
    const descriptor = [keys.length, ...keys].join('_XWSep_');
    const isSubtotal = keys.length < dimensions.length;
    const level = isSubtotal ? keys.length : columns.filter(describesRows).length;
    const background = isSubtotal ? 'Subtotal.BackColor' : undefined;
    return row(level, descriptor, names.join(', '), [...cells, ...acrossPivots(place)], background);
  });
  const [all] = ask({ filter, dimensions: [], periods: [period] });
  const totals = defined.map((column, place) => {
    const { settings } = column;
    if (describesRows(settings)) return textCell(place === 0 ? 'Total' : '');
    return valueIn(column, shownValue(settings, all), resultOf(settings, all)?.totals);
  });
  const total = row(0, '0', 'Total', [...totals, ...acrossPivots(results.length)], 'Total.BackColor');
  const heads = [...columns, ...pivoted.map(({ column }) => column.settings)];
  const header = row(
    ...([-1, '', ''] as const),
    heads.map(() => textCell('')), // the client names them
  );
  const dFechaIni = startOf(period);
  const dFechaFin = endOf(period);
  const dates = [...new Set([dFechaIni, dFechaFin].map((date) => nameOf(periodAt(period.key, date), language.texts)))];
  const name = [dates.join(' – '), ...membersIn(filter, language)].join(', ');
  const extras = columns.map((column, nColumn) => {
    const indicator = indicatorOf(column);
    const dates = { dFechaIni, dFechaFin, TempPK: period.key, TempFI: dFechaIni, TempFF: dFechaIni };
    const common = { ...dates, nColumn, sFormat: column.sFormat };
    const own = indicator && {
      indicatorName: indicator.name,
      indicatorFormat: indicator.format,
      sFormat: column.sFormat || (isBrief() ? '' : indicator.format),
      ...(!isBrief() && { nTotal: shownValue(column, all) }),
      indicatorCubeKey: sales.key,
      is_divisor: canBeDivided(indicator),
      drillLevels: drillLevels(dimensions),
    };
    return [
      Number(column.nId),
      { ...common, ...own, ...earlierDates(column, period), ...ownDates(column, period, language) },
    ] as const;
  });
  const extraOf = new Map(extras);
  const made = pivoted.map(({ column, extra, values }, place): [DefinedColumn, ColumnExtra] => {
    const source = extraOf.get(extra.nOriginalId ?? -1);
    return [column, { ...source, ...extra, nColumn: columns.length + place, nTotal: factor * (values.at(-1) ?? 0) }];
  });
  const extra = tableExtra(
    {
      dFechaIni,
      dFechaFin,
      sPerFormat: formatOf(period),
      periodTitle: name,
      bEditionMode: table.bEditionMode ?? false,
      bChart: table.bChart ?? false,
      sFilterDIVEAS: escapeMarkup(name),
      nCubeType: CUBE_TYPE,
    },
    extraOf,
    new Map(),
    made,
  );
  const ofDetails = results.map(({ members }) => keyOf(members));
  const keys = table.bShowRowTotalAbove ? ['', ...ofDetails] : [...ofDetails, ''];
  const resultsIn = askedOnce((each, filter) => askByKeys({ ...question, filter, periods: [each] }));
  const ofTable = columns.map((settings) => {
    const { filter } = questionOf(settings, columns, question);
    return { settings, indicator: indicatorOf(settings), period, resultsIn: (each: Period) => resultsIn(each, filter) };
  });
  const ofPivots = pivoted.map((made) => ({ ...made, settings: made.column.settings }));
  const earlier = [...ofTable, ...ofPivots].flatMap(({ settings, indicator, period, resultsIn }) =>
    indicator ? [[settings.nId, earlierValues(settings, indicator, period, resultsIn, keys, factor)]] : [],
  );
  const below = table.bShowRowTotalAbove ? [total, ...details] : [...details, total];
  const rows = [header, ...(dimensions.length > 0 ? below : details)]; // without members, the only row is the total
  return { rows, totalRow: rows.indexOf(total), extra, dimensions, earlier: Object.fromEntries(earlier) };
}

function dimensionOf({ nType, nKey }: ColumnSettings): Dimension | undefined {
  return nType === DIMENSION ? dimensionWith(Number(nKey)) : undefined;
}

/** Without a dimension, its column stays and has no names. */
function describesRows(column: ColumnSettings): boolean {
  return column.nType === codes.NFT_None || dimensionOf(column) !== undefined;
}

function indicatorOf({ nType, nKey }: ColumnSettings) {
  return nType === INDICATOR ? indicatorWith(Number(nKey)) : undefined;
}

function row(
  level: number,
  descriptor: string,
  description: string,
  cells: readonly Cell[],
  background?: 'Subtotal.BackColor' | 'Total.BackColor',
): unknown[] {
  const behind = ['', '', '', 0, 0, -1];
  const coloured = background ? cells.map((cell) => withBackground(cell, tableLook[background])) : cells;
  return [level, 1, -1, '', descriptor, description, ...behind, coloured];
}

function nameCell(column: ColumnSettings, { members }: Result, dimensions: readonly Dimension[]): Cell {
  const dimension = dimensionOf(column);
  const member = dimension && members[dimensions.indexOf(dimension)];
  return memberCell(member?.name ?? titleAt(dimension, dimensions, members.length), member?.key);
}
