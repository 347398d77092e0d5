import * as codes from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { seenValue, storedValue, type ValueIn } from '../visibility/comparedValues';

const RUNNING_SHARES: readonly number[] = [codes.NFM_AcumulatedPorc, codes.NFM_AcumulatedPorcSup];

/** What decides into which range a row falls: a share or a change where the column shows one, else the stored value. */
export function rangedValue(table: cJovrelTable, column: cJovrelTableColumn): ValueIn {
  const { nColumn, nMask } = column;
  const whole = wholeOf(table, column);
  const stored = storedValue(column);
  if (nMask === codes.NFM_Comparative) return seenValue(column);
  if (nMask === codes.NFM_Porcentage) return (row) => stored(row) / whole;
  const seen: ValueIn = ({ Col }) => Col[nColumn]?.MaskValue ?? 0;
  if (nMask === codes.NFM_PorcentageSup) return seen;
  return RUNNING_SHARES.includes(nMask) ? (row) => seen(row) / whole : stored;
}

/** What the column's shares are shares of. */
export function wholeOf(
  { bShowTotalVis, bTDRowInd }: cJovrelTable,
  { sPivotKey, nType, nTotal, nSumTotal, nTotalVisQuery }: cJovrelTableColumn,
): number {
  if (sPivotKey === codes.NFColTotal) return nTotalVisQuery || 1;
  return (bShowTotalVis || bTDRowInd || nType === codes.NFT_Calculated ? nSumTotal : nTotal) || 1;
}
