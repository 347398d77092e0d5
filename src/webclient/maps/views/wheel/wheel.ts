/** Members in rings: each ring shows what stands below the fields inside it. A click enlarges a field. */
import { interpolate } from 'd3-interpolate';
import { scaleLinear, scalePow } from 'd3-scale';
import type { Selection } from 'd3-selection';
import { arc } from 'd3-shape';
import { page } from '../../../../page';
import { executeDrillDown } from '../../../common/actions/drillDown';
import type { Colour } from '../../../common/colours/conversions';
import type { MapViewItem } from '../data/items';
import { call_ExecuteClickOnGoogleMap } from '../everyView/clicks';
import { gradually } from '../everyView/gradually';
import { startView } from '../everyView/start';
import { showTitles } from '../everyView/tooltip';
import { colourOf, fieldsOf, type WheelNode, withThoseBelow } from './fields';
import { type Labels, writeLabels } from './labels';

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
  const turn = scaleLinear([0, 1], [0, FULL_TURN]);
  const way = scalePow([0, 1], [0, radius]).exponent(WIDENING);
  const angleAt = (share: number) => Math.max(0, Math.min(FULL_TURN, turn(share)));
  const radiusAt = (share: number) => Math.max(0, way(share));
  const mapId = containerId.replace('_paint', '');
  const nodes = fieldsOf(data, click);
  page.aNodesWheel[mapId] = Object.fromEntries(nodes.map((node) => [node.i, node]));
  page.clickWheel = (node) => node.click();

  const field = drawing.append('g').attr('transform', `translate(${radius + padding},${radius + padding})`);
  const arcs = field.selectAll<SVGPathElement, WheelNode>('path').data(nodes).join('path').attr('class', 'wheelPath');
  arcs.attr('id', (_node, at) => `path-${at}`).attr('fill-rule', 'evenodd');
  colour(nodes[0]);
  const labels: Labels = field.selectAll<SVGTextElement, WheelNode>('text').data(nodes).join('text');
  const placeLabels = writeLabels(
    labels.attr('id', (_node, at) => `text-${at}`),
    containerId,
  );
  answer(arcs);
  answer(labels);
  place();

  function answer<Shape extends SVGElement>(shapes: Selection<Shape, WheelNode, SVGGElement, unknown>): void {
    showTitles(shapes.filter(({ depth }) => depth > 0));
    shapes.attr('data-node', ({ i }) => i);
    shapes.on('click', (event, node) => {
      node.click(event);
      page.lastWheelNodeSelected = String(node.i);
    });
  }

  function colour(middle: WheelNode | undefined): void {
    arcs.classed('wayBack', (node) => node === middle);
    arcs.style('fill', (node) => (node === middle ? null : colourOf(node)));
  }

  function place(): void {
    const outline = arc<WheelNode>()
      .startAngle(({ x }) => angleAt(x))
      .endAngle(({ x, dx }) => angleAt(x + dx));
    outline.innerRadius(({ y }) => radiusAt(y)).outerRadius(({ y, dy }) => radiusAt(y + dy));
    // The edges of fields without any width would lie over each other.
    arcs.attr('d', (node) => (angleAt(node.x) < angleAt(node.x + node.dx) ? outline(node) : null));
    placeLabels((node) => {
      const inner = radiusAt(node.y);
      const outer = radiusAt(node.y + node.dy);
      return {
        angle: turn(node.x + node.dx / 2),
        start: way(node.y) + padding,
        breadth: ((angleAt(node.x + node.dx) - angleAt(node.x)) * (inner + outer)) / 2,
        length: outer - inner - 2 * padding,
      };
    });
  }

  /** The field takes the whole turn, and what stands below it the rings around it. */
  function enlarge(shown: WheelNode): void {
    const below = new Set(withThoseBelow(shown));
    const rim = Math.max(...[...below].map(({ y, dy }) => y + dy));
    const view = interpolate(
      { x: turn.domain(), y: way.domain(), radii: way.range() },
      { x: [shown.x, shown.x + shown.dx], y: [shown.y, rim], radii: [shown.depth ? WAY_BACK : 0, radius] },
    );
    colour(shown.parent ?? shown);
    const moving = field.transition().duration(duration);
    moving.tween('enlarge', () => (share) => {
      const { x, y, radii } = view(share);
      turn.domain(x);
      way.domain(y).range(radii);
      place();
    });
    labels.filter((node) => below.has(node)).style('visibility', 'visible');
    const fading = gradually(labels, duration).style('opacity', (node) => (below.has(node) ? 1 : GONE));
    const hide = () => labels.style('visibility', (node) => (below.has(node) ? 'visible' : 'hidden'));
    fading.end().then(hide, () => {}); // unless another field was clicked meanwhile
  }

  function click(node: WheelNode, event?: Event): void {
    enlarge(node);
    const settings = page.fontD3[containerId];
    const { eas } = node;
    if (eas === undefined) {
      if (node.depth === 0 && settings?.resetFilterD3) executeDrillDown(settings.resetFilterD3, event);
      call_ExecuteClickOnGoogleMap(mapId, node);
    } else if (settings?.bSyncComps || (settings?.currentDepth ?? 0) <= node.depth) {
      executeDrillDown(eas, event); // on the way out only where it filters
    }
    if (settings) settings.currentDepth = node.depth;
  }
}
