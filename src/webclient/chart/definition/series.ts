import { withFont } from './fonts';
import { type Format, integer, joined, listOf, text, type ValueOf } from './formats';
import { storedList, storedObject } from './storedObjects';

const settings = joined(',', {
  border: text('-1'), // colour of the outline or line; -1 and -2 for none
  markers: text('32;3;3;0;0'), // symbol with an effect, size, width and dash of the line, joined by ";"
  visible: text('1'),
  showLabels: text('0'), // points show their values
  axis: text('0'), // of values: 0 the first, 1 the second
  barIncColors: text('0@23768'), // of rises and falls
  borderStyle: text('0'),
  volumen: text('0.7'), // share of its slot that a bar fills
  desplazaLabel: text(), // shift of the labels, in pixels or percent of the axis
  bNoDropAreaLine: text('0'), // carried
  zIndex: integer(), // order of drawing
  tooltipInf: text(), // columns whose cells the tooltip shows too, joined by ";"
  stackGpo: text('1Y'), // series with the same group lie on each other
});

/** A comma stands between the font and the settings, too. */
const afterComma: Format<ValueOf<typeof settings>> = {
  read: (saved) => settings.read(saved?.slice(1)),
  write: (values) => `,${settings.write(values)}`,
};

/** How one series is drawn: the font of its labels, and its settings. */
export const serie = storedObject('', withFont(afterComma), { zIndex: -1 });
export const series = storedList('|SER|', listOf('#S#', serie));

export type oCG_Serie = ValueOf<typeof serie>;
