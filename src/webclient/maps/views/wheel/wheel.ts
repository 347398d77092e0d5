/** Members in rings: each ring shows what stands below the fields inside it. A click enlarges a field. */
import { type HierarchyRectangularNode, hierarchy, partition } from 'd3-hierarchy';
import { interpolate } from 'd3-interpolate';
import { scaleLinear, scalePow } from 'd3-scale';
import { arc } from 'd3-shape';
import { page } from '../../../../page';
import { executeDrillDown } from '../../../common/actions/drillDown';
import type { Colour } from '../../../common/colours/conversions';
import type { MapViewItem } from '../data/items';
import { brightnessOf } from '../services/brightness';
import { call_ExecuteClickOnGoogleMap } from '../services/clicks';
import { gradually } from '../services/gradually';
import { setLabelFont, wrap } from '../services/settings';
import { ownName, startView } from '../services/start';
import { showTitles } from '../services/tooltip';

/** A field. Its place is in shares: `x0` to `x1` of the full turn, `y0` to `y1` of the way from the middle to the rim. */
export interface WheelNode extends HierarchyRectangularNode<MapViewItem> {
  /** Its number within the wheel, -1 for the root. */
  i: number;
  /** Does what a click on it does. */
  click(event?: Event): void;
}

declare module '../../../../page' {
  interface PageState {
    /** The fields of each wheel by their numbers, under the id of its map. */
    aNodesWheel: Record<string, Record<string, WheelNode | undefined> | undefined>;
    /** The number of the field that a person has clicked last. */
    lastWheelNodeSelected: number | string;
    clickWheel(node: WheelNode): void;
  }
}
page.aNodesWheel ??= {};
page.lastWheelNodeSelected ??= -1;

const MARGIN = 3;
const FULL_TURN = 2 * Math.PI;
/** Rings further out are wider. */
const WIDENING = 1.3;
/** What is left in the middle for the way back, while a field is enlarged. */
const WAY_BACK = 20;
/** Fields that are darker have light labels. */
const DARK = 125;
const GONE = 1e-6;

