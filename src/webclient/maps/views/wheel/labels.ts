/** The names in the fields of a wheel, of two words at most. They read from left to right all round. */
import type { Selection } from 'd3-selection';
import { page } from '../../../../page';
import { brightnessOf } from '../services/brightness';
import { setLabelFont, wrap } from '../services/settings';
import { ownName } from '../services/start';
import { colourOf, type WheelNode } from './fields';

export type Labels = Selection<SVGTextElement, WheelNode, SVGGElement, unknown>;

/** Fields that are darker have light labels. */
const DARK = 125;
/** Between two words, and from line to line, in heights of the font. */
const BLANK = 0.3;
const LINE = 1;

/** Where a label begins: how far round and how far out. And the room that its field has around it and outwards. */
export interface LabelPlace {
  angle: number;
  start: number;
  breadth: number;
  length: number;
}

/** Writes the labels. Gives what puts them into their places, also while these change. */
export function writeLabels(labels: Labels, containerId: string): (placeOf: (node: WheelNode) => LabelPlace) => void {
  setLabelFont(labels, containerId).attr('dy', '.2em');
  labels.style('fill', (node) => (brightnessOf(colourOf(node)) < DARK ? '#eee' : '#000'));
  const words = (at: number) =>
    labels.append('tspan').text((node) => wrap(node.depth ? (ownName(node.data).split(' ')[at] ?? '') : ''));
  const [, second] = [words(0), words(1)];
  const lengths = new Map(labels.nodes().map((label, at) => [labels.data()[at], label.getComputedTextLength()]));
  const size = page.fontD3[containerId]?.size ?? 10;

  return (placeOf) => {
    const places = new Map(labels.data().map((node) => [node, placeOf(node)]));
    const place = (node: WheelNode) => places.get(node) as LabelPlace;
    labels.attr('text-anchor', (node) => (place(node).angle > Math.PI ? 'end' : 'start'));
    labels.attr('transform', (node) => {
      const { angle, start } = place(node);
      const degrees = (angle * 180) / Math.PI - 90;
      const tilt = node.data.desc?.includes(' ') ? -0.5 : 0;
      return `rotate(${degrees + tilt})translate(${start})rotate(${degrees > 90 ? -180 : 0})`;
    });
    labels.style('display', (node) => (place(node).breadth < size ? 'none' : null));
    // The second word stands below the first one. Where a field is too narrow for that, it follows if there is room.
    const isBelow = (node: WheelNode) => place(node).breadth >= 2 * LINE * size;
    const follows = (node: WheelNode) => (lengths.get(node) ?? 0) + BLANK * size < place(node).length;
    second.attr('x', (node) => (isBelow(node) ? 0 : null)).attr('dy', (node) => (isBelow(node) ? `${LINE}em` : null));
    second.attr('dx', (node) => (isBelow(node) ? null : `${BLANK}em`));
    second.style('display', (node) => (isBelow(node) || follows(node) ? null : 'none'));
  };
}
