import { page } from '../../../page';
import { hasPeriods, layoutFor, type RequestedValue, rowsFor } from '../dataPage/rowLayout';
import { oJovrelData } from '../resultSet/cell';
import { Column } from '../resultSet/column';
import { deleteEmptyRows, JovrelResult, oJovrelDataRows } from '../resultSet/result';
import { type FullNames, filterTests, memberTest } from './filterTests';
import { addFormulaInds, evaluateFormulaInd } from './formulas';
import { GroupedValue } from './groupedValue';
import { allRows, type GroupedRows, groupRows, type RowTest } from './grouping';
import { likeTests } from './likeText';
import { memberOrder } from './memberOrder';
import { hasDates, includesDate, type Periods } from './periods';

type SourceColumn = Column<number | null>;

/**
 * The page's rows brought together for a component: one row for each combination of members, in the order of their
 * descriptions, with the component's values. Columns are given by position, "1,2", as `getColsInfoGJD` tells them.
 *
 * @param _rows the page's own rows, which are taken in any case
 * @param filter a dimension filter text, in which the columns go by their `fullNames`
 * @param dates by value: on a page with periods, the date that counts
 * @param combination the dimensions of the sub-result to start from, where the page has such: "1_2"
 * @param like what the members' descriptions begin with ("ab%") or contain ("%ab%")
 * @param pivotPeriods the periods that a table pivots by
 */
export function getsubData(
  _rows: unknown,
  dimensionColumns: string,
  valueColumns: string,
  filter: string,
  fullNames: FullNames,
  dates: readonly string[],
  combination = '',
  like = '',
  pivotPeriods: Periods = {},
): JovrelResult {
  const source = rowsFor(combination);
  const columns = source?.columns ?? [];
  const groupedBy = positionsIn(dimensionColumns).flatMap((position) => columns[position] ?? []);
  const tests = [
    ...filterTests(filter, columns, fullNames),
    ...likeTests(like, groupedBy),
    ...pivotTests(columns, fullNames, pivotPeriods),
  ];
  const taken = tests.reduce((rows, test) => rows.keep(test), allRows(source?._count() ?? 0));
  if (taken.rows.length === 0) return new JovrelResult();

  const rows = groupRows(taken, groupedBy);
  const requested = positionsIn(valueColumns).map((position, index) => ({ position, date: dates[index] ?? '' }));
  const values = groupValues(requested, columns, rows, combination, dateTest(columns, groupedBy, pivotPeriods));
  const result = new JovrelResult(
    Array.from(rows.firstRows, (firstRow, group) => {
      const row = new oJovrelDataRows(() => [
        ...groupedBy.map((column) => memberAt(column, firstRow)),
        ...values.map((value) => value.cellAt(group)),
      ]);
      row.bData = values.some((value) => value.hasRows(group));
      return row;
    }),
  );
  return values.length > 0 ? deleteEmptyRows(result) : result;
}

function positionsIn(columns: string): number[] {
  return columns.split(',').filter(Boolean).map(Number);
}

/** Where a table pivots by period, rows of other periods are left out. */
function pivotTests(columns: readonly SourceColumn[], fullNames: FullNames, periods: Periods): RowTest[] {
  const [period] = columns;
  if (!period || !hasPeriods() || fullNames[0] || !hasDates(periods)) return [];
  return [memberTest(period, ({ Key }) => includesDate(periods, Key))];
}

/** Tells which rows count for a value of a date; nothing where all do. */
function dateTest(columns: readonly SourceColumn[], groupedBy: readonly SourceColumn[], periods: Periods) {
  const [period] = columns;
  const isByPeriod = groupedBy[0] === period;
  return (date: string): RowTest | undefined => {
    if (!period || !hasPeriods() || isByPeriod || date === '') return undefined;
    return memberTest(period, ({ Key }) => Key.includes(date) || includesDate(periods, Key));
  };
}

function groupValues(
  requested: readonly RequestedValue[],
  columns: readonly SourceColumn[],
  rows: GroupedRows,
  combination: string,
  testFor: (date: string) => RowTest | undefined,
): GroupedValue[] {
  const layout = layoutFor(combination);
  const { values, formulas } = addFormulaInds(requested, layout);
  const rowsByDate = new Map<string, GroupedRows>();
  const grouped = values.map(({ position, date }) => {
    const test = testFor(date);
    const counted = rowsByDate.get(date) ?? (test ? rows.keep(test) : rows);
    rowsByDate.set(date, counted);
    const indicator = position - layout.firstIndicator;
    return new GroupedValue(columns[position] ?? new Column(), counted, {
      type: page.aIndTypes[indicator] ?? 0,
      alarms: page.aIndAlarms[indicator] ?? [],
      weights: columns[layout.weight]?.values ?? [],
    });
  });
  for (const [index, formula] of formulas) {
    grouped[index]?.showInstead((group) => {
      return evaluateFormulaInd(formula, (operand) => grouped[operand]?.valueAt(group) ?? 0);
    });
  }
  return grouped;
}

function memberAt(column: SourceColumn, row: number): oJovrelData {
  const { places, members } = memberOrder(column);
  const member = members[places[column.codes[row] ?? -1] ?? -1];
  const cell = new oJovrelData();
  if (member)
    ({
      Type: cell.Type,
      UniqueKey: cell.UniqueKey,
      Key: cell.Key,
      Description: cell.Description,
      Atribs: cell.Atribs,
    } = member);
  return cell;
}
