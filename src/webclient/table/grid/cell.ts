import type { AlarmTarget, KpiPart, MemberAttribute } from '../../data/resultSet/cell';

/** A cell's value in one period, for charts in the cell and for what looks back over periods. */
export interface PeriodValue {
  /** After the table's divisor. */
  Value: number | string;
  /** Before it. */
  OrigValue: number | string;
  /** The date as shown. */
  DateDesc: string;
  ForeColor: string;
  BackColor: string;
  FontBold: boolean;
  FontItalic: boolean;
  FontUnderline: boolean;
  Picture: string;
  Alarms: string;
  aAlarms: AlarmTarget[] | null;
  aKPI: KpiPart[] | null;
}

/**
 * A cell of the grid, or a format that cells are made from. Colours are six hexadecimal digits without "#", or
 * "transparent".
 */
export class cBIFLXCell {
  Text = ''; // as shown, in markup: `descriptionMarkup` writes it, `plainText` reads it
  MaskValue: number | null = 0; // what the value is seen as: a share, a rank …
  MaskValueToChart: number | null = 0; // what charts draw
  FormatCell = ''; // display mask
  bMaskValue = false; // the value is seen as something else
  KeyValue: number | string = ''; // an indicator's value, or a member's key
  SoloKeyValue = ''; // the member's unique key
  Alarms = ''; // keys of the alarms that hold, joined by ","; empty or "-1" for none
  BackColor = 'FFFFFF';
  ForeColor = '000000';
  FontBold = false;
  FontItalic = false;
  FontUnderline = false;
  FontSize = 12; // in pixels
  FontName = 'calibri';
  Picture = ''; // image behind the text: an alarm's or a stripe's
  PicDynProp = ''; // image of a conditional format
  Alignment = 2; // 0 left, 1 centre, 2 right
  EAS = ''; // what a click does; empty for nothing
  aAlarms: AlarmTarget[] | null = null;
  aAlarmsMask: AlarmTarget[] | null = null; // alarms of what the value is seen as
  aBubbleInfo: unknown[] | null = null; // carried
  aKPI: KpiPart[] | null = null;
  aAtributes: readonly MemberAttribute[] | null = null; // in the order of the column's attributes
  ImageDimension = ''; // image of the member
  Date = ''; // of a value that is a date
  bSetBackColor = false; // an alarm or a style gave it a background other than white
  bSetForeColor = false; // an alarm or a style gave it a colour other than black
  bPautado = false; // it has the colour of stripes
  bApplyDynProp = false; // a conditional format styled it
  OrKeyValue: number | string = ''; // `KeyValue` before the table's divisor
  FilterStage = ''; // link to a stage
  aTrendDates = new Map<string, PeriodValue>(); // by date, ascending
}
