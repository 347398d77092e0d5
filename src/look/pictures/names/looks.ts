/*
 * Builds the small SVG previews from which someone picks a look for a table, a filter or a stage.
 * A numbered row of colours goes through chooser, which has it drawn twice, unselected and
 * selected, by sheet or box. The newer table looks instead pair a hue with a form by their place
 * in a list, and the screens are worked out from a width and a height. Each step yields a record
 * of file name to drawing, which lookPictures sizes and merges.
 */
import { amber, blue, ink, line, pale, surface, white } from '../colours';
import { type Drawing, draw, type Pictures, pictures } from '../picture';

/** Previews in the choosers of a table's, a filter's or a stage's look. */
type Look = { head: string; stripe: string; frame: string; total?: string };
/**
 * A row's position is the number in the file names, so reordering the rows repaints existing
 * looks. Row 0 is the plain one, which the two box choosers leave out.
 */
const looks: Look[] = [
  { head: line, stripe: white, frame: line },
  { head: '#93b4f5', stripe: '#eff4ff', frame: '#93b4f5' },
  { head: '#94d5cd', stripe: '#eefaf8', frame: '#94d5cd' },
  { head: '#f2c983', stripe: '#fdf7ea', frame: '#f2c983' },
  { head: '#c7b0f0', stripe: '#f6f1fe', frame: '#c7b0f0' },
  { head: '#555f91', stripe: '#eceef5', frame: '#555f91' },
];

/**
 * The edge colour also decides its width: pale gives 1, any other colour 2, so a selected twin
 * stands out twice. The ruled lines come last because SVG paints in order and the fills would cut
 * the two column lines.
 */
const sheet = ({ head, stripe, frame }: Look, edge = pale): Drawing =>
  draw(
    48,
    36,
    `<rect x="1" y="1" width="46" height="34" rx="4" fill="${white}" stroke="${edge}" stroke-width="${edge === pale ? 1 : 2}"/>
    <path d="M6 6h36v7H6z" fill="${head}"/><path d="M6 18h36v5H6zM6 28h36v2H6z" fill="${stripe}"/>
    <path d="M6 17.5h36M6 23.5h36M6 30.5h36M18 6v25M30 6v25" stroke="${frame}" stroke-width=".8"/>`,
  );
const box = ({ head, stripe }: Look, edge: string, mark: string): Drawing =>
  draw(
    48,
    36,
    `<rect x="1" y="1" width="46" height="34" rx="4" fill="${white}" stroke="${edge}" stroke-width="${edge === pale ? 1 : 2}"/>
    <rect x="6" y="11" width="36" height="14" rx="4" fill="${stripe}" stroke="${head}"/>${mark}`,
  );
/**
 * Lies on y 18, the middle of the field that box draws from 11 to 25.
 */
const caption = `<path d="M11 18h14" stroke="${pale}" stroke-width="3" stroke-linecap="round"/>`;
const opens = `${caption}<path d="M33 16.5l2.5 2.5 2.5-2.5" fill="none" stroke="${ink}" stroke-width="1.5" stroke-linecap="round"/>`;
const moves = `<path d="M12 15.5L9.5 18l2.5 2.5M36 15.5l2.5 2.5-2.5 2.5" fill="none" stroke="${ink}" stroke-width="1.5" stroke-linecap="round"/><path d="M18 18h12" stroke="${pale}" stroke-width="3" stroke-linecap="round"/>`;

/** Number 1 stands without a number in its names; the selected one has a blue edge. */
const chooser = (name: string, numbers: number[], drawing: (look: Look, edge: string) => Drawing) =>
  Object.fromEntries(
    numbers.flatMap((number) => {
      // For small_sheet, number 1 gives small_sheet.gif and small_sheet_sel.gif, while 2 gives
      // small_sheet_2.gif and small_sheet_sel_2.gif. Number 0 does get its _0.
      const end = number === 1 ? '' : `_${number}`;
      const look = looks[number] ?? { head: line, stripe: white, frame: line };
      return [
        [`${name}${end}.gif`, drawing(look, pale)],
        [`${name}_sel${end}.gif`, drawing(look, blue)],
      ];
    }),
  );

