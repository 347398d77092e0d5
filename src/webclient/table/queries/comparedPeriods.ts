import * as codes from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';

/** What values are seen as when they are set against those of other periods. */
const MASKS: readonly number[] = [
  codes.NFM_Comparative,
  codes.NFM_GraphTrend,
  codes.NFM_Mobile_Minimum,
  codes.NFM_Mobile_Maximum,
  codes.NFM_Previous_Periods,
  codes.NFM_Mobile_Average,
  codes.NFM_Linear_Regresion,
];

export function hasComparedPeriods({ nMask }: cJovrelTableColumn): boolean {
  return MASKS.includes(nMask);
}
