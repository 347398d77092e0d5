import type { RegionItem } from './regionData';

/** The corners of a region, x and y as the page wrote them. */
export function cornersOf({ points }: Pick<RegionItem, 'points'>): [x: string, y: string][] {
  const numbers = points.split(',');
  return Array.from({ length: Math.floor(numbers.length / 2) }, (_, corner) => [
    numbers[2 * corner] ?? '',
    numbers[2 * corner + 1] ?? '',
  ]);
}
