/** Elements of the dashboard that show the place and what lies there. "MAP2_Radio" shows the radius of map 2. */
import { page } from '../../../../page';
import type { LatLng } from '../../../../surroundings/mapping/engine';
import '../settings/frameSettings';
import { stage } from '../settings/stagePage';
import '../settings/sharedValues/location';
import type { RadiusSettings } from '../settings/sharedValues/radius';
import { getKeyOLAP } from './memberKeys';
import type { PlacedElement } from './placedElements';
import type { Nearest } from './shownMarkers';

type Value = string | number | undefined;

/** What isn't known leaves its element as it is. Gives the fields in which people may type over the values. */
function write(values: Readonly<Record<string, Value>>): HTMLInputElement[] {
  return Object.entries(values).flatMap(
    ([name, value]) => stage.setMapCellInfo?.(value, `MAP${page.iMapIndex}_${name}`) ?? [],
  ) as HTMLInputElement[];
}

export function writeCenter({ lat, lng }: LatLng, kilometres: number): HTMLInputElement[] {
  const { country, state, city, desc } = page.objAutoLocationInf;
  write({ Country: country, State: state, City: city, CenterDesc: desc });
  write({ CenterKey: '', NearestDesc: '', NearestDistance: '', NearestKey: '' });
  if (page.bMapKit) write({ NearestLat: '', NearestLng: '' });
  return write({ CenterLat: lat, CenterLng: lng, Radio: kilometres });
}

/** @param member that the place is the place of */
export function writeCenterMember(member: PlacedElement | undefined): HTMLInputElement[] {
  return member ? write({ CenterDesc: member.fields[0], CenterKey: getKeyOLAP(member.uniqueKey) }) : [];
}

/** @param found the member that people have searched for */
export function writeSearch(found: PlacedElement | undefined, radius: RadiusSettings): HTMLInputElement[] {
  const emptied = write({ SearchDesc: '', SearchLng: '', SearchLat: '', SearchKey: '', SearchDistance: '' });
  if (!found) return emptied;
  const [SearchDesc, SearchLng, SearchLat] = found.fields;
  const SearchKey = isKeyWanted(radius) ? getKeyOLAP(found.uniqueKey) : undefined;
  const SearchDistance = radius.search_distance as Value;
  return [...emptied, ...write({ SearchDesc, SearchLng, SearchLat, SearchKey, SearchDistance })];
}

/** People may search for the nearest member without filtering by it. */
export function isKeyWanted({ paramDimCercana }: RadiusSettings): boolean {
  return Number(paramDimCercana ?? 0) !== -1;
}

export function writeNearest({ marker, distance }: Nearest): void {
  write({
    NearestDesc: marker.desc.split('\n')[0],
    NearestDistance: stage.formatNumber?.(distance, '#,##0.0'),
    NearestKey: getKeyOLAP(marker.dimKey),
    ...(page.bMapKit && { NearestLat: String(marker.latitud), NearestLng: String(marker.longitud) }),
  });
}

export function writeInside(count: number): void {
  write({ Inside: count });
}