/** The newer tables' looks: a colour, with a plain, a striped, a ruled and a framed form. */
const hues = ['#2563eb', '#0d9488', '#e08700', '#7c4ddb', '#64748b'];
const forms: ((hue: string) => string)[] = [
  (hue) => `<path d="M5 5h62v10H5z" fill="${hue}"/><path d="M5 25h62M5 35h62M5 45h62" stroke="${line}"/>`,
  (hue) =>
    `<path d="M5 5h62v10H5z" fill="${hue}"/><path d="M5 15h62v10H5zM5 35h62v10H5z" fill="${hue}" opacity=".15"/>`,
  (hue) =>
    `<path d="M5 15h62" stroke="${hue}" stroke-width="2"/><path d="M5 25h62M5 35h62M5 45h62" stroke="${hue}" opacity=".35"/>`,
  (hue) =>
    `<path d="M5 5h62v10H5z" fill="${hue}" opacity=".25"/><path d="M5 5h62v44H5zM5 15h62M5 25h62M5 35h62M25 5v44M46 5v44" fill="none" stroke="${hue}" opacity=".6"/>`,
];
/**
 * The rows sit 10 apart, in the middle of the bands that the forms draw from y 5 on. Row 0 is the
 * heading and takes the colour passed in; the others are pale.
 */
const cells = (hue: string) =>
  [10, 20, 30, 40]
    .map(
      (y, row) =>
        `<path d="M9 ${y}h10M50 ${y}h${row ? 13 : 10}M31 ${y}h10" stroke="${row ? pale : hue}" stroke-width="2.5" opacity=".8"/>`,
    )
    .join('');
/**
 * Number 4 is not in the list, so hue and form follow the index, not the number: 5 has index 3 and
 * gets the first hue framed, 6 has index 4 and starts the second hue. Inserting a number shifts
 * the look of all that follow it.
 */
const tableLooks = Object.fromEntries(
  [1, 2, 3, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20].map((number, index) => {
    const hue = hues[Math.floor(index / forms.length)] ?? ink;
    const shapes = forms[index % forms.length]?.(hue) ?? '';
    const ground = `<rect x=".5" y=".5" width="71" height="53" rx="4" fill="${white}" stroke="${line}"/>`;
    return [`wiz/table-${number}.png`, draw(72, 54, ground + shapes + cells(white))];
  }),
);

/** A screen in the proportions of a stage's size. */
const screen = (width: number, height: number, isPhone = false): Drawing => {
  const left = (48 - width) / 2;
  // Centres the screen in 48 by 36: 28 by 21 gives left 10 and top 7.5. A monitor's frame is then
  // raised by 2 to leave room for its foot.
  const top = (36 - height) / 2;
  const foot = isPhone
    ? `<path d="M22 ${top + height - 2.5}h4" stroke="${pale}"/>`
    : `<path d="M18 34.5h12M24 ${top + height}v3" stroke="${ink}" stroke-width="1.5" stroke-linecap="round"/>`;
  // The lower panel takes what the upper ones leave: at height 21 it is 0.7 * 21 - 11 = 3.7 high.
  // The minimum of 1 keeps the path from turning upwards on screens lower than about 17.
  return draw(
    48,
    36,
    `<rect x="${left}" y="${top - (isPhone ? 0 : 2)}" width="${width}" height="${height}" rx="2" fill="${white}" stroke="${ink}" stroke-width="1.5"/>${foot}
    <path d="M${left + 3} ${top + 3}h${width * 0.4}v${height * 0.3}H${left + 3}z" fill="${blue}" opacity=".7"/><path d="M${left + 5 + width * 0.4} ${top + 3}H${left + width - 3}v${height * 0.3}H${left + 5 + width * 0.4}z" fill="${amber}" opacity=".6"/><path d="M${left + 3} ${top + 5 + height * 0.3}H${left + width - 3}v${Math.max(1, height * 0.7 - 11)}H${left + 3}z" fill="${surface}" stroke="${line}"/>`,
  );
};

export const lookPictures: Pictures = {
  ...pictures([48, 36], {
    ...chooser('small_sheet', [0, 1, 2, 3, 4, 5], sheet),
    ...chooser('small_fdim', [1, 2, 3, 4, 5], (look, edge) => box(look, edge, opens)),
    ...chooser('small_fper', [1, 2, 3, 4], (look, edge) => box(look, edge, moves)),
    'dash_800x600.gif': screen(28, 21),
    'dash_1024x768.gif': screen(33, 25),
    'dash_1280x1024.gif': screen(34, 28),
    'dash_1600x1200.gif': screen(40, 30),
    'dash_320x480.gif': screen(19, 31, true),
  }),
  ...pictures([72, 54], tableLooks),
};
