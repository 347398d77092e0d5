import { page } from '../../../../page';
import { GetFormatDate } from '../../../common/masks/periodDates';
import '../../../common/texts/table';
import { TOTAL_MARK } from '../codes';
import type { cJovrelTableColumn } from '../column';

/** Stands between members where formulas refer to them. */
export const MEMBER_SEPARATOR = '\u001e';

/** What a pivot clone's description of a member says to people. */
export function memberText(description: string): string {
  return description === TOTAL_MARK ? page.ML[106] : description;
}

/** Members of dimensions: those that a pivot clone stands for, and their attributes. */
export const members = {
  /** As formulas refer to them. `pivots` are the table's `sPivots`; a period is its date, or its text when asked for. */
  _getCalcPivoteDesc(this: cJovrelTableColumn, pivots: string, periodsAsText = false): string {
    const dimensions = pivots.split(',');
    const names = [this.aPivotDesc].flat();
    const keys = this.sPivotKey.split('\t');
    return Array.from({ length: this.nPivots || dimensions.length }, (_, level) => {
      if (dimensions[level] === '-1' && !periodsAsText) return GetFormatDate(keys[level] ?? '', 'YYYY-MM-DD hh');
      return memberText(names[level] ?? '');
    }).join(MEMBER_SEPARATOR);
  },

  /** The caption of an attribute. */
  _getAttName(this: cJovrelTableColumn, _cube: number, attribute: number | string): string {
    return this.aAttsNames[attribute] ?? '';
  },
};
