/** One value in one period, for charts in the cell and for what looks back over periods. */
export interface PeriodValue {
  /** After the table's divisor. */
  Value: number | string;
  /** Before it. */
  OrigValue: number | string;
  DateDesc: string;
  ForeColor: string;
  BackColor: string;
  FontBold: boolean;
  FontItalic: boolean;
  FontUnderline: boolean;
  Picture: string;
  Alarms: string;
  aAlarms: CellAlarm[] | null;
  aKPI: CellKpi | null;
}
export type CellAlarm = [alarm: number | string, threshold: number, operator: string, undividedThreshold: number];
export type CellKpi = Partial<Record<'Value' | 'Goal' | 'Status' | 'Trend' | 'Weight', number | string>>;

/** A cell of the grid, or the format that new cells take. Colours are six digits without "#", or "transparent". */
export class cBIFLXCell {
  Text = ''; // as shown, ready as markup
  MaskValue: number | string = 0; // what the value is seen as
  MaskValueToChart: number | string = 0; // what charts draw
  FormatCell = ''; // display mask
  bMaskValue = false; // the value is seen as something else
  KeyValue: number | string = ''; // the raw value: an indicator's number, or a member's key
  SoloKeyValue = ''; // the member's unique key
  Alarms = ''; // keys of the alarms that hold, comma list; empty or "-1" for none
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
  aAlarms: CellAlarm[] | null = null;
  aAlarmsMask: CellAlarm[] | null = null; // alarms of what the value is seen as
  aBubbleInfo: unknown[] | null = null; // carried
  aKPI: CellKpi | null = null;
  aAtributes: Record<string, [key: string, text: string]> | null = null; // the member's attributes, by number
  ImageDimension = ''; // image of the member
  Date = ''; // of a date value
  bSetBackColor = false; // an alarm or a style set a colour other than white
  bSetForeColor = false; // an alarm or a style set a colour other than black
  bPautado = false; // striped
  bApplyDynProp = false; // styled by a conditional format
  OrKeyValue: number | string = ''; // the raw value before the divisor
  FilterStage = ''; // link to a stage
  aTrendDates: Map<string, PeriodValue> | null = null; // by date, ascending; null while there are none
}
