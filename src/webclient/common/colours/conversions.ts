/**
 * Colours travel as whole numbers with red in the low byte, -1 for none, or as the texts that styles know. Inside
 * comma-separated definitions a text has "=" for every ",": its stored form.
 */

export type Colour = string | number | null | undefined;

export interface ColourRecord {
  readonly r: number;
  readonly g: number;
  readonly b: number;
}

/** Any colour as a text for styles; no colour stays -1. Texts turn to their stored form or back. */
export function decimalColorToHTMLcolor(colour: Colour, bForSave = false): string | -1 {
  if (colour === -1) return colour;
  const text = String(colour ?? '');
  if (Number(text) === -1) return text;
  if (text === 'transparent' || /^#.|linear|radial/.test(text))
    return bForSave ? storeColour(text) : restoreColour(text);
  if (text.includes('rgb')) return text;
  const number = Number(text) | 0;
  return hexColour([number & 255, (number >> 8) & 255, (number >> 16) & 255]);
}

/** A colour text as a number. Gradients and colours with an opacity have none and stay texts. */
export function Convert_Hex_To_Dec(colour: Colour, bForSave = false): number | string {
  const text = String(colour ?? '');
  if (/linear|radial|center|rgba\(/.test(text)) return bForSave ? storeColour(text) : text;
  if (text === 'transparent' || Number.parseInt(text, 10) === -1) return -1;
  const digits = (text.includes('rgb') ? RGBToHexConvert(text) : text).replace(/^#/, '');
  return Number.parseInt(digits.slice(4, 6) + digits.slice(2, 4) + digits.slice(0, 2), 16) || 0;
}

/**
 * "rgb(…)" as "#" and six digits. Colours with an opacity lose it, and gradients become their first colour, only when
 * forced; `bTakeRGBAOff` does so for the opacity alone. Anything else is given back.
 */
export function RGBToHexConvert<Value extends Colour>(
  colour: Value,
  bForceToHex = false,
  bTakeRGBAOff = false,
): Value | string {
  const text = String(colour ?? '');
  if (!text.includes(',')) return colour;
  const gradient = text.includes('gradient');
  const converts = bForceToHex || (!gradient && (text.includes('rgb(') || (bTakeRGBAOff && text.includes('rgba('))));
  if (!converts) return colour;
  const channels = (gradient ? firstStop(text) : text).replace(/rgba?\(|\)/g, '').split(',');
  return hexColour(channels.slice(0, 3).map((channel) => Number.parseInt(channel, 10) || 0));
}

/** The channels of six hexadecimal digits. Other texts of colours stay texts: a gradient gives its first colour. */
export function hexToRgb(colour: string): ColourRecord | string | null {
  if (colour.indexOf('gradient(') > 0) return firstStop(colour);
  if (colour.includes('rgb')) return colour;
  const digits = /^#?([\da-f]{6})$/i.exec(colour.replaceAll('##', '#'))?.[1];
  if (!digits) return null;
  const number = Number.parseInt(digits, 16);
  return { r: number >> 16, g: (number >> 8) & 255, b: number & 255 };
}

/** A colour or gradient to its stored form, or back. */
export function safeSaveGradiant(colour: Colour, bForSave = true): string {
  const text = String(colour ?? '').replace(/#(?=rgb|linear)/g, '');
  return bForSave ? storeColour(RGBToHexConvert(text)) : restoreColour(text);
}

export function hexColour(channels: readonly number[]): string {
  const digits = channels.map((channel) => Math.min(255, Math.max(0, channel)).toString(16).padStart(2, '0'));
  return `#${digits.join('')}`;
}

function storeColour(text: string): string {
  return text.replaceAll(',', '=');
}

function restoreColour(text: string): string {
  return text.replaceAll('=', ',');
}

function firstStop(gradient: string): string {
  return /rgba?\([^)]*\)/.exec(gradient)?.[0] ?? gradient;
}
