/** The smaller parts of a definition. */
import { withFont } from './fonts';
import { type Format, integer, joined, listOf, tagged, text } from './formats';
import { storedList, storedObject } from './storedObjects';

/** Where the chart stands on its page and how large it is, in pixels. */
const positionItems = joined(',', {
  left: integer(),
  top: integer(),
  width: integer(), // 0: as large as what holds it
  height: integer(),
  numDigY: text('0'), // carried
  numDigY2: text('0'),
});
export const position = storedObject('|POS|', positionItems, { numDigY: '1', numDigY2: '1' });

const pieItems = tagged({
  explode: ['|Exp|', text()], // a number for each slice, above 0 when it is pulled out
  depth: ['|Depth|', text()], // carried, with the next two
  icons: ['|Icons|', text()],
  texture: ['|Texture|', text()],
  layout: ['|Layout|', text('layCIR!Text!5,35,0,0,0,3,0,3')], // which texts the slices have, the hole and the gap
  fmt: ['|Fmt|', text()], // mask of the percentages
  style: ['|Style|', text('roundedEdge')], // effect on the colours
  rot: ['|Rot|', text()], // carried
  startAngle: ['|StartAngle|', integer()],
  twoLinesText: ['|TwoLinesText|', text('0')],
} as const);
export const pie = storedObject('|PIE|', pieItems);

const titleText: Format<{ Titulo: string }> = {
  read: (saved) => ({ Titulo: saved ?? '' }),
  write: ({ Titulo }) => Titulo,
};
export const title = storedObject('', withFont(titleText));

const titlesByPlace = tagged({
  objTSup: ['|TSup|', title], // of the chart
  objTInf: ['|TInf|', title], // of the categories
  objTIzq: ['|TIzq|', title], // of the first and the second axis of values
  objTDer: ['|TDer|', title],
} as const);
export const titles = storedObject('|TIT|', titlesByPlace);

/** A number that is carried. */
export const index = storedObject('|IDX|', joined('|', { idx: text('-1') }));

/** Coloured bands across the first axis of values. A bound may be the name of a variable, in square brackets. */
const bandItems = joined('|', { iniVal: text('0'), finVal: text('0'), color: text('0') });
const wholeBand: typeof bandItems = {
  ...bandItems,
  read: (saved) => bandItems.read(saved?.includes('|') ? saved : undefined), // one bound makes no band
};
export const band = storedObject('', wholeBand);
export const bands = storedList('|STRIPES|', listOf('_Stripe_', band));

/** Lines across the axis of values (H) and that of the categories (V). */
const gridItems = joined(',', {
  colorH: text('14737632'),
  widthH: text('1'),
  colorV: text('14737632'),
  widthV: text('1'),
  styleH: text('4'),
  styleV: text('4'),
  colorH2: text('-1'), // carried
  widthH2: text('0'),
  colorV2: text('0'),
});
export const grid = storedObject('|GRID|', gridItems);

/** Separators of numbers, which nothing draws. */
export const regional = storedObject('|REG|', joined('@', { coma: text(','), punto: text('.') }));
