import { storedNumber } from '../../grid/readingCells';
import * as codes from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { detailRows } from '../detailRows';
import { summedCells } from '../seeAs/summedCells';
import { countsAsShown } from '../totals/groupTotals';
import { seenValue, storedValue, sumOf, type ValueIn } from '../visibility/comparedValues';

/** What decides into which range a row falls: a share or a change where the column shows one, else the stored value. */
export function rangedValue(table: cJovrelTable, column: cJovrelTableColumn): ValueIn {
  const { nColumn, nMask } = column;
  const whole = wholeOf(table, column);
  const stored = storedValue(column);
  if (nMask === codes.NFM_Comparative) return seenValue(column);
  if (nMask === codes.NFM_Porcentage) return (row) => stored(row) / whole;
  const seen: ValueIn = ({ Col }) => Col[nColumn]?.MaskValue ?? 0;
  if (nMask === codes.NFM_PorcentageSup) return seen;
  if (nMask === codes.NFM_AcumulatedPorc) return (row) => seen(row) / whole;
  if (nMask !== codes.NFM_AcumulatedPorcSup) return stored;
  const cells = summedCells(table, column, ({ cell }) => storedNumber(cell));
  const groupSums = new Map(cells.map(({ row, groupSum }) => [row, groupSum]));
  return (row) => seen(row) / (groupSums.get(row) || 1);
}

/** What the column's shares are shares of. */
export function wholeOf(table: cJovrelTable, column: cJovrelTableColumn): number {
  const { sPivotKey, nMask, nType, nTotal, nSumTotal, nTotalVisQuery } = column;
  const { bShowTotalVis, bTDRowInd, filled } = table;
  if (nMask === codes.NFM_Porcentage && bShowTotalVis && filled.bHaveColVisibility) {
    return sumOf(detailRows(table).filter(countsAsShown), storedValue(column)) || 1;
  }
  if (sPivotKey === codes.NFColTotal) return nTotalVisQuery || 1;
  return (bShowTotalVis || bTDRowInd || nType === codes.NFT_Calculated ? nSumTotal : nTotal) || 1;
}
