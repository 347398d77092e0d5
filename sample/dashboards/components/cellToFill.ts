import { type Dimension, type Indicator, sales } from '../../business/cube';
import { call, type Finished } from '../../server/markup';
import type { View } from '../view';

/** Declares one value that the client asks for and shows: in an element of its own, or as a column of a table. */
export function cellToFill(
  { period, date, filter, levels }: View,
  cell: { id: string; indicator: Indicator; rows?: readonly Dimension[] },
): Finished {
  return call(
    'AddCelltoFill',
    cell.id,
    sales.key,
    cell.indicator.key,
    date, // first date
    date, // last date
    period.key,
    -1, // operand: none
    1, // divisor
    filter,
    levels,
    true, // alarm colours
    '', // style
    '', // variable
    '', // formula
    cell.indicator.format,
    '', // components whose indicator a click switches
    keysOf(sales.dimensions), // to drill into
    keysOf(cell.rows ?? []), // whose members are rows
    '', // attributes
    false, // a query of its own for every part
    false, // last period
    false, // advanced
    '', // further dates
    false, // alone
    null, // value already in the page
    -1, // date attribute
    false, // divided
    false, // click already set
    '', // title style
    '', // more for the request
  );
}

function keysOf(dimensions: readonly Dimension[]): string {
  return dimensions.map(({ key }) => key).join();
}
