/** A band of a report: its own settings, and the elements that lie on it. */
import { ELEMENT, fieldsText, moreText, PROPERTIES, readFields, readMore, type Settings, TYPE } from './marks';

export interface StoredElement {
  /** One of `ELEMENT_TYPES`. */
  readonly type: number;
  /** What it shows, by type. */
  readonly fields: readonly string[];
  /** Where it lies and what it looks like. */
  readonly look: readonly string[];
  readonly more: Settings;
}

export interface StoredBand {
  /** A name or nothing, the height, the background's colour and picture, whether that is fitted, whether it shows. */
  readonly settings: readonly string[];
  readonly elements: readonly StoredElement[];
  readonly more: Settings;
}

export function readElement(type: number, text: string): StoredElement {
  const [listed, more] = readMore(text);
  const [fields = '', look = ''] = listed.split(PROPERTIES);
  return { type, fields: readFields(fields), look: readFields(look), more };
}

export function elementText({ fields, look, more }: StoredElement): string {
  return fieldsText(fields) + PROPERTIES + fieldsText(look) + moreText(more);
}

export function readBand(text: string): StoredBand {
  const [own = '', ...elements] = text.split(ELEMENT);
  const [settings, more] = readMore(own);
  return {
    settings: readFields(settings),
    more,
    elements: elements.map((element) => {
      const [type = '', values = ''] = element.split(TYPE);
      return readElement(Number(type), values);
    }),
  };
}

export function bandText({ settings, elements, more }: StoredBand): string {
  const texts = elements.map((element) => ELEMENT + element.type + TYPE + elementText(element));
  return fieldsText(settings) + moreText(more) + texts.join('');
}
