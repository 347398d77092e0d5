/** How bright a colour is, so that what is drawn over it can be read. */
import { page } from '../../../page';
import type { Colour } from './conversions';

export type ChannelList = readonly [r: number, g: number, b: number];

declare module '../../../page' {
  interface PageState {
    /** A page may give colour names, in small letters, their channels. */
    colors?: Readonly<Record<string, ChannelList>>;
  }
}

/** From 0, black, to 255, white; none when the colour cannot be read. Above 180 black can be read over it. */
export function luminance_get(colour: Colour | ChannelList): number | null {
  const channels = fGetRGB(colour);
  return channels && (2126 * channels[0] + 7152 * channels[1] + 722 * channels[2]) / 10_000;
}

const FORMS: readonly { pattern: RegExp; read: (channel: string) => number }[] = [
  { pattern: /rgb\(\s*(\d{1,3})\s*,\s*(\d{1,3})\s*,\s*(\d{1,3})\s*\)/, read: Number },
  {
    pattern: /rgb\(\s*(\d+(?:\.\d+)?)%\s*,\s*(\d+(?:\.\d+)?)%\s*,\s*(\d+(?:\.\d+)?)%\s*\)/,
    read: (percentage) => (Number(percentage) * 255) / 100,
  },
  { pattern: /#([\da-f]{2})([\da-f]{2})([\da-f]{2})/i, read: (digits) => Number.parseInt(digits, 16) },
  { pattern: /#([\da-f])([\da-f])([\da-f])/i, read: (digit) => Number.parseInt(digit + digit, 16) },
];

/** The channels of the first colour in the text. */
export function fGetRGB(colour: Colour | ChannelList): ChannelList | null {
  if (colour !== null && typeof colour === 'object') return colour.length === 3 ? colour : null;
  const text = String(colour ?? '');
  for (const { pattern, read } of FORMS) {
    const [, r, g, b] = pattern.exec(text) ?? [];
    if (r && g && b) return [read(r), read(g), read(b)];
  }
  return page.colors?.[text.trim().toLowerCase()] ?? null;
}
