import { logFailure } from '../../../common/log';
import { numberMarkup } from '../../../common/masks/numberMarkup';
import { numericResult } from '../../../common/values/expressions';
import { setMaskValue } from '../../grid/writingCells';
import {
  NFM_Alarm,
  NFM_Porcentage,
  NFM_PorcentageSup,
  NFM_Start,
  NFM_Target,
  NFT_Calculated,
  NFT_Edit,
} from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTableRow } from '../../model/row';
import type { cJovrelTable } from '../../model/table';
import { noteDefinedRows } from '../../model/table/definedRows';
import { inOrderOfNeed } from '../orderOfNeed';
import { numberedColumns } from './columnPlaces';
import { type ColumnValue, gridRowOf, readRowFormula, rowsReferredTo } from './rowFormulas';

/** These columns show what alarms compare with. A row without an alarm is empty there, and so is what is worked out from it. */
const SHOWS_LIMITS: readonly number[] = [NFM_Alarm, NFM_Start, NFM_Target];

/** Works out the defined rows that have formulas: those with one for each column first, unless they need others. */
export function calculateRows(table: cJovrelTable): void {
  const rows = table.aRowsIDs.flatMap((id) => table.aRows[id] ?? []);
  const calculated = [NFT_Edit, NFT_Calculated].flatMap((type) => rows.filter(({ nType }) => nType === type));
  for (const row of inOrderOfNeed(calculated, (one) => rowsReferredTo(table, one))) table._FillRowCalculated(row);
}

/** Defined rows whose values come from formulas over other rows. */
export const calculatedRows = {
  /** Fills the row in every column that shows values. A column's own formula goes before the row's. */
  _FillRowCalculated(this: cJovrelTable, row: cJovrelTableRow): 1 {
    noteDefinedRows(this);
    const cells = gridRowOf(this, row.nId)?.Col ?? [];
    const formulas = new Map<string, ColumnValue>();
    for (const [place, column] of numberedColumns(this).entries()) {
      const cell = cells[column.nColumn];
      const own = row.aColFormulas[place];
      const formula = own ?? (row.nType === NFT_Calculated ? row.sFormula : '');
      if (!cell || formula.trim() === '' || !isWorkedOut(column)) continue;
      const ownMask = own === undefined ? undefined : row.aColFormats[place];
      const ofServer = own === undefined ? undefined : row.aColCalcBD[place];
      if ((ofServer ?? row.bCalcBD) || /GETDATE\(/i.test(formula)) {
        if (cell.KeyValue !== '') continue; // the server has filled it
        setMaskValue(cell, 0);
      } else {
        const valueIn = formulas.get(formula) ?? readOrLog(this, formula);
        formulas.set(formula, valueIn);
        setMaskValue(cell, numericResult(valueIn(column), 1));
      }
      cell.KeyValue = cell.MaskValue ?? 0;
      const hasNothing = cell.KeyValue === 0 && SHOWS_LIMITS.includes(column.nMask);
      cell.Text = hasNothing ? '' : numberMarkup(ownMask ?? row.sFormat)(cell.KeyValue);
    }
    return 1;
  },
};

function isWorkedOut(column: cJovrelTableColumn): boolean {
  return !column._IsDimensionDesc(true) && column.nMask !== NFM_Porcentage && column.nMask !== NFM_PorcentageSup;
}

/** A formula that can't be read gives 0. */
function readOrLog(table: cJovrelTable, formula: string): ColumnValue {
  try {
    return readRowFormula(table, formula);
  } catch (error) {
    logFailure('_FillRowCalculated', error);
    return () => 0;
  }
}
