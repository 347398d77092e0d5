import { canBeDivided, type Dimension, type Indicator, sales } from '../../business/cube';
import { type Period, startOf } from '../../business/periods';
import { call, type Finished, lines } from '../../server/markup';
import { type PeriodRange, withinOne } from '../periodRange';
import { stepsOf } from '../periodSteps';
import { filteredBy, type View } from '../view';

/** An indicator, and the part of its data that shows. */
export interface ShownPart extends Indicator {
  filter?: string | undefined;
}

interface Cell {
  id: string;
  /** Without one the value is calculated by the formula. */
  indicator?: ShownPart;
  /** Over variables; of a text with values, its columns and the text. */
  formula?: string;
  /** Instead of the indicator's own. */
  format?: string;
  /** Formulas may use the value by this name. */
  variable?: string;
  rows?: readonly Dimension[];
  /** What to bring besides of these members, by key. */
  attributes?: readonly number[];
  /** Several periods side by side. */
  range?: PeriodRange;
  /** The range doesn't go with the dashboard's period. */
  hasOwnPeriod?: boolean;
  /** A click shows its indicator in these components. */
  switches?: readonly string[];
  /** By its key: what every value is multiplied with. */
  operand?: number | undefined;
}

/**
 * Declares one value that the client asks for and shows: in an element of its own, or as a column of a table. Each period
 * that the page holds has a value of its own.
 */
export function cellToFill(view: View, cell: Cell): Finished {
  const steps = stepsOf(view).filter(({ isInPage }) => isInPage);
  return lines(
    steps.map(({ move, period }) => {
      const id = move === 0 ? cell.id : `${cell.id}_paramDate_1_${move}`;
      return declaration(view, { ...cell, id }, period);
    }),
  );
}

/** Declares one value that the client works out from others. */
export function calculatedCell(view: View, cell: Cell): Finished {
  return declaration(view, cell, view.period);
}

function declaration(view: View, cell: Cell, period: Period): Finished {
  const { filter, levels } = filteredBy(view, cell.indicator?.filter);
  const { first, last, dates } = cell.range ?? withinOne(period);
  const isRange = first.from !== last.from;
  const date = startOf(cell.hasOwnPeriod ? first : period);
  return call(
    'AddCelltoFill',
    cell.id,
    cell.indicator ? sales.key : 0,
    cell.indicator?.key ?? 0,
    isRange ? startOf(first) : date, // first date
    isRange ? startOf(last) : date, // last date
    (cell.hasOwnPeriod ? first : period).key,
    cell.operand ?? view.operand ?? -1, // operand
    view.divisor ?? 1, // divisor
    filter,
    levels,
    true, // alarm colours
    '', // style
    cell.variable ?? '',
    cell.formula ?? '',
    cell.format ?? cell.indicator?.format ?? '',
    (cell.switches ?? []).join(), // components whose indicator a click switches
    keysOf(sales.dimensions), // to drill into
    keysOf(cell.rows ?? []), // whose members are rows
    (cell.attributes ?? []).join(), // attributes
    false, // a query of its own for every part
    false, // last period
    false, // advanced
    isRange ? dates : '', // further dates
    false, // alone
    null, // value already in the page
    -1, // date attribute
    cell.indicator !== undefined && canBeDivided(cell.indicator), // can be divided
    false, // click already set
    '', // title style
    '', // more for the request
  );
}

function keysOf(dimensions: readonly Dimension[]): string {
  return dimensions.map(({ key }) => key).join();
}
