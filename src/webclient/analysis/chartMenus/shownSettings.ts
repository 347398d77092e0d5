/** What the menus of the chart found in its settings when the last one opened. A choice in them goes by that. */
import { page } from '../../../page';
import { kindIn, serieParts, settingsParts } from '../../menus/chartMenus/chartSettings';

declare module '../../../page' {
  interface PageState {
    /** The settings of the chart as a whole, a text for each series, and those of the axes. */
    SrcGeneral: string;
    SrcSeries: readonly string[];
    SrcEjes: string;
    /** The names of the series. */
    sSerNames: readonly string[];
    /** The settings of each series, by their places. 0: no menu has opened yet. */
    sSerVals: readonly (readonly string[])[] | 0;
    /** Some series is of a kind that no other can stand beside. */
    bComplexChart: boolean;
    /** The colours and widths of the grid's lines, joined by commas. */
    sParam: string;
  }
}
page.SrcGeneral ??= '';
page.SrcSeries ??= [];
page.SrcEjes ??= '';
page.sSerNames ??= [];
page.sSerVals ??= 0;
page.bComplexChart ??= false;
page.sParam ??= '';

export function keepSettings(text: string): void {
  const { general, series, axes } = settingsParts(text);
  const parts = series.map(serieParts);
  Object.assign(page, { SrcGeneral: general, SrcSeries: series, SrcEjes: axes });
  page.sSerNames = parts.map(([name]) => name);
  page.sSerVals = parts.map(([, fields]) => fields);
}

export function seriesKinds(): { kind: string }[] {
  return (page.sSerVals || []).map((fields) => ({ kind: kindIn(fields) }));
}
