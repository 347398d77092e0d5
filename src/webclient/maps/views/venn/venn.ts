/** A Venn diagram: a circle for each column of a table, as large as the number of rows in which that has a value. */
import { greedyLayout, type ISetOverlap, type ISolution, venn } from '@upsetjs/venn.js';
import type { Colour } from '../../../common/colours/conversions';
import { GetElementWithId } from '../../../common/elements';
import type { MapViewData, VennOverlap, VennSet } from '../data/items';
import { startView } from '../everyView/start';
import { drawD3Diagram } from './circles';

/** Two sets, of which the second lies wholly in the first. */
export type Inclusion = readonly [outer: number, inner: number];

/** With more sets, the optimised layout is only asked where the fast one goes wrong. */
const MOST_OPTIMISED = 3;

export function Venn(
  containerId: string,
  width: number,
  height: number,
  data: Pick<MapViewData, 'sets' | 'overlaps'> | null,
  background: Colour,
  _clearFilter = '', // its clicks filter nothing
): void {
  const sets = data?.sets?.filter(({ size }) => size > 0) ?? [];
  const container = GetElementWithId(containerId);
  if (!startView(containerId, width, height, background, sets.length > 0) || !container || !data) return;
  const areas = areasOf(sets, data.overlaps ?? []);
  const draw = (layout: typeof greedyLayout) => drawD3Diagram(container, layout(areas), width, height, { sets });
  if (sets.length <= MOST_OPTIMISED) {
    draw(optimisedLayout);
    return;
  }
  draw(greedyLayout);
  const sizes = new Map(sets.map(({ i, size }) => [i, size]));
  const inclusions = (data.overlaps ?? []).flatMap(({ sets, size }) => (sizes.get(sets[1]) === size ? [sets] : []));
  if (circleInsideIsWrong(containerId, inclusions)) draw(optimisedLayout);
}

/** It begins with the fast layout. By itself the library begins anywhere, and the same sets would lie elsewhere each time. */
function optimisedLayout(areas: readonly ISetOverlap[]): ISolution {
  return venn(areas, { initialLayout: greedyLayout });
}

/** What the layouts want: each set, and each pair of them, also those that share nothing. */
function areasOf(sets: readonly VennSet[], overlaps: readonly VennOverlap[]): ISetOverlap[] {
  const shared = new Map(overlaps.map(({ sets, size }) => [sets.join(), size]));
  const pairs = sets.flatMap((one, place) =>
    sets.slice(place + 1).map((other) => {
      const pair = [String(one.i), String(other.i)];
      return { sets: pair, size: shared.get(pair.join()) ?? 0 };
    }),
  );
  return [...sets.map(({ i, size }) => ({ sets: [String(i)], size })), ...pairs];
}

/** Whether a circle lies in another one although its set doesn't. Circles say their sets, or stand in their order. */
export function circleInsideIsWrong(containerId: string, inclusions: readonly Inclusion[]): boolean {
  const circles = [...(GetElementWithId(containerId)?.querySelectorAll('circle') ?? [])].map((circle, place) => {
    const [x, y, radius] = [circle.cx, circle.cy, circle.r].map(({ baseVal }) => Math.round(baseVal.value)) as Place;
    return { set: Number(circle.dataset.set ?? place), x, y, radius };
  });
  return circles.some((inner) =>
    circles.some((outer) => {
      if (outer === inner || outer.radius <= 0) return false;
      const room = outer.radius - inner.radius;
      if (Math.abs(inner.x - outer.x) > room || Math.abs(inner.y - outer.y) > room) return false;
      return !inclusions.some(([one, other]) => one === outer.set && other === inner.set);
    }),
  );
}

type Place = [x: number, y: number, radius: number];
