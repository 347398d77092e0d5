/** What visibility rules compare of a column. */
import { storedNumber } from '../../grid/readingCells';
import type { cBIFLXRow } from '../../grid/row';
import * as codes from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';

export type ValueIn = (row: cBIFLXRow) => number;

/** Such columns show the stored value, or a picture, a text or a target that belongs to it. */
const GO_BY_STORED_VALUES: readonly number[] = [
  codes.NFM_None,
  codes.NFM_PorcentageSup,
  codes.NFM_Icon,
  codes.NFM_Ulvren_Comms,
  codes.NFM_Alarm,
  codes.NFM_Start,
  codes.NFM_Target,
  codes.NFM_GraphTrend,
  codes.NFM_Gauge,
  codes.NFM_Bullet,
];

export function storedValue({ nColumn }: cJovrelTableColumn): ValueIn {
  return ({ Col }) => storedNumber(Col[nColumn]);
}

/** What the value is seen as; of a comparison the difference, of an upper level's share the value itself. */
export function seenValue(column: cJovrelTableColumn): ValueIn {
  const { nColumn, nMask } = column;
  if (GO_BY_STORED_VALUES.includes(nMask)) return storedValue(column);
  const seen: ValueIn = ({ Col }) => Col[nColumn]?.MaskValue ?? 0;
  if (nMask !== codes.NFM_Comparative) return seen;
  return (row) => storedNumber(row.Col[nColumn]) - seen(row);
}

/** As a share of what the column's stored values add up to. */
export function shareOf(valueIn: ValueIn, rows: readonly cBIFLXRow[], column: cJovrelTableColumn): ValueIn {
  const total = sumOf(rows, storedValue(column));
  return (row) => (total === 0 ? 0 : valueIn(row) / total);
}

export function sumOf(rows: readonly cBIFLXRow[], valueIn: ValueIn): number {
  return rows.reduce((sum, row) => sum + valueIn(row), 0);
}
