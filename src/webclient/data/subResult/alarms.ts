/** The alarms of a component's values: what their targets are, and which of them a value sets off. */
import { page } from '../../../page';
import { isSet } from '../../common/values/flags';
import { meets } from '../alarmComparison';
import { type AlarmProperties, getAlarmProperty } from '../alarmProperties';
import type { Key } from '../catalogue/cubes';
import { type AggregationType, type AlarmDefinition, MAXIMUM, MINIMUM } from '../dataPage/sharedValues';
import type { AlarmTarget, oJovrelData } from '../resultSet/cell';
import type { Column } from '../resultSet/column';
import type { JovrelResult } from '../resultSet/result';
import { memberTest } from './filterTests';
import { type GroupedRows, NO_ROW } from './groupedRows';
import { collect, summarize } from './summaries';

/** An alarm of an indicator, for all groups. */
export interface GroupAlarm {
  definition: AlarmDefinition;
  /** By group; NaN where there is none. */
  targets: Float64Array;
  /** By group, a row that has the alarm, or `NO_ROW`. */
  rows: Uint32Array;
  /** Looked up once, as it stands on another window. */
  look: AlarmProperties | undefined;
}

export function groupAlarms(
  definitions: readonly AlarmDefinition[],
  column: Column<number | null>,
  rows: GroupedRows,
  weights: ArrayLike<number> | undefined,
): GroupAlarm[] {
  if (definitions.length === 0) return [];
  const alarmed = rowsWithAlarms(column, rows);
  const ofRows = definitions.filter((definition) => !isFixed(definition));
  return definitions.map((definition) => {
    const [alarm, , target] = definition;
    const type = Number(definition[6]);
    const targets = isFixed(definition)
      ? fixedTargets(Number.parseFloat(target), alarmed)
      : ownTargets(column, ofRows.indexOf(definition), type, alarmed, weights);
    return { definition, targets, rows: alarmed.firstRows, look: getAlarmProperty(alarm) };
  });
}

/** With an operand, only the values that the server marked have alarms. */
function rowsWithAlarms(column: Column<number | null>, rows: GroupedRows): GroupedRows {
  if (Number(page.nOperand) === -1) return rows;
  return rows.keep(memberTest(column, ({ sAlarmedKeys }) => !['', '-1'].includes(sAlarmedKeys)));
}

function isFixed([, , , , , fixed]: AlarmDefinition): boolean {
  return isSet(fixed);
}

function fixedTargets(target: number, { groups, count }: GroupedRows): Float64Array {
  const targets = new Float64Array(count).fill(Number.NaN);
  for (const group of groups) targets[group] = target;
  return targets;
}

/** The lowest and the highest target are those of rows with a value. A group without any takes those of all its rows. */
function ownTargets(
  { alarms, values }: Column<number | null>,
  position: number,
  type: AggregationType,
  rows: GroupedRows,
  weights: ArrayLike<number> | undefined,
): Float64Array {
  const targets = collect(rows, values.length, (row) => alarms[row]?.[position]);
  const ofAll = summarize(type, targets, rows, weights);
  if (type !== MINIMUM && type !== MAXIMUM) return ofAll;
  const ofValues = targets.map((target, row) => (Number.isNaN(values[row]) ? Number.NaN : target));
  return summarize(type, ofValues, rows).map((target, group) =>
    Number.isNaN(target) ? (ofAll[group] ?? target) : target,
  );
}

/** Gives a cell the targets of its group, and sets off the alarms that they call for. */
export function setGroupAlarms(cell: oJovrelData, alarms: readonly GroupAlarm[], group: number): void {
  const ofGroup = alarms.filter(({ rows }) => rows[group] !== NO_ROW);
  cell.aAlarms = ofGroup.map(({ definition: [alarm, operator], targets }): AlarmTarget => {
    const target = numberOrNull(targets[group]);
    return [alarm, target, operator, target];
  });
  setOffAlarms(cell, (alarm) => alarms.find(({ definition: [key] }) => key === alarm)?.look);
}

/** Sets off the alarms of rows that have their targets. Their cells are members, then values. */
export function AlarmResultSet({ Rows: rows }: JovrelResult, values: number, members: number): void {
  for (const { Data: cells } of rows) {
    for (const cell of cells.slice(members, members + values)) setOffAlarms(cell, getAlarmProperty);
  }
}

/** The cell gets the look of the first alarm that its value sets off. */
function setOffAlarms(cell: oJovrelData, lookOf: (alarm: Key) => AlarmProperties | undefined): void {
  const setOff = (cell.aAlarms ?? []).filter(([, target, operator]) => {
    return !cell.bNull && target !== null && meets(cell.Value, operator, target);
  });
  cell.bAlarm = setOff.length > 0;
  cell.sAlarmedKeys = setOff.map(([alarm]) => alarm).join();
  const look = setOff[0] && lookOf(setOff[0][0]);
  if (!look) return;
  [, , cell.fore_color, cell.back_color] = look;
  cell.is_bold = isSet(look[6]);
  cell.is_italic = isSet(look[7]);
  cell.is_underline = isSet(look[8]);
  cell.path_image = look[9];
}

function numberOrNull(value = Number.NaN): number | null {
  return Number.isNaN(value) ? null : value;
}
