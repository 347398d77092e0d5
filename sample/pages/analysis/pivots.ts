/** Members of dimensions, or periods, that make columns: for each one, a copy of each column with values. */
import { NFColTotal, NFT_Calculated, NFT_Indicator, TOTAL_MARK } from '../../../src/webclient/table/model/codes';
import { type Dimension, dimensionWith, type Indicator, indicatorWith, type Member } from '../../business/cube';
import { nameOf, type Period, periodAt, periodsOf, spanning, startOf } from '../../business/periods';
import { ask, askByKeys, keyOf, type Question, type Result } from '../../business/query';
import type { ColumnExtra, DefinedColumn, TableSettings } from '../../dashboards/tableDefinition';
import type { Language } from '../../server/language';
import { earlierDates } from './earlierPeriods';
import { questionOf } from './filters';
import { ownDates, periodOf } from './ownPeriods';

export interface PivotColumn extends Pick<Group, 'period'> {
  column: DefinedColumn;
  extra: ColumnExtra;
  /** One for each row, and behind them the total. */
  values: readonly number[];
  /** Of an indicator; its alarms look at the other measures of each row, too. */
  indicator: Indicator | undefined;
  totals: readonly (Result['totals'] | undefined)[];
  resultsIn(period: Period): ReadonlyMap<string, Result>;
}

type Inquiry = Omit<Question, 'periods'>;

/** What a group of columns shows. */
interface Group {
  key: string;
  name: string;
  /** Of columns that have none of their own. */
  period: Period;
  /** By the members of the row. Some columns have a filter of their own. */
  resultsIn(period: Period, filter: string): ReadonlyMap<string, Result>;
}

/** What stands for them among the dimensions that make columns. */
export const PERIODS = '-1';

export function pivotColumns(
  columns: readonly DefinedColumn[],
  table: TableSettings,
  period: Period,
  question: Inquiry,
  shown: readonly Result[],
  language: Language,
): PivotColumn[] {
  const groups =
    table.sPivots === PERIODS ? periodGroups(table, question, language) : memberGroups(table, period, question);
  const rows = [...shown.map(({ members }) => keyOf(members)), ''];
  const all = columns.map(({ settings }) => settings);
  return groups.flatMap(({ key, name, period, ...group }) =>
    columns.flatMap((column) => {
      const { nId, nKey, nType, bCalcPiv } = column.settings;
      const indicator = nType === NFT_Indicator ? indicatorWith(Number(nKey)) : undefined;
      if (!indicator && (nType !== NFT_Calculated || bCalcPiv)) return [];
      const { filter } = questionOf(column.settings, all, question);
      const resultsIn = (each: Period) => group.resultsIn(each, filter);
      const results = resultsIn(periodOf(column.settings, period));
      const values = rows.map((row) => (indicator && results.get(row)?.totals[indicator.measure]) ?? 0); // the client calculates
      const dates = { ...earlierDates(column.settings, period), ...ownDates(column.settings, period, language) };
      return {
        column: column.with({ nId: `${nId}\t${key}` }),
        extra: { ...dates, nOriginalId: Number(nId), sPivotKey: key, pivotDescriptions: name },
        indicator,
        period,
        resultsIn,
        totals: rows.map((row) => results.get(row)?.totals),
        values,
      };
    }),
  );
}

function memberGroups(
  { sPivots = '', sPivOrderDescs = '' }: TableSettings,
  period: Period,
  question: Inquiry,
): Group[] {
  const pivots = sPivots.split(',').flatMap((key) => dimensionWith(Number(key)) ?? []);
  if (pivots.length === 0) return [];
  const across = askedOnce((each, filter) => resultsAcross(pivots, { ...question, filter, periods: [each] }));
  const groups = ask({ ...question, dimensions: pivots, periods: [period] }).map(({ members }): Group => {
    const key = membersKey(members);
    const names = members.map((member) => member.name);
    const resultsIn: Group['resultsIn'] = (each, filter) => across(each, filter).get(key) ?? new Map();
    return { key, name: names.join('_XWPD_'), period, resultsIn };
  });
  const inOrder = orderOfNames(sPivOrderDescs);
  const namesOf = ({ name }: Group) => name.split('_XWPD_');
  const sorted = groups.sort((one, other) => inOrder(namesOf(one), namesOf(other)));
  const resultsIn = askedOnce((each, filter) => askByKeys({ ...question, filter, periods: [each] }));
  return [...sorted, { key: NFColTotal, name: TOTAL_MARK, period, resultsIn }];
}

/** By the members that make columns, and then by those of the row. */
function resultsAcross(pivots: readonly Dimension[], question: Question): Map<string, Map<string, Result>> {
  const groups = new Map<string, Map<string, Result>>();
  for (const depth of [0, ...question.dimensions.map((_, index) => index + 1)]) {
    for (const result of ask({ ...question, dimensions: [...question.dimensions.slice(0, depth), ...pivots] })) {
      const key = membersKey(result.members.slice(depth));
      const results = groups.get(key) ?? new Map<string, Result>();
      groups.set(key, results.set(keyOf(result.members.slice(0, depth)), result));
    }
  }
  return groups;
}

function membersKey(members: readonly Member[]): string {
  return members.map(({ key }) => key).join('\t');
}

/** Several columns show the same. */
export function askedOnce<Answer>(question: (period: Period, filter: string) => Answer): typeof question {
  const answers = new Map<string, Answer>();
  return (period, filter) => {
    const key = `${period.from}-${period.to} ${filter}`;
    const answer = answers.get(key) ?? question(period, filter);
    answers.set(key, answer);
    return answer;
  };
}

/** People may have put the members of each dimension in order. */
export function orderOfNames(saved: string): (one: readonly string[], other: readonly string[]) => number {
  if (!saved) return () => 0;
  const levels = saved.split('_XWSepD_').map((names) => names.split('_XWSep_'));
  const placesOf = (names: readonly string[]) => names.map((name, level) => levels[level]?.indexOf(name) ?? -1);
  return (one, other) => {
    const places = placesOf(one);
    const others = placesOf(other);
    return places.map((place, level) => place - (others[level] ?? 0)).find((difference) => difference !== 0) ?? 0;
  };
}

function periodGroups(table: TableSettings, question: Inquiry, { texts }: Language): Group[] {
  const resultsIn = askedOnce((each, filter) => askByKeys({ ...question, filter, periods: [each] }));
  return pivotDates(table).map((date) => {
    const period = periodAt(table.nPeriodKey ?? 0, date);
    return { key: date, name: nameOf(period, texts), period, resultsIn };
  });
}

/** Dashboards say only where they begin and end. */
export function pivotDates(table: TableSettings): string[] {
  const { oFI = '', sPivotDates, bPivDateDesc } = table;
  const dates = sPivotDates
    ? [...new Set([oFI, ...sPivotDates.split(';')])].filter(Boolean).sort()
    : datesBetween(table);
  return bPivDateDesc ? dates.reverse() : dates;
}

/** Of all periods from the first to the last one that a table is about. */
export function datesBetween({ nPeriodKey = 0, oFI = '', oFF }: TableSettings): string[] {
  const { from, to } = spanning(periodAt(nPeriodKey, oFI), periodAt(nPeriodKey, oFF || oFI));
  const between = periodsOf(nPeriodKey).filter((period) => period.from >= from && period.to <= to);
  return between.map(startOf);
}
