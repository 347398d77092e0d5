/*
 * Draws the small pictures of table cells and headings as SVG shapes, under the file names by
 * which they are asked for. Shape strings are built from a few helpers, wrapped into drawings,
 * gathered in sets that share a size, and merged into one record at the end.
 */
import { amber, blue, green, ink, pale, red } from '../colours';
import { type Drawing, draw, icon, type Pictures, pictures } from '../picture';

/**
 * White lines for the sign inside a coloured shape; the fill is off, or an open path such as the
 * tick would be filled.
 */
const stroke = 'fill="none" stroke="#fff" stroke-width="2.6" stroke-linecap="round" stroke-linejoin="round"';

/** Status and trend tell themselves by shape as well as by colour. */
const status = {
  KPIStatus1: `<circle cx="12" cy="12" r="10" fill="${green}"/><path d="M7.5 12.5l3 3 6-6.5" ${stroke}/>`,
  KPIStatus0: `<path d="M12 2.5 22.5 21h-21z" fill="${amber}" stroke="${amber}" stroke-width="2" stroke-linejoin="round"/><path d="M12 9v5M12 18v.1" ${stroke}/>`,
  KPIStatus_1: `<path d="M8 2h8l6 6v8l-6 6H8l-6-6V8z" fill="${red}"/><path d="M8.5 8.5l7 7M15.5 8.5l-7 7" ${stroke}/>`,
  KPITrend1: arrow(green, 0),
  KPITrend0: arrow(amber, 90),
  KPITrend_1: arrow(red, 180),
};

/** The change against an earlier period; hollow: on the wrong side of the target. */
const changes = {
  greenup: triangle(green, 0),
  greendown: triangle(green, 180),
  redup: triangle(red, 0),
  reddown: triangle(red, 180),
  greenuphol: triangle(green, 0, true),
  greendownhol: triangle(green, 180, true),
  reduphol: triangle(red, 0, true),
  reddownhol: triangle(red, 180, true),
  blueup: triangle(blue, 0),
  equal: `<path d="M5 9h14M5 15h14" stroke="${pale}" stroke-width="3" stroke-linecap="round"/>`,
};

/**
 * Drawn pointing up and turned clockwise about the centre of the 24 grid: 0 is up, 90 right, 180
 * down.
 */
function arrow(colour: string, turn: number): string {
  return `<path transform="rotate(${turn} 12 12)" d="M12 21V4M5 10.5 12 3.5l7 7" fill="none" stroke="${colour}" stroke-width="3.4" stroke-linecap="round" stroke-linejoin="round"/>`;
}

/**
 * The outline keeps its colour when hollow, so both forms have the same size and differ in the
 * filling alone.
 */
function triangle(colour: string, turn: number, hollow = false): string {
  return `<path transform="rotate(${turn} 12 12)" d="M12 5 20.5 19h-17z" fill="${hollow ? '#fff' : colour}" stroke="${colour}" stroke-width="2.6" stroke-linejoin="round"/>`;
}

/** A pie of quarters. */
function quarters(count: number, colour: string): Drawing {
  // The count is the index: 3 takes the large arc from the top clockwise to the left. 0 gives an
  // empty path, which draws nothing and leaves the ring. 4 has no entry, since an arc that ends
  // where it starts isn't drawn; a circle stands in.
  const end = ['', 'M12 12V2a10 10 0 0 1 10 10z', 'M12 2a10 10 0 0 1 0 20z', 'M12 12V2a10 10 0 1 1-10 10z'][count];
  const filled =
    count === 4 ? `<circle cx="12" cy="12" r="10" fill="${colour}"/>` : `<path d="${end}" fill="${colour}"/>`;
  return draw(24, 24, `<circle cx="12" cy="12" r="10" fill="#fff" stroke="${colour}" stroke-width="2"/>${filled}`);
}
/**
 * A count of 3 gives green75percent.png and red75percent.png. The empty pie has one neutral colour
 * and is added by hand below.
 */
const pies = Object.fromEntries(
  [1, 2, 3, 4].flatMap((count) => [
    [`green${count * 25}percent.png`, quarters(count, green)],
    [`red${count * 25}percent.png`, quarters(count, red)],
  ]),
);

/**
 * Adds the extension to each name, so "equal" becomes "equal.png"; the shapes must fit the 24
 * grid.
 */
const squares = (shapes: Record<string, string>, extension: string): Record<string, Drawing> =>
  Object.fromEntries(Object.entries(shapes).map(([name, shape]) => [name + extension, draw(24, 24, shape)]));

const values = pictures(16, {
  ...squares(status, '.gif'),
  ...squares(changes, '.png'),
  ...pies,
  'Zeropercent.png': quarters(0, pale),
  'comment_red.gif': icon('alert-triangle', red),
});

/** These are stretched to the length of a value. */
const bar = (colour: string) => draw(4, 14, `<path d="M0 3h4v8H0z" fill="${colour}"/>`);
/**
 * The colour runs from edge to edge across the width, so stretching opens no gap at the ends.
 */
const bars = pictures([4, 14], { 'progress_green.gif': bar(green), 'progress_red.gif': bar(red) }, { density: 1 });
const middle = pictures(
  [1, 8],
  { 'divisorline.gif': draw(1, 8, `<path d="M0 0h1v8H0z" fill="${pale}"/>`) },
  { density: 1 },
);

/**
 * The two arrows mirror each other in the box of 12: tips at 3.5 and 8.5, bases at 8 and 4.
 */
const header = pictures(12, {
  'up.gif': draw(12, 12, `<path d="M6 3.5 9.5 8h-7z" fill="${ink}"/>`),
  'down.gif': draw(12, 12, `<path d="M6 8.5 2.5 4h7z" fill="${ink}"/>`),
  'colmove.gif': icon('grip-vertical', pale),
});

/** The corner of a cell that has a comment. */
const comment = pictures(8, { 'comment.gif': draw(8, 8, `<path d="M0 0h8L0 8z" fill="${amber}"/>`) }, { density: 1 });

/** Backgrounds that repeat behind a cell's or a heading's text. */
const flat = (fill: string): Drawing => draw(8, 8, `<path d="M0 0h8v8H0z" fill="${fill}"/>`);
/**
 * Each fills its whole square, so no seam shows where it repeats.
 */
const backgrounds = pictures(
  8,
  {
    'degradaa.gif': flat('#33507d'),
    'degradvv.gif': flat('#e3ebf6'),
    'tb_tmpl_707bb4l_39426d.gif': flat('#555f91'),
    'bg_sample_F0F0F0.png': flat('#f0f0f0'),
    'bg_sample_1A1A1A.png': flat('#1a1a1a'),
    'minicube_list.gif': flat('#ffffff'),
    'minicube_list_over.gif': flat('#dbe7fd'),
    'eas_listgray.gif': flat('#f4f7fb'),
    'eas_listgray_over.gif': flat('#cfdefb'),
  },
  { density: 1 },
);

/** The first is also what the reachability probe asks for. */
const transparent = pictures(
  1,
  { 'transparent.gif transparent.png templates/gauge/transparent.gif': draw(1, 1, '') },
  { density: 1 },
);

/**
 * On equal names the later set would win, so names must differ between the sets.
 */
export const cellPictures: Pictures = {
  ...values,
  ...bars,
  ...middle,
  ...header,
  ...comment,
  ...backgrounds,
  ...transparent,
};
