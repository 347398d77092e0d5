/** What a header adds to a column's name: what its values are seen as, and which rows it shows. */
import { page } from '../../../../page';
import type { TextKey } from '../../../common/texts/language';
import '../../../common/texts/table';
import { getAlarmName } from '../../../data/alarmProperties';
import * as codes from '../codes';
import type { cJovrelTableColumn } from '../column';

const SEEN_AS: Partial<Record<number, TextKey>> = {
  [codes.NFM_Average]: 129,
  [codes.NFM_Maximum]: 130,
  [codes.NFM_Minimum]: 131,
  [codes.NFM_EstandarDev]: 400,
  [codes.NFM_Acumulated]: 132,
  [codes.NFM_AcumulatedSup]: 132,
  [codes.NFM_AcumulatedPorc]: 133,
  [codes.NFM_AcumulatedPorcSup]: 133,
  [codes.NFM_RankingDesc]: 134,
  [codes.NFM_RankingAsc]: 135,
  [codes.NFM_Icon]: 137,
  [codes.NFM_Target]: 214,
  [codes.NFM_Median]: 399,
  [codes.NFM_Start]: 213,
  [codes.NFM_Count]: 138,
  [codes.NFM_Mobile_Minimum]: 370,
  [codes.NFM_Mobile_Maximum]: 371,
  [codes.NFM_Mobile_Average]: 369,
  [codes.NFM_Linear_Regresion]: 379,
  [codes.NFM_Ulvren_Comms]: 401,
  [codes.NFM_GraphTrend]: 202,
  [codes.NFM_Advance]: 903,
  [codes.NFM_Gauge]: 'Gauge',
};

/** The same in every language. */
const UNTRANSLATED: Partial<Record<number, string>> = {
  [codes.NFM_Porcentage]: '%',
  [codes.NFM_PorcentageSup]: '%',
  [codes.NFM_KPI_Value]: 'KPI_Value',
  [codes.NFM_KPI_Goal]: 'KPI_Goal',
  [codes.NFM_KPI_Status]: 'KPI_Status',
  [codes.NFM_KPI_Trend]: 'KPI_Trend',
  [codes.NFM_KPI_Weight]: 'KPI_Weight',
  [codes.NFM_Bullet]: 'Bullet',
};

const ROWS_SHOWN: Partial<Record<number, TextKey>> = {
  [codes.NFV_80_20]: 334,
  [codes.NFV_80_20_Reverse]: 335,
  [codes.NFV_Higher_Avg]: 337,
  [codes.NFV_Below_Avg]: 338,
};

/** Each in its brackets. */
export function headerSuffixes(column: cJovrelTableColumn): string[] {
  const seenAs = seenAsName(column);
  const rows = rowsShown(column);
  return [...(seenAs ? [`(${seenAs})`] : []), ...(rows ? [rows] : [])];
}

function seenAsName(column: cJovrelTableColumn): string | undefined {
  switch (column.nMask) {
    case codes.NFM_Comparative:
      return [page.ML[537], comparedPeriod(column.nVariationType)].filter(Boolean).join(' ');
    case codes.NFM_Previous_Periods:
      return column.nPreviousPeriods > 0 ? `${page.ML[310]} - ${column.nPreviousPeriods}` : page.ML[310];
    case codes.NFM_Alarm:
      return getAlarmName(column.nAlarm);
    default: {
      const key = SEEN_AS[column.nMask];
      return key === undefined ? UNTRANSLATED[column.nMask] : page.ML[key];
    }
  }
}

function comparedPeriod(variation: number): string | undefined {
  if (variation === codes.NFV_Previous_Period) return page.ML[111];
  return variation === codes.NFV_Previous_Year ? page.ML[215] : undefined;
}

function rowsShown({ nVisibility, nAlarm }: cJovrelTableColumn): string | undefined {
  const key = ROWS_SHOWN[nVisibility];
  if (key !== undefined) return `(${page.ML[key]})`;
  const alarm = nVisibility === codes.NFV_Alarm && getAlarmName(nAlarm);
  return alarm ? `[${alarm}]` : undefined;
}
