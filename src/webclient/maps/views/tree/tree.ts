/** Members as a tree that grows to the right. A click on one shows or hides those below it. */
import { type HierarchyPointNode, hierarchy, tree as treeLayout } from 'd3-hierarchy';
import type { Selection } from 'd3-selection';
import { linkHorizontal } from 'd3-shape';
import { executeDrillDown } from '../../../common/actions/drillDown';
import type { Colour } from '../../../common/colours/conversions';
import { plainText } from '../../../common/markup';
import type { MapViewItem } from '../data/items';
import { getCircleColor } from '../everyView/colours';
import { gradually, paceOf } from '../everyView/gradually';
import { setLabelFont } from '../everyView/settings';
import { startView } from '../everyView/start';
import { ownName } from '../everyView/texts';
import { showTitles } from '../everyView/tooltip';

const MARGIN = 10;
const LEVEL_WIDTH = 180;
/** So many times the width of the view it may take, before labels cover those of the level before. */
const LARGEST = 1.3;
const MOVE_TIME = 500;
const RADIUS = 4.5;
/** From a node to its label. */
const GAP = 10;
/** The size of what is not there yet, or no longer. */
const GONE = 1e-6;

/** Its `x` goes down and its `y` to the right. */
interface Node extends HierarchyPointNode<MapViewItem> {
  /** Those below it, while it is closed. */
  closed?: this[] | undefined;
}

interface Place {
  x: number;
  y: number;
}

export function makeTree(
  containerId: string,
  width: number,
  height: number,
  data: MapViewItem | null,
  background: Colour,
): void {
  const drawing = startView(containerId, width, height, background, Boolean(data?.children?.length));
  if (!drawing || !data) return;
  const field = drawing.append('g').attr('class', 'treeView').attr('transform', `translate(${MARGIN},${MARGIN})`);
  const gradients = field.append('defs').node() as SVGDefsElement;
  const arrange = treeLayout<MapViewItem>().size([height - 2 * MARGIN, width - 2 * MARGIN]);
  const root = hierarchy(data) as Node;
  let count = 0;
  root.eachAfter((node) => {
    Object.assign(node, { id: String(++count) });
    if (node !== root) toggle(node);
  });
  /** Where nodes were before the last change: from there come those that they open. */
  let places = new Map<Node, Place>([[root, { x: height / 2 - MARGIN, y: 0 }]]);
  update(root, MOVE_TIME);

  function update(source: Node, duration: number): void {
    arrange(root);
    const from = places.get(source) ?? source;
    const nodes = field.selectAll<SVGGElement, Node>('.node').data(root.descendants(), ({ id = '' }) => id);
    const entering = nodes
      .enter()
      .append('g')
      .attr('class', 'node')
      .attr('transform', `translate(${from.y},${from.x})`);
    showTitles(entering);
    entering.on('click', (event: MouseEvent, node) => {
      toggle(node);
      update(node, MOVE_TIME * paceOf(event));
      executeDrillDown(node.data.eas, event);
    });
    const circles = entering.append('circle').attr('r', GONE);
    circles.style('fill', ({ data }) => getCircleColor(data, containerId, gradients));
    const labels = entering.append('text').style('fill-opacity', GONE).text(labelOf);
    labels
      .attr('x', (node) => (isParent(node) ? -GAP : GAP))
      .attr('dy', (node) => (isParent(node) ? '-.35em' : '.35em'));
    setLabelFont(labels, containerId).attr('text-anchor', (node) => (isParent(node) ? 'end' : 'start'));
    const shown = entering.merge(nodes);
    spread(shown.select<SVGTextElement>('text'));

    const moving = gradually(shown, duration).attr('transform', ({ x, y }) => `translate(${y},${x})`);
    moving.select('circle').attr('r', RADIUS);
    moving.select('text').style('fill-opacity', 1);
    const leaving = gradually(nodes.exit(), duration).attr('transform', `translate(${source.y},${source.x})`).remove();
    leaving.select('circle').attr('r', GONE);
    leaving.select('text').style('fill-opacity', GONE);

    const curve = linkHorizontal<{ source: Place; target: Place }, Place>()
      .x(({ y }) => y)
      .y(({ x }) => x);
    const links = field
      .selectAll<SVGPathElement, { target: Node }>('.link')
      .data(root.links(), ({ target }) => target.id ?? '');
    const growing = links
      .enter()
      .insert('path', '.node')
      .attr('class', 'link')
      .attr('d', curve({ source: from, target: from }));
    gradually(growing.merge(links), duration).attr('d', curve);
    gradually(links.exit(), duration)
      .attr('d', curve({ source, target: source }))
      .remove();
    places = new Map(root.descendants().map((node) => [node, { x: node.x, y: node.y }]));
  }
  /** Puts the levels so far apart that all labels are within the view. Where that is too narrow, all is reduced. */
  function spread(labels: Selection<SVGTextElement, Node, SVGGElement, unknown>): void {
    const lengths = new Map(
      labels.nodes().map((label, at) => [labels.data()[at], GAP + label.getComputedTextLength()]),
    );
    const before = (node: Node) => (isParent(node) ? (lengths.get(node) ?? 0) : 0);
    const after = (node: Node) => (isParent(node) ? RADIUS : (lengths.get(node) ?? 0)) + 2 * MARGIN;
    const below = labels.data().filter((node) => node !== root);
    const distanceIn = (room: number) =>
      Math.min(LEVEL_WIDTH, ...below.map((node) => (room - before(root) - after(node)) / node.depth));
    const wanted = Math.min(Math.max(...below.map(before)), distanceIn(width * LARGEST));
    const distance = Math.max(0, wanted, distanceIn(width));
    for (const node of below) node.y = node.depth * distance;
    const start = Math.max(...labels.data().map((node) => before(node) - node.y));
    const end = Math.max(...below.map((node) => node.y + after(node)));
    const scale = Math.max(1, (start + end) / width);
    drawing?.attr('viewBox', `${-start} ${(height * (1 - scale)) / 2} ${width * scale} ${height * scale}`);
  }
}

function isParent({ children, closed }: Node): boolean {
  return Boolean(children ?? closed);
}

function toggle(node: Node): void {
  const { children, closed } = node;
  node.closed = children;
  if (closed) node.children = closed;
  else delete node.children;
}

/** Name and value, which only the tooltip has as people read it. */
function labelOf({ data }: Node): string {
  const { desc, title, val } = data;
  if (desc === undefined) return '';
  const [, value] = /.<br>(?:.*<br>)?(.*?)(?:<\/b>|$)/s.exec(title) ?? [];
  return `${ownName(data)} ${value === undefined ? (val ?? '') : plainText(value)}`;
}
