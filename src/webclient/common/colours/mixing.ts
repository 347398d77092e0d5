/** New colours from others. */
import { fGetRGB } from './brightness';
import { type ColourRecord, hexColour, hexToRgb } from './conversions';

/** The colour at a percentage of the way from one to the other. Beyond the ends the channels go on, the text does not. */
export function makeGradientColor(
  color1: ColourRecord,
  color2: ColourRecord,
  percent: number,
): ColourRecord & { readonly cssColor: string } {
  const channel = (name: keyof ColourRecord): number =>
    Math.round(color1[name] + ((color2[name] - color1[name]) * percent) / 100);
  const r = channel('r');
  const g = channel('g');
  const b = channel('b');
  return { r, g, b, cssColor: hexColour([r, g, b]) };
}

/** The colour so many hundredths lighter, on its way to white; less than 0 gives a darker one of the same hue. */
export function increase_brightness(colour: string, percentage: number): string {
  const channels = fGetRGB(`#${colour.trim().replace(/^#/, '')}`) ?? [0, 0, 0];
  const change = (channel: number) =>
    percentage < 0 ? (channel * 100) / (100 - percentage) : channel + ((256 - channel) * percentage) / 100;
  return hexColour(channels.map((channel) => Math.floor(change(channel))));
}

/** The colour without and with an opacity. What is neither "rgb…" nor "#…" stays as it is in both. */
export function addAlphaToColor(
  sColor: string | null | undefined,
  alphaVal: number | string = 1,
): { real: string; alpha: string } {
  const text = sColor ?? '';
  if (text.startsWith('rgb')) {
    const channels = /\(([^)]*)\)/.exec(text)?.[1]?.split(',').slice(0, 3).join(', ');
    if (channels) return { real: `rgb(${channels})`, alpha: `rgba(${channels}, ${alphaVal})` };
  }
  const colour = text.startsWith('#') ? hexToRgb(text) : null;
  if (colour === null || typeof colour === 'string') return { real: text, alpha: text };
  return { real: text, alpha: `rgba(${colour.r}, ${colour.g}, ${colour.b}, ${alphaVal})` };
}
