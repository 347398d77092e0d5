/*
 * Draws the small pictures of form controls as SVG and gathers them by file name in one map: check
 * boxes, spin buttons, filter boxes, period cells, bars and loading rings. Small helpers turn a
 * path or a few colours into a Drawing, and pictures() ties drawings to names at the size given
 * first. The table looks feeds both the filter boxes and the cells, so a row's position there
 * becomes the number in their file names. All of it is built once, while the module loads.
 */
import { amber, blue, faint, green, ink, line, pale, red, surface, white } from '../colours';
import { type Drawing, draw, icon, type Pictures, pictures } from '../picture';

/**
 * A key may hold several file names, parted by spaces, that share one drawing. The drawings here
 * use a 24 by 24 grid although the group's size is 16, so coordinates are in the drawing's own
 * units.
 */
const boxes = pictures(16, {
  'checked.png mm_chkb_checked.png ../bpm/checkfull.gif': draw(
    24,
    24,
    `<rect x="2" y="2" width="20" height="20" rx="5" fill="${blue}"/><path d="M7 12.5l3.5 3.5 6.5-7.5" fill="none" stroke="#fff" stroke-width="2.6" stroke-linecap="round" stroke-linejoin="round"/>`,
  ),
  'unchecked.png mm_chkb_unchecked.png ../bpm/checkempty.gif': draw(
    24,
    24,
    `<rect x="3" y="3" width="18" height="18" rx="4" fill="#fff" stroke="${faint}" stroke-width="2"/>`,
  ),
  'dimlistapply.png': icon('circle-check-filled', green),
  'dimlistexcept.png': icon('ban', red),
  'dimlistnoexcept.png': icon('ban', pale),
  'cancel_mult_dim.png': icon('x', pale),
  'prev.gif': icon('chevron-left'),
  'next.gif': icon('chevron-right'),
  'prevYear.gif': icon('chevrons-left'),
  'nextYear.gif': icon('chevrons-right'),
  'gadget_pageup.png': draw(24, 24, `<circle cx="12" cy="12" r="9.5" fill="#fff" stroke="${blue}" stroke-width="3"/>`),
});

/**
 * Pressing swaps the colours of ground and arrow but keeps the path, so the arrow does not move
 * between the two states.
 */
const spin = (path: string, isPressed: boolean): Drawing =>
  draw(
    15,
    8,
    `<path d="M0 0h15v8H0z" fill="${isPressed ? blue : surface}"/><path d="${path}" fill="none" stroke="${isPressed ? white : ink}" stroke-width="1.3" stroke-linecap="round" stroke-linejoin="round"/>`,
  );
/**
 * Both arrows span x 5 to 10 and y 2.8 to 5.2, which centres them on 7.5 and 4 in the 15 by 8
 * button.
 */
const up = 'M5 5.2l2.5-2.4L10 5.2';
const down = 'M5 2.8l2.5 2.4L10 2.8';
const spins = pictures([15, 8], {
  'spinup.gif': spin(up, false),
  'spinup_pressed.gif': spin(up, true),
  'spindown.gif': spin(down, false),
  'spindown_pressed.gif': spin(down, true),
});

/** The look of a filter's box: its ground, its edge and its arrow. Number 0 is plain, the others are a template's. */
const looks: [ground: string, edge: string, arrow: string][] = [
  ['#ffffff', '#d5dde8', '#475569'],
  ['#f4f7fb', '#c3cedd', '#475569'],
  ['#e8effe', '#a9c2f8', '#2563eb'],
  ['#dbe7fd', '#7ea6f6', '#1d4ed8'],
  ['#e5f6f4', '#94d5cd', '#0d9488'],
  ['#cdeeea', '#5fc0b5', '#0f766e'],
  ['#e7f7ed', '#97d8ae', '#16a34a'],
  ['#cfefda', '#62c284', '#15803d'],
  ['#fdf3e0', '#f2c983', '#b45309'],
  ['#fbe6c2', '#e5a63f', '#92400e'],
  ['#fdeaea', '#f2a9a9', '#dc2626'],
  ['#fbd5d5', '#e57373', '#b91c1c'],
  ['#f2ecfd', '#c7b0f0', '#7c4ddb'],
  ['#e3d6fb', '#a17fe3', '#6d28d9'],
  ['#e9edf3', '#a3b1c4', '#334155'],
  ['#d5dde8', '#7c8ba1', '#1f2937'],
  ['#eef1e6', '#b9c49b', '#5f6f33'],
];
/** Looks whose box has round ends; their edge pictures are ".png". */
const round = new Set([1, 3, 5, 7, 9, 10, 11, 13, 15]);

