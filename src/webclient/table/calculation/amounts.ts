/** Which columns show amounts: values that are others in thousands, or in millions. */
import { readExpression } from '../../common/values/expressions';
import * as codes from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTableRow } from '../model/row';
import type { cJovrelTable } from '../model/table';
import { columnsById } from '../model/table/columns';
import { isDivisible } from './divisor';
import { operandsOf } from './formulas/columnFormulas';
import { readReference } from './formulas/references';
import { inOrderOfNeed } from './orderOfNeed';
import { changeTypedAmounts } from './typedAmounts';

/** Seen as these, values are the same in all units. */
const WITHOUT_UNITS: readonly number[] = [
  ...codes.SHARE_MASKS,
  ...codes.ROW_MASKS,
  codes.NFM_RankingAsc,
  codes.NFM_RankingDesc,
  codes.NFM_Count,
  codes.NFM_KPI_Value,
  codes.NFM_KPI_Goal,
  codes.NFM_KPI_Status,
  codes.NFM_KPI_Trend,
  codes.NFM_KPI_Weight,
];

/** By their ids, whatever their values are seen as. */
export type Amounts = ReadonlyMap<string, cJovrelTableColumn>;

export function amountsIn(table: cJovrelTable): Amounts {
  const amounts = new Map<string, cJovrelTableColumn>();
  const row = commonRow(table);
  for (const column of inOrderOfNeed(columnsById(table), (one) => operandsOf(table, one))) {
    const isCalculated = column.nType === codes.NFT_Calculated;
    const isAmount = isCalculated ? givesAmounts(table, column, amounts) : isDivisible(column, row);
    if (isAmount) amounts.set(String(column.nId), column);
  }
  return amounts;
}

/** Whether what the values of such a column are seen as is an amount, too. */
export function showsAmounts(column: cJovrelTableColumn | undefined): boolean {
  return column !== undefined && !WITHOUT_UNITS.includes(column.nMask);
}

/** Any row of a chronological table that shows amounts in all of them. */
function commonRow({ bIndRows, aRows }: cJovrelTable): cJovrelTableRow | undefined {
  const rows = Object.values(aRows).filter((row) => row?.nType === codes.NFT_Indicator);
  return bIndRows && rows.every((row) => row?.is_divisor) ? rows[0] : undefined;
}

/**
 * Whether a calculation doubles with the amounts that it refers to, whatever these are: a profit does, a margin doesn't.
 * Typed amounts would double, too: they count as 0, and comparisons with them are tried both ways.
 */
function givesAmounts(table: cJovrelTable, { sFormula }: cJovrelTableColumn, amounts: Amounts): boolean {
  const written = table._subsVarsInexis(table._subsVars(sFormula));
  const formula = changeTypedAmounts(
    written,
    () => true,
    () => '0',
  );
  try {
    const value = readExpression<number>(formula, (text) => {
      const { id } = readReference(text);
      return (factor) => Number.parseInt(id, 10) * (showsAmounts(amounts.get(id)) ? factor : Math.sign(factor));
    });
    return value(2) === 2 * Number(value(1)) && value(-2) === 2 * Number(value(-1));
  } catch {
    return false; // it can't be read, and shows nothing
  }
}
