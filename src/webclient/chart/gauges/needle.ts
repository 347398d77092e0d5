import { escapeMarkup } from '../../common/markup';
import type { Key } from '../../data/catalogue/cubes';
import { fieldsOf, joinFields } from './recordTexts';

/** A needle of a gauge, read from its text. */
export class oNeedle {
  /** The text as it came. */
  src: string;
  /** "[sales]" shows a variable of the dashboard. */
  name = '';
  /** Markup. */
  tooltip = '';
  /** "-1" asks for the colour of its place. */
  color: string | number | undefined = '';
  value: number | null | '' = '';
  /** The action of a click. */
  onClick = '';
  /** The needle's id, "Needle1": that is how the server's pages call it. */
  height = '';
  width = '';
  /** The display mask of the value. */
  format = '';
  fecha = '';
  visible: number | boolean = true;
  /** Of the indicator, or "115_7" for a calculated value. */
  key: Key = -1;
  HotPoints = '';
  /** On the gauge, counted from 0, of a value that has an element of its own as well. */
  declare place?: number;

  constructor(src: string) {
    this.src = src;
    const fields = fieldsOf(src);
    if (fields.length < 10) return;
    const [name = '', tooltip = '', color, value = '', onClick = '', id = '', width = ''] = fields;
    const [format = '', date = '', visible = '', key = -1] = fields.slice(7);
    Object.assign(this, { name, tooltip, color, onClick, height: id, width, format, fecha: date, key });
    this.value = value === '' ? null : Number.parseFloat(value);
    this.visible = Number.parseInt(visible, 10);
  }
}

export interface NeedleDescription {
  name: string;
  tooltip: string;
  color: string | number | undefined;
  value: number;
  onClick?: string;
  /** "Needle1" */
  id: string;
  format?: string;
  isVisible: boolean;
  key?: Key;
}

export function writeNeedle(needle: NeedleDescription): string {
  const { name, tooltip, color, value, onClick = '', id, format = '', isVisible, key } = needle;
  const fields = [name, tooltip, color, value, onClick, id, 0, format, '', Number(isVisible)];
  return joinFields(key === undefined ? fields : [...fields, key]);
}

/** What a needle stands for, its value as it is shown, and when that was: a line for each. */
export function needleTooltip(name: string, value: string, period: string): string {
  return `<b>${escapeMarkup(name.replace(/<br *\/?>/gi, ' '))}</b><br>${escapeMarkup(value)}<br>${escapeMarkup(period)}`;
}

/** Whether there is a number to show. */
export function hasValue({ value }: oNeedle): boolean {
  return typeof value === 'number' && Number.isFinite(value);
}