/**
 * Placed for the right part of a filter's box: x runs from 7 to 14, so the tip at 10.5 is the
 * middle of its 21 units.
 */
const chevron = (colour: string): string =>
  `<path d="M7 8.5l3.5 3.5L14 8.5" fill="none" stroke="${colour}" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round"/>`;

/**
 * The outlines of left and right are not closed and run one unit past the inner side (to 8 of 7,
 * and from -1). So no stroke falls on the seam, and the upper and lower edges go on into the
 * middle part.
 */
function filterBox([ground, edge, arrow]: (typeof looks)[number], radius: number) {
  // The extra shapes come after the path, which keeps the arrow on top of the ground.
  const side = (width: number, path: string, extra = '') =>
    draw(width, 20, `<path d="${path}" fill="${ground}" stroke="${edge}"/>${extra}`);
  // The straight side is what two corners leave of 19 units: a radius of 6 gives 7, and 2.5 gives
  // 14. Above 9.5 it would turn negative and break the outline.
  const r = radius;
  return {
    left: side(7, `M8 .5H${0.5 + r}a${r} ${r} 0 0 0-${r} ${r}v${19 - 2 * r}a${r} ${r} 0 0 0 ${r} ${r}H8`),
    middle: draw(4, 20, `<path d="M0 0h4v20H0z" fill="${ground}"/><path d="M0 0h4v1H0zM0 19h4v1H0z" fill="${edge}"/>`),
    right: side(
      21,
      `M-1 .5H${20.5 - r}a${r} ${r} 0 0 1 ${r} ${r}v${19 - 2 * r}a${r} ${r} 0 0 1-${r} ${r}H-1`,
      chevron(arrow),
    ),
  };
}

/** Only its arrow. The frame has the ground and the edge then, and any height. */
function bareFilter(arrow: string) {
  // The empty drawings keep the sizes of a full box, so number 0 has all three of its pictures and
  // its arrow sits where the others have it.
  return { left: draw(7, 20, ''), middle: draw(4, 20, ''), right: draw(21, 20, chevron(arrow)) };
}

/** The three parts of a filter's box, side by side: the middle repeats behind the caption. */
const filterBoxes = looks.map((look, number) => {
  // The row's index picks everything: number 3 has ground #dbe7fd, radius 6 and .png ends, while
  // number 2 has radius 2.5 and .gif ends.
  const { left, middle, right } = number === 0 ? bareFilter(look[2]) : filterBox(look, round.has(number) ? 6 : 2.5);
  // This goes for the two ends; the middle is a .gif in each look, as in dimfilterleft_3.png,
  // dimfiltermiddle_3.gif and dimfilterright_3.png.
  const extension = round.has(number) ? 'png' : 'gif';
  return {
    ...pictures([7, 20], { [`dimfilterleft_${number}.${extension}`]: left }),
    ...pictures([4, 20], { [`dimfiltermiddle_${number}.gif`]: middle }, { density: 1 }),
    ...pictures([21, 20], { [`dimfilterright_${number}.${extension}`]: right }),
  };
});
/**
 * The box whose names carry no number. As a row of looks it would get a number and two cells as
 * well.
 */
const plainBox = filterBox(['#ffffff', '#c3cedd', '#475569'], 4);
const plainFilterBox = {
  ...pictures([7, 20], { 'dimfilterleft.png': plainBox.left }),
  ...pictures([4, 20], { 'dimfiltermiddle.gif': plainBox.middle }, { density: 1 }),
  ...pictures([21, 20], { 'dimfilterright.png': plainBox.right }),
  ...pictures([28, 28], { 'dimfilterapp.png': icon('chevron-down', blue) }),
};

/** Cells of periods and of listed values; "over" is the selected one, whose text is white. */
const cell = (fill: string): Drawing => draw(8, 8, `<path d="M0 0h8v8H0z" fill="${fill}"/>`);
/**
 * A look's arrow colour is also the ground of its selected cell: number 2 gives #e8effe for
 * cell_gray_bg_2.png and #2563eb for cell_gray_over_2.png. An arrow colour must therefore stay
 * dark enough for white text.
 */
