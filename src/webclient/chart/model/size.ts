/** Charts without a size of their own have the page's. */
import { page } from '../../../page';
import type { oChart } from './chart';
import './drawingState';

export function widthOf({ width }: Pick<oChart, 'width'>): number {
  return width || page.easWidth;
}

export function heightOf({ height }: Pick<oChart, 'height'>): number {
  return height || page.easHeight;
}
