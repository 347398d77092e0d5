import { blue, green, red, surface, white } from '../colours';
import { type Drawing, draw, icon, type Pictures, pictures } from '../picture';

const mapButtons = pictures(24, {
  'map_zoomin.png': icon('zoom-in'),
  'map_zoomout.png': icon('zoom-out'),
  'map_center.png': icon('focus-centered'),
  'map_quickzoomin.png': icon('zoom-in-area'),
  'map_quickzoomout.png': icon('zoom-out-area'),
  'radio_influencia24.png radio_influencia.png': icon('circle-dotted', blue),
  'gps.png': icon('current-location', blue),
  'bubbleZoom_1K.gif': icon('chart-bubble', blue),
  'map_clearfilter.png': icon('filter-x', blue),
});

const back = pictures(16, { 'pageprevious.gif': icon('arrow-back-up', blue) });

/** What an indicator does in a map's layer; its names are made from its role. */
const roles = pictures(16, {
  'datos.gif': icon('chart-dots'),
  'colref.gif': icon('color-swatch'),
  'coltheme.gif': icon('color-filter'),
  'longitud.gif': icon('arrows-horizontal'),
  'latitud.gif': icon('arrows-vertical'),
});

/** Map pins. The map takes these pictures point for point, from their top left corner: a needle stands at 8, 36. */
const needle = (colour: string): Drawing =>
  draw(
    38,
    36,
    `<ellipse cx="13" cy="34.5" rx="7" ry="1.5" fill="#1f2937" opacity=".18"/>
    <path d="M8 14v21.5" stroke="#64748b" stroke-width="1.6" stroke-linecap="round"/>
    <circle cx="8.5" cy="8.5" r="7.5" fill="${colour}" stroke="#1f2937" stroke-opacity=".35"/>
    <circle cx="6.2" cy="6" r="2" fill="#fff" opacity=".7"/>`,
  );
/**
 * The keys become part of the file names, capitals included: Red makes pin_Needle_Red.png.
 * Renaming a key therefore renames its picture.
 */
const pinColours: Record<string, string> = {
  Red: '#f22728',
  Yellow: '#efe352',
  White: '#f0f0f0',
  Purple: '#9046b9',
  Pink: '#f18ede',
  Orange: '#f89513',
  Green: '#2ea034',
  Gray: '#797979',
  Brown: '#9a572d',
  Blue: '#3d59a5',
  Aqua: '#50cfc1',
  Black: '#1f1f1f',
  ParentNotFound: '#cbd5e1',
};
const needles = pictures(
  [38, 36],
  Object.fromEntries(Object.entries(pinColours).map(([name, value]) => [`pin_Needle_${name}.png`, needle(value)])),
  { density: 1 },
);

/**
 * The tip is at 12, 31, the bottom centre, unlike a needle's, which is near the left edge. The
 * round head is centred on 12, 11.5, so a mark has to be drawn around that point.
 */
const drop = (colour: string, mark: string): Drawing =>
  draw(
    24,
    32,
    `<path d="M12 31S2 18.5 2 11.5a10 10 0 0 1 20 0C22 18.5 12 31 12 31z" fill="${colour}" stroke="${white}" stroke-width="1.5"/>${mark}`,
  );
const places = pictures(
  [24, 32],
  {
    'ri_start.png': drop(green, '<circle cx="12" cy="11.5" r="4" fill="#fff"/>'),
    'ri_end.png': drop(red, '<path d="M9 16V7.5h7l-2 2.5 2 2.5h-6" fill="#fff"/>'),
    'pin_rojo.png': drop(red, '<circle cx="12" cy="11.5" r="4" fill="#fff"/>'),
  },
  { density: 1 },
);

/**
 * Markers that show a value by their height, from 0 to 50 in steps of 5. The map point is at the foot, a sixth of
 * the width from the left, and the left two fifths answer to clicks.
 */
type Marker = (height: number) => string;
/**
 * Marks the map point at x 8.5, about a sixth of 50. The markers all stand on this x and put the
 * shadow first, so that their own shapes cover it.
 */
const foot = '<ellipse cx="8.5" cy="48.5" rx="7" ry="1.5" fill="#1f2937" opacity=".18"/>';
/**
 * The top rises by 0.92 a step of height, from y 48 at 0 to y 2 at 50, while the lower edge stays
 * at 49. The extra 1 leaves a sliver to see at height 0.
 */
