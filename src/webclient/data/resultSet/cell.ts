import type { Key } from '../catalogue/cubes';

/** An attribute of a member: its key and its value. */
export type MemberAttribute = readonly [attribute: Key, value: unknown];

/** An alarm of a value: what the value is compared with. A table's divisor changes the first target only. */
export type AlarmTarget = [alarm: Key, target: number | null, operator: string, undivided: number | null];

/** A named part of a value, such as its share in a score. */
export type KpiPart = [name: string, value: number];

/** A member of a dimension (or a period), or a value. In rows that a data page builds, alarms are bare targets. */
export class oJovrelData<Alarm = AlarmTarget> {
  /** 1 a member, 0 a value, -1 nothing yet. */
  declare Type: number;
  declare UniqueKey: string;
  /** For a period, its date. */
  declare Key: string;
  declare Description: string;
  declare Atribs: readonly MemberAttribute[] | null;
  declare Value: number;
  declare bAlarm: boolean;
  /** The alarms that the value sets off, joined by ",". */
  declare sAlarmedKeys: string;
  /** Colours are six digits without "#". */
  declare back_color: string;
  declare fore_color: string;
  declare is_bold: boolean;
  declare is_underline: boolean;
  declare is_italic: boolean;
  declare font_name: string;
  declare path_image: string;
  declare aAlarms: Alarm[] | null;
  declare bNull: boolean;
  declare bZero: boolean;
  declare aKPI: KpiPart[] | null;
  /** The text of the action that a click on the cell runs. */
  declare sEAS: string;

  /** A member takes the member fields only, a value the value fields. */
  _construct(
    type: number,
    uniqueKey: string,
    key: string,
    description: string,
    attributes: readonly MemberAttribute[],
    value: number,
    isNull: boolean,
    isZero: boolean,
    isAlarmed: boolean,
    alarmedKeys: string,
    backColor: string,
    foreColor: string,
    isBold: boolean,
    isItalic: boolean,
    isUnderlined: boolean,
    fontName: string,
    image: string,
    kpi: KpiPart[],
    alarms: Alarm[],
  ): void {
    this.Type = type;
    if (type === 1) {
      this.UniqueKey = uniqueKey;
      this.Key = key;
      this.Description = description;
      this.Atribs = attributes;
    } else if (type === 0) {
      this.Value = value;
      this.bNull = isNull;
      this.bZero = isZero;
      this.bAlarm = isAlarmed;
      this.sAlarmedKeys = alarmedKeys;
      this.back_color = backColor;
      this.fore_color = foreColor;
      this.is_bold = isBold;
      this.is_italic = isItalic;
      this.is_underline = isUnderlined;
      this.font_name = fontName;
      this.path_image = image;
      this.aKPI = kpi;
      this.aAlarms = alarms;
    }
  }

  /** The image of the alarm, or else the given one. */
  _get_Image(image = ''): string {
    return this.path_image.trim() === '' ? image : this.path_image;
  }

  /** Without an alarm, the default style. With one, the alarm's looks, and the default's background image at most. */
  _get_Style(defaultStyle: string, showAlarmImage = false, forceBold = false, withBackColor = false): string {
    if (!this.bAlarm) return defaultStyle + this.cursor();
    return [
      `FONT-FAMILY:${this.font_name};`,
      withBackColor ? `BACKGROUND-COLOR:#${this.back_color};` : '',
      `COLOR:#${this.fore_color};`,
      this.is_bold || forceBold ? 'FONT-WEIGHT: bold;' : '',
      this.is_italic ? 'FONT-STYLE: italic;' : '',
      this.is_underline ? 'TEXT-DECORATION: underline;' : '',
      showAlarmImage ? this.alarmImage() : backgroundImageOf(defaultStyle),
      this.cursor(),
    ].join('');
  }

  _get_Style_Image(defaultStyle: string): string {
    return (this.bAlarm ? this.alarmImage() : defaultStyle) + this.cursor();
  }

  _get_Style_JustImage(defaultImage: string): string {
    return this.bAlarm ? this._get_Image(defaultImage) : defaultImage;
  }

  private alarmImage(): string {
    const image = this._get_Image();
    return image && `BACKGROUND-IMAGE: url(${image});`;
  }

  private cursor(): string {
    return this.sEAS === '' ? '' : 'cursor:pointer;';
  }
}

/** What a cell has until told otherwise. It stands once for all cells: a table reads thousands, most with few fields. */
const DEFAULTS = {
  Type: -1,
  UniqueKey: '',
  Key: '',
  Description: '',
  Atribs: null,
  Value: 0,
  bAlarm: false,
  sAlarmedKeys: '',
  back_color: 'FFFFFF',
  fore_color: '000000',
  is_bold: false,
  is_underline: false,
  is_italic: false,
  font_name: 'Arial',
  path_image: '',
  aAlarms: null,
  bNull: false,
  bZero: false,
  aKPI: null,
  sEAS: '',
} satisfies Partial<oJovrelData>;
Object.assign(oJovrelData.prototype, DEFAULTS);

function backgroundImageOf(style: string): string {
  const [, image] = /background-image:(.*?(?:\);|$))/is.exec(style) ?? [];
  return image === undefined ? '' : `BACKGROUND-IMAGE:${image}`;
}
