/** Writes the cells of a pass, each into a fresh one. Whatever is the same for many of them is worked out once. */
import { page } from '../../../page';
import { descriptionMarkup } from '../../common/markup';
import { numberFormatter } from '../../common/masks/formatNumber';
import { GetFormatDate } from '../../common/masks/periodDates';
import '../../data/alarmProperties';
import type { oJovrelData } from '../../data/resultSet/cell';
import type { cBIFLXCell } from '../grid/cell';
import { type CellLook, PLAIN_LOOK } from '../grid/look';
import { NFM_Icon, NFT_Dimension } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';
import type { ValueSource } from './answer';
import { isOfDetails, type Pass } from './pass';

/** The data type of keys that are dates. */
const DATES = 2;

/** Writes members as their column shows them. */
export function memberWriter(
  table: cJovrelTable,
  column: cJovrelTableColumn,
): (cell: cBIFLXCell, member: oJovrelData) => void {
  const { Body } = table.Table;
  const look = withFont(Body, Body).with('Alignment', 0);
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
  pass: Pass,
  { column, cell: position, mask, periods }: ValueSource,
): (cell: cBIFLXCell, row: readonly oJovrelData[]) => void {
  const format = numberFormatter(mask);
  const plain = lookOf(table, pass);
  const alarmLooks = new Map<string, CellLook>();

  return (cell, row) => {
    const value = row[position];
    cell.look = value ? lookOfValue(value) : plain;
    if (value && !value.bNull) {
      setKey(cell, value.Value);
      if (value.Value !== 0 || table.bShowZeros) cell.Text = format(value.Value);
      cell.Alarms = value.sAlarmedKeys;
      cell.aAlarms = value.aAlarms;
      cell.aKPI = value.aKPI;
    }
    for (const period of periods) {
      const periodValue = row[period.cell];
      if (!periodValue) continue;
      const { BackColor, ForeColor, FontBold, FontItalic, FontUnderline, Picture } = lookOfValue(periodValue);
      const { Value, bNull, sAlarmedKeys, aAlarms, aKPI } = periodValue;
      const number = bNull ? '' : Value;
      cell._addTrendDate(period.date, {
        Value: number,
        OrigValue: number,
        DateDesc: period.description,
        BackColor,
        ForeColor,
        FontBold,
        FontItalic,
        FontUnderline,
        Picture,
        Alarms: sAlarmedKeys,
        aAlarms,
        aKPI,
      });
    }
  };

  /** The first alarm counts, unless conditional formats style the column. A zero that doesn't show has none. */
  function lookOfValue({ sAlarmedKeys, Value, bNull }: oJovrelData): CellLook {
    if (!sAlarmedKeys || column.sDynProp || bNull || (Value === 0 && !table.bShowZeros)) return plain;
    const look = alarmLooks.get(sAlarmedKeys) ?? alarmLook(table, pass, column, plain, sAlarmedKeys);
    alarmLooks.set(sAlarmedKeys, look);
    return look;
  }
}

function alarmLook(
  { bShowAlarms }: cJovrelTable,
  pass: Pass,
  { nMask }: cJovrelTableColumn,
  plain: CellLook,
  alarms: string,
): CellLook {
  const alarm = bShowAlarms ? page.aProperties?.[alarms.split(',', 1)[0] ?? ''] : undefined;
  if (!alarm) return plain;
  const [, , foreColor, backColor, , , isBold, isItalic, isUnderlined, image] = alarm;
  return plain
    .with('ForeColor', foreColor)
    .with('BackColor', backColor)
    .with('FontBold', isOfDetails(pass) ? isBold : plain.FontBold)
    .with('FontItalic', isItalic)
    .with('FontUnderline', isUnderlined)
    .with('Picture', nMask === NFM_Icon ? image : plain.Picture);
}

/** Sums are bold, the row of others aside. */
function lookOf({ Table: { Body, Subtotal, Total } }: cJovrelTable, pass: Pass): CellLook {
  const colours = { details: Body, subtotals: Subtotal, total: Total, others: Total }[pass.rows];
  return withFont(colours, Body)
    .with('FontBold', !isOfDetails(pass) && pass.rows !== 'others')
    .with('Picture', pass.rows === 'total' ? Total.Picture : '');
}

function withFont(colours: cBIFLXCell, font: cBIFLXCell): CellLook {
  return PLAIN_LOOK.with('BackColor', colours.BackColor)
    .with('ForeColor', colours.ForeColor)
    .with('FontSize', font.FontSize)
    .with('FontName', font.FontName);
}

function setKey(cell: cBIFLXCell, key: number | string): void {
  cell.KeyValue = key;
  cell.OrKeyValue = key;
}
