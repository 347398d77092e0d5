/*
 * Draws preview tiles of charts, maps, hierarchies and gauges by joining SVG strings. Helpers turn
 * the sample values into bars, paths and slices, tile() puts them on a framed ground, and each
 * group gets its file names through pictures(). Gauges come as separate layers, back, bands and
 * needle, that share the centre 50,50 so they fit when laid over each other. Angles are parts of a
 * full turn, clockwise from the top. The groups are computed while the module loads, so the
 * constants and arrow functions they use must stand above them.
 */
import { amber, blue, green, ink, line, pale, red, teal, violet, white } from '../colours';
import { type Drawing, draw, type Pictures, pictures } from '../picture';

/** Big tiles that show what a component will look like, drawn from the same small sample values. */
const series = [blue, teal, amber, violet, '#e36f8a', '#6aa84f'];
/**
 * Seven values fill the tile's width: bars step by 28 and points by 31, so the last ones end near
 * x 210. An eighth would run out over the frame. The largest, 66, still stays below the upper
 * edge.
 */
const first = [34, 46, 40, 58, 52, 66, 61];
const second = [22, 30, 34, 28, 40, 36, 48];
/**
 * One decimal keeps the SVG text short: 12.3456 becomes 12.3.
 */
const round = (value: number) => Math.round(value * 10) / 10;

/**
 * The frame is set in by half a unit so that its one unit stroke lies wholly inside the picture.
 * The shapes follow it and are not clipped to the frame.
 */
const tile = (shapes: string, width = 226, height = 90): Drawing =>
  draw(
    width,
    height,
    `<rect x=".5" y=".5" width="${width - 1}" height="${height - 1}" rx="6" fill="${white}" stroke="${line}"/>${shapes}`,
  );
const grid = `<path d="M16 18h194M16 36h194M16 54h194M16 72h194" stroke="${line}" stroke-width=".8"/>`;
/**
 * Put after the bars or lines, so it covers their feet at y 78.
 */
const floor = `<path d="M16 78h194" stroke="${pale}"/>`;

/**
 * One bar for each value, standing on y 78 or, in a stack, on the bar whose value is given in
 * base. Lefts of 20 and 31 with a width of 10 set two series side by side with one unit between
 * them. Passing undefined for base keeps its zeros, so a radius can be given alone.
 */
const bars = (values: number[], left: number, width: number, colour: string, base = values.map(() => 0), radius = 1) =>
  values
    .map((value, index) => {
      const height = value * 0.95;
      // In the stacked tile the value 40 is 38 high and starts at y 40; the 20 above it is 19 high
      // and starts at 78 - 19 - 38 = 21, so it ends where the lower one begins.
      return `<rect x="${left + index * 28}" y="${round(78 - height - (base[index] ?? 0) * 0.95)}" width="${width}" height="${round(height)}" rx="${radius}" fill="${colour}"/>`;
    })
    .join('');
/**
 * One unit of height for each unit of value: 34 and 46 become 20,46 and 51,34. The const assertion
 * types each entry as a pair, so x and y are known to be numbers.
 */
const points = (values: number[]) => values.map((value, index) => [20 + index * 31, round(80 - value)] as const);
/**
 * The first values give M20 46L51 34L82 40 and so on.
 */
const straight = (values: number[]) =>
  `M${points(values)
    .map(([x, y]) => `${x} ${y}`)
    .join('L')}`;
/**
 * Goes across at the old height and then up or down to the new one: M20 46H51V34H82V40.
 */
const steps = (values: number[]) =>
  `M${points(values)
    .map(([x, y], index) => (index ? `H${x}V${y}` : `${x} ${y}`))
    .join('')}`;
/**
 * The control points lie 15 units after the old point and 15 before the new one, each at its own
 * point's height. So the curve is level at each point and joins without a kink: M20 46C35 46 36 34
 * 51 34.
 */
