import type { AlarmTarget, KpiPart } from '../../data/resultSet/cell';

/** A cell's value in one period, for charts in the cell and for what looks back over periods. */
export interface PeriodValue {
  /** After the table's divisor. */
  Value: number | string;
  /** Before it. */
  OrigValue: number | string;
  /** The date as shown. */
  DateDesc: string;
  ForeColor: string;
  BackColor: string;
  FontBold: boolean;
  FontItalic: boolean;
  FontUnderline: boolean;
  Picture: string;
  Alarms: string;
  aAlarms: AlarmTarget[] | null;
  aKPI: KpiPart[] | null;
}

/** By date, ascending. */
export type PeriodSeries = ReadonlyMap<string, PeriodValue>;

/** Puts a value at its place, or instead of the one that the date had. */
export function insertPeriod(series: Map<string, PeriodValue>, date: string, value: PeriodValue): void {
  const later = series.has(date) ? [] : Array.from(series).filter(([other]) => other > date);
  series.set(date, value);
  for (const [other, itsValue] of later) {
    series.delete(other);
    series.set(other, itsValue);
  }
}
