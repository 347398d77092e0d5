/** What rows are sorted by, and where those without a value go. */

import { compareValues, type Sortable } from '../../../common/comparators/comparators';
import { plainText } from '../../../common/markup';
import type { cBIFLXCell } from '../../grid/cell';
import type { cBIFLXRow } from '../../grid/row';
import { NFT_Dimension } from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';

export interface SortItem {
  /** A subtotal has no value of its own for what its group doesn't have in common. */
  value(row: cBIFLXRow): Sortable | undefined;
  /** What people see of it: values that look the same count as equal, so that the next item decides. */
  look?: (row: cBIFLXRow) => string;
  isDescending: boolean;
}

/** Among the data types of dimensions and of their keys. */
const NUMBER = 1;
const DATE = 2;

/** By a column; `byKey` by the keys of its members instead of their descriptions. */
export function byColumn(column: cJovrelTableColumn, byKey: boolean, isDescending = false): SortItem {
  const { nColumn } = column;
  const read = cellReader(column, byKey);
  return { isDescending, value: ({ Col }) => (Col[nColumn] ? read(Col[nColumn]) : 0) };
}

/** Keeps members apart that have the same description. */
export function byMember({ nColumn }: cJovrelTableColumn): SortItem {
  return { isDescending: false, value: ({ Col }) => Col[nColumn]?.SoloKeyValue ?? '' };
}

/** Rows above the level have no value of their own. */
export function forLevel(level: number, item: SortItem): SortItem {
  return { ...item, value: (row) => (row.nLevel < level ? undefined : item.value(row)) };
}

/** Rows above the level go with the row before them. */
export function withRowBefore(level: number, item: SortItem): SortItem {
  let before: Sortable | undefined = '';
  return {
    ...item,
    value(row) {
      if (row.nLevel >= level) before = item.value(row);
      return before;
    },
  };
}

/** Numbers go by their size; descriptions don't tell capitals from small letters. */
function cellReader(
  { nType, nDataType, nKeyDataType, bGetPivotDate, pPeriodKey }: cJovrelTableColumn,
  byKey: boolean,
): (cell: cBIFLXCell) => Sortable {
  if (nType !== NFT_Dimension) return ({ KeyValue }) => numberOr(KeyValue);
  if (bGetPivotDate && !byKey) return (cell) => cell.Date;
  const isPeriod = pPeriodKey >= 0; // such keys are in order, the descriptions aren't
  if (isPeriod || (byKey && nKeyDataType === NUMBER)) {
    return ({ SoloKeyValue }) => Number.parseInt(SoloKeyValue, 10) || 0;
  }
  if (byKey || nKeyDataType === DATE) return ({ SoloKeyValue }) => SoloKeyValue; // written dates are in no order either
  if (nDataType === NUMBER) return ({ Text }) => numberOr(plainText(Text).toUpperCase());
  return ({ Text }) => plainText(Text).toUpperCase();
}

/** What is empty or infinite is 0. */
function numberOr(value: Sortable): Sortable {
  const number = Number(value);
  if (Number.isNaN(number)) return value;
  return Number.isFinite(number) ? number : 0;
}

/**
 * Sorts what has rows. Equal ones keep their order, also where an item descends. A row without a value stands behind the
 * others, or `above` them.
 */
export function sortByRows<Entry>(
  entries: readonly Entry[],
  rowOf: (entry: Entry) => cBIFLXRow,
  items: readonly SortItem[],
  above = false,
): Entry[] {
  const rows = entries.map(rowOf);
  const keys = items.map((item): { item: SortItem; values?: (Sortable | undefined)[] } => ({ item }));
  const order = Array.from(rows.keys()).sort((one, other) => {
    for (const key of keys) {
      key.values ??= valuesOf(rows, key.item); // most rows differ in the first ones
      const { values } = key;
      const value = values[one];
      const otherValue = values[other];
      if (value === otherValue) continue;
      if (value === undefined || otherValue === undefined) return (value === undefined) === above ? -1 : 1;
      return key.item.isDescending ? compareMixed(otherValue, value) : compareMixed(value, otherValue);
    }
    return 0;
  });
  return order.flatMap((place) => entries[place] ?? []);
}

function valuesOf(rows: readonly cBIFLXRow[], { value, look }: SortItem): (Sortable | undefined)[] {
  const values = rows.map(value);
  if (!look) return values;
  const looks = new Map<Sortable, string>();
  for (const [at, row] of rows.entries()) {
    const own = values[at];
    if (own !== undefined && !looks.get(own)) looks.set(own, look(row));
  }
  const places = new Map<Sortable | undefined, number>();
  let place = 0;
  let before: string | undefined;
  for (const [own, text] of [...looks].sort(([one], [other]) => compareMixed(one, other))) {
    if (text !== before) place++;
    places.set(own, place);
    before = text;
  }
  return values.map((own) => places.get(own));
}

/** Numbers stand before texts. */
function compareMixed(one: Sortable, other: Sortable): number {
  if (typeof one === typeof other) return compareValues(one, other);
  return typeof one === 'number' ? -1 : 1;
}
