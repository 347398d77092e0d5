/** Dialogs about single components. Who closes one without an answer changes nothing. */
import { page } from '../../../page';
import { decimalColorToHTMLcolor } from '../../common/colours/conversions';
import { openWindowDialog } from '../../common/dialogs/opening';
import '../../common/texts/table';
import { StgParams } from '../channel/commands';
import '../components/metadata';
import { type Continuation, goOn } from './continuation';

/** The answer becomes a command, whose value begins with the prefix. */
export function OpenWDDialog(
  component: string,
  address: string,
  title: string,
  option: string,
  prefix: string,
  definition: string,
  width: number,
  height: number,
): void {
  openWindowDialog(address, [window, title, definition], null, width, height, (answer: string) =>
    StgParams(component, option, prefix + answer, 1),
  );
}

export function GaugeProperties(definition: string, continuation: Continuation): void {
  if (!definition) return;
  const given = [page.ML.Gauge, window, definition];
  openWindowDialog('veloc_properties.php', given, continuation, 445, 700, (answer: string) =>
    goOn(continuation, answer),
  );
}

/** The dialog serves many kinds of elements, and knows by this number what it can change of a line. */
const LINE = 15;
/** Left, top, width, height, two colours, two texts, a number and the line's index. */
const BETWEEN_FIELDS = '_';

/** The answer ends with the line's index. */
export function LineProperties(definition: string, continuation: Continuation): void {
  if (!definition) return;
  const [left, top, width, height, colour, colour2, start, end, value, index] = definition.split(BETWEEN_FIELDS);
  const { ML } = page;
  const style = `${start}@${end}`;
  const box = [left, top, width, height];
  const colours = [colour, colour2].map((stored) => decimalColorToHTMLcolor(stored));
  const looks = [...box, ...colours, '', '', '', '', style, '', 1, 1, '000000', 0, 1, 1, value];
  openWindowDialog(
    `element_prop.php?elemStyle=${[style, value, 0, 0, 11, 'FFFFFF', 'FFFFFF'].join('_')}`,
    [`${ML[101]}->${ML[218]}`, window, `,,,_#XWProps#_${looks.join()}`, LINE, continuation],
    continuation,
    450,
    510,
    (answer: string) => goOn(continuation, `${answer}|${index}`),
  );
}

/** What the designer keeps of a gauge or a line in one text. */
export function DefaultSourceForComponent(component: string): string {
  const properties: unknown = page.aCompsInfo.INFO[component];
  if (typeof properties === 'string') return properties;
  return Array.isArray(properties) ? String(properties[0] ?? '') : '';
}
