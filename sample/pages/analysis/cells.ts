/** The cells of an analysis as the server hands them to the client: each is a list of fields. */
import { escapeMarkup } from '../../../src/webclient/common/markup';
import { ringingAlarm, targetOf } from '../../business/alarms';
import type { Alarm, Indicator } from '../../business/cube';
import type { Result } from '../../business/query';
import type { TableSettings } from '../../dashboards/tableDefinition';
import type { Language } from '../../server/language';

export type Cell = readonly unknown[];

/** What a value is of. */
interface Shown {
  indicator: Indicator | undefined;
  /** All measures of its row, with which alarms compare it. */
  totals: Result['totals'] | undefined;
  /** These go before the colours of alarms. */
  hasConditionalFormats: boolean;
}

/** Where a cell has its alarm, its colours, what alarms compare it with, and how it does against its goal. */
const ALARM = 7;
const BACKGROUND = 8;
const COLOUR = 9;
const BOLD = 10;
const TARGETS = 19;
const KPI = 22;
const HAS_BACKGROUND = 26;
const HAS_COLOUR = 27;
const LEFT = 0;
const RIGHT = 2;

export function valueCell(value: number, shown: Shown, table: TableSettings, language: Language): Cell {
  const { indicator, totals, hasConditionalFormats } = shown;
  const plain = numberCell(value, language);
  if (!indicator || !totals) return plain;
  const ringing = ringingAlarm(indicator, value, totals);
  const targets = indicator.alarms.map((alarm) => {
    const target = targetOf(alarm, totals);
    return [alarm.key, target, alarm.operator, target]; // the client may divide the first one
  });
  const own = indicator.alarms.find(({ target }) => typeof target !== 'number');
  const goal = own && targetOf(own, totals);
  const parts = { Value: value, Goal: goal, Status: value - (goal ?? 0) };
  const compared = plain
    .with(ALARM, String(ringing?.key ?? ''))
    .with(TARGETS, targets)
    .with(KPI, goal === undefined ? [] : Object.entries(parts));
  const isColoured = ringing && !hasConditionalFormats && showsAlarm(table, ringing, value);
  return isColoured ? inColoursOf(ringing, compared) : compared;
}

function showsAlarm({ bShowAlarms, bShowZeros, sAllowedAlarms }: TableSettings, { key }: Alarm, value: number) {
  const allowed = (sAllowedAlarms ?? '').split(',').filter(Boolean);
  const isAllowed = allowed.length === 0 || allowed.includes(String(key));
  return bShowAlarms !== false && isAllowed && (value !== 0 || bShowZeros !== false);
}

function inColoursOf({ color, background }: Alarm, cell: Cell): Cell {
  return cell
    .with(COLOUR, color)
    .with(BACKGROUND, background)
    .with(BOLD, 1)
    .with(HAS_COLOUR, 1)
    .with(HAS_BACKGROUND, 1);
}

/** Of a row of sums. What alarms have coloured stays so. */
export function withBackground(cell: Cell, colour: string | undefined): Cell {
  return cell[HAS_BACKGROUND] ? cell : cell.with(BACKGROUND, colour);
}

export function memberCell(name: string, key: number | undefined): Cell {
  return textCell(escapeMarkup(name), 0, String(key ?? ''));
}

export function numberCell(value: number, { locale }: Language): Cell {
  return textCell(value.toLocaleString(locale, { maximumFractionDigits: 0 }), value, '', RIGHT);
}

/** All fields in their order; the look is that of the definition. The text is markup. */
export function textCell(text: string, value = 0, key = '', alignment = LEFT): Cell {
  const look = ['FFFFFF', '1D2939', 0, 0, 0, 13, 'calibri', '', ''];
  const lists = Array.from({ length: 5 }, () => []);
  return [text, value, value, '', 0, key || value, key, '', ...look, alignment, '', ...lists, '', '', 0, 0, 0, 0];
}
