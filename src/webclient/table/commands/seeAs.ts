import type { StagePage } from '../../../page';
import { hasDataFrames } from '../../data/dataPage/dataFrame';
import { copyColumnSettings } from '../../data/stageState/tableSettings';
import { restoreSentTotals } from '../calculation/totals/sentTotals';
import { NEGATIVE_BAR, POSITIVE_BAR, progressBar } from '../definition/progressBar';
import { ownValues } from '../filling/clones';
import * as codes from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';
import { newColumn, setColumns } from '../model/table/newColumn';
import { shareSentColumn } from '../persistence/sentInformation';
import { feedLike } from './columnData';
import { type Command, change, namedValues, type Outcome } from './commandParts';

/** What the values of a calculated column can be seen as. */
const OF_CALCULATIONS: readonly number[] = [
  codes.NFM_None,
  codes.NFM_Porcentage,
  codes.NFM_Average,
  codes.NFM_Maximum,
  codes.NFM_Minimum,
  codes.NFM_EstandarDev,
  codes.NFM_Acumulated,
  codes.NFM_AcumulatedPorc,
  codes.NFM_RankingDesc,
  codes.NFM_RankingAsc,
  codes.NFM_Icon,
  codes.NFM_Median,
  codes.NFM_Count,
  codes.NFM_PorcentageSup,
  codes.NFM_Advance,
];

/** Set against a number of periods before, five unless it is said. */
const OVER_PERIODS = codes.PERIOD_MASKS.filter((mask) => mask !== codes.NFM_Linear_Regresion);

/** Not to be had beside the column itself where there are pivots. */
const NOT_BESIDE_PIVOTS: readonly number[] = [codes.NFM_Comparative, codes.NFM_Porcentage, codes.NFM_PorcentageSup];

/** "5,20,7": the column, what its values are seen as, and more about that. */
export const seeAs = {
  SeeAs(table, value) {
    return seeColumnAs(table, value, false);
  },

  /** In a copy beside the column. */
  DuplicateAs(table, value) {
    const outcome = seeColumnAs(table, value, true);
    if (table.bEAS && outcome === 'refill') (window as unknown as StagePage).nInds = table._getInfoWindow('nInds');
    return outcome;
  },
} satisfies Record<string, Command>;

function seeColumnAs(table: cJovrelTable, value: string, inCopy: boolean): Outcome {
  if (table.bEAS && table.nPivots > 0) return 'server';
  const [name, code, ...details] = value.split(',');
  const { column } = namedValues(table, name);
  if (!column) return 'done';
  const mask = Number(code);
  const problem = problemWith(table, mask, inCopy);
  if (problem) {
    alert(problem);
    return 'refused';
  }
  if (column.nType === codes.NFT_Calculated && !OF_CALCULATIONS.includes(mask)) return 'done';
  const changed = inCopy ? duplicate(table, column) : column;
  change(table, changed, settingsOf(changed, mask, details));
  table.Table._set_Textmatrix(0, changed.nColumn, ''); // it is named after the function
  return 'refill';
}

function problemWith(table: cJovrelTable, mask: number, inCopy: boolean): string | undefined {
  if (mask === codes.NFM_Comparative && table.bIndRows && table.TCSeeAs !== 0) return 'Error:1002';
  if (mask >= codes.NFM_KPI_Value && mask <= codes.NFM_KPI_Weight) return 'Error:553';
  return inCopy && table.bPivoteTable && NOT_BESIDE_PIVOTS.includes(mask) ? 'Error:1001' : undefined;
}

function settingsOf(
  column: cJovrelTableColumn,
  nMask: number,
  [detail, form]: readonly string[],
): Partial<cJovrelTableColumn> {
  const settings = { nMask, nAlarm: 0, nTotalMask: 0 };
  if (nMask === codes.NFM_Alarm) return { ...settings, nAlarm: Number(detail) };
  if (nMask === codes.NFM_Comparative) {
    return { ...settings, nVariationType: Number(detail), nTypeVar: Number(form ?? 0) };
  }
  if (OVER_PERIODS.includes(nMask)) return { ...settings, nPreviousPeriods: Number(detail || 5) };
  if (nMask === codes.NFM_Linear_Regresion && detail) return { ...settings, nPreviousPeriods: Number(detail) };
  if (nMask !== codes.NFM_Advance) return settings;
  return {
    ...settings,
    sMDAdvancedPos: column.sMDAdvancedPos || progressBar(POSITIVE_BAR),
    sMDAdvancedNeg: column.sMDAdvancedNeg || progressBar(NEGATIVE_BAR),
  };
}

/**
 * A copy right behind the column. It shows all rows, whatever the column's rule says. Where the rows came with the page,
 * nothing fills them again: the copy takes the column's cells along.
 */
function duplicate(table: cJovrelTable, column: cJovrelTableColumn): cJovrelTableColumn {
  const copy = newColumn(table, { ...ownValues(column), nVisibility: codes.NFV_All, bVisiblePivot: true });
  if (!hasDataFrames()) {
    restoreSentTotals(table);
    table.Table._clonedata(column.nColumn, copy.nColumn);
  }
  feedLike(table, column, copy);
  shareSentColumn(table, column.nId, copy.nId);
  copyColumnSettings(table.EscId, column.nId, copy.nId);
  setColumns(
    table,
    columnsOf(table).flatMap((other) => (other === column ? [column, copy] : other)),
  );
  return copy;
}
