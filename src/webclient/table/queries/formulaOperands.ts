import { page } from '../../../page';
import { sameKey } from '../../common/values/sameKey';
import '../../common/texts/table';
import { periodsOf } from '../calculation/formulas/referencedColumns';
import { NFT_Calculated, NFT_Compound } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { ColumnId } from '../model/ids';
import type { cJovrelTable } from '../model/table';
import { isIndicator, valuedColumns } from './valuedColumns';

/** Lists for the formula dialog, each below its title. */
type Operands = [
  columns: string[],
  totals: string[],
  relative: string[],
  unused: null,
  /** For each column, whether it is calculated across pivot members; 0 beside the title. */
  acrossPivots: (boolean | 0)[],
];

export const formulaOperands = {
  /** What a column's formula may refer to: not to itself, nor to a calculated column behind it. */
  calcolumn(table: cJovrelTable, edited?: ColumnId): Operands {
    const columns = [page.ML[398]];
    const totals = [page.ML[509]];
    const relative = [page.ML[510]];
    const acrossPivots: (boolean | 0)[] = [0];
    let isBehindEdited = false;
    for (const column of valuedColumns(table)) {
      const isCalculated = column.nType === NFT_Calculated;
      if (!isCalculated && column.nType !== NFT_Compound && !isIndicator(column)) continue;
      if (!isCalculated) relative.push(`{(R${relative.length}) Relative column}`);
      if (edited !== undefined && sameKey(column.nId, edited)) isBehindEdited = true;
      else if (!isCalculated || !isBehindEdited) {
        for (const [reference, name] of referencesTo(table, column)) {
          columns.push(`{(${reference}) ${name}}`);
          totals.push(`{(${reference})(+) ${page.ML[106]} ${name}}`);
          acrossPivots.push(column.bCalcPiv);
        }
      }
    }
    return [columns, totals, relative, null, acrossPivots];
  },
};

/** A chronological table shows a column's periods instead of the column, which has no values itself: "2\t@1" is the first. */
function referencesTo(table: cJovrelTable, column: cJovrelTableColumn): (readonly [reference: string, name: string])[] {
  const periods = table.bIndRows ? periodsOf(table, column.nId) : [];
  if (periods.length === 0) return [[String(column.nId), column._getName(false)]];
  return periods.map((period, place) => [`${column.nId}\t@${place + 1}`, period._getName(false)]);
}
