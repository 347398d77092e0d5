import { doAtOnce } from '../../common/doInSlices';
import { placeBehind, placeClones } from '../filling/cloneOrder';
import { makeClone, periodOf, writeHeader } from '../filling/clones';
import { passOf } from '../filling/pass';
import { columnsAlone, fillData } from '../filling/resultPass';
import { fillingSubtotals } from '../filling/subtotals';
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';

/** Steps of a filling. */
export const fillingSteps = {
  /** One reading of all data frames that feed the table. Each is found by itself: `_frame` and `_group` say nothing. */
  _FillData(
    this: cJovrelTable,
    _frame?: unknown,
    _group?: number,
    dimensions?: number,
    isSubtotal?: boolean,
    isTotal?: boolean,
    pivots?: number,
    column?: cJovrelTableColumn | null,
    isVisible?: boolean,
    isOthers?: boolean,
  ): void {
    const pass = passOf(isOthers ? 'others' : isTotal ? 'total' : isSubtotal ? 'subtotals' : 'details', dimensions);
    fillData(this, { ...pass, pivots: pivots ?? pass.pivots, isVisible: isVisible ?? true, ...(column && { column }) });
  },

  /** The same for the columns that have requests of their own. */
  _FillDataAlone(
    this: cJovrelTable,
    frame?: unknown,
    group?: number,
    dimensions?: number,
    isSubtotal?: boolean,
    isTotal?: boolean,
    pivots?: number,
    isVisible?: boolean,
    isOthers?: boolean,
  ): void {
    for (const column of columnsAlone(this)) {
      this._FillData(frame, group, dimensions, isSubtotal, isTotal, pivots, column, isVisible, isOthers);
    }
  },

  /** Makes the rows that sum up a group, from the smallest groups to the largest. */
  _FillSubtotalData(this: cJovrelTable): void {
    doAtOnce(fillingSubtotals(this));
  },

  /** Shows a column for these members. `isPeriod`: the key is a date. What sums up all pivots has no clones. */
  _CloneColPivot(
    this: cJovrelTable,
    source: cJovrelTableColumn,
    key: string,
    descriptions: string[] | string,
    nPivots: number,
    isSorted = false,
    isPeriod = true,
  ): void {
    if (source.bCalcPiv) return;
    const clone = makeClone(this, source, { key, descriptions }, nPivots);
    if (isPeriod) Object.assign(clone, periodOf(source, key));
    writeHeader(this, clone);
    if (isSorted) placeClones(this, [clone]);
    else if (isPeriod) placeBehind(this, source.nId, [clone]);
    else this.aCoslIDs.push(clone.nId);
  },
};
