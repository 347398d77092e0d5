/** The server names members by their filter texts, without the signs that would be in its way. */
const ESCAPED: Readonly<Record<string, string>> = {
  ' ': '_XWS_',
  '.': '_XWP_',
  ',': '_XWC_',
  '(': '_XWParI_',
  ')': '_XWParF_',
  '[': '_XWCorI_',
  ']': '_XWCorF_',
};

/** The key of the members in a table's filter: selections, each of a cube, a dimension and a filter text. */
export function getFilterKey(filter: string): string {
  const texts = filter.split('_XWSep_').flatMap((selection) => selection.split('_XWSep2_')[2] ?? []);
  return texts.map((text) => text.replace(/[ .,()[\]]/g, (sign) => ESCAPED[sign] ?? sign)).join('_XWSep_');
}
