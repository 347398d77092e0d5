/** The look that the page gives to a value that has set off an alarm. */
import { page } from '../../../page';
import { hexToRgb } from '../../common/colours/conversions';
import type { AlarmProperties } from '../../data/alarmProperties';
import { styledPartsOf } from '../declaration/style';
import { putOnImage, putOnStyle } from './looks';
import type { Painting } from './painting';

export function putOnAlarmLook(element: HTMLElement, { cell, options, value }: Painting): void {
  const [alarm = ''] = value?.sAlarmedKeys.split(',') ?? [];
  const look = page.aProperties?.[alarm];
  if (!look) return;
  const showsColours = cell.bAlarms && (options?.bShowAlarms ?? true);
  const showsImage = options?.bShowAlarmImage ?? true;
  if (showsColours) for (const part of styledPartsOf(element)) putOnStyle(element, part, textLook(look));
  if (element.tagName !== 'DIV') {
    if (showsColours) putOnStyle(element, element, { 'background-color': `#${look[3]}` });
    if (showsImage) showImage(element, look[9]);
  } else if (page.bIsWDScs) {
    if (showsColours) colourDesignedBlock(element, look, cell.opacity);
  } else if (showsImage) {
    putOnImage(element, imageOver(element), look[9] || transparentImage());
  }
}

function textLook([, , color, , , , isBold, isItalic, isUnderlined]: AlarmProperties): Record<string, string> {
  return {
    color: `#${color}`,
    'font-weight': isBold ? 'bold' : 'normal',
    'font-style': isItalic ? 'italic' : 'normal',
    'text-decoration': isUnderlined ? 'underline' : 'none',
  };
}

function showImage(element: HTMLElement, address: string): void {
  if (element instanceof HTMLImageElement) putOnImage(element, element, address);
  else putOnStyle(element, element, { 'background-image': backgroundOf(address) });
}

/** Blocks of the web designer take the colour on their cells, their shadow and behind the value. */
function colourDesignedBlock(block: HTMLElement, look: AlarmProperties, opacity: number): void {
  const [, , , colour, , , , , , image] = look;
  for (const cell of styledPartsOf(block))
    putOnStyle(block, cell, { 'background-color': withOpacity(colour, 0, opacity) });
  if (getComputedStyle(block).boxShadow !== 'none')
    putOnStyle(block, block, { 'box-shadow': `3px 3px 0px ${withOpacity(colour, DARKER, opacity)}` });
  const valueCell = block.querySelector<HTMLElement>('td[tdvalue="1"]');
  if (valueCell && getComputedStyle(valueCell).backgroundImage !== 'none') {
    const address = image ? `${page.jsDir}${page.repository}/${image}` : transparentImage();
    putOnStyle(block, valueCell, { 'background-image': backgroundOf(address) });
  }
}

/** 35 % of a channel. */
const DARKER = 89;

function withOpacity(colour: string, darker: number, opacity: number): string {
  const channels = hexToRgb(colour);
  if (channels === null || typeof channels === 'string') return colour;
  const { r, g, b } = channels;
  return `rgba(${[r, g, b].map((channel) => Math.max(0, channel - darker)).join(', ')}, ${opacity})`;
}

/** The picture that lies over a block's table: its own, its first, or a new one. */
function imageOver(block: HTMLElement): HTMLImageElement {
  const id = `${block.id}_IMG`;
  const found = document.getElementById(id) ?? block.querySelector('img');
  if (found instanceof HTMLImageElement) {
    found.id = id;
    return found;
  }
  const image = new Image();
  const table = block.querySelector('table');
  image.id = id;
  image.alt = '';
  image.style.cssText = `position: absolute; left: ${table?.offsetLeft ?? 0}px; top: ${table?.offsetTop ?? 0}px`;
  image.width = table?.offsetWidth ?? 0;
  image.height = table?.offsetHeight ?? 0;
  image.src = transparentImage();
  block.prepend(image);
  return image;
}

function backgroundOf(address: string): string {
  return address ? `url(${JSON.stringify(address)})` : 'none';
}

function transparentImage(): string {
  return `${page.jsDir}images/transparent.gif`;
}
