import * as codes from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { columnsById } from '../../model/table/columns';
import { alarmImages } from './alarmImages';
import { alarmValues } from './alarmValues';
import { comparison } from './comparison';
import { groupStatistics } from './groupStatistics';
import { kpi } from './kpi';
import { pastPeriods } from './pastPeriods';
import { plainValues } from './plainValues';
import { progress } from './progress';
import { sharesOfRows } from './sharesOfRows';
import { sumsAndShares } from './sumsAndShares';
import { hasClonesBehind, withinRow } from './withinRow';

type Operation = Exclude<keyof cJovrelTable & `_SeeAs${string}`, '_SeeAsTC'>;

/** What shows the values of a column, by what they are seen as. Without an entry the column keeps its texts. */
const OPERATIONS: ReadonlyMap<number, Operation> = new Map([
  [codes.NFM_None, '_SeeAsNone'],
  [codes.NFM_Porcentage, '_SeeAsAcum'],
  [codes.NFM_PorcentageSup, '_SeeAsAcum'],
  [codes.NFM_Acumulated, '_SeeAsAcum'],
  [codes.NFM_AcumulatedSup, '_SeeAsAcum'],
  [codes.NFM_AcumulatedPorc, '_SeeAsAcum'],
  [codes.NFM_AcumulatedPorcSup, '_SeeAsAcum'],
  [codes.NFM_Average, '_SeeAsMisc'],
  [codes.NFM_Maximum, '_SeeAsMisc'],
  [codes.NFM_Minimum, '_SeeAsMisc'],
  [codes.NFM_RankingDesc, '_SeeAsMisc'],
  [codes.NFM_RankingAsc, '_SeeAsMisc'],
  [codes.NFM_Count, '_SeeAsMisc'],
  [codes.NFM_Median, '_SeeAsMedian'],
  [codes.NFM_EstandarDev, '_SeeAsDesvEst'],
  [codes.NFM_Comparative, '_SeeAsComparative'],
  [codes.NFM_Mobile_Minimum, '_SeeAsTrend_PP_MMAMob'],
  [codes.NFM_Mobile_Maximum, '_SeeAsTrend_PP_MMAMob'],
  [codes.NFM_Mobile_Average, '_SeeAsTrend_PP_MMAMob'],
  [codes.NFM_Previous_Periods, '_SeeAsTrend_PP_MMAMob'],
  [codes.NFM_Linear_Regresion, '_SeeAsTrend_LinearRegresion'],
  [codes.NFM_Alarm, '_SeeAsAlarm'],
  [codes.NFM_Start, '_SeeAsAlarm'],
  [codes.NFM_Target, '_SeeAsAlarm'],
  [codes.NFM_Icon, '_SeeAsIcon'],
  [codes.NFM_Advance, '_SeeAsAdvance'],
  [codes.NFM_KPI_Value, '_SeeAsKPI'],
  [codes.NFM_KPI_Goal, '_SeeAsKPI'],
  [codes.NFM_KPI_Status, '_SeeAsKPI'],
  [codes.NFM_KPI_Trend, '_SeeAsKPI'],
  [codes.NFM_KPI_Weight, '_SeeAsKPI'],
  [codes.NFM_Row_Porcentage, '_SeeAsRowPerc'],
  [codes.NFM_Row_Ranking_Ascending, '_SeeAsRowRank'],
  [codes.NFM_Row_Ranking_Descending, '_SeeAsRowRank'],
  [codes.NFM_GraphTrend, '_SeeAsGraphTrend'],
  [codes.NFM_Gauge, '_SeeAsGraphTrend'],
  [codes.NFM_Bullet, '_SeeAsGraphTrend'],
]);

/** Rows with such a chart are at least that high, in pixels. */
const TALL_CHARTS: readonly number[] = [codes.NFM_GraphTrend, codes.NFM_Gauge];
const CHART_HEIGHT = 40;

const choice = {
  /** Shows what the values of a filled column are seen as. The stored values stay, so it can be done again. */
  _SetSeeAS(this: cJovrelTable, column: cJovrelTableColumn, _dimensions = '', levels = 0, onlySubtotals = false): void {
    if (TALL_CHARTS.includes(column.nMask)) this.nRowHeight = Math.max(this.nRowHeight, CHART_HEIGHT);
    const operation = OPERATIONS.get(column.nMask);
    if (codes.ROW_MASKS.includes(column.nMask) && hasClonesBehind(this, column)) return; // the last one writes them all
    if (operation === '_SeeAsKPI') this._SeeAsKPI(column, levels, false, onlySubtotals);
    else if (operation) this[operation]?.(column);
  },

  /** Draws the charts in the cells of the painted table. */
  _SparklingCols(this: cJovrelTable): void {
    if (this.bIndRows) return;
    for (const column of columnsById(this)) {
      if (column._IsDimensionDesc(true) || column.nType === codes.NFT_Calculated) continue;
      if (OPERATIONS.get(column.nMask) === '_SeeAsGraphTrend') this._SeeAsGraphTrend?.(column, true);
    }
  },
};

/** What the values of a column are seen as: each family of ways has a file of its own. */
export const seeAs = {
  ...choice,
  ...plainValues,
  ...sumsAndShares, // in the total, in a group, running on
  ...groupStatistics, // averages, extremes, ranks, counts
  ...pastPeriods, // the same over earlier periods, and where they lead
  ...comparison, // with an earlier period
  ...alarmValues, // targets
  ...alarmImages,
  ...progress, // bars
  ...kpi,
  ...withinRow, // beside other pivot members
  ...sharesOfRows, // in chronological tables
};
