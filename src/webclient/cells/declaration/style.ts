/** The look that the page declares for an element: CSS properties, by name in small letters. */
import { GetElementWithId } from '../../common/elements';
import { isFromWebDesigner } from '../../common/pageKind';

export type Style = Readonly<Record<string, string>>;

/** Reads "color:FF0000;width:80px". An entry that is not one name and one value is left out. */
export function readStyle(text: string): Style {
  const entries = text.split(';').map((entry) => entry.split(':'));
  return Object.fromEntries(
    entries.flatMap(([name = '', value, ...more]) => {
      return value === undefined || more.length > 0 ? [] : [[name.trim().toLowerCase(), value.trim()] as const];
    }),
  );
}

/** Of the background colour, where it has one. */
export function opacityIn(style: Style): number | undefined {
  const [, opacity] = /rgba?\((?:[^,]*,){3}([^)]*)/.exec(style['background-color'] ?? '') ?? [];
  return opacity === undefined ? undefined : Number(opacity);
}

/** Gives an element the declared look. Its shadow stands around the whole; all else goes where its text is. */
export function applyStyle(elementId: string, style: Style, titleStyle: Style): void {
  const element = GetElementWithId(elementId);
  if (!element) return;
  for (const [name, value] of Object.entries(style)) {
    for (const target of name === 'box-shadow' ? [element] : styledPartsOf(element)) setProperty(target, name, value);
  }
  for (const title of element.querySelectorAll<HTMLElement>('td[tdtitle="1"]')) {
    for (const [name, value] of Object.entries(titleStyle)) setProperty(title, name, value);
  }
}

/** What of an element takes its colours and font: in a block the table that holds the text, or that table's cells. */
export function styledPartsOf(element: HTMLElement): HTMLElement[] {
  if (element.tagName !== 'DIV') return [element];
  return [...element.querySelectorAll<HTMLElement>(isFromWebDesigner() ? 'td' : 'table')];
}

function setProperty({ style }: HTMLElement, name: string, value: string): void {
  style.setProperty(name, name.includes('color') ? cssColour(value) : value);
}

/** Colours may come as digits alone. */
export function cssColour(value: string): string {
  return /^(?:[\da-f]{3,4}){1,2}$/i.test(value) ? `#${value}` : value;
}
