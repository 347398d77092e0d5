/** Bars that show the size of a value in its cell: good ones to the right, bad ones to the left. */
import type { cJovrelTableColumn } from '../../model/column';
import { type CellImage, imageMarkup } from './images';

export interface Bar {
  isBad: boolean;
  /** In percent of the longest; more than that is cut. */
  percent: number;
  /** What the shortest bars get on top, in percent, so that they are seen. */
  allowance: number;
  title: string;
  /** Free at the outer end of a side that bad bars have for themselves, in percent. */
  badMargin?: number;
  /** Image files: of the bar, of the rest of its side, and of the other side. */
  images: { bar: string; rest: string; otherSide: string };
}

type Sides = cJovrelTableColumn['iCompAling'];

const BAR_HEIGHT = 14;

/** Where the bars of a column start, after one more: in the middle once there are good and bad ones. */
export function sidesWith(sides: Sides, isBad: boolean): Sides {
  const side = isBad ? 'right' : 'left';
  return sides === '' || sides === side ? side : 'both';
}

/** The bar and what surrounds it, from left to right. */
export function barMarkup({ isBad, percent, allowance, title, badMargin = 2, images }: Bar, sides: Sides): string {
  const length = Math.min(100, Math.round(percent));
  const extra = length >= 1 && length <= 3 ? allowance : 0;
  const half = sides === 'both';
  const bar = { source: images.bar, width: half ? (length + extra) / 2 : length + extra };
  const room = 100 - length - extra;
  const rest = { source: images.rest, width: half ? room / 2 : room - (isBad ? badMargin : 1) };
  const otherSide = { source: images.otherSide, width: half ? 49 : 0 };
  return (isBad ? [rest, bar, otherSide] : [otherSide, bar, rest])
    .map((image): CellImage => ({ ...image, width: Math.round(image.width), height: BAR_HEIGHT, title }))
    .filter(({ source, width = 0 }) => width > 0 || source === images.bar)
    .map(imageMarkup)
    .join('');
}

/** Where the text of the cell stands beside its bar. */
export function barAlignment(sides: Sides): number {
  return sides === 'right' ? 2 : 0;
}
