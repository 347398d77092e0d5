/** The circles of a Venn diagram, each with its name where no other circle covers it. */
import { type ICircle, type ISolution, scaleSolution } from '@upsetjs/venn.js';
import { type Selection, select } from 'd3-selection';
import 'd3-transition';
import { tell } from '../../../common/dialogs/tell';
import type { MapViewData, VennSet } from '../data/items';
import { getCircleColor } from '../everyView/colours';
import { newDrawing } from '../everyView/drawing';
import type { Drawing } from '../everyView/start';
import { nameText } from '../everyView/texts';
import { showTitles } from '../everyView/tooltip';
import { labelPlace } from './labelPlace';
import { NAME_FONT, wrapText } from './wrapText';

const INSET = 6;
const PALE = 0.3;
const LIT = 0.85;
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
    .selectAll<SVGGElement, VennCircle>('g')
    .data(sets.flatMap((set) => circleOf(set, fitted) ?? []))
    .join('g')
    .attr('class', 'vennSet');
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
  answerPointer(groups, groups);
  answerPointer(coverNames(drawing, groups), groups);
}

type Shapes<Shape extends SVGElement> = Selection<Shape, VennCircle, SVGGElement, unknown>;

/** Other circles may lie over a name, or over a whole set: its name answers for it all the same. */
function coverNames(drawing: Drawing, groups: Shapes<SVGGElement>): Shapes<SVGRectElement> {
  const boxes = groups
    .select<SVGTextElement>('text')
    .nodes()
    .map((name) => name.getBBox());
  const covers = drawing
    .append('g')
    .selectAll<SVGRectElement, VennCircle>('rect')
    .data(groups.data())
    .join('rect')
    .attr('class', 'vennSet')
    .attr('fill', 'transparent');
  for (const side of ['x', 'y', 'width', 'height'] as const)
    covers.attr(side, (_circle, place) => boxes[place]?.[side] ?? 0);
  return covers;
}

function answerPointer<Shape extends SVGElement>(shapes: Shapes<Shape>, groups: Shapes<SVGGElement>): void {
  const fade = (opacity: number) => (_event: unknown, circle: VennCircle) => {
    const circles = groups.filter((other) => other === circle).select('circle');
    circles.transition().duration(FADE).attr('fill-opacity', opacity);
  };
  shapes
    .on('click', (_event, { label }) => tell(nameText(label)))
    .on('mouseover', fade(LIT))
    .on('mouseout', fade(PALE));
  showTitles(shapes);
}

function circleOf(set: VennSet, circles: ISolution): VennCircle | undefined {
  const circle = circles[set.i];
  if (!circle) return undefined;
  const others = Object.values(circles).filter((other) => other !== circle);
  const { x, y } = labelPlace(circle, others);
  return { ...set, ...circle, labelX: Math.floor(x), labelY: Math.floor(y) };
}
