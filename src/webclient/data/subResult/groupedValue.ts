import { type AggregationType, type AlarmDefinition, MINIMUM, SUM } from '../dataPage/sharedValues';
import { oJovrelData } from '../resultSet/cell';
import type { Column } from '../resultSet/column';
import { type GroupAlarm, groupAlarms, setGroupAlarms } from './alarms';
import { type GroupedRows, NO_ROW } from './groupedRows';
import { collect, summarize } from './summaries';

/** Most values have neither alarms nor parts, and tables read thousands of them: one list stands for all. */
const NONE: never[] = [];
Object.freeze(NONE);

export interface ValueSettings {
  type: AggregationType;
  alarms: readonly AlarmDefinition[];
  weights: ArrayLike<number> | undefined;
}

/** A value that a component asks for, worked out for every group. */
export class GroupedValue {
  /** By group; NaN where no row has a value. */
  private readonly values: Float64Array;
  /** Gives what the indicator's formula makes of the group. */
  private resultAt: ((group: number) => number) | undefined;
  private readonly firstRows: Uint32Array;
  private readonly alarms: readonly GroupAlarm[];
  private readonly zeros: Float64Array | undefined;
  private readonly parts: readonly { name: string; values: Float64Array }[];

  constructor(
    private readonly column: Column<number | null>,
    rows: GroupedRows,
    { type, alarms, weights }: ValueSettings,
  ) {
    const { cells, codes, parts, values } = column;
    this.values = summarize(type, values, rows, weights);
    this.firstRows = rows.firstRows;
    this.alarms = groupAlarms(alarms, column, rows, weights);
    const isZero = cells.map(({ bZero }) => Number(bZero));
    if (isZero.includes(1)) {
      this.zeros = summarize(
        MINIMUM,
        collect(rows, codes.length, (row) => isZero[codes[row] ?? -1]),
        rows,
      );
    }
    this.parts = (parts.find((known) => known !== undefined) ?? []).map(([name], index) => {
      const numbers = collect(rows, codes.length, (row) => parts[row]?.[index]?.[1]);
      return { name, values: summarize(SUM, numbers, rows) };
    });
  }

  /** Some row counts for the group's value, be it empty. */
  hasRows(group: number): boolean {
    return this.firstRows[group] !== NO_ROW;
  }

  valueAt(group: number): number {
    return this.values[group] || 0;
  }

  /** The cells show the result of a formula. They stay empty where the indicator's own column is. */
  showInstead(resultAt: (group: number) => number): void {
    this.resultAt = resultAt;
  }

  /** The cell looks like that of the group's first row, unless an alarm goes off. */
  cellAt(group: number): oJovrelData {
    const cell = new oJovrelData();
    const like = this.column.cells[this.column.codes[this.firstRows[group] ?? -1] ?? -1];
    if (like) {
      cell.back_color = like.back_color;
      cell.fore_color = like.fore_color;
      cell.is_bold = like.is_bold;
      cell.is_italic = like.is_italic;
      cell.is_underline = like.is_underline;
      cell.font_name = like.font_name;
      cell.path_image = like.path_image;
    }
    cell.Type = 0;
    cell.bNull = Number.isNaN(this.values[group]);
    cell.bZero = this.zeros?.[group] === 1;
    cell.Value = this.resultAt?.(group) ?? this.valueAt(group);
    cell.aKPI = this.parts.length > 0 ? this.parts.map(({ name, values }) => [name, values[group] || 0]) : NONE;
    cell.aAlarms = NONE;
    if (this.alarms.length > 0) setGroupAlarms(cell, this.alarms, group);
    return cell;
  }
}
