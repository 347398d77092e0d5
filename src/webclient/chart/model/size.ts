/** Charts without a size of their own have the usual one of their page. */
import type { oChart } from './chart';

export function widthOf({ width, usualWidth }: Pick<oChart, 'width' | 'usualWidth'>): number {
  return width || usualWidth;
}

export function heightOf({ height, usualHeight }: Pick<oChart, 'height' | 'usualHeight'>): number {
  return height || usualHeight;
}
