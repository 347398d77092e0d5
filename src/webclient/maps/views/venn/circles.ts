/** The circles of a Venn diagram, each with its name where no other circle covers it. */
import { type ICircle, type ISolution, scaleSolution } from '@upsetjs/venn.js';
import { select } from 'd3-selection';
import 'd3-transition';
import { tell } from '../../../common/dialogs/tell';
import type { MapViewData, VennSet } from '../data/items';
import { getCircleColor } from '../services/colours';
import { newDrawing } from '../services/drawing';
import { htmlDecode } from '../services/texts';
import { showTitles } from '../services/tooltip';
import { labelPlace } from './labelPlace';
import { NAME_FONT, wrapText } from './wrapText';

const INSET = 6;
const [PALE, LIT] = [0.3, 0.85];
const FADE = 250;

export interface VennCircle extends VennSet, ICircle {
  /** Where its name stands. */
  labelX: number;
  labelY: number;
}

/** `circles` by the numbers of the sets, in any size: they are fitted into the drawing. */
export function drawD3Diagram(
  container: HTMLElement,
  circles: ISolution,
  width: number,
  height: number,
  { sets = [] }: Pick<MapViewData, 'sets'>,
): void {
  const drawing = select(newDrawing(container.id, width, height));
  const definitions = drawing.append('defs').node() as SVGDefsElement;
  const fitted = scaleSolution(circles, width, height, INSET);
  const groups = drawing
    .append('g')
    .selectAll('g')
    .data(sets.flatMap((set) => circleOf(set, fitted) ?? []))
    .join('g')
    .attr('class', 'vennSet')
    .on('click', (_event, { label }) => tell(htmlDecode(label)))
    .on('mouseover', (event: MouseEvent) => fade(event.currentTarget as Element, LIT))
    .on('mouseout', (event: MouseEvent) => fade(event.currentTarget as Element, PALE));
  groups
    .append('circle')
    .attr('data-set', ({ i }) => i)
    .attr('cx', ({ x }) => x)
    .attr('cy', ({ y }) => y)
    .attr('r', ({ radius }) => radius)
    .attr('fill', (circle) => getCircleColor(circle, container.id, definitions))
    .attr('fill-opacity', PALE);
  groups
    .append('text')
    .attr('text-anchor', 'middle')
    .attr('font-family', NAME_FONT.fontFamily)
    .attr('font-size', NAME_FONT.fontSize)
    .attr('font-weight', NAME_FONT.fontWeight)
    .attr('fill', ({ color }) => color)
    .each((_circle, place, labels) => wrapText(labels[place] as SVGTextElement));
  showTitles(groups);
}

function circleOf(set: VennSet, circles: ISolution): VennCircle | undefined {
  const circle = circles[set.i];
  if (!circle) return undefined;
  const others = Object.values(circles).filter((other) => other !== circle);
  const { x, y } = labelPlace(circle, others);
  return { ...set, ...circle, labelX: Math.floor(x), labelY: Math.floor(y) };
}

function fade(group: Element, opacity: number): void {
  select(group).select('circle').transition().duration(FADE).attr('fill-opacity', opacity);
}
