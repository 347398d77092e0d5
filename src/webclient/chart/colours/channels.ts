/** The channels of colours that are written with hexadecimal digits. */

export function cutHex(colour: string): string {
  return colour.replace(/^#/, '').slice(0, 6);
}

export function hexToR(colour: string): number {
  return channelAt(colour, 0);
}

export function hexToG(colour: string): number {
  return channelAt(colour, 2);
}

export function hexToB(colour: string): number {
  return channelAt(colour, 4);
}

function channelAt(colour: string, start: number): number {
  return Number.parseInt(cutHex(colour).slice(start, start + 2), 16);
}

type Channel = number | string;

export function rgbToHex(red: Channel, green: Channel, blue: Channel): string {
  return `#${toHex(red)}${toHex(green)}${toHex(blue)}`;
}

/** Two digits. What is no number counts as 0. */
export function toHex(channel: Channel): string {
  const value = Math.min(255, Math.max(0, Number.parseInt(String(channel), 10) || 0));
  return value.toString(16).toUpperCase().padStart(2, '0');
}
