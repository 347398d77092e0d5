import { type Format, joined, text, type ValueOf } from './formats';
import { storedObject } from './storedObjects';

/** How definitions hold a font: "calibri-b.ttf|10|0|-1|0". What belongs to it follows behind "_F_". */
function fontItems(size: string) {
  const items = joined('|', {
    name: text('calibri-.ttf'), // family, "-", and "b", "i" and "u" for bold, italic and underlined
    size: text(size),
    fc: text('0'), // colours of the text and behind it
    bc: text('-1'),
    rot: text('0'), // in degrees; none: as it suits
  });
  return storedObject('_F_', items);
}

export const font = fontItems('10');

export type oCG_Font = ValueOf<typeof font>;

/** A font and what follows it. */
export function withFont<Rest extends object>(rest: Format<Rest>, size = '10'): Format<{ objFont: oCG_Font } & Rest> {
  const own = fontItems(size);
  return {
    read(saved) {
      const end = saved?.indexOf('_F_') ?? -1;
      const [before, after] = end < 0 ? [saved, undefined] : [saved?.slice(0, end), saved?.slice(end + 3)];
      return { objFont: own.read(before), ...rest.read(after) };
    },
    write: (value) => `${own.write(value.objFont)}_F_${rest.write(value)}`,
  };
}
