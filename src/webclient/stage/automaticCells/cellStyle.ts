import { GetElementWithId } from '../../common/elements';

/** These go back to normal when a style doesn't name them. */
const NORMAL = { 'font-weight': 'normal', 'font-style': 'normal', 'text-decoration': 'none' };
const ALLOWED = new Set([
  ...Object.keys(NORMAL),
  'font-family',
  'font-size',
  'color',
  'cursor',
  'background-color',
  'background-image',
  'background-position',
  'background-repeat',
]);

/** Gives an element the look of a style text: "color: red; font-size: 12px". */
export function setCSSProps(styleText: string, id: string): void {
  const element = GetElementWithId(id);
  if (!styleText || !element) return;
  const named = styleText.split(';').map((declaration) => {
    const colon = declaration.indexOf(':');
    return [declaration.slice(0, colon).trim().toLowerCase(), declaration.slice(colon + 1).trim()] as const;
  });
  for (const [property, value] of [...Object.entries(NORMAL), ...named])
    if (ALLOWED.has(property)) element.style.setProperty(property, value);
}
