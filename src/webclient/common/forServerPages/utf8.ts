/**
 * The text as UTF-8, a character for each byte, its line breaks single line feeds.
 * Of a character beyond 16 bits, each half is encoded on its own.
 */
export function utf8_encodeML(text: string): string {
  return text.replaceAll('\r\n', '\n').replace(/[^\0-\x7f]/g, (unit) => {
    const code = unit.charCodeAt(0);
    const last = 128 + (code % 64);
    if (code < 2048) return String.fromCharCode(192 + (code >> 6), last);
    return String.fromCharCode(224 + (code >> 12), 128 + ((code >> 6) % 64), last);
  });
}