const column =
  (colour: string, radius: number): Marker =>
  (height) =>
    `${foot}<rect x="3.5" y="${48 - height * 0.92}" width="10" height="${height * 0.92 + 1}" rx="${radius}" fill="${colour}" stroke="#fff" stroke-width=".8"/>`;
const cylinder: Marker = (height) => {
  // Runs from 46 at height 0 to 4 at 50, which keeps the lid, 2 units above and below this line,
  // inside the picture.
  const top = 46 - height * 0.84;
  return `${foot}<path d="M3.5 ${top}v${46 - top}a5 2 0 0 0 10 0V${top}z" fill="${green}"/><ellipse cx="8.5" cy="${top}" rx="5" ry="2" fill="#86d7a2"/>`;
};
const arrowUp: Marker = (height) => {
  // The head keeps its 7 units, so the shaft takes up the change: at 50 the tip is at 2, the
  // shoulders at 9 and the shaft ends at 48.5.
  const top = 48 - height * 0.92;
  return `${foot}<path d="M8.5 ${top}l6 7h-3.5V48.5H6V${top + 7}H2.5z" fill="${blue}" stroke="#fff" stroke-width=".8"/>`;
};
const ball =
  (colour: string): Marker =>
  (height) => {
    // Grows from 2.5 to 8, the most that fits between x 8.5 and the left edge. The centre lies 0.6
    // of the radius above the stem's end, so the ball covers the join.
    const radius = 2.5 + height * 0.11;
    return `${foot}<path d="M8.5 48V${47 - height * 0.6}" stroke="#64748b" stroke-width="1.2"/><circle cx="8.5" cy="${47 - height * 0.6 - radius * 0.6}" r="${radius}" fill="${colour}" stroke="#fff" stroke-width=".8"/>`;
  };
const thermometer =
  (bulb: boolean): Marker =>
  (height) => {
    const glass = `<rect x="5" y="1.5" width="7" height="${bulb ? 40 : 47}" rx="3.5" fill="#fff" stroke="#94a3b8"/>`;
    // The red column starts 1 unit high at height 0 and at 50 reaches y 3 with a bulb or y 9
    // without. With a bulb its lower end is at 42, hidden by the circle that is painted after it.
    const filled = `<rect x="6.8" y="${(bulb ? 41 : 47) - height * 0.76}" width="3.4" height="${height * 0.76 + 1}" rx="1.7" fill="${red}"/>`;
    const end = bulb ? `<circle cx="8.5" cy="43.5" r="5.5" fill="${red}" stroke="#94a3b8"/>` : '';
    return foot + glass + filled + end;
  };
/**
 * Each key is the beginning of a file name, to which the height is added as it stands: pin_blue_
 * gives pin_blue_35.png, but Markers_Termo gives Markers_Termo35.png.
 */
const markers: Record<string, Marker> = {
  pin_cil_green_: cylinder,
  pin_bar_red_: column(red, 1),
  pin_bar_blue_: arrowUp,
  pin_blue_: ball(blue),
  pin_red_: ball('#eab308'),
  Markers_TermoBar: thermometer(false),
  Markers_Termo: thermometer(true),
};
const steps = Array.from({ length: 11 }, (_, step) => step * 5);
const markerPictures = pictures(
  50,
  Object.fromEntries(
    Object.entries(markers).flatMap(([name, marker]) =>
      steps.map((height) => [`${name}${height}.png`, draw(50, 50, marker(height))]),
    ),
  ),
  { density: 1 },
);

/** Shown instead of a map while there is no connection. */
const noMap = pictures([400, 240], {
  'googlemaps.jpg': {
    width: 400,
    height: 240,
    // Written out as an object because it needs the icons passed to shapes to embed another
    // picture. Doubled to 48 units and moved to 176, 96, the icon is centred on 200, 120.
    shapes: (icons) =>
      `<path d="M0 0h400v240H0z" fill="${surface}"/><path d="M0 170C80 120 130 210 220 150S340 60 400 90M120 0c10 70 60 90 50 240M0 60c120 20 240-30 400 10" fill="none" stroke="#dfe6ef" stroke-width="10"/><g transform="translate(176 96) scale(2)">${icon('map-off').shapes(icons)}</g>`,
  },
});

export const mapPictures: Pictures = {
  ...mapButtons,
  ...back,
  ...roles,
  ...needles,
  ...places,
  ...markerPictures,
  ...noMap,
};
