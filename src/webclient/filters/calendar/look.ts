/**
 * The look that a page gives a calendar which stands in it, in texts such as "background-color:#fff;font-size:12px".
 * Colours go to the style sheet, which knows how cells change under the pointer; the rest goes to the cells themselves.
 */

type Style = ReadonlyMap<string, string>;

export interface CalendarLook {
  isOwn: boolean;
  /** For the table: the colours by the names that the style sheet gives them. */
  table: string;
  /** By kind of cell. */
  header: string;
  dayName: string;
  day: string;
  hasBorder: boolean;
  /** Days have room for their whole names. */
  hasSelectedColour: boolean;
}

/** The last two are colours, six digits each. */
export function readLook(cellStyle = '', headerStyle = '', selected = '', border = ''): CalendarLook {
  const cells = readStyle(cellStyle);
  const header = readStyle(headerStyle);
  const hasHeader = header.size > 0;
  const colours = {
    '--cell-ground': cells.get('background-color'),
    '--cell-text': cells.get('color'),
    '--selected-ground': selected ? `#${selected}` : cells.get('color'),
    '--header-ground': header.get('background-color'),
    '--header-text': header.get('color'),
    '--border': border && `#${border}`,
  };
  const known = Object.entries(colours).filter(([, colour]) => colour);
  return {
    isOwn: cells.size > 0 || hasHeader,
    table: known.map((pair) => pair.join(':')).join(';'),
    header: hasHeader ? rest(header) : rest(cells, 3),
    dayName: hasHeader ? rest(header, -2) : `${rest(cells)}${cells.size > 0 ? 'opacity:0.7' : ''}`,
    day: rest(cells),
    hasBorder: border !== '',
    hasSelectedColour: selected !== '',
  };
}

/** A pair that isn't one counts for nothing. */
function readStyle(text: string): Style {
  const pairs = text.split(';').map((pair) => pair.split(':').map((part) => part.trim()));
  return new Map(
    pairs.flatMap(([name = '', value, ...more]) => (value && !more[0] ? [[name.toLowerCase(), value]] : [])),
  );
}

/** All but the colours. The text can be larger or smaller by some pixels. */
function rest(style: Style, larger = 0): string {
  const pairs = Array.from(style, ([name, value]) => {
    if (name === 'background-color' || name === 'color') return '';
    return `${name}:${name === 'font-size' ? `${Number.parseFloat(value) + larger}px` : value};`;
  });
  return pairs.join('');
}
