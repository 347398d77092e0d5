/** What alarms compare a value with: an indicator's target, where it starts from, or any other alarm's value. */
import { numberMarkup } from '../../../common/masks/numberMarkup';
import { parentPage } from '../../../common/windows/parentPage';
import type { Key } from '../../../data/catalogue/cubes';
import type { AlarmTarget } from '../../../data/resultSet/cell';
import type { cBIFLXCell } from '../../grid/cell';
import { NFM_Alarm, NFM_Start, NFT_Indicator } from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { cellsOf, maskIn, showWithoutValue, totalCellsOf } from './columnCells';

export const alarmValues = {
  /** Shows what one alarm compares with instead of the values. Charts and totals leave it out. */
  _SeeAsAlarm(this: cJovrelTable, column: cJovrelTableColumn, onlyTotals = false): void {
    const alarm = this._getAlarmKey(column);
    for (const { row, cell } of onlyTotals ? totalCellsOf(this, column) : cellsOf(this, column)) {
      const value = Number(alarmValue(cell, alarm) ?? 0);
      showWithoutValue(cell, value === 0 ? '' : numberMarkup(maskIn(this, column, row))(value));
    }
  },

  /** The alarm that the column shows: its own, or the one that the catalogue says; 0 none. */
  _getAlarmKey(this: cJovrelTable, column: cJovrelTableColumn, indicator: number = column.nKey): Key {
    if (column.nMask === NFM_Alarm) return column.nAlarm;
    const isStart = column.nMask === NFM_Start;
    const alarms = column.nType === NFT_Indicator ? parentPage()?.aInds?.[indicator]?.a_alarms : undefined;
    if (!alarms) return isStart ? column.init_alarm_key : column.target_alarm_key;
    return Object.values(alarms).find(({ is_init, is_target }) => (isStart ? is_init : is_target))?.alarm_key ?? 0;
  },
};

/** Nothing when the value has no such alarm. */
export function alarmValue(cell: cBIFLXCell, alarm: Key): number | null | undefined {
  return alarmTargets(cell).find(([key]) => String(key) === String(alarm))?.[1];
}

/** Cells that the server fills may have records, or lists that end with the target. */
export function alarmTargets({ aAlarms }: cBIFLXCell): AlarmTarget[] {
  return (aAlarms ?? []).map((alarm: SentAlarm) => {
    if ('Key' in alarm) return [alarm.Key, alarm.Value, '', null];
    const [key, target, operator = '', undivided = null] = alarm;
    return [key, target, operator, undivided];
  });
}

type SentAlarm = AlarmTarget | [Key, number | null] | { Key: Key; Value: number | null };
