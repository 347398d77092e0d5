/** The names in the fields of a wheel, of two words at most. They read from left to right all round. */
import { type Selection, select } from 'd3-selection';
import { page } from '../../../../page';
import { brightnessOf } from '../everyView/brightness';
import { setLabelFont, wrap } from '../everyView/settings';
import { ownName } from '../everyView/texts';
import { colourOf, type WheelNode } from './fields';

export type Labels = Selection<SVGTextElement, WheelNode, SVGGElement, unknown>;

/** Fields that are darker have light labels. */
const DARK = 125;
/** Between two words on a line, in sizes of the font. */
const BLANK = 0.3;
/** The breadth of a field that has room for two lines, also at its inner edge, in sizes of the font. */
const TWO_LINES = 3;
/** Labels that are too long for their fields may become this much smaller. */
const SMALLEST = 0.75;

/** Where a label begins: how far round and how far out. And the room that its field has, around and outwards. */
export interface LabelPlace {
  angle: number;
  start: number;
  breadth: number;
  length: number;
}

interface Label {
  node: WheelNode;
  text: SVGTextElement;
  words: [first: SVGTSpanElement, second: SVGTSpanElement];
  /** Of the words, in pixels. */
  lengths: [first: number, second: number];
}

/** Writes the labels. Gives what puts them into their places, also while these change. */
export function writeLabels(texts: Labels, containerId: string): (placeOf: (node: WheelNode) => LabelPlace) => void {
  setLabelFont(texts, containerId).attr('dy', '.2em');
  texts.style('fill', (node) => (brightnessOf(colourOf(node)) < DARK ? '#eee' : '#000'));
  const size = page.fontD3[containerId]?.size ?? 10;
  // The browser lays the drawing out anew when a text is measured after another was written.
  const written = texts.nodes().map((text, at) => writeLabel(text, texts.data()[at] as WheelNode));
  const labels = written.map(measured);
  return (placeOf) => {
    const fitted = labels.map((label) => fitLabel(label, placeOf(label.node), size));
    // In one ring, all are of one size.
    const scales: number[] = [];
    for (const { label, isShown, scale } of fitted) {
      const { depth } = label.node;
      if (isShown) scales[depth] = Math.min(scales[depth] ?? 1, scale);
    }
    for (const label of fitted) put(label, scales[label.label.node.depth] ?? 1);
  };
}

function writeLabel(text: SVGTextElement, node: WheelNode): Omit<Label, 'lengths'> {
  const names = node.depth ? ownName(node).split(' ') : [];
  const words = [0, 1].map((at) =>
    select(text)
      .append('tspan')
      .text(wrap(names[at] ?? ''))
      .node(),
  ) as Label['words'];
  return { node, text, words };
}

function measured(label: Omit<Label, 'lengths'>): Label {
  const [first, second] = label.words;
  return { ...label, lengths: [first.getComputedTextLength(), second.getComputedTextLength()] };
}

interface FittedLabel extends LabelPlace {
  label: Label;
  isShown: boolean;
  /** The second word stands below the first one. In a narrow field it follows, if there is room. */
  isBelow: boolean;
  showsBoth: boolean;
  scale: number;
}

function fitLabel(label: Label, place: LabelPlace, size: number): FittedLabel {
  const [first, second] = label.lengths;
  const isBelow = place.breadth >= TWO_LINES * size;
  const both = isBelow ? Math.max(first, second) : first + BLANK * size + second;
  const showsBoth = isBelow || both * SMALLEST <= place.length;
  const scale = Math.max(SMALLEST, Math.min(1, place.length / (showsBoth ? both : first)));
  return { ...place, label, isShown: place.breadth >= size * SMALLEST, isBelow, showsBoth, scale };
}

function put({ label, angle, start, isShown, isBelow, showsBoth }: FittedLabel, scale: number): void {
  const second = select(label.words[1]).attr('display', showsBoth ? null : 'none');
  second
    .attr('x', isBelow ? 0 : null)
    .attr('dy', isBelow ? '1em' : null)
    .attr('dx', isBelow ? null : `${BLANK}em`);
  const degrees = (angle * 180) / Math.PI - 90;
  const tilt = label.node.desc?.includes(' ') ? -0.5 : 0;
  const turned = `rotate(${degrees + tilt})translate(${start})rotate(${degrees > 90 ? -180 : 0})`;
  const text = select(label.text).attr('display', isShown ? null : 'none');
  text.attr('text-anchor', angle > Math.PI ? 'end' : 'start').attr('transform', `${turned}scale(${scale})`);
}
