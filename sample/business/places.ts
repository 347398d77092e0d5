/** Where the regions lie. Maps ask for it as attributes of their members. */
import { type Member, region } from './cube';

/** The keys of the attributes. */
export const longitude = 101;
export const latitude = 102;

/** Longitude and latitude of the regions' capitals. */
const CAPITALS: Readonly<Record<string, readonly [number, number]>> = {
  Andalucía: [-5.99, 37.39],
  Aragón: [-0.88, 41.65],
  Asturias: [-5.85, 43.36],
  Baleares: [2.65, 39.57],
  Canarias: [-15.43, 28.12],
  Cantabria: [-3.81, 43.46],
  'Castilla-La Mancha': [-4.02, 39.86],
  'Castilla y León': [-4.72, 41.65],
  Cataluña: [2.17, 41.39],
  Extremadura: [-6.34, 38.92],
  Galicia: [-8.54, 42.88],
  'La Rioja': [-2.45, 42.47],
  Madrid: [-3.7, 40.42],
  Murcia: [-1.13, 37.99],
  Navarra: [-1.64, 42.81],
  'País Vasco': [-2.67, 42.85],
  Valencia: [-0.38, 39.47],
};

export const placesByKey: ReadonlyMap<number, readonly [number, number]> = new Map(
  region.members.map(({ key, name }) => [key, CAPITALS[name] ?? [0, 0]]),
);

/** A member's place, as the client reads attributes. Members of other dimensions lie nowhere. */
export function attributesOf(member: Member): unknown[][] {
  const place = region.members.includes(member) ? placesByKey.get(member.key) : undefined;
  return place ? [longitude, latitude].map((key, index) => [key, place[index]]) : [];
}
