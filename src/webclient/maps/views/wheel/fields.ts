/** The fields of a wheel, and where they are. */
import { hierarchy, partition } from 'd3-hierarchy';
import type { MapViewItem } from '../data/items';

/** A member with its place, in shares: of the full turn, and of the way from the middle to the rim. */
export interface WheelNode extends MapViewItem {
  depth: number; // 0: the root
  /** Where it begins in its turn, and how much of it it takes. */
  x: number;
  dx: number;
  /** Where its ring begins, and how wide that is. */
  y: number;
  dy: number;
  value: number;
  parent: WheelNode | null;
  children?: WheelNode[];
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
  partition<MapViewItem>()(root).eachBefore(({ data: item, depth, value, parent, x0, x1, y0, y1 }) => {
    const place = { depth, value, parent: parent?.data ?? null, x: x0, dx: x1 - x0, y: y0, dy: y1 - y0 };
    const node = Object.assign(item, place) as WheelNode;
    node.click = (event) => click(node, event);
    nodes.push(node);
  });
  return nodes;
}

/** The field and all that stands below it. */
export function withThoseBelow(node: WheelNode): WheelNode[] {
  return [node, ...(node.children ?? []).flatMap(withThoseBelow)];
}

export function colourOf({ color }: WheelNode): string {
  return color ?? '#fff';
}
