/** Where the regions lie. Maps ask for it as attributes of their members. */
import { type Member, region } from './cube';

/** The keys of the attributes. */
export const [longitude, latitude] = [101, 102];

/** The regions' capitals, in the order of the regions. */
const CAPITALS = [
  ...[
    [-5.99, 37.39],
    [-0.88, 41.65],
    [-5.85, 43.36],
    [2.65, 39.57],
    [-15.43, 28.12],
    [-3.81, 43.46],
    [-4.02, 39.86],
  ],
  ...[
    [-4.72, 41.65],
    [2.17, 41.39],
    [-6.34, 38.92],
    [-8.54, 42.88],
    [-2.45, 42.47],
    [-3.7, 40.42],
    [-1.13, 37.99],
  ],
  ...[
    [-1.64, 42.81],
    [-2.67, 42.85],
    [-0.38, 39.47],
  ],
];

/** The attributes with a member's place, as the client reads them. */
export const placesOf: ReadonlyMap<Member, unknown[][]> = new Map(
  region.members.map((member, index) => {
    const [lng, lat] = CAPITALS[index] ?? [];
    return [
      member,
      [
        [longitude, lng],
        [latitude, lat],
      ],
    ];
  }),
);
