import { NFT_Period } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import { keysIn } from '../model/keyList';
import type { cJovrelTable } from '../model/table';
import { hasComparedPeriods } from './comparedPeriods';
import { type Group, isIndicator, isInGroup, valuedColumns } from './valuedColumns';

/** The columns of this group follow the table's own period. */
const TABLE_GROUP = 1;
const NO_PERIOD = -99;

export const periods = {
  /** The period that the columns of a group need: its key, start and end, then all other dates. */
  sPeriodFilter(table: cJovrelTable, group?: Group): string {
    const span = new Span(table.nPeriodKey);
    if (Number(group) === TABLE_GROUP) {
      span.begin(table.dFechaIni, table.dFechaFin, table.nPeriodKey);
      span.add(table.dFechaIni, table.dFechaFin);
    }
    spanColumns(span, table, group, '');
    for (const date of span.first) span.dates.delete(date);
    return span.text();
  },

  /** The same from the columns alone, with all dates. For the key of a shift, "4;-1", columns that have it are shifted. */
  sPeriodFilterCols(table: cJovrelTable, group?: Group, [shift = '']: readonly string[] = []): string {
    const span = new Span(NO_PERIOD);
    spanColumns(span, table, group, shift);
    return span.text();
  },

  /** The table's period, and the dates of a pivot of periods: "4;MM/YYYY;2024-03-01|REI|2024-01-01;2024-02-01". */
  colpivdate(table: cJovrelTable): string {
    const { nPeriodKey, sPerFormat, oFI, oFF, sPivotDates, bPivDateRange } = table;
    let dates = [oFI];
    if (sPivotDates) dates = [...new Set([oFI, ...sPivotDates.split(';')].filter(Boolean))];
    if (sPivotDates && bPivDateRange) dates = [dates[0] ?? '', dates.at(-1) ?? ''];
    return `${nPeriodKey};${sPerFormat};${oFF}|REI|${dates.join(';')}`;
  },
};

/** From the earliest to the latest date, with those in between that are needed. */
class Span {
  readonly dates = new Set<string>();
  /** Start and end that it began with. */
  first: string[] = [];
  private start: string | undefined;
  private end: string | undefined;

  constructor(private key: number | string) {}

  begin(start: string, end: string, key: number | string): void {
    if (this.start !== undefined) return;
    this.first = [start, end];
    Object.assign(this, { start, end, key });
  }

  /** One of the two ends moves at a time. */
  widen(start: string, end: string): void {
    if (this.start === undefined || this.end === undefined) return;
    if (start < this.start) this.start = start;
    else if (end > this.end) this.end = end;
  }

  add(...dates: string[]): void {
    for (const date of dates) this.dates.add(date);
  }

  text(): string {
    return [this.key, this.start ?? '', this.end ?? '', ...this.dates].join();
  }
}

function spanColumns(span: Span, table: cJovrelTable, group: Group, shift: string): void {
  for (const column of valuedColumns(table)) {
    if (column.nType === NFT_Period) span.add(...keysIn(column.TempAllPeriods));
    else if (isIndicator(column) && isInGroup(column, group)) spanColumn(span, column, shift);
  }
}

function spanColumn(span: Span, column: cJovrelTableColumn, shift: string): void {
  const { TempPK, TempFI, TempFF, TempAllPeriods, TempCompFI, TempCompFF, TempCompAllPeriods } = column;
  const shifted = column.aMovePeriods[shift]?.split(';');
  const [start = '', end = '', all = ''] = shifted ?? [TempFI, TempFF, TempAllPeriods];
  if (!span.dates.has(start)) {
    span.begin(start, end, shifted ? shift.replace(/;.*/s, '') : TempPK);
    span.widen(start, end);
  }
  span.add(...(column.bPivoteDate ? keysIn(all) : [start, end]));
  if (!hasComparedPeriods(column)) return;
  span.first = [];
  span.add(TempCompFI, TempCompFF, ...keysIn(TempCompAllPeriods));
  span.widen(TempCompFI, TempCompFF);
}
