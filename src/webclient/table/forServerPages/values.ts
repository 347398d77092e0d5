import { numberMarkup } from '../../common/masks/numberMarkup';
import type { Key } from '../../data/catalogue/cubes';
import { readFormula } from '../calculation/formulas/columnFormulas';
import type { RowFormula } from '../calculation/formulas/referencedValues';
import { alarmValue } from '../calculation/seeAs/alarmValues';
import { cellsOf } from '../calculation/seeAs/columnCells';
import type { cBIFLXTable } from '../grid/grid';
import { storedNumber } from '../grid/readingCells';
import { NFM_Alarm, NFM_None, NFM_Start, NFM_Target, SHARE_MASKS } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';
import { Tally } from '../model/tally';

const OPERATORS = /\{[^}]*\}|'[^']*'|<>|[<>=!]=|=| and | or /gi;
const IN_SCRIPTS: Readonly<Record<string, string>> = { '=': '==', '<>': '!=', ' AND ': ' && ', ' OR ': ' || ' };

/** Where a column that shows an alarm has its key. */
const KEYS = new Map<number, 'nAlarm' | 'init_alarm_key' | 'target_alarm_key'>([
  [NFM_Alarm, 'nAlarm'],
  [NFM_Start, 'init_alarm_key'],
  [NFM_Target, 'target_alarm_key'],
]);

/** What formulas, alarms and totals say. */
export const values = {
  /** For pages that have a formula of their own. `subtotalLevel` is that of the subtotal rows it works out. */
  _GetCalcFormula(
    this: cJovrelTable,
    formula: string,
    pivotKey = '',
    ofTotals = false,
    acrossPivots = false,
    isCondition = false,
    subtotalLevel?: number,
  ): RowFormula {
    const ofSubtotals = subtotalLevel !== undefined;
    return readFormula(this, formula, { pivotKey, ofTotals, acrossPivots, isCondition, ofSubtotals });
  },

  /** A formula with its operators as scripts write them; members in references and quoted texts stay as they are. */
  _replace_Formula(formula: string): string {
    return formula.replace(OPERATORS, (found) => IN_SCRIPTS[found.toUpperCase()] ?? found);
  },

  /** What this alarm, or else the one that the column shows, compares a cell with. */
  _getAlarmValue(
    this: cJovrelTable,
    column: cJovrelTableColumn,
    row: number,
    place: number,
    _list?: unknown,
    grid?: cBIFLXTable,
    alarm?: Key,
  ): Key | null {
    const own = KEYS.get(column.nMask);
    const cell = (grid ?? this.Table).cells[row]?.Col[place];
    const value = cell && alarmValue(cell, alarm ?? column[own ?? 'target_alarm_key']);
    return value === undefined ? (alarm === undefined && own ? '' : 0) : value;
  },

  /** The total of a level's rows, both ends included. The row of hidden members belongs to every level. */
  _GetColTotal(
    this: cJovrelTable,
    _table: number,
    level: number,
    column: number,
    first: number,
    last: number,
    onlyVisible = false,
    seenAs = false,
    type = 0,
  ): number {
    const grid = this.Table;
    const values = new Tally();
    for (let row = first; row <= last; row++) {
      if (grid._get_RowLevel(row) !== level && !grid._is_row_others(row)) continue;
      if (onlyVisible && !grid._is_RowVisible(row) && !grid._is_RowDetailHidden(row)) continue;
      values.add(Number(this._GetCelldValue(row, column, seenAs)));
    }
    return values.total(type);
  },

  /** Writes the column's values, or what they are seen as, in its format: people have chosen another one. */
  _applyFormatCell(this: cJovrelTable, column: cJovrelTableColumn): void {
    const write = numberMarkup(SHARE_MASKS.includes(column.nMask) ? this.PorcFormat : column.sFormat);
    for (const { cell } of cellsOf(this, column)) {
      cell.Text = write(column.nMask === NFM_None ? storedNumber(cell) : (cell.MaskValue ?? 0));
    }
  },
};
