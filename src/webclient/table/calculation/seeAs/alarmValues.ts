/** What alarms compare a value with: an indicator's target, where it starts from, or any other alarm's value. */
import { numberMarkup } from '../../../common/masks/numberMarkup';
import { parentPage } from '../../../common/parentPage';
import type { Key } from '../../../data/catalogue/cubes';
import type { AlarmTarget } from '../../../data/resultSet/cell';
import type { cBIFLXCell } from '../../grid/cell';
import { NFM_Alarm, NFM_Start, NFT_Indicator } from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { cellsOf, showWithoutValue, totalCellsOf } from './columnCells';

export const alarmValues = {
  /** Shows what one alarm compares with instead of the values. Charts and totals leave it out. */
  _SeeAsAlarm(this: cJovrelTable, column: cJovrelTableColumn, onlyTotals = false): void {
    const alarm = this._getAlarmKey(column);
    const write = numberMarkup(column.sFormat);
    for (const { cell } of onlyTotals ? totalCellsOf(this, column) : cellsOf(this, column)) {
      const value = this._getAlarmValue(cell, alarm);
      showWithoutValue(cell, value === 0 ? '' : write(value));
    }
  },

  /** The alarm that the column shows: its own, or the one that the catalogue says; 0 none. */
  _getAlarmKey(this: cJovrelTable, column: cJovrelTableColumn): Key {
    if (column.nMask === NFM_Alarm) return column.nAlarm;
    const isStart = column.nMask === NFM_Start;
    const alarms = column.nType === NFT_Indicator ? parentPage()?.aInds?.[column.nKey]?.a_alarms : undefined;
    if (!alarms) return isStart ? column.init_alarm_key : column.target_alarm_key;
    return alarms.find(({ is_init, is_target }) => (isStart ? is_init : is_target))?.alarm_key ?? 0;
  },

  /** 0 when the value has no such alarm. */
  _getAlarmValue(this: cJovrelTable, { aAlarms }: cBIFLXCell, alarm: Key): number {
    const found = (aAlarms ?? []).map(keyAndValue).find(([key]) => String(key) === String(alarm));
    return Number(found?.[1] ?? 0);
  },
};

/** Cells that the server fills may have records. */
function keyAndValue(alarm: AlarmTarget | { Key: Key; Value: number | null }): readonly [Key, number | null] {
  return 'Key' in alarm ? [alarm.Key, alarm.Value] : [alarm[0], alarm[1]];
}
