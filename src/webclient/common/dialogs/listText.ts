/** Lists as one text: how arguments and answers pass through the browser's storage. */

/** Lists inside lists, down to this level. Below it a list arrives as its fields joined by commas. */
const DEEPEST_LEVEL = 5;

const separatorOf = (level: number): string => `_|XWSMD:${level}|_`;

/** A list holds texts and lists of the same kind. */
export type TextList = (string | TextList)[];

export function setArrayToString(aInfo: readonly unknown[], level = 0): string {
  const fields = Array.from(aInfo, (field) => {
    if (Array.isArray(field)) return level < DEEPEST_LEVEL ? setArrayToString(field, level + 1) : String(field);
    return asText(field);
  });
  return fields.join(separatorOf(level));
}

/** Windows and other live objects can't be written down: they arrive as empty texts. */
function asText(field: unknown): string {
  return field === null || field === undefined || typeof field === 'object' ? '' : String(field);
}

/** What is no list comes back as a text, and so does a list of one field. */
export function setStringToArray(sInfo: string | null | undefined, level = 0): TextList {
  if (!sInfo) return [];
  const fields = sInfo.split(separatorOf(level));
  if (level >= DEEPEST_LEVEL) return fields;
  return fields.map((field) => (isListText(field, level + 1) ? setStringToArray(field, level + 1) : field));
}

export function isListText(text: string, level = 0): boolean {
  return text.includes(separatorOf(level));
}
