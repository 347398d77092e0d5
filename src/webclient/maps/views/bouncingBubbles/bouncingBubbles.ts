/** Members as bubbles that gather around the middle without touching. */
import { forceCollide } from 'd3-force';
import { type Selection, select } from 'd3-selection';
import type { Colour } from '../../../common/colours/conversions';
import { takeByRestingFinger } from '../../../common/dragging/restingFinger';
import type { MapViewItem } from '../data/items';
import { type Body, bodiesOf, dragging, letLoose, release } from '../everyView/bodies';
import { roomFor, showClearFilter } from '../everyView/clearFilter';
import { getCircleColor } from '../everyView/colours';
import { markHovered } from '../everyView/hovering';
import { answerClick } from '../everyView/itemClick';
import { startView } from '../everyView/start';
import { showTitles } from '../everyView/tooltip';

const SMALLEST = 2;
/** The room around small bubbles, from their middle. */
const LEAST_ROOM = 12;
/** They spread to the sides rather than up and down. */
const PULL = { x: 0.025, y: 0.1 };

export function BubbleBounce(
  containerId: string,
  width: number,
  height: number,
  data: readonly MapViewItem[] | null,
  background: Colour,
  padding: number,
  maxRadius: number,
  clearFilter: string,
): void {
  const drawing = startView(containerId, width, height, background, Boolean(data?.length));
  if (!drawing || !data) return;
  drawing.attr('id', `${containerId}_SVG`).attr('class', 'g-nodes');
  const bodies = bodiesOf(data, SMALLEST, maxRadius);
  const gradients = drawing.append('defs').node() as SVGDefsElement;
  const bubbles = drawing.selectAll<SVGGElement, Body>('.g-node').data(bodies).join('g').attr('class', 'g-node');
  bubbles.style('fill', (body) => getCircleColor(body.data, containerId, gradients));
  bubbles.append('circle').attr('r', ({ radius }) => radius);
  showClearFilter(drawing.node() as SVGSVGElement, clearFilter);

  // Small bubbles are hard to hit: an unseen label over each one answers too.
  const layer = select(`#${CSS.escape(containerId)}`).append('div');
  layer.attr('id', `${containerId}_LabelDiv`).attr('class', 'g-labels');
  const labels = layer.selectAll<HTMLAnchorElement, Body>('a').data(bodies).join('a').attr('class', 'g-label');
  labels.style('font-size', ({ radius }) => `${Math.max(8, radius / 2)}px`);
  labels.style('width', ({ radius }) => `${2.5 * radius}px`);
  labels.append('div').attr('class', 'g-name').text('\u00a0');
  labels.append('div').attr('class', 'g-value');

  const show = () => {
    bubbles.attr('transform', ({ x, y }) => `translate(${x},${y})`);
    labels.style('transform', ({ x, y }) => `translate(${x}px,${y}px) translate(-50%,-50%)`);
  };
  const simulation = letLoose(bodies, { width, height }, PULL, show, roomFor(width, height, clearFilter));
  simulation.force(
    'apart',
    forceCollide<Body>(({ radius }) => Math.max(LEAST_ROOM, radius) + padding / 2),
  );

  answer(bubbles);
  answer(labels);
  for (const area of [drawing, layer]) takeByRestingFinger(area.node() as SVGSVGElement | HTMLDivElement);

  function answer<Shape extends SVGElement | HTMLElement, Parent extends Element>(
    shapes: Selection<Shape, Body, Parent, unknown>,
  ): void {
    showTitles(shapes);
    markHovered(shapes, bubbles);
    // Once let go, a bubble joins the others again.
    shapes.call(dragging<Shape>(simulation).on('end.release', (_event, body) => release(body)));
    shapes.on('click', (event, body) => answerClick(containerId, body.data, event));
  }
}