export function Wheel(
  containerId: string,
  width: number,
  height: number,
  data: MapViewItem[] | null,
  background: Colour,
  padding: number,
  duration: number,
): void {
  const side = Math.max(width, height);
  const drawing = startView(containerId, side, side, background, Boolean(data?.length));
  if (!drawing || !data) return;
  const radius = side / 2 - MARGIN;
  const x = scaleLinear([0, 1], [0, FULL_TURN]);
  const y = scalePow([0, 1], [0, radius]).exponent(WIDENING);
  const angleAt = (share: number) => Math.max(0, Math.min(FULL_TURN, x(share)));
  const radiusAt = (share: number) => Math.max(0, y(share));
  const mapId = containerId.replace('_paint', '');
  const nodes = fieldsOf(data, click);
  page.aNodesWheel[mapId] = Object.fromEntries(nodes.map((node) => [node.i, node]));
  page.clickWheel = (node) => node.click();

  const field = drawing.append('g').attr('transform', `translate(${radius + padding},${radius + padding})`);
  const arcs = field.selectAll<SVGPathElement, WheelNode>('path').data(nodes).join('path').attr('class', 'wheelPath');
  arcs.attr('id', (_node, at) => `path-${at}`).attr('fill-rule', 'evenodd');
  arcs.style('fill', (node) => (node.depth ? colourOf(node) : null));
  const labels = field.selectAll<SVGTextElement, WheelNode>('text').data(nodes).join('text').attr('dy', '.2em');
  setLabelFont(labels, containerId).attr('id', (_node, at) => `text-${at}`);
  labels.style('fill', (node) => (brightnessOf(colourOf(node)) < DARK ? '#eee' : '#000'));
  for (const line of [0, 1]) {
    const words = labels.append('tspan').attr('x', 0).attr('dy', line ? '1em' : null);
    words.text((node) => wrap(node.depth ? (ownName(node.data).split(' ')[line] ?? '') : ''));
  }
  for (const shapes of [arcs, labels]) {
    showTitles<SVGElement, WheelNode, SVGGElement, unknown>(shapes.filter(({ depth }) => depth > 0));
    shapes.attr('data-node', ({ i }) => i).on('click', (event: MouseEvent, node) => {
      node.click(event);
      page.lastWheelNodeSelected = String(node.i);
    });
  }
  place();

  function place(): void {
    const outline = arc<WheelNode>().startAngle(({ x0 }) => angleAt(x0)).endAngle(({ x1 }) => angleAt(x1));
    outline.innerRadius(({ y0 }) => radiusAt(y0)).outerRadius(({ y1 }) => radiusAt(y1));
    arcs.attr('d', outline);
    const middle = ({ x0, x1 }: WheelNode) => x((x0 + x1) / 2);
    labels.attr('text-anchor', (node) => (middle(node) > Math.PI ? 'end' : 'start'));
    labels.attr('transform', (node) => {
      const degrees = (middle(node) * 360) / FULL_TURN - 90;
      const tilt = node.data.desc?.includes(' ') ? -0.5 : 0;
      const start = y(node.y0) + padding;
      return `rotate(${degrees + tilt})translate(${start})rotate(${degrees > 90 ? -180 : 0})`;
    });
  }

  /** The field takes the whole turn, and what stands below it the rings around it. */
  function enlarge(shown: WheelNode): void {
    const rim = Math.max(...shown.leaves().map(({ y1 }) => y1));
    const view = interpolate(
      { turn: x.domain(), way: y.domain(), radii: y.range() },
      { turn: [shown.x0, shown.x1], way: [shown.y0, rim], radii: [shown.depth ? WAY_BACK : 0, radius] },
    );
    const moving = field.transition().duration(duration);
    moving.tween('enlarge', () => (share) => {
      const { turn, way, radii } = view(share);
      x.domain(turn);
      y.domain(way).range(radii);
      place();
    });
    const below = new Set(shown.descendants());
    labels.filter((node) => below.has(node)).style('visibility', 'visible');
    const fading = gradually(labels, duration).style('opacity', (node) => (below.has(node) ? 1 : GONE));
    const hide = () => labels.style('visibility', (node) => (below.has(node) ? 'visible' : 'hidden'));
    fading.end().then(hide, () => {}); // unless another field was clicked meanwhile
  }

  function click(node: WheelNode, event?: Event): void {
    enlarge(node);
    const settings = page.fontD3[containerId];
    const { eas } = node.data;
    if (eas === undefined) {
      if (node.depth === 0 && settings?.resetFilterD3) executeDrillDown(settings.resetFilterD3, event);
      call_ExecuteClickOnGoogleMap(mapId, node.data);
    } else if (settings?.bSyncComps || (settings?.currentDepth ?? 0) <= node.depth) {
      executeDrillDown(eas, event); // on the way out only where it filters
    }
    if (settings) settings.currentDepth = node.depth;
  }
}

/** The root first, then each member with all below it. */
function fieldsOf(data: MapViewItem[], click: (node: WheelNode, event?: Event) => void): WheelNode[] {
  const root = hierarchy<MapViewItem>({ i: -1, title: '', children: data });
  // Fields go by how many members there are, not by values, and those further in are wider.
  root.eachAfter((node) => {
    const below = node.children?.reduce((sum, { value = 0 }) => sum + value, 0);
    Object.assign(node, { value: below ?? Math.max(0.8, 5.8 - node.depth) });
  });
  const nodes: WheelNode[] = [];
  partition<MapViewItem>()(root).eachBefore((placed) => {
    const node: WheelNode = Object.assign(placed as WheelNode, {
      i: placed.data.i,
      click: (event?: Event) => click(node, event),
    });
    nodes.push(node);
  });
  return nodes;
}

function colourOf({ data }: WheelNode): string {
  return data.color ?? '#fff';
}
