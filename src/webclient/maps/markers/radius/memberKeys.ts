/** Begins what an OLAP key has behind the key itself. */
export const LookFor = '».«Caption».«';

/** Of "«Store».«17».«Caption».«Downtown»" the 17. */
export function getKeyOLAP(key: unknown): string {
  const text = String(key);
  const end = text.indexOf(LookFor);
  return end > 0 ? (text.slice(0, end).split('«').at(-1) ?? '') : text;
}
