/** A tree map gives each member a box, as large as its value, inside the box of the member above it. */
import { type HierarchyRectangularNode, hierarchy, treemap, treemapResquarify } from 'd3-hierarchy';
import { scaleLinear } from 'd3-scale';
import { type Colour, decimalColorToHTMLcolor } from '../../../common/colours/conversions';
import type { MapViewItem } from '../data/items';

export type Box = HierarchyRectangularNode<MapViewItem>;

/** How long boxes are for their height, as near as their values allow. */
const GOLDEN_RATIO = (1 + Math.sqrt(5)) / 2;

/** The members, largest first, without their places yet. What is below 0 has no size. */
export function boxesOf(tree: MapViewItem, size: 'val' | 'value'): Box {
  const sizeOf = (item: MapViewItem) => (item.children?.length ? 0 : Math.max(0, Number(item[size]) || 0));
  const root = hierarchy(tree).sum(sizeOf);
  return root.sort((one, other) => (other.value ?? 0) - (one.value ?? 0)) as Box;
}

/** Places the boxes below `root`. Later ones keep who stands beside whom. `band`: what stays free at the top of each. */
export function placeBoxes(root: Box, width: number, height: number, band = 0): void {
  const layout = treemap<MapViewItem>().tile(treemapResquarify.ratio(GOLDEN_RATIO));
  layout.size([width, height]).paddingTop(band)(root);
}

/** Where a box is while another one fills the view. */
export interface Spot {
  x: number;
  y: number;
  width: number;
  height: number;
}

export function spotsWhile(shown: Readonly<Box>, width: number, height: number): (box: Box) => Spot {
  const x = scaleLinear([shown.x0, shown.x1], [0, width]);
  const y = scaleLinear([shown.y0, shown.y1], [0, height]);
  return ({ x0, x1, y0, y1 }) => ({ x: x(x0), y: y(y0), width: x(x1) - x(x0), height: y(y1) - y(y0) });
}

/** What colours the boxes: the smallest and the largest value, and the colours of these, of none and of the middle. */
export type ColourRange = readonly [
  minimum: number | null,
  maximum: number | null,
  minimumColour: Colour,
  maximumColour: Colour,
  nullColour: string,
  mediumColour: Colour,
];

export function colouring(...[least, most, leastColour, mostColour, nullColour, mediumColour]: ColourRange) {
  const minimum = Number(least ?? 0);
  const maximum = Number(most ?? 0);
  const [first, medium, last] = [leastColour, mediumColour, mostColour].map((colour) =>
    String(decimalColorToHTMLcolor(colour)),
  ) as [string, string, string];
  const scale = scaleLinear([minimum, (minimum + maximum) / 2, maximum], [first, medium, last]);
  return ({ data: { color, isNull, valAlarm } }: Box): string => {
    if (color) return color;
    if (isNull || typeof valAlarm !== 'number') return nullColour;
    return minimum === maximum ? medium : scale(valAlarm);
  };
}
