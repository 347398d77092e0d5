import { page } from '../../../page';
import type { ChartSpec } from '../../../surroundings/drawing/surface';
import type { Paint } from '../colours/paint';

declare module '../../../page' {
  interface PageState {
    /** By their ids: "GAU1", or "GAUGE_TD1_R5_C3" for one in the cell of a table. */
    oGauges: Record<string, DrawableGauge | undefined>;
  }
}
page.oGauges ??= {};

/** What the drawing needs to know of a gauge. */
export interface DrawableGauge {
  /** In pixels. */
  width: number;
  height: number;
  /** Behind the names of its elements: its number, or its cell in a table. */
  index: number | string;
  /** The angle that its scale goes round, in degrees: 180 or nothing for a half circle. */
  Style: number | string;
  bTransparent: boolean;
  bgColor: Paint | number;
  /** File name of the picture behind it. */
  backimage: string;
  /** "none", or anything else for a frame. */
  border: string;
  /** What made it: 1 the designer. */
  chartEngine: number;
  /** The ring of its alarms, and the scale with its needles; nothing when it can't be drawn. */
  getImage(): readonly [ring: ChartSpec, scale: ChartSpec] | undefined;
}

export function isHalfCircle({ Style }: DrawableGauge): boolean {
  return Number(Style) <= 180;
}
