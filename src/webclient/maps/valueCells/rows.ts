/** What the rows of a map's value cell say of its members. */
import type { Painting } from '../../cells/painting/painting';
import { formatNumber } from '../../common/masks/formatNumber';
import { isSet } from '../../common/values/flags';
import type { MemberAttribute, oJovrelData } from '../../data/resultSet/cell';
import type { clsMapRegion } from '../model/map';

export interface MapRows {
  /** The mask of the values. */
  format: string;
  members: MapMember[];
}

export interface MapMember {
  key: string;
  name: string;
  value: number;
  /** As the mask shows it. */
  text: string;
  /** Indicator, name, period and value. */
  lines: string[];
  /** Longitude and latitude are among them. */
  attributes: readonly MemberAttribute[];
  /** The colours of the alarm that the value sets off, "B42318". */
  alarm: Pick<oJovrelData, 'back_color' | 'fore_color'> | undefined;
}

export function readRows({ data, indicatorName, periodText }: Painting): MapRows {
  const format = (data.columns[1] ?? data.columns[0])?.format || '#,##0';
  const rows = data.result.Rows.map((row) => row.Data);
  const { value, alarm, key, place, name } = findColumns(rows[0] ?? []);
  const members = rows.flatMap((cells) => {
    const number = cells[value];
    if (!number || number.bNull) return [];
    const text = formatNumber(number.Value, format);
    const description = cells[name]?.Description ?? '';
    return {
      key: cells[key]?.Key ?? '',
      name: description,
      value: number.Value,
      text,
      lines: [indicatorName, description, periodText, text],
      attributes: cells[place]?.Atribs ?? [],
      alarm: cells[alarm]?.bAlarm ? cells[alarm] : undefined,
    };
  });
  return { format, members };
}

/** What the row doesn't have is looked for in its first cell. */
function findColumns(row: readonly oJovrelData[]) {
  const find = (fits: (cell: oJovrelData) => unknown) => Math.max(row.findIndex(fits), 0);
  const value = find(({ Type }) => Type === 0);
  return {
    value,
    alarm: find(({ Type, aAlarms }) => Type === 0 && aAlarms),
    key: find(({ Type }) => Type === 1),
    place: find(({ Type, Atribs }) => Type === 1 && (Atribs?.length ?? 0) > 1),
    name: Math.max(
      row.slice(0, value).findLastIndex(({ Type }) => Type === 1),
      0,
    ),
  };
}

/** The colour of the member's alarm, where the map shows alarms. */
export function alarmColour({ alarm }: MapMember, { bViewAlarms, bAlarmForeColor }: clsMapRegion): string | undefined {
  return alarm && isSet(bViewAlarms) ? `#${isSet(bAlarmForeColor) ? alarm.fore_color : alarm.back_color}` : undefined;
}
