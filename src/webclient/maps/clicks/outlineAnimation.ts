/** The server's page may animate the outline of a region that is clicked. */

import { decimalColorToHTMLcolor } from '../../common/colours/conversions';
import { increase_brightness } from '../../common/colours/mixing';
import { GetElementWithId } from '../../common/elements';
import { isSet } from '../../common/values/flags';
import type { clsMapRegion } from '../model/map';
import { cornersOf } from '../regions/outline';
import type { RegionItem } from '../regions/regionData';

/** Of longer outlines only every so many corners are drawn. */
const STEPS: readonly (readonly [corners: number, step: number])[] = [
  [800, 11],
  [700, 9],
  [600, 7],
  [500, 5],
  [200, 3],
];

/** Before the page drills into the region it shows all of the animation, in milliseconds. */
const DRILL_DELAY = 3000;

export function animateOutline(map: clsMapRegion, region: RegionItem, path: Element): void {
  const animate: unknown = Reflect.get(window, 'MapRegEffects');
  if (typeof animate !== 'function') return;
  const corners = cornersOf(region);
  const step = STEPS.find(([more]) => corners.length > more)?.[1] ?? 1;
  const drawn = corners.filter((_, place) => place % step === 0);
  const fill = path.getAttribute('fill') ?? '';
  const colours = [fill, ...[10, 30, 60, 80].map((percentage) => increase_brightness(fill, percentage))];
  const element = GetElementWithId(`MAP${map.index}`);
  const area = GetElementWithId(`MAP${map.index}_paint`);
  animate(
    drawn.map(([x]) => x).join(),
    drawn.map(([, y]) => y).join(),
    colours.join(),
    isSet(map.sync) ? map.effect.replaceAll('Move', '') : map.effect,
    decimalColorToHTMLcolor(map.borderColor),
    element?.offsetLeft ?? 0,
    (element?.offsetTop ?? 0) + (area?.offsetTop ?? 0),
    isSet(map.sync) ? 0 : DRILL_DELAY,
  );
}
