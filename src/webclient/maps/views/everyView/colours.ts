/** Colours of items, and the gradients that fill them. */
import { select } from 'd3-selection';
import { fGetRGB } from '../../../common/colours/brightness';
import { hexColour } from '../../../common/colours/conversions';
import { makeGradientColor } from '../../../common/colours/mixing';
import type { MapViewItem } from '../data/items';

/** Alarms may bring their colours as "rgb(…)". */
function channelsOf(colour: string | number) {
  const text = String(colour);
  const [r, g, b] = fGetRGB(text.includes('rgb') ? text : `#${text.replace('#', '')}`) ?? [0, 0, 0];
  return { r, g, b };
}

export function hex2RGB(colour: string): string {
  const { r, g, b } = channelsOf(colour);
  return `rgb(${r},${g},${b})`;
}

/** The colour at a percentage of the way from one to the other. */
export function gradiantBetweenTwoColors(start: string, end: string, percentage: number): string {
  return makeGradientColor(channelsOf(start), channelsOf(end), percentage).cssColor;
}

/** Both colours and the result without "#". */
export function averageRGB(one: string, other: string): string {
  const first = channelsOf(one);
  const second = channelsOf(other);
  const sums = [first.r + second.r, first.g + second.g, first.b + second.b];
  return hexColour(sums.map((sum) => Math.floor(sum / 2))).slice(1);
}

/** Clear a little above the middle, and in full colour at the rim. */
export function generateGradiant(colour: string, index: number, prefix: string, definitions: SVGDefsElement): void {
  const gradient = select(definitions).append('radialGradient').attr('id', `${prefix}${index}`);
  gradient.attr('cx', 0.5).attr('cy', 0.3).attr('r', 0.7);
  for (const place of [0, 1])
    gradient.append('stop').attr('offset', place).attr('stop-color', hex2RGB(colour)).attr('stop-opacity', place);
}

/** What fills an item: its gradient, made when it is first asked for. */
export function getCircleColor(
  { color, i }: Pick<MapViewItem, 'color' | 'i'>,
  containerId: string,
  definitions: SVGDefsElement,
): string {
  const prefix = `${containerId}_grad`;
  if (!document.getElementById(`${prefix}${i}`)) generateGradiant(color ?? '', i, prefix, definitions);
  return `url(#${prefix}${i})`;
}
