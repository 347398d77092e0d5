import { hasPeriods, rowsFor } from '../dataPage/rowLayout';
import { deleteEmptyRows, JovrelResult, oJovrelDataRows } from '../resultSet/result';
import { type FullNames, PERIOD } from './boundTerms';
import { filterTests } from './filterTests';
import { groupRows } from './grouping';
import { likeTests } from './likeText';
import { memberAt } from './memberOrder';
import { datedRows, type Periods, pivotTests } from './periods';
import { groupValues, positionsIn } from './requestedValues';
import { rowsThatPass } from './rowTests';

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
  dates?: readonly string[] | null,
  combination = '',
  like?: string | null,
  pivotPeriods?: Periods | null,
): JovrelResult {
  const source = rowsFor(combination);
  const columns = source?.columns ?? [];
  const groupedBy = positionsIn(dimensionColumns).flatMap((position) => columns[position] ?? []);
  const tests = [
    ...filterTests(filter, columns, hasPeriods() ? [PERIOD, ...fullNames.slice(1)] : fullNames),
    ...likeTests(like ?? '', groupedBy),
    ...pivotTests(columns, fullNames, pivotPeriods ?? {}),
  ];
  const taken = rowsThatPass(tests, source?._count() ?? 0);
  if (taken.length === 0) return new JovrelResult();

  const rows = groupRows(taken, groupedBy);
  const rowsOf = datedRows(rows, columns, groupedBy, pivotPeriods ?? {});
  const values = groupValues(valueColumns, dates ?? [], columns, combination, rowsOf);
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
