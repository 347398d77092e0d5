import { escapeMarkup } from '../../escapeMarkup';

export type Attributes = Readonly<Record<string, string | number | undefined>>;

/** An element of a drawing as markup. Its content is finished markup; the texts of its attributes are escaped. */
export function element(name: string, attributes: Attributes, content = ''): string {
  return `<${name}${written(attributes)}>${content}</${name}>`;
}

export function written(attributes: Attributes): string {
  let markup = '';
  for (const name of Object.keys(attributes)) {
    const value = attributes[name];
    if (value === undefined) continue;
    markup += ` ${name}="${typeof value === 'number' ? short(value) : escapeMarkup(value)}"`;
  }
  return markup;
}

/** A hundredth of a pixel is as fine as anyone can see. */
export function short(value: number): number {
  return Math.round(value * 100) / 100;
}
