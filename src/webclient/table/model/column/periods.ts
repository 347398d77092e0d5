import { NFT_Indicator, NFT_Indicator_Column } from '../codes';
import type { cJovrelTableColumn } from '../column';

/** The period that a column has of its own. */
export const periods = {
  /** Its start as it is saved: as defined, or else as the server resolved it. */
  _getSaveFI(this: cJovrelTableColumn): string {
    return this.oFI || this.dFechaIni;
  },

  _getSaveFF(this: cJovrelTableColumn): string {
    return this.oFF || this.dFechaFin;
  },

  /** The settings that the column menu starts from. */
  _arrPeriods(this: cJovrelTableColumn): string {
    if (this.nType !== NFT_Indicator && this.nType !== NFT_Indicator_Column) return '';
    return [
      this.nPeriodKey,
      withoutHyphens(this.oFI),
      withoutHyphens(this.oFF),
      Number(this.bUseTableDate),
      this.nMovePeriodKey,
      this.nMovePeriods,
      Number(this.bUseFilterDates),
    ].join('|');
  },
};

/** How a column is defined that shows a single period for the moment. Its name may have been changed meanwhile. */
export function splitByPeriod({
  bPivoteDate,
  sName,
  splitNames,
}: cJovrelTableColumn): Pick<cJovrelTableColumn, 'bPivoteDate' | 'sName'> {
  if (splitNames === undefined) return { bPivoteDate, sName };
  return { bPivoteDate: true, sName: splitNames.split('|', 1)[0] === sName ? splitNames : sName };
}

/** A period relative to today ("Actual, -1") keeps its minus. */
function withoutHyphens(date: string): string {
  return date.includes('Act') ? date : date.replaceAll('-', '');
}
