/** Writes what the data hold into fresh cells. Whatever is the same for many of them is worked out once. */
import { descriptionMarkup } from '../../common/markup';
import { numberMarkup } from '../../common/masks/numberMarkup';
import { GetFormatDate } from '../../common/masks/periodDates';
import type { oJovrelData } from '../../data/resultSet/cell';
import { divide } from '../calculation/divisor';
import type { cBIFLXCell } from '../grid/cell';
import type { CellLook } from '../grid/look';
import type { PeriodValue } from '../grid/periodSeries';
import { NFM_Alarm, NFT_Dimension } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';
import type { ValueSource } from './answer';
import { alarmLook, memberLook, type ValueLooks } from './looks';

/** The data type of keys that are dates. */
const DATES = 2;

/** Writes members as their column shows them. */
export function memberWriter(
  table: cJovrelTable,
  column: cJovrelTableColumn,
): (cell: cBIFLXCell, member: oJovrelData) => void {
  const look = memberLook(table);
  const dateOf = memberDates(table, column);
  return (cell, member) => {
    const date = dateOf?.(member.Key);
    cell.look = look;
    cell.Text = descriptionMarkup(date ? GetFormatDate(date, column.sFormat) : member.Description);
    setKey(cell, member.Key);
    cell.SoloKeyValue = member.UniqueKey;
    cell.aAtributes = member.Atribs;
  };
}

/** Writes members below a row of a chronological table, indented by their level. Their keys are filter terms. */
export function indentedMemberWriter(
  table: cJovrelTable,
  level: number,
  dimension: string,
): (cell: cBIFLXCell, member: oJovrelData) => void {
  const look = memberLook(table);
  const indent = '&nbsp;'.repeat(3 * Math.max(level, 0));
  return (cell, { Key, UniqueKey, Description, Atribs }) => {
    cell.look = look;
    cell.Text = indent + descriptionMarkup(Description);
    setKey(cell, dimension ? `${dimension}.[${Key}]` : Key);
    cell.SoloKeyValue = UniqueKey;
    cell.aAtributes = Atribs;
  };
}

/** Members of a dimension may stand for dates, which have a format of their own. */
function memberDates(
  table: cJovrelTable,
  { nType, sFormat, nKeyDataType, pPeriodKey }: cJovrelTableColumn,
): ((key: string) => string) | undefined {
  if (nType !== NFT_Dimension || !sFormat) return undefined;
  if (nKeyDataType === DATES) return (key) => key;
  return table.bDimDates && pPeriodKey >= 0 ? (key) => table._getDimDate(`${pPeriodKey}_${key}`) : undefined;
}

/** Writes the values of a source, which it finds in rows of the answer. */
export function valueWriter(
  table: cJovrelTable,
  looks: ValueLooks,
  { column, cell: position, mask, periods }: ValueSource,
  divisor: number,
): (cell: cBIFLXCell, row: readonly oJovrelData[]) => void {
  const format = numberMarkup(mask);
  const showsNothing = table.bIndRows && column.nMask === NFM_Alarm; // as the zero that it counts as
  const lookOf = lookFinder(table, column, looks);
  return (cell, row) => {
    const value = row[position];
    cell.look = value ? lookOf(value) : looks.plain;
    if (value && (showsNothing || !value.bNull)) {
      setKey(cell, value.Value);
      if (showsNothing || value.Value !== 0 || table.bShowZeros) cell._showNumber(value.Value / divisor, format);
      cell.Alarms = value.sAlarmedKeys;
      cell.aAlarms = value.aAlarms;
      cell.aKPI = value.aKPI;
    }
    for (const { date, description, cell: at } of periods) {
      const other = row[at];
      if (other) cell._addTrendDate(date, periodValue(other, description, lookOf(other)));
    }
    if (divisor !== 1) divide(cell, divisor);
  };
}

/** A zero that doesn't show has no alarm's look either. */
function lookFinder(
  table: cJovrelTable,
  column: cJovrelTableColumn,
  looks: ValueLooks,
): (value: oJovrelData) => CellLook {
  const known = new Map<string, CellLook>();
  return ({ sAlarmedKeys, Value, bNull }) => {
    if (!sAlarmedKeys || bNull || (Value === 0 && !table.bShowZeros)) return looks.plain;
    const look = known.get(sAlarmedKeys) ?? alarmLook(table, column, looks, sAlarmedKeys);
    known.set(sAlarmedKeys, look);
    return look;
  };
}

function periodValue(value: oJovrelData, DateDesc: string, look: CellLook): PeriodValue {
  const { BackColor, ForeColor, FontBold, FontItalic, FontUnderline, Picture } = look;
  const number = value.bNull ? '' : value.Value;
  return {
    Value: number,
    OrigValue: number,
    DateDesc,
    ForeColor,
    BackColor,
    FontBold,
    FontItalic,
    FontUnderline,
    Picture,
    Alarms: value.sAlarmedKeys,
    aAlarms: value.aAlarms,
    aKPI: value.aKPI,
  };
}

function setKey(cell: cBIFLXCell, key: number | string): void {
  cell.KeyValue = key;
  cell.OrKeyValue = key;
}
