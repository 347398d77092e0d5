import type { AlarmTarget, KpiPart, MemberAttribute } from '../../data/resultSet/cell';
import type { cBIFLXCell } from './cell';
import { PLAIN_LOOK } from './look';

type Given<Value> = Value | null | undefined;

/** Flags may be written as texts and numbers: "0" is off too. */
export type Flag = boolean | number | string;

export function isOn(flag: Given<Flag>): boolean {
  return Boolean(flag) && flag !== '0';
}

export const construction = {
  /** Fills the cell anew, in the order in which the server lists its fields. What is not given takes its default. */
  _construct(
    this: cBIFLXCell,
    Text?: Given<string>,
    MaskValue?: Given<number>,
    MaskValueToChart?: Given<number>,
    FormatCell?: Given<string>,
    bMaskValue?: Given<Flag>,
    KeyValue?: Given<number | string>,
    SoloKeyValue?: Given<string>,
    Alarms?: Given<string>,
    BackColor?: Given<string>,
    ForeColor?: Given<string>,
    FontBold?: Given<Flag>,
    FontItalic?: Given<Flag>,
    FontUnderline?: Given<Flag>,
    FontSize?: Given<number>,
    FontName?: Given<string>,
    Picture?: Given<string>,
    PicDynProp?: Given<string>,
    Alignment?: Given<number>,
    EAS?: Given<string>,
    aAlarms?: Given<AlarmTarget[]>,
    aAlarmsMask?: Given<AlarmTarget[]>,
    aBubbleInfo?: Given<unknown[]>,
    aKPI?: Given<KpiPart[]>,
    aAtributes?: Given<MemberAttribute[]>,
    ImageDimension?: Given<string>,
    date?: Given<string>,
    bSetBackColor?: Given<Flag>,
    bSetForeColor?: Given<Flag>,
    bPautado?: Given<Flag>,
    bApplyDynProp?: Given<Flag>,
  ): void {
    this.Text = Text ?? '';
    this.MaskValue = Number(MaskValue ?? 0); // servers may write numbers as texts
    this.MaskValueToChart = Number(MaskValueToChart ?? 0);
    this.FormatCell = FormatCell ?? '';
    this.bMaskValue = isOn(bMaskValue);
    this.KeyValue = KeyValue ?? '';
    this.SoloKeyValue = SoloKeyValue ?? '';
    this.Alarms = Alarms ?? '';
    this.BackColor = BackColor ?? PLAIN_LOOK.BackColor;
    this.ForeColor = ForeColor ?? PLAIN_LOOK.ForeColor;
    this.FontBold = isOn(FontBold);
    this.FontItalic = isOn(FontItalic);
    this.FontUnderline = isOn(FontUnderline);
    this.FontSize = Number(FontSize ?? PLAIN_LOOK.FontSize);
    this.FontName = FontName ?? PLAIN_LOOK.FontName;
    this.Picture = Picture ?? '';
    this.PicDynProp = PicDynProp ?? '';
    this.Alignment = Number(Alignment ?? PLAIN_LOOK.Alignment);
    this.EAS = EAS ?? '';
    this.aAlarms = aAlarms ?? null;
    this.aAlarmsMask = aAlarmsMask ?? null;
    this.aBubbleInfo = aBubbleInfo ?? null;
    this.aKPI = aKPI ?? null;
    this.aAtributes = aAtributes ?? null;
    this.ImageDimension = ImageDimension ?? '';
    this.Date = date ?? '';
    this.bSetBackColor = isOn(bSetBackColor);
    this.bSetForeColor = isOn(bSetForeColor);
    this.bPautado = isOn(bPautado);
    this.bApplyDynProp = isOn(bApplyDynProp);
    this.OrKeyValue = this.KeyValue;
    this.FilterStage = '';
  },
};