const cells = pictures(
  8,
  {
    'gray_period_deg_normal.gif': cell('#eef2f8'),
    'gray_period_deg_over.gif': cell(blue),
    'cell_gray_bg.png': cell('#f4f7fb'),
    'cell_gray_over.png': cell('#33507d'),
    'marco_main.jpg': cell(white),
    ...Object.fromEntries(
      looks.flatMap(([ground, , arrow], number) => [
        [`cell_gray_bg_${number}.png`, cell(ground)],
        [`cell_gray_over_${number}.png`, cell(arrow)],
      ]),
    ),
  },
  { density: 1 },
);

/** The frame around a row of periods: an arrow at each end. */
const end = (ground: string, path: string): Drawing =>
  draw(
    20,
    24,
    `<path d="M0 0h20v24H0z" fill="${ground}"/><path d="${path}" fill="none" stroke="${ink}" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round"/>`,
  );
/**
 * The two arrows mirror each other about x 10, the middle of the 20 wide end.
 */
const toLeft = 'M12 7l-5 5 5 5';
const toRight = 'M8 7l5 5-5 5';
const periodEnds = pictures([20, 24], {
  'period_gray2_left.gif': end('#e3e9f2', toLeft),
  'period_gray2_right.gif': end('#e3e9f2', toRight),
  'cell_gray_left.png': end('#f4f7fb', toLeft),
  'cell_gray_right.png': end('#f4f7fb', toRight),
});
/**
 * The same ground as the period_gray2 ends; change them together, or the row shows where its parts
 * meet.
 */
const periodMiddle = pictures(8, { 'period_gray2_bg.gif': cell('#e3e9f2') }, { density: 1 });

/** The bar behind a component's hover toolbar, and its caps. */
const cap = (path: string) => draw(6, 32, `<path d="${path}" fill="#fff" stroke="${line}"/>`);
/**
 * The caps' strokes are centred on y .5 and 31.5, so they cover the same rows as the filled lines
 * of the middle, 0 to 1 and 31 to 32. That lets the border run on from part to part.
 */
const hoverBar = {
  ...pictures([6, 32], {
    'bg_icons_l.png': cap('M7 .5H6a5.5 5.5 0 0 0-5.5 5.5v20A5.5 5.5 0 0 0 6 31.5h1'),
    'bg_icons_r.png': cap('M-1 .5H0A5.5 5.5 0 0 1 5.5 6v20A5.5 5.5 0 0 1 0 31.5h-1'),
  }),
  ...pictures(
    [4, 32],
    {
      'bg_icons.png': draw(
        4,
        32,
        `<path d="M0 0h4v32H0z" fill="#fff"/><path d="M0 0h4v1H0zM0 31h4v1H0z" fill="${line}"/>`,
      ),
    },
    { density: 1 },
  ),
};
/**
 * Nothing changes from left to right, so copies can stand side by side without a seam; the line
 * takes the lowest unit.
 */
const toolbarGround = pictures(
  [4, 50],
  { 'toolbar_fondo.GIF': draw(4, 50, `<path d="M0 0h4v50H0z" fill="#fff"/><path d="M0 49h4v1H0z" fill="${line}"/>`) },
  { density: 1 },
);

/** They turn while something loads. */
const arc = (colour: string) =>
  draw(
    24,
    24,
    `<circle cx="12" cy="12" r="9" fill="none" stroke="${line}" stroke-width="3"/><path d="M12 3a9 9 0 0 1 9 9" fill="none" stroke="${colour}" stroke-width="3" stroke-linecap="round"/>`,
  );
/**
 * The coloured arc is a quarter of the ring, from the top to the right. Ring and arc share the
 * centre of the 24 by 24 grid, so a turn about the middle moves the arc and leaves the ring in
 * place.
 */
const spinners = {
  ...pictures(16, { 'loading.gif': arc(amber) }, { frames: 12 }),
  ...pictures(20, { 'progressbar.gif': arc(blue) }, { frames: 12 }),
};

/**
 * filterBoxes is an array with one map for each look and has to be spread; passed whole, it would
 * add the keys 0 to 16 instead of file names. The empty object takes the entries, so boxes itself
 * is not changed. On equal names the later part wins.
 */
export const controlPictures: Pictures = Object.assign(
  {},
  boxes,
  spins,
  ...filterBoxes,
  plainFilterBox,
  cells,
  periodEnds,
  periodMiddle,
  hoverBar,
  toolbarGround,
  spinners,
);
