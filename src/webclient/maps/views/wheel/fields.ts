/** The fields of a wheel, and where they are. */
import { type HierarchyRectangularNode, hierarchy, partition } from 'd3-hierarchy';
import type { MapViewItem } from '../data/items';

/** Its place is in shares: `x0` to `x1` of the full turn, `y0` to `y1` of the way from the middle to the rim. */
export interface WheelNode extends HierarchyRectangularNode<MapViewItem> {
  /** Its number within the wheel, -1 for the root. */
  i: number;
  /** Does what a click on it does. */
  click(event?: Event): void;
}

/** What members without any below them count, by their level. */
const weightAt = (depth: number) => Math.max(0.8, 5.8 - depth);

/** The root first, then each member with all below it. Fields go by how many members there are, not by values. */
export function fieldsOf(data: MapViewItem[], click: (node: WheelNode, event?: Event) => void): WheelNode[] {
  const root = hierarchy<MapViewItem>({ i: -1, title: '', children: data }).eachAfter((node) => {
    const below = node.children?.reduce((sum, { value = 0 }) => sum + value, 0);
    Object.assign(node, { value: below ?? weightAt(node.depth) });
  });
  const nodes: WheelNode[] = [];
  partition<MapViewItem>()(root).eachBefore((placed) => {
    const node = placed as WheelNode;
    nodes.push(Object.assign(node, { i: node.data.i, click: (event?: Event) => click(node, event) }));
  });
  return nodes;
}

export function colourOf({ data }: WheelNode): string {
  return data.color ?? '#fff';
}
