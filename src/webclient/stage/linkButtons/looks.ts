/** How link buttons look: pressed tabs, and links that show and hide something. */
import { page } from '../../../page';
import { GetPicPosition, getBorderStyle } from '../../common/components/borderAndPicture';
import { GetElementWithId } from '../../common/elements';

declare module '../../../page' {
  interface PageState {
    /** The links that are tabs: id and look when not pressed, joined by ";". */
    enlazadores: string[];
  }
}
page.enlazadores ??= [];

/** What a link does to other components. */
const TAB = '15';
const HIDE_OR_SHOW = '16';

const STRETCHED = '9';
const ALIGNMENTS: Readonly<Record<string, string>> = { '0': 'left', '1': 'center', '2': 'right' };

/** A look's fields, by their places in its text. A short text leaves what it lacks as it is. */
type Look = [
  picture?: string,
  text?: string,
  border?: string,
  picturePosition?: string,
  font?: string,
  fontSize?: string,
  bold?: string,
  italic?: string,
  underline?: string,
  background?: string,
  colour?: string,
  alignment?: string,
  shadow?: string,
  radius?: string,
  opacity?: string,
];

/**
 * A link was clicked. A tab takes its pressed look, the others of its group ("ENL1,ENL2"; without one, all) their usual
 * one. A link that hides or shows takes the look of the state: 0 the first, 1 the second.
 */
export function onoffEnlaz(
  linkId: string,
  look: string,
  kind: string | number,
  state?: string | number | null,
  secondLook?: string | null,
  group?: string | null,
): void {
  if (String(kind) === TAB) pressTab(linkId, look, group?.split(','));
  if (String(kind) !== HIDE_OR_SHOW || typeof secondLook !== 'string') return;
  if (String(state) === '0') setLook(linkId, look);
  if (String(state) === '1') setLook(linkId, secondLook);
}

function pressTab(pressed: string, look: string, group: readonly string[] | undefined): void {
  for (const entry of page.enlazadores) {
    const [id = ''] = entry.split(';', 1);
    if (!group || group.includes(id)) setLook(id, id === pressed ? look : entry.slice(id.length + 1));
  }
}

function setLook(id: string, look: string): void {
  changeElement(id, ...(look.split(';') as Look));
}

/** Gives a text or a link another look. */
export function changeElement(id: string, ...look: Look): void {
  const element = GetElementWithId(id);
  if (!element) return;
  const [picture = '', text = '', border = '0', position = ''] = look;
  const label = element.firstElementChild?.firstElementChild?.firstElementChild;
  if (label) label.textContent = text;
  Object.assign(element.style, { border: '', backgroundImage: '', backgroundPosition: '', backgroundRepeat: '' });
  element.style.backgroundSize = '';
  element.style.cssText += getBorderStyle(border);
  setPicture(element, picture && `${page.jsDir}${picture}`, position);
  setTextStyle(element, look);
  if (element.parentElement) setBoxStyle(element.parentElement, look);
}

/** A stretched picture has an element of its own where the page has one for it; any other is a background. */
function setPicture(element: HTMLElement, address: string, position: string): void {
  const image = GetElementWithId(`${element.id}_IMG`);
  const isInImage = image instanceof HTMLImageElement && position === STRETCHED;
  if (image) image.style.visibility = isInImage && address ? 'visible' : 'hidden';
  if (!address) return;
  if (isInImage) image.src = address;
  else
    element.style.cssText += `background-image: url(${JSON.stringify(address)}); ${GetPicPosition(Number(position))}`;
}

function setTextStyle({ style }: HTMLElement, look: Look): void {
  const [, , , , font, size, bold, italic, underline, , colour, alignment] = look;
  if (font !== undefined) style.fontFamily = font;
  if (size !== undefined) style.fontSize = `${size}px`;
  if (bold !== undefined) style.fontWeight = bold === '1' ? 'bold' : 'normal';
  if (italic !== undefined) style.fontStyle = italic === '1' ? 'italic' : 'normal';
  if (underline !== undefined) style.textDecoration = underline === '1' ? 'underline' : 'none';
  if (colour !== undefined) style.color = /^transparent$/i.test(colour) ? colour : `#${colour}`;
  if (alignment !== undefined) style.textAlign = ALIGNMENTS[alignment] ?? style.textAlign;
}

/** The element around a link paints its box. */
function setBoxStyle({ style }: HTMLElement, look: Look): void {
  const [background, , , shadow, radius] = look.slice(9);
  if (background !== undefined) style.backgroundColor = background;
  if (shadow !== undefined) style.boxShadow = shadow && `3px 3px 0px ${shadow}`;
  if (radius !== undefined) style.borderRadius = `${radius}px`;
}
