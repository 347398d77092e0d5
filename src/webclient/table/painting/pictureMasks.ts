import * as codes from '../model/codes';

/** Values that are seen as one of these show a picture instead of a text. */
export const PICTURE_MASKS: readonly number[] = [
  codes.NFM_Comparative,
  codes.NFM_Icon,
  codes.NFM_KPI_Status,
  codes.NFM_KPI_Trend,
  codes.NFM_GraphTrend,
  codes.NFM_Advance,
  codes.NFM_Gauge,
  codes.NFM_Bullet,
];
