/** What visibility rules compare of a column. */
import { storedNumber } from '../../grid/readingCells';
import type { cBIFLXRow } from '../../grid/row';
import * as codes from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';

export type ValueIn = (row: cBIFLXRow) => number;

/** Such columns show a picture or a text beside the stored value. */
const SHOW_MORE_THAN_VALUES: readonly number[] = [codes.NFM_None, codes.NFM_Icon, codes.NFM_Ulvren_Comms];

export function storedValue({ nColumn }: cJovrelTableColumn): ValueIn {
  return ({ Col }) => storedNumber(Col[nColumn]);
}

/** What the value is seen as; of a comparison the difference, of an upper level's share the value itself. */
export function seenValue(column: cJovrelTableColumn): ValueIn {
  const { nColumn, nMask } = column;
  if (nMask === codes.NFM_PorcentageSup || SHOW_MORE_THAN_VALUES.includes(nMask)) return storedValue(column);
  const seen: ValueIn = ({ Col }) => Col[nColumn]?.MaskValue ?? 0;
  if (nMask !== codes.NFM_Comparative) return seen;
  return (row) => storedNumber(row.Col[nColumn]) - seen(row);
}

export function shareOf(total: number, column: cJovrelTableColumn): ValueIn {
  const stored = storedValue(column);
  return (row) => (total === 0 ? 0 : stored(row) / total);
}

export function sumOf(rows: readonly cBIFLXRow[], valueIn: ValueIn): number {
  return rows.reduce((sum, row) => sum + valueIn(row), 0);
}
