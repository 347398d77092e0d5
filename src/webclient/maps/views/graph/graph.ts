/** Members as circles that are tied to those above them and push all others away. One that was dragged stays there. */
import { forceLink, forceManyBody } from 'd3-force';
import type { Colour } from '../../../common/colours/conversions';
import { takeByRestingFinger } from '../../../common/dragging/restingFinger';
import type { MapViewData } from '../data/items';
import { type Body, bodiesOf, dragging, LIVELY, letLoose, release } from '../everyView/bodies';
import { getCircleColor } from '../everyView/colours';
import { markHovered } from '../everyView/hovering';
import { answerClick } from '../everyView/itemClick';
import { startView } from '../everyView/start';
import { showTitles } from '../everyView/tooltip';

/** How strongly the middle draws the circles. So many pixels across they spread for the square root of their number. */
const PULL = 0.1;
const SPREAD = 32;

export function makeGrafo(
  containerId: string,
  width: number,
  height: number,
  data: MapViewData | null,
  background: Colour,
  charge: number,
  linkDistance: number,
  radius: number,
): void {
  const drawing = startView(containerId, width, height, background, Boolean(data?.nodes?.length));
  if (!drawing || !data) return;
  const bodies = bodiesOf(data.nodes, radius, 4 * radius);
  const links = (data.links ?? []).flatMap(({ source, target }) => {
    const from = bodies[source];
    const to = bodies[target];
    return from && to ? { source: from, target: to } : [];
  });
  const gradients = drawing.append('defs').node() as SVGDefsElement;
  const lines = drawing.selectAll('line').data(links).join('line').attr('class', 'nodeLink');
  const circles = drawing.selectAll<SVGCircleElement, Body>('circle').data(bodies).join('circle');
  circles.attr('class', 'nodeSticky').attr('r', (body) => body.radius);
  circles.style('fill', (body) => getCircleColor(body.data, containerId, gradients));

  // Where they would spread further than the view, the pull is stronger.
  const spread = SPREAD * Math.sqrt(bodies.length);
  const pullWithin = (length: number) => PULL * Math.max(1, spread / length) ** 3;
  const simulation = letLoose(bodies, { width, height }, { x: pullWithin(width), y: pullWithin(height) }, () => {
    lines.attr('x1', ({ source }) => source.x).attr('y1', ({ source }) => source.y);
    lines.attr('x2', ({ target }) => target.x).attr('y2', ({ target }) => target.y);
    circles.attr('cx', ({ x }) => x).attr('cy', ({ y }) => y);
  });
  simulation.force('charge', forceManyBody().strength(charge)).force('links', forceLink(links).distance(linkDistance));

  showTitles(circles);
  markHovered(circles, circles);
  const showFixed = () => circles.classed('fixed', ({ fx }) => typeof fx === 'number');
  circles.call(dragging<SVGCircleElement>(simulation).on('start.fixed', showFixed));
  takeByRestingFinger(drawing.node() as SVGSVGElement);
  circles.on('click', (event: MouseEvent, body) => {
    answerClick(containerId, body.data, event);
    if (body.data.eas) letGo(body);
  });
  circles.on('dblclick', (_event, body) => {
    letGo(body);
    simulation.alpha(LIVELY).restart(); // the others may have come to rest
  });

  function letGo(body: Body): void {
    release(body);
    showFixed();
  }
}
