/** The rows that say what the members of a group add up to. */
import type { Dimension } from '../../business/cube';
import { ask, keyOf, type Question, type Result } from '../../business/query';
import { type ColumnSettings, columnsIn, tableIn, withColumns, withTable } from '../../dashboards/tableDefinition';

const DIMENSION = 4;

type Word = (definition: string, value: string) => string;

export const subtotalWords = {
  /** The rows of groups name their members, which stand below them. */
  ShowIndent(definition) {
    // Turning indentation on also moves totals above their rows and gives subtotals to all
    // dimensions. Turning it off changes nothing but bIndent: the subtotals and their place above
    // stay.
    const bIndent = !tableIn(definition).bIndent;
    if (!bIndent) return withTable(definition, { bIndent });
    return withSubtotalsOf(withTable(definition, { bIndent, bShowRowTotalAbove: true }), () => true);
  },
  /** All of them. */
  ShowRowSubtotal(definition) {
    const shows = !tableIn(definition).bShowRowSubtotal;
    return withSubtotalsOf(definition, () => shows);
  },
  /** Those of one dimension. */
  SubDim(definition, id) {
    // Who has subtotals is read before the change. The comparison below then flips the column with
    // this id and leaves the others: if 1 and 2 have them and id is "2", 1 keeps them and 2 loses
    // them. If the table's own switch was off, nobody counts as shown, and 2 alone gets them.
    const shown = columnsIn(definition).filter((column) => hasSubtotals(definition, column));
    return withSubtotalsOf(
      definition,
      (column) => shown.some(({ nId }) => nId === column.nId) !== (`${column.nId}` === id),
    );
  },
} satisfies Record<string, Word>;

function withSubtotalsOf(definition: string, shows: (column: ColumnSettings) => boolean): string {
  const { bIndent } = tableIn(definition);
  const changed = withColumns(definition, (columns) =>
    columns.map((column) => {
      if (column.settings.nType !== DIMENSION) return column;
      // While rows are indented, the choice of the caller is overruled, since the group rows carry
      // the names of their members.
      const isShown = bIndent || shows(column.settings);
      return column.with({ bShowRowSubtotal: isShown, bShowSubtotal: isShown });
    }),
  );
  // The switch of the table follows from its columns: on as long as one dimension has subtotals.
  // It is read from the changed definition, not from the old one.
  const bShowRowSubtotal = columnsIn(changed).some((column) => column.nType === DIMENSION && column.bShowRowSubtotal);
  return withTable(changed, { bShowRowSubtotal });
}

/**
 * A dimension that was never set counts as having subtotals; just an explicit false takes them
 * away. The switch of the table goes before both.
 */
function hasSubtotals(definition: string, { nType, bShowRowSubtotal }: ColumnSettings): boolean {
  return nType === DIMENSION && Boolean(tableIn(definition).bShowRowSubtotal) && bShowRowSubtotal !== false;
}

/** Below the rows of their groups, or above them. */
export function withSubtotals(details: readonly Result[], question: Question, definition: string): readonly Result[] {
  const { dimensions } = question;
  const columns = columnsIn(definition).filter(({ nType }) => nType === DIMENSION);
  // Depth 1 groups by the first dimension, depth 2 by the first two. The last dimension gets no
  // depth, as its groups would be the detail rows themselves: three dimensions give at most 1 and
  // 2. Dimension columns must stand in the order of question.dimensions.
  const depths = dimensions.slice(1).flatMap((_, index) => {
    const column = columns[index];
    return column && hasSubtotals(definition, column) ? [index + 1] : [];
  });
  // One more question for each depth, instead of adding up the details.
  const found = depths.flatMap((depth) => ask({ ...question, dimensions: dimensions.slice(0, depth) }));
  const subtotals = new Map(found.map((result) => [keyOf(result.members), result]));
  const isAbove = Boolean(tableIn(definition).bShowRowTotalAbove);
  return details.flatMap((detail, place) => {
    // A group ends where the next row belongs to another one, or starts where the previous row
    // does. Beyond the first or last row there is no neighbour, so all depths end there. Rows of a
    // group must stand together, or its subtotal would show more than once.
    const next = details[place + (isAbove ? -1 : 1)];
    const group = (depth: number, result: Result | undefined) => keyOf(result?.members.slice(0, depth) ?? []);
    const ended = depths.filter((depth) => group(depth, detail) !== group(depth, next));
    const totals = ended.flatMap((depth) => subtotals.get(group(depth, detail)) ?? []);
    // Outer groups enclose inner ones: above, region comes before product; below, the product's
    // subtotal comes first and the region's last.
    return isAbove ? [...totals, detail] : [detail, ...totals.reverse()];
  });
}

/** What stands for a member where a row has none: the first says what the row is. */
export function titleAt(dimension: Dimension | undefined, dimensions: readonly Dimension[], known: number): string {
  // "known" is how many leading dimensions the row has members for. With region and product and
  // known 1, product says "Total"; with 0, region does and product stays empty.
  return !dimension || dimensions.indexOf(dimension) === known ? 'Total' : '';
}
