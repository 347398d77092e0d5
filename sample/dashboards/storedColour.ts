/** Definitions hold colours as numbers, with red in the lowest byte. */
export function stored(colour: string): string {
  const [red = 0, green = 0, blue = 0] = [0, 2, 4].map((at) => Number.parseInt(colour.slice(at, at + 2), 16));
  return String(red + green * 256 + blue * 65536);
}

/** Six digits again. */
export function unstored(colour: string): string {
  const bytes = [0, 8, 16].map((shift) => (Number(colour) >> shift) & 255);
  return bytes.map((byte) => byte.toString(16).padStart(2, '0')).join('');
}
