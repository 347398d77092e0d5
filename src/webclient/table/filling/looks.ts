/** How the cells that are filled look, until the table is coloured. */
import { page } from '../../../page';
import '../../data/alarmProperties';
import { isSet } from '../../common/values/flags';
import type { cBIFLXCell } from '../grid/cell';
import { type CellLook, PLAIN_LOOK } from '../grid/look';
import { NFM_Icon } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import { keysIn } from '../model/keyList';
import type { cJovrelTable } from '../model/table';
import { isOfDetails, type Pass } from './pass';

/** Of values: those of an alarm differ from the others. */
export interface ValueLooks {
  plain: CellLook;
  /** An alarm may make them bold. */
  canTurnBold: boolean;
}

export function memberLook({ Table: { Body } }: cJovrelTable): CellLook {
  return withFont(Body, Body).with('Alignment', 0);
}

/** Sums are bold, the row of others aside. */
export function valueLooks({ Table: { Body, Subtotal, Total } }: cJovrelTable, pass: Pass): ValueLooks {
  const colours = { details: Body, subtotals: Subtotal, total: Total, others: Total }[pass.rows];
  const plain = withFont(colours, Body)
    .with('FontBold', !isOfDetails(pass) && pass.rows !== 'others')
    .with('Picture', pass.rows === 'total' ? Total.Picture : '');
  return { plain, canTurnBold: isOfDetails(pass) };
}

/** In a chronological table, whose rows have styles of their own. */
export function definedRowLooks({ Table: { Body } }: cJovrelTable): ValueLooks {
  const plain = withFont(Body, Body)
    .with('FontBold', Body.FontBold)
    .with('FontItalic', Body.FontItalic)
    .with('FontUnderline', Body.FontUnderline);
  return { plain, canTurnBold: true };
}

function withFont(colours: cBIFLXCell, font: cBIFLXCell): CellLook {
  return PLAIN_LOOK.with('BackColor', colours.BackColor)
    .with('ForeColor', colours.ForeColor)
    .with('FontSize', font.FontSize)
    .with('FontName', font.FontName);
}

/** The look of values that set off these alarms, "7,8": that of the first one that the table shows. */
export function alarmLook(
  { bShowAlarms, sAllowedAlarms, bIndRows }: cJovrelTable,
  { nMask, sDynProp }: cJovrelTableColumn,
  { plain, canTurnBold }: ValueLooks,
  alarms: string,
): CellLook {
  if (!bShowAlarms || (sDynProp && !bIndRows)) return plain; // conditional formats go before alarms
  const allowed = keysIn(sAllowedAlarms);
  const keys = keysIn(alarms).filter((key) => allowed.length === 0 || allowed.includes(key));
  const alarm = keys.map((key) => page.aProperties?.[key]).find((properties) => properties !== undefined);
  if (!alarm) return plain;
  const [, , foreColor, backColor, , , isBold, isItalic, isUnderlined, image] = alarm;
  const look = plain
    .with('ForeColor', foreColor)
    .with('BackColor', backColor)
    .with('FontBold', canTurnBold ? isSet(isBold) : plain.FontBold)
    .with('FontItalic', isSet(isItalic))
    .with('FontUnderline', isSet(isUnderlined))
    .with('Picture', nMask === NFM_Icon ? image : plain.Picture);
  if (!bIndRows) return look;
  const isBlack = foreColor === '000000' || foreColor === '010000';
  return look.with('bSetBackColor', backColor !== 'FFFFFF').with('bSetForeColor', !isBlack);
}