const curve = (values: number[]) =>
  points(values).reduce((path, [x, y], index, all) => {
    // The first point has none before it and falls back to itself; it gives the opening M and does
    // not use these two.
    const [beforeX, beforeY] = all[index - 1] ?? [x, y];
    return index ? `${path}C${beforeX + 15} ${beforeY} ${x - 15} ${y} ${x} ${y}` : `M${x} ${y}`;
  }, '');
const stroked = (path: string, colour: string) =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="2.5" stroke-linejoin="round" stroke-linecap="round"/>`;
/**
 * Closes a line into a surface by going down to the floor and back to x 20. The path must
 * therefore start at x 20, as the ones made from points() do.
 */
const area = (path: string, colour: string, opacity: number) =>
  `<path d="${path}V78H20z" fill="${colour}" opacity="${opacity}"/>`;
/**
 * The radius is one number for all dots, or a function that gets the dot's index.
 */
const dots = (values: number[], colour: string, radius: number | ((index: number) => number)) =>
  points(values)
    .map(([x, y], index) => {
      const r = typeof radius === 'number' ? radius : radius(index);
      return `<circle cx="${x}" cy="${y}" r="${r}" fill="${colour}" fill-opacity=".75"/>`;
    })
    .join('');
/**
 * Takes the function that makes a path, not a finished path, because both series have to be drawn
 * with it.
 */
const lineChart = (path: (values: number[]) => string) =>
  tile(grid + stroked(path(first), blue) + stroked(path(second), teal) + floor);

/**
 * The quarter turn taken off moves zero from the right to the top, and y grows downwards in SVG,
 * so turns run clockwise. A turn of 0.25 around 50,50 with radius 30 gives "80 50".
 */
const polar = (x: number, y: number, radius: number, turn: number) => {
  const angle = turn * 2 * Math.PI - Math.PI / 2;
  return `${round(x + radius * Math.cos(angle))} ${round(y + radius * Math.sin(angle))}`;
};
/** A ring's or a pie's slice between two parts of a full turn. */
function slice(x: number, y: number, inner: number, outer: number, from: number, to: number, colour: string): string {
  // The large-arc flag of SVG: without it a slice of more than half a turn would take the short
  // way round. A full turn cannot be drawn like this, since its two ends meet and the arc
  // vanishes.
  const wide = to - from > 0.5 ? 1 : 0;
  // A ring's slice goes in to the inner radius and back along it against the clock; an inner
  // radius of 0 makes a pie's slice, which runs to the centre.
  const back = inner
    ? `L${polar(x, y, inner, to)}A${inner} ${inner} 0 ${wide} 0 ${polar(x, y, inner, from)}`
    : `L${x} ${y}`;
  // The white stroke parts a slice from its neighbours.
  return `<path d="M${polar(x, y, outer, from)}A${outer} ${outer} 0 ${wide} 1 ${polar(x, y, outer, to)}${back}z" fill="${colour}" stroke="${white}"/>`;
}
/**
 * Edges, not sizes: the four slices take 0.36, 0.26, 0.20 and 0.18 of the turn. The list must rise
 * from 0 to 1 and has one entry more than there are slices.
 */
const shares = [0, 0.36, 0.62, 0.82, 1];
/**
 * After slice(1) the index points at the edge before "to", which is where the slice begins. The
 * centre at y 45 is half the tile's height.
 */
const pie = (x: number, inner: number) =>
  shares
    .slice(1)
    .map((to, index) => slice(x, 45, inner, 33, shares[index] ?? 0, to, series[index] ?? blue))
    .join('');
/**
 * Drawn by hand for a pie with its centre at x 113; moving the pie means moving these lines.
 */
const labels = `<path d="M143 24l12-8h24M146 60l12 8h24M80 66l-10 6H46M84 22l-12-6H48" fill="none" stroke="${pale}"/>`;
/**
 * It takes the first four colours in the order of the pie's slices. The rows at y 21, 37, 53 and
 * 69 are centred on 45, like the pie.
 */
const legend = series
  .slice(0, 4)
  .map(
    (colour, index) =>
      `<circle cx="140" cy="${21 + index * 16}" r="4" fill="${colour}"/><path d="M152 ${21 + index * 16}h${44 - index * 7}" stroke="${line}" stroke-width="5" stroke-linecap="round"/>`,
  )
  .join('');

/**
 * Colours start over when they run out: with the six of series the seventh bubble is blue again.
 * There are seven heights, so no more than seven sizes can be given.
 */
const bubbles = (colours: string[], sizes: number[]) =>
  sizes
    .map(
      (size, index) =>
        `<circle cx="${30 + index * 28}" cy="${[52, 34, 58, 30, 50, 36, 56][index]}" r="${size}" fill="${colours[index % colours.length]}" opacity=".8"/>`,
    )
    .join('');

/**
 * In the full stack the upper part is 68 - value, which brings each column to 68 in total; sample
 * values above 68 would give negative heights. In the area tile the first series is higher at each
 * point, so it is drawn first and the second lies over it.
 */
const chartTiles = pictures([226, 90], {
  'templates/chart_bar_Square.png': tile(grid + bars(first, 20, 10, blue) + bars(second, 31, 10, teal) + floor),
  'templates/chart_bar_Cyl.png': tile(
    grid + bars(first, 20, 10, blue, undefined, 5) + bars(second, 31, 10, teal, undefined, 5) + floor,
  ),
  'templates/chart_bar_Stack.png': tile(
    grid +
      bars(second, 22, 17, blue) +
      bars(
        second.map((value) => value * 0.5),
        22,
        17,
        teal,
        second,
      ) +
      floor,
  ),
  'templates/chart_bar_Stack_100.png': tile(
    grid +
      bars(first, 22, 17, blue) +
      bars(
        first.map((value) => 68 - value),
        22,
        17,
        teal,
        first,
      ) +
      floor,
  ),
  'templates/chart_lines.png': lineChart(straight),
  'templates/chart_line_Step.png': lineChart(steps),
  'templates/chart_line_Curve.png': lineChart(curve),
  'templates/chart_area_Stack.png': tile(
    grid + area(straight(first), teal, 0.55) + area(straight(second), blue, 0.8) + floor,
  ),
  'templates/chart_bubbles.png': tile(grid + bubbles([blue], [8, 12, 6, 14, 9, 11, 7]) + floor),
  'templates/chart_bubbles_XYZ.png': tile(grid + bubbles(series, [6, 16, 9, 19, 7, 14, 10]) + floor),
  'templates/chart_scatter.png': tile(grid + dots(first, blue, 3.5) + dots(second, amber, 3.5) + floor),
  'templates/chart_dona_labels.png': tile(pie(113, 18) + labels),
  'templates/chart_pie_labels.png': tile(pie(113, 0) + labels),
  'templates/chart_pie_legend.png': tile(pie(70, 0) + legend),
});

/**
 * Left open after the path data: whoever uses it must add a fill and close the tag. Both land
 * masses are one path and share that fill.
 */
const land = `<path d="M20 30c14-18 40-20 58-10 10 6 26 2 30 12 5 12-12 16-16 28-3 10-12 18-18 8-5-9-16-6-26-12-14-8-34-12-28-26zM132 22c16-12 40-8 58-2 14 5 20 18 10 26-12 10-20 6-26 20-4 9-14 8-16-2-2-12-22-8-28-20-4-8-4-17 2-22z"`;
/**
 * Rounded bars stand in for words. x is the left end, y the middle of the height, and the last
 * number an index into series: the first one, 15 high at y 36, starts at 28.5.
 */
const words: [x: number, y: number, width: number, height: number, colour: number][] = [
  [58, 36, 96, 15, 0],
  [40, 20, 52, 9, 1],
  [100, 19, 70, 10, 3],
  [22, 58, 48, 8, 2],
  [78, 57, 62, 12, 1],
  [148, 57, 46, 8, 4],
  [162, 38, 36, 8, 5],
  [22, 40, 28, 7, 3],
  [70, 75, 56, 7, 0],
];
/**
 * A pin's tip lies 12 below its point and the centre of its head 3 above it, where the white dot
 * goes. The two coloured regions in map_XMF repeat parts of the outline of land, so a change of
 * that outline has to be made there too.
 */
const mapTiles = pictures([226, 90], {
  'templates/map_Google.png': tile(
    `${land} fill="#dbe7fd"/>` +
      [
        [64, 40],
        [150, 36],
        [182, 50],
      ]
        .map(
          ([x, y]) =>
            `<path transform="translate(${x} ${y})" d="M0 12S-7 3-7-3a7 7 0 0 1 14 0c0 6-7 15-7 15z" fill="${red}"/><circle cx="${x}" cy="${(y ?? 0) - 3}" r="2.5" fill="#fff"/>`,
        )
        .join(''),
  ),
  'templates/map_XMF.png': tile(
    `${land} fill="#7ea6f6" stroke="#fff"/><path d="M20 30c14-18 40-20 58-10l-6 30c-14-2-20 4-24 6-14-8-34-12-28-26z" fill="${blue}" stroke="#fff"/><path d="M132 22c16-12 40-8 58-2l-20 28-38-4c-4-8-4-17 0-22z" fill="#c9dafb" stroke="#fff"/>`,
  ),
  'templates/map_WordCloud.png': tile(
    words
      .map(
        ([x, y, width, height, colour]) =>
          `<rect x="${x}" y="${y - height / 2}" width="${width}" height="${height}" rx="${height / 2}" fill="${series[colour]}" opacity=".85"/>`,
      )
      .join(''),
  ),
  'templates/map_Bubbles.png': tile(
    `${land} fill="#e3e9f2"/><g opacity=".75"><circle cx="50" cy="34" r="13" fill="${blue}"/><circle cx="84" cy="46" r="7" fill="${teal}"/><circle cx="156" cy="36" r="16" fill="${amber}"/><circle cx="186" cy="34" r="8" fill="${violet}"/></g>`,
  ),
  'templates/map_BubbleBounce.png': tile(
    [
      [60, 46, 22],
      [96, 34, 14],
      [118, 60, 18],
      [150, 36, 20],
      [182, 58, 15],
      [88, 66, 9],
      [30, 28, 10],
    ]
      .map(([x, y, r], index) => `<circle cx="${x}" cy="${y}" r="${r}" fill="${series[index % 6]}" opacity=".85"/>`)
      .join(''),
  ),
});

/**
 * Without an opacity a box is drawn solid.
 */
type Box = [x: number, y: number, width: number, height: number, colour: string, opacity?: number];
const boxes = (list: Box[]) =>
  list
    .map(
      ([x, y, width, height, colour, opacity = 1]) =>
        `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="3" fill="${colour}" opacity="${opacity}"/>`,
    )
    .join('');
/**
 * A head 12 high, a gap of 2, then a left part of 60% and a right column split 55 to 45, each
 * paler than the last. With 14, 14, 84, 84 the left part is 48.4 by 70, and the right ones are
 * 36.5 and 31.5 high, ending at y 98. The height must be well above 14, or the parts below the
 * head vanish.
 */
const nested = (x: number, y: number, width: number, height: number, colour: string): Box[] => [
  [x, y, width, 12, colour],
  [x, y + 14, width * 0.6 - 2, height - 14, colour, 0.7],
  [x + width * 0.6, y + 14, width * 0.4, (height - 14) * 0.55 - 2, colour, 0.5],
  [x + width * 0.6, y + 14 + (height - 14) * 0.55, width * 0.4, (height - 14) * 0.45, colour, 0.35],
];
/**
 * Read in rows of five, with 9 as full colour: the eighth value, 8, lands in the third column of
 * the second row, at 76,46, with an opacity of 8/9.
 */
const heat = [3, 7, 2, 9, 5, 6, 1, 8, 4, 9, 7, 5, 2, 6, 8, 3, 4, 9, 1, 6, 7, 2, 8, 5, 9];
const square = (shapes: string) => tile(shapes, 180, 180);
/**
 * The circles come after the lines and hide their ends. The path and the nodes are given apart, so
 * a moved node needs its line's end moved as well.
 */
const links = (path: string, nodes: [number, number, number, string][]) =>
  `<path d="${path}" fill="none" stroke="${pale}" stroke-width="1.5"/>${nodes
    .map(
      ([x, y, r, colour]) => `<circle cx="${x}" cy="${y}" r="${r}" fill="${colour}" stroke="#fff" stroke-width="1.5"/>`,
    )
    .join('')}`;

/**
 * The boxes are laid out by hand between 14 and 166. From L1 to LN the treemaps gain depth: plain
 * boxes, then boxes with a head and parts, then a dark strip above them all.
 */
const hierarchyTiles = pictures(180, {
  'templates/jerarquico_TreeMap_L1.png': square(
    boxes([
      [14, 14, 88, 96, blue],
      [106, 14, 60, 58, teal],
      [106, 76, 60, 34, amber],
      [14, 114, 66, 52, violet],
      [84, 114, 46, 52, '#e36f8a'],
      [134, 114, 32, 52, '#6aa84f'],
    ]),
  ),
  'templates/jerarquico_TreeMap_L2.png': square(
    boxes([
      ...nested(14, 14, 84, 84, blue),
      ...nested(104, 14, 62, 84, teal),
      ...nested(14, 104, 70, 62, amber),
      ...nested(90, 104, 76, 62, violet),
    ]),
  ),
  'templates/jerarquico_TreeMap_LN.png': square(
    boxes([
      [14, 14, 152, 14, ink],
      ...nested(14, 32, 74, 64, blue),
      ...nested(92, 32, 74, 30, teal),
      ...nested(92, 66, 36, 30, amber),
      ...nested(132, 66, 34, 30, violet),
      ...nested(14, 100, 44, 66, '#e36f8a'),
      ...nested(62, 100, 50, 66, '#6aa84f'),
      ...nested(116, 100, 50, 66, pale),
    ]),
  ),
  'templates/jerarquico_Venn.png': square(
    `<g opacity=".6"><circle cx="70" cy="72" r="44" fill="${blue}"/><circle cx="112" cy="72" r="44" fill="${teal}"/><circle cx="91" cy="110" r="44" fill="${amber}"/></g>`,
  ),
  'templates/jerarquico_Grafo.png': square(
    links('M90 88L44 50M90 88l52-44M90 88l-54 42M90 88l46 52M90 88l60 8M44 50L36 130M142 44l8 52', [
      [90, 88, 16, blue],
      [44, 50, 10, teal],
      [142, 44, 12, amber],
      [36, 130, 9, violet],
      [136, 140, 11, teal],
      [150, 96, 8, amber],
    ]),
  ),
  'templates/jerarquico_Tree.png': square(
    links(
      'M26 90C56 90 50 46 84 46M26 90H84M26 90C56 90 50 134 84 134M84 46c30 0 30-18 60-18M84 46c30 0 30 16 60 16M84 90h60M84 134c30 0 30-16 60-16M84 134c30 0 30 18 60 18',
      [
        [26, 90, 9, blue],
        [84, 46, 7, teal],
        [84, 90, 7, teal],
        [84, 134, 7, teal],
        [144, 28, 5, amber],
        [144, 62, 5, amber],
        [144, 90, 5, amber],
        [144, 118, 5, amber],
        [144, 152, 5, amber],
      ],
    ),
  ),
  'templates/jerarquico_Wheel.png': square(
    shares
      .slice(1)
      .map((to, index) => {
        // The same pairing of edges as in pie().
        const from = shares[index] ?? 0;
        // Splits the outer ring's share at 55%: the first slice, 0 to 0.36, is parted at 0.198.
        const middle = from + (to - from) * 0.55;
        const colour = series[index] ?? blue;
        // The outer pieces use the same angles as the inner slice and start at its outer radius of
        // 46, so they touch it. slice() takes no opacity, hence the groups around them.
        return (
          slice(90, 90, 20, 46, from, to, colour) +
          `<g opacity=".65">${slice(90, 90, 46, 72, from, middle, colour)}</g><g opacity=".4">${slice(90, 90, 46, 72, middle, to, colour)}</g>`
        );
      })
      .join(''),
  ),
  'templates/jerarquico_HeatMap.png': square(
    boxes(
      heat.map((value, index) => [16 + (index % 5) * 30, 16 + Math.floor(index / 5) * 30, 28, 28, blue, value / 9]),
    ),
  ),
});

/** A gauge's back, its alarm bands and its dial lie on top of each other; half gauges are the upper half of a whole. */
const dial = (back: string, rim: string, gloss: string): string =>
  `<circle cx="50" cy="50" r="47" fill="${back}" stroke="${rim}" stroke-width="4"/>${gloss}`;
/**
 * A pale cap over the upper part of the dial, inside its rim; it has to follow the circle or it
 * would be hidden.
 */
const shine = '<path d="M10 44a40 40 0 0 1 80 0c-24-12-56-12-80 0z" fill="#fff" opacity=".4"/>';
const backs: Record<string, string> = {
  'gau_black_sh.png': dial('#334155', '#1f2937', ''),
  'gau_black_sh_icons.png': dial('#334155', '#1f2937', '<path d="M46 30h8M50 26v8" stroke="#fff" stroke-width="2"/>'),
  'gau_blue_sh_shine.png': dial('#dbe7fd', blue, shine),
  'gau_green_sh_shine.png': dial('#dcf4e4', green, shine),
  'gau_yellow_sh_shine.png': dial('#fdf0d5', amber, shine),
  'gau_red_sh_gra1.png': dial('#fdeaea', red, ''),
  'gau_red_sh_gra2.png': dial('#f7caca', red, shine),
};
/**
 * Full circles as well, since the cut to half comes from the height of the drawing they are put
 * in.
 */
const halfBacks: Record<string, string> = {
  'gau_red_shine_half97.png': dial('#fdeaea', red, shine),
  'vel_black_half97.png': dial('#334155', '#1f2937', ''),
  'vel_cfeaz_half97.png': dial('#cfeaf5', '#5aa9c8', shine),
};
/**
 * The same picture under two folders, as one key with the names parted by a space.
 */
const inFolders = (name: string) => `templates/${name} templates/gauge/${name}`;
/**
 * The half backs keep their centre at y 50 in a drawing 48 high, so the lower half falls outside
 * it; the pale line marks the cut.
 */
const gaugeBacks = {
  ...pictures(
    100,
    Object.fromEntries(Object.entries(backs).map(([name, shapes]) => [inFolders(name), draw(100, 100, shapes)])),
  ),
  ...pictures(
    [100, 48],
    Object.fromEntries(
      Object.entries(halfBacks).map(([name, shapes]) => [
        inFolders(name),
        draw(100, 48, `<g>${shapes}<path d="M0 48h100" stroke="${pale}"/></g>`),
      ]),
    ),
  ),
};

/** Where a gauge's scale begins and ends, in parts of a full turn, and in which looks it comes. */
const gauges = {
  circle_stripe_0: { from: -0.4, to: 0.4, looks: ['concave', 'grad', 'radial', 'ring', 'rounded', 'slices'] },
  circle_stripe_10: { from: -0.35, to: 0.35, looks: ['rounded', 'ring', 'concave'] },
  omega_stripe_6: { from: -0.3, to: 0.3, looks: ['concave', 'ring', 'rounded', 'slices'] },
  spiral_stripe_6: { from: -0.25, to: 0.45, looks: ['rounded', 'grad'] },
  semi_stripe_6: { from: -0.25, to: 0.25, looks: ['rounded', 'ring', 'concave'] },
} as const;
/**
 * The outer radius is 40 for all of them, so the inner one sets the thickness: ring is 5 wide,
 * radial 22. The gap is a part of a turn taken off both ends of a band, so two bands of slices lie
 * 0.04 apart. Each look named in gauges needs an entry here.
 */
const bandShapes = {
  concave: { inner: 30, gap: 0 },
  grad: { inner: 24, gap: 0 },
  radial: { inner: 18, gap: 0 },
  ring: { inner: 35, gap: 0 },
  rounded: { inner: 32, gap: 0.012 },
  slices: { inner: 28, gap: 0.02 },
} as const;
/**
 * Drawn twice: white with width 6 and a hub of 6.5, then ink with width 3 and a hub of 5. That
 * leaves a white rim of 1.5, which sets the needle off from any band below it.
 */
const needle = (turn: number) =>
  ['#fff', ink]
    .map((colour, index) => {
      const wide = index ? 3 : 6;
      return `<path d="M50 50L${polar(50, 50, 30, turn)}" stroke="${colour}" stroke-width="${wide}" stroke-linecap="round"/><circle cx="50" cy="50" r="${3.5 + wide / 2}" fill="${colour}"/>`;
    })
    .join('');
/**
 * Each kind of gauge gives a map of its own, and the spread hands them to Object.assign one by
 * one.
 */
const gaugeTiles: Pictures = Object.assign(
  {},
  ...Object.entries(gauges).map(([kind, { from, to, looks }]) => {
    // The semi scale runs from -0.25 to 0.25 and so does not go below the centre; the other kinds
    // do and need the full height.
    const height = kind.startsWith('semi') ? 48 : 100;
    // Turns a part of the scale into a turn: for the semi gauge 0 is -0.25, 0.7 is 0.1 and 1 is
    // 0.25.
    const at = (part: number) => from + (to - from) * part;
    const bands = looks.map((look) => {
      const { inner, gap } = bandShapes[look];
      // Three equal bands along the scale. For the rounded semi gauge red runs from -0.238 to
      // about -0.095, a third of the scale less the gap at both ends.
      const slices = [red, amber, green].map((colour, index) =>
        slice(50, 50, inner, 40, at(index / 3) + gap, at((index + 1) / 3) - gap, colour),
      );
      return [`templates/gau_${kind}_${look}_alarms.png`, draw(100, height, slices.join(''))] as const;
    });
    // The needle does not depend on the look, so all looks of a kind share one drawing under their
    // joined names.
    const dials = looks.map((look) => `templates/gau_${kind}_${look}.png`).join(' ');
    // A needle at 0.7 stands just inside the last band, the green one, which begins at two thirds.
    return pictures([100, height], { ...Object.fromEntries(bands), [dials]: draw(100, height, needle(at(0.7))) });
  }),
);

/**
 * A gauge in one piece, with back, bands and needle together. Its bands run from green to red, the
 * other way round from the tiles above, and the needle at 0.06 stands in the amber one.
 */
const wholeGauge = pictures(100, {
  'gauge.png': draw(
    100,
    100,
    dial(white, line, '') +
      slice(50, 50, 30, 40, -0.35, -0.1, green) +
      slice(50, 50, 30, 40, -0.1, 0.15, amber) +
      slice(50, 50, 30, 40, 0.15, 0.35, red) +
      needle(0.06),
  ),
});

export const galleryPictures: Pictures = {
  ...wholeGauge,
  ...chartTiles,
  ...mapTiles,
  ...hierarchyTiles,
  ...gaugeBacks,
  ...gaugeTiles,
};
