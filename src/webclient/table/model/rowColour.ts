/** Colours and font that a defined row has of its own. Empty texts and 0 keep what the cell has. */
export class JOVRELColor {
  bActive = true; // an inactive one is ignored
  BackColor = ''; // six digits, like all its colours
  ForeColor = '';
  FontSize = 0; // in pixels
  FontName = '';
  FontItalic = 0; // 0 as the cell has it, 1 on, above off
  FontBold = 0;
  FontUnderline = 0;
  PautadoColor = ''; // background while striped

  _Save(separator = ';'): string {
    const { bActive, BackColor, ForeColor, FontSize, FontName, FontItalic, FontBold, FontUnderline, PautadoColor } =
      this;
    const font = [FontSize, FontName, FontItalic, FontBold, FontUnderline];
    return [Number(bActive), BackColor, ForeColor, ...font, PautadoColor].join(separator);
  }

  /** Nothing saved changes nothing. */
  _Restore(saved: string, separator = ';'): void {
    if (!saved) return;
    const texts = saved.split(separator).map((text) => text.trim());
    const [active = '', backColor = '', foreColor = '', size, name = '', italic, bold, underline, stripe = ''] = texts;
    this.bActive = active !== '' && active !== '0';
    this.BackColor = backColor;
    this.ForeColor = foreColor;
    this.FontSize = integer(size);
    this.FontName = name;
    this.FontItalic = integer(italic);
    this.FontBold = integer(bold);
    this.FontUnderline = integer(underline);
    this.PautadoColor = stripe;
  }
}

function integer(text = ''): number {
  return Number.parseInt(text, 10) || 0;
}
