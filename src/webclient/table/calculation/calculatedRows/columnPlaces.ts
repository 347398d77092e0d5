/** Defined rows may have formulas for single columns, which go by the places of these. */
import { NFT_Scenario } from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { columnsOf } from '../../model/table/columns';

/**
 * The columns that have a place, as they are saved: a row may show them in the order of its values. Clones have places of
 * their own; what they stand for has none. Links to stages aren't saved, and stand before or behind all others.
 */
export function numberedColumns(table: cJovrelTable): cJovrelTableColumn[] {
  const columns = columnsOf(table);
  const saved = new Map(table.aColsIdsOriginal.map((id, place) => [id, place]));
  const placeOfLinks = columns[0]?.nType === NFT_Scenario ? -1 : saved.size;
  const placeOf = (column: cJovrelTableColumn) => saved.get(column._getOriginalId()) ?? placeOfLinks;
  return columns
    .filter(({ nOriginalId, bPivoteDate, nPivotKey }) => nOriginalId !== -1 || !(bPivoteDate || nPivotKey > 0))
    .sort((one, other) => placeOf(one) - placeOf(other) || one.nColumn - other.nColumn);
}

/**
 * Remembers whose the formulas are. When columns have moved, come or gone, what it gives brings the formulas to the new
 * places; those of columns that are no more go with them.
 */
export function followColumns(table: cJovrelTable): () => void {
  const ids = numberedColumns(table).map(({ nId }) => nId);
  return () => {
    const places = new Map(numberedColumns(table).map(({ nId }, place) => [nId, place]));
    const added = places.size - ids.length;
    const moved = <Value>(values: Partial<Record<number, Value>>): Partial<Record<number, Value>> =>
      Object.fromEntries(
        Object.entries(values).flatMap(([place, value]) => {
          const id = ids[Number(place)]; // none for a period that is yet to come
          const newPlace = id === undefined ? Number(place) + added : places.get(id);
          return newPlace === undefined ? [] : [[newPlace, value]];
        }),
      );
    for (const row of Object.values(table.aRows)) {
      if (!row) continue;
      row.aColFormulas = moved(row.aColFormulas);
      row.aColFormats = moved(row.aColFormats);
      row.aColCalcBD = moved(row.aColCalcBD);
    }
  };
}
