/** Members of dimensions, or periods, that make columns: for each one, a copy of each column with values. */
import { NFColTotal, NFT_Calculated, NFT_Indicator, TOTAL_MARK } from '../../../src/webclient/table/model/codes';
import { dimensionWith, type Indicator, indicatorWith, type Member } from '../../business/cube';
import { nameOf, periodAt } from '../../business/periods';
import { ask, askWithTotals, type Question, type Result } from '../../business/query';
import type { ColumnExtra, DefinedColumn, TableSettings } from '../../dashboards/tableDefinition';
import type { Language } from '../../server/language';
import { totalIn } from './totals';

export interface PivotColumn {
  column: DefinedColumn;
  extra: ColumnExtra;
  /** One for each row, and behind them the total. */
  values: readonly number[];
  /** Of an indicator; its alarms look at the other measures of each row, too. */
  indicator: Indicator | undefined;
  totals: readonly (Result['totals'] | undefined)[];
}

/** What a group of columns shows. */
interface Group {
  key: string;
  name: string;
  /** By the members of the row. */
  results: ReadonlyMap<string, Result>;
}

/** What stands for them among the dimensions that make columns. */
export const PERIODS = '-1';

export function pivotColumns(
  columns: readonly DefinedColumn[],
  table: TableSettings,
  question: Question,
  shown: readonly Result[],
  language: Language,
): PivotColumn[] {
  const groups = table.sPivots === PERIODS ? periodGroups(table, question, language) : memberGroups(table, question);
  const rows = [...shown.map(({ members }) => keyOf(members)), ''];
  return groups.flatMap(({ key, name, results }) =>
    columns.flatMap((column) => {
      const { nId, nKey, nType, bCalcPiv } = column.settings;
      const indicator = nType === NFT_Indicator ? indicatorWith(Number(nKey)) : undefined;
      if (!indicator && (nType !== NFT_Calculated || bCalcPiv)) return [];
      const values = rows.map((row) => (indicator && results.get(row)?.totals[indicator.measure]) ?? 0); // the client calculates
      const details = values.filter((_, place) => shown[place]?.members.length === question.dimensions.length);
      return {
        column: column.with({ nId: `${nId}\t${key}` }),
        extra: { nOriginalId: Number(nId), sPivotKey: key, pivotDescriptions: name },
        ...{ indicator, totals: rows.map((row) => results.get(row)?.totals) },
        values: values.with(-1, totalIn(column.settings, details, values.at(-1) ?? 0)),
      };
    }),
  );
}

function memberGroups({ sPivots = '', sPivOrderDescs = '' }: TableSettings, question: Question): Group[] {
  const pivots = sPivots.split(',').flatMap((key) => dimensionWith(Number(key)) ?? []);
  if (pivots.length === 0) return [];
  const groups = new Map<string, Group & { results: Map<string, Result> }>();
  for (const rows of [[], ...question.dimensions.map((_, index) => question.dimensions.slice(0, index + 1))]) {
    // first all members, in their order
    for (const result of ask({ ...question, dimensions: [...rows, ...pivots] })) {
      const across = result.members.slice(rows.length);
      const [key, name] = [across.map((member) => member.key).join('\t'), across.map((member) => member.name)];
      const group = groups.get(key) ?? { key, name: name.join('_XWPD_'), results: new Map() };
      groups.set(key, group);
      group.results.set(keyOf(result.members.slice(0, rows.length)), result);
    }
  }
  const inOrder = orderOfNames(sPivOrderDescs);
  const namesOf = ({ name }: Group) => name.split('_XWPD_');
  const sorted = [...groups.values()].sort((one, other) => inOrder(namesOf(one), namesOf(other)));
  return [...sorted, { key: NFColTotal, name: TOTAL_MARK, results: resultsByRow(question) }];
}

/** People may have put the members of each dimension in order. */
export function orderOfNames(saved: string): (one: readonly string[], other: readonly string[]) => number {
  if (!saved) return () => 0;
  const levels = saved.split('_XWSepD_').map((names) => names.split('_XWSep_'));
  const placesOf = (names: readonly string[]) => names.map((name, level) => levels[level]?.indexOf(name) ?? -1);
  return (one, other) => {
    const [places, others] = [placesOf(one), placesOf(other)];
    return places.map((place, level) => place - (others[level] ?? 0)).find((difference) => difference !== 0) ?? 0;
  };
}

function periodGroups(table: TableSettings, question: Question, { texts }: Language): Group[] {
  return pivotDates(table).map((date) => {
    const period = periodAt(table.nPeriodKey ?? 0, date);
    return { key: date, name: nameOf(period, texts), results: resultsByRow({ ...question, periods: [period] }) };
  });
}

export function pivotDates({ oFI = '', sPivotDates = '', bPivDateDesc }: TableSettings): string[] {
  const dates = [...new Set([oFI, ...sPivotDates.split(';')])].filter(Boolean).sort();
  return bPivDateDesc ? dates.reverse() : dates;
}

function resultsByRow(question: Question): Map<string, Result> {
  return new Map(askWithTotals(question).map((result) => [keyOf(result.members), result]));
}

function keyOf(members: readonly Member[]): string {
  return members.map(({ key }) => key).join();
}
