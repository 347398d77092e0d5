import { GetElementWithId } from '../../../common/elements';
import type { cBIFLXCell } from '../../grid/cell';
import type { cJovrelTable } from '../table';

/** How the table looks, as dialogs ask for it, and where its chart stands. */
export const look = {
  _getMDColor(this: cJovrelTable, format: cBIFLXCell): string {
    const { BackColor, ForeColor, FontName, FontSize, Picture } = format;
    return [BackColor, ForeColor, FontName, FontSize, Picture].join(',');
  },

  /** The look that an analysis takes over when it is opened from the table. */
  _getDesignMD(this: cJovrelTable): string {
    const { Header, Body, Total } = this.Table;
    const settings = [
      this.nRowHeight,
      this.nShowShadow,
      this.bShowAlarms,
      this.bShowTotal,
      this.sTotalTitle,
      ...fontAndColours(Header),
      ...fontAndColours(Body),
      this.bPautado,
      this.ColorPautado,
      this.bShowGrid,
      this.ColorGrid,
      ...fontAndColours(Total),
      this.Palette,
    ];
    return settings.map((value) => (typeof value === 'boolean' ? Number(value) : value)).join('_XWDesMD_');
  },

  /** Puts the chart of an analysis right below the description of its filter, or below the path to it. */
  _moveChartEAS(this: cJovrelTable): void {
    const chart = GetElementWithId('CHARTTD1');
    const bar = GetElementWithId(this.bShowFilter ? 'DivFilter' : 'backtool');
    if (chart && bar) chart.style.top = `${bar.offsetTop + bar.offsetHeight}px`;
  },
};

function fontAndColours({ FontSize, FontName, BackColor, ForeColor }: cBIFLXCell): (number | string)[] {
  return [FontSize, FontName, BackColor, ForeColor];
}
