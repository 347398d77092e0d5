/** A list of the categories, which have only their numbers along the axis. */
import { plain } from '../../../surroundings/drawing/paint';
import type { DrawnChart } from '../../../surroundings/drawing/surface';
import { create } from '../../../surroundings/ui/create';
import type { oChart } from '../model/chart';
import type { oLegend } from '../model/legend';

type Style = Partial<CSSStyleDeclaration>;

export function addCategoryLegend(chart: DrawnChart, { legendPoint: legend }: oChart): void {
  const names = chart.spec.xAxis?.categories;
  if (!legend?.enabled || !names) return;
  const items = names.map((name, at) => create('li', '', `${at + 1}: ${name.replace(/<br *\/?>/gi, ' ')}`));
  const list = create('ul', 'chartLegend', ...items);
  list.id = 'chartLegendBox';
  const box = create('div', 'chartLegendBoxClick', list);
  box.id = `${chart.element.id}_legendBox`;
  const isLying = legend.layout === 'horizontal';
  const columns = legend.common.nColsCalculated ?? 1;
  Object.assign(box.style, lookOf(legend), isLying ? lying(legend, chart) : upright(legend, columns, chart));
  const isCentred = isLying && legend.common.bCenter && items.length <= columns;
  if (isCentred && legend.itemWidthMax) box.style.maxWidth = `${legend.itemWidthMax}px`;
  list.style.gridTemplateColumns = `repeat(${columns}, ${isCentred ? 'auto' : 'minmax(0, 1fr)'})`;
  chart.container.append(box);
}

function lookOf({ itemStyle, backgroundColor, borderColor, borderWidth }: oLegend): Style {
  const { fontFamily, fontSize, fontWeight, fontStyle, textDecoration, color } = itemStyle ?? {};
  return {
    fontFamily,
    fontSize,
    fontWeight,
    fontStyle,
    textDecoration,
    color: plain(color ?? ''),
    background: plain(backgroundColor ?? ''),
    border: borderWidth ? `${borderWidth}px solid ${borderColor}` : '',
  };
}

/** Over the whole width, also when that changes. A legend of the series that stands in a corner makes room. */
function lying({ position, common }: oLegend, chart: DrawnChart): Style {
  const side = position === 'top' ? 'top' : 'bottom';
  const height = common.heightCalculated;
  if (side === 'top' && (takenAt('left', chart) || takenAt('right', chart))) chart.legend?.change({ y: height });
  return { [side]: `${takenAt(side, chart)}px`, left: '0', right: '2px', height: `${height}px`, margin: '0 auto' };
}

function upright({ position, itemWidth }: oLegend, columns: number, chart: DrawnChart): Style {
  const side = position === 'left' ? 'left' : 'right';
  const top = takenAt('top', chart);
  const bottom = takenAt('bottom', chart);
  const aside = takenAt(side, chart);
  return { [side]: `${aside}px`, top: `${top}px`, bottom: `${bottom}px`, width: `${itemWidth * columns}px` };
}

/** What the legend of the series needs at this side of the chart. */
function takenAt(side: 'top' | 'right' | 'bottom' | 'left', { legend, spec }: DrawnChart): number {
  if (!legend || spec.model?.Legend?.position !== side) return 0;
  return side === 'left' || side === 'right' ? legend.width : legend.height;
}
