/** Writes the reports that come with the server: their elements in columns, with one look. */
import type { StoredBand, StoredElement } from '../../../../src/surroundings/reportLayout/definition/bands';
import { ELEMENT_TYPES, type ElementProperties } from '../../../../src/surroundings/reportLayout/definition/elements';
import { newElement } from '../../../../src/surroundings/reportLayout/definition/newElement';
import { type Dimension, type Indicator, sales } from '../../../business/cube';
import { MONTHLY, periodAt, startOf, today } from '../../../business/periods';

type Properties = Partial<ElementProperties>;

const { RepDimension, RepIndicator, RepLabel, RepLine, RepTotal, RepVariable } = ELEMENT_TYPES;

export const INK = '1F2937';
export const SOFT = '475569';
export const ACCENT = '2563EB';
/** How wide the columns are together. */
export const WIDTH = 720;
export const LEFT = 0;
export const CENTRED = 1;
export const RIGHT = 2;
export const A4 = 4;

/** Left edge and width, in pixels. */
export type Column = readonly [left: number, width: number];

export function label(text: string, column: Column, look: Properties = {}): StoredElement {
  return element(RepLabel, column, { Rep_name: text, Rep_caption: text, ...look });
}

/** Above the values of a column. */
export function columnName(text: string, column: Column, Rep_Alignment = RIGHT): StoredElement {
  return label(text, column, { Rep_ForeColor: SOFT, Rep_FontSize: 12, Rep_FontBold: true, Rep_Alignment });
}

export function member({ key, name }: Dimension, column: Column, look: Properties = {}): StoredElement {
  return element(RepDimension, column, { Rep_name: name, Rep_key: `${key}`, ...look });
}

export function value(indicator: Indicator, column: Column, look: Properties = {}): StoredElement {
  return element(RepIndicator, column, { ...dataOf(indicator), ...look });
}

export function title(text: string): StoredBand {
  return band(56, [label(text, [0, WIDTH], { Rep_FontSize: 28, Rep_height: 38, Rep_FontBold: true })]);
}

/** When it was made. */
export function foot(): StoredBand {
  const look = { Rep_name: 'Date', Rep_key: 'Date', Rep_top: 18, Rep_FontSize: 12, Rep_ForeColor: SOFT };
  return band(40, [element(RepVariable, [0, WIDTH], look)]);
}

/** The database's own, unless the look says which. */
export function total(indicator: Indicator, column: Column, look: Properties = {}): StoredElement {
  return element(RepTotal, column, { ...dataOf(indicator), Rep_FontBold: true, ...look });
}

export function line(colour: string, height: number, Rep_top: number): StoredElement {
  const look = { Rep_FontName: 'Grad@Hor', Rep_BackColor: colour, Rep_ForeColor: colour, Rep_height: height, Rep_top };
  return element(RepLine, [0, WIDTH], { Rep_name: 'Line', ...look });
}

export function element(type: number, [Rep_left, Rep_width]: Column, look: Properties): StoredElement {
  const common = { Rep_top: 2, Rep_height: 20, Rep_FontName: 'Calibri', Rep_FontSize: 14, Rep_ForeColor: INK };
  return newElement(type, { Rep_left, Rep_width, Rep_BackColor: '-1', ...common, ...look });
}

/** Each element gets an id of its own. Those named by others bring theirs. */
export function band(height: number, elements: readonly StoredElement[] = [], colour = 'FFFFFF'): StoredBand {
  const named = elements.map((each, place) => {
    return each.fields[0] ? each : { ...each, fields: [`Element${place + 1}`, ...each.fields.slice(1)] };
  });
  return { settings: ['', `${height}`, colour, '', '1', '1'], elements: named, more: {} };
}

export const hidden: StoredBand = { settings: ['', '24', 'FFFFFF', '', '1', '0'], elements: [], more: {} };

/** Of the latest month. */
export function parametersOfReport(): string[] {
  const month = startOf(periodAt(MONTHLY, today));
  const parameters: string[] = Array(23).fill('');
  return Object.assign(parameters, { 2: `${MONTHLY}`, 3: month, 4: month, 15: '1122', 16: '793', 18: '30', 22: '5' });
}

function dataOf({ key, name, format }: Indicator): Properties {
  const data = { Rep_key: `${key}`, Rep_name: name, Rep_format: format, Rep_cubekey: `${sales.key}` };
  return { ...data, Rep_Alignment: RIGHT };
}
