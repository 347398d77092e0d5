/** What the looks of alarms and of conditions are made of. */
import { page } from '../../../page';
import { hexToRgb, RGBToHexConvert } from '../../common/colours/conversions';
import { isSet } from '../../common/values/flags';

/** The flags may be the server's: "0" is off. */
export function textLook(color: string, isBold: boolean, isItalic: boolean, isUnderlined: boolean) {
  return {
    color,
    'font-weight': isSet(isBold) ? 'bold' : 'normal',
    'font-style': isSet(isItalic) ? 'italic' : 'normal',
    'text-decoration': isSet(isUnderlined) ? 'underline' : 'none',
  };
}

/** Six digits get the opacity; other texts of colours stay as they are. */
export function withOpacity(colour: string, opacity: number, darker = 0): string {
  const channels = hexToRgb(colour);
  if (channels === null || typeof channels === 'string') return colour;
  const { r, g, b } = channels;
  return `rgba(${[r, g, b].map((channel) => Math.max(0, channel - darker)).join(', ')}, ${opacity})`;
}

/** 35 % of a channel. */
const DARKER = 89;

/** The shadow of a block in this colour; nothing for a block without one. */
export function shadowIn(block: HTMLElement, colour: string, opacity: number): Record<string, string> {
  if (getComputedStyle(block).boxShadow === 'none') return {};
  return { 'box-shadow': `3px 3px 0px ${withOpacity(RGBToHexConvert(colour, false, true), opacity, DARKER)}` };
}

/** The picture that a block has for its looks: the one from before, or its first that is no menu of a chart. */
export function imageIn(block: HTMLElement): HTMLImageElement | undefined {
  const id = `${block.id}_IMG`;
  const found = document.getElementById(id) ?? block.querySelector('img:not([id*="CHART_Menu_"])');
  if (!(found instanceof HTMLImageElement)) return undefined;
  found.id = id;
  return found;
}

/** A new one, which lies over the block's table. */
export function addImageOver(block: HTMLElement): HTMLImageElement {
  const image = new Image();
  const table = block.querySelector('table');
  image.id = `${block.id}_IMG`;
  image.alt = '';
  image.style.cssText = `position: absolute; left: ${table?.offsetLeft ?? 0}px; top: ${table?.offsetTop ?? 0}px; pointer-events: none`;
  image.width = table?.offsetWidth ?? 0;
  image.height = table?.offsetHeight ?? 0;
  image.src = transparentImage();
  block.prepend(image);
  return image;
}

export function backgroundOf(address: string): string {
  return address ? `url(${JSON.stringify(address)})` : 'none';
}

export function transparentImage(): string {
  return `${page.jsDir}images/transparent.gif`;
}
