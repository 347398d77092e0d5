/**
 * A legend as the drawing surface is told of it. Where it stands, and how large it is: `definition/legends.ts`; its order:
 * `series/seriesAndLegendOrder.ts`.
 */
import type { LegendSpec } from '../../../surroundings/drawing/surface';
import type { oChart } from '../model/chart';

/** How far legends usually stand from the edge of the chart; here they touch it. */
const EDGE = 10;

/** The legend of the series; of pies, funnels and pyramids that of the points. */
export function getLegend({ Legend: legend, oPyramid }: oChart): LegendSpec | undefined {
  if (!legend?.enabled) return undefined;
  const { common, layout, itemStyle, backgroundColor, borderColor, borderWidth, borderRadius } = legend;
  const { align, verticalAlign, bCenter } = common;
  return {
    layout,
    align,
    verticalAlign,
    itemStyle,
    backgroundColor,
    borderColor,
    borderWidth,
    borderRadius,
    x: align === 'left' ? -EDGE : align === 'right' ? EDGE : 0,
    y: verticalAlign === 'bottom' ? EDGE - 1 : -EDGE,
    width: bCenter && layout === 'horizontal' ? undefined : legend.width,
    height: legend.height,
    itemWidth:
      layout === 'vertical' ? (legend.itemWidthBack ?? legend.itemWidth) : bCenter ? undefined : legend.itemWidth,
    symbolRadius: oPyramid?.roundedBorders === 0 ? 0 : undefined,
  };
}
