/** The texts that stand between the parts of a stored report. Menus write some of them, too. */
export const REPORT = '_#XWRep#_';
export const SUBSECTION = '_#XWSub#_';
export const GROUP_BREAK = '_#XWCut#_';
export const ELEMENT = '_#XWElem#_';
export const TYPE = '_#XWElemT#_';
export const PROPERTIES = '_#XWProps#_';
/** Behind it stand the settings that have no place in a list, as JSON. Menus write their texts without it. */
const MORE = '_#XWMore#_';
/** A comma within a field. */
const COMMA = '_#XWComa#_';
/** People may type one of these marks: in a field it is written so that nobody takes it for one. */
const TYPED = /_#XW(?=(?:Rep|Sub|Cut|ElemT?|Props|More|Coma|Typed)#_)/g;
const AS_TEXT = '_#XWTyped#_XW';

export type Settings = Readonly<Record<string, unknown>>;

export function readFields(text: string): string[] {
  return text.split(',').map((field) => field.replaceAll(COMMA, ',').replaceAll(AS_TEXT, '_#XW'));
}

export function fieldsText(fields: readonly string[]): string {
  return fields.map((field) => field.replaceAll(TYPED, AS_TEXT).replaceAll(',', COMMA)).join(',');
}

/** In front stands what the lists hold. */
export function readMore(text: string): [listed: string, more: Settings] {
  const [listed = '', more] = text.split(MORE);
  return [listed, more === undefined ? {} : readSettings(more)];
}

export function moreText(more: Settings): string {
  return Object.keys(more).length > 0 ? MORE + settingsText(more) : '';
}

export function readSettings(text: string): Settings {
  return JSON.parse(text) as Settings;
}

/** No text of theirs is taken for a mark. */
export function settingsText(settings: Settings): string {
  return JSON.stringify(settings).replaceAll('_#XW', '_\\u0023XW');
}
