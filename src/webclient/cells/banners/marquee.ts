/** A box in which texts scroll by, one after the other, for as long as the page lives. */
import { page } from '../../../page';
import { isSet } from '../../common/values/flags';
import type { Key } from '../../data/catalogue/cubes';

declare module '../../../page' {
  interface PageState {
    /** All of them by their numbers, and those with an id by that. */
    banners: banner[];
    bannerIDs: Record<string, banner>;
  }
}
page.banners ??= [];
page.bannerIDs ??= {};

/** Milliseconds from one step to the next. */
const STEP_TIME = 50;
/** How far outside the box a text begins. */
const OUTSIDE = 2;

export class banner {
  readonly id: string | undefined;
  readonly internalID: number;
  /** The place of the text that shows in `source`. */
  sourceIndex = 0;
  readonly parentDiv = document.createElement('div');
  readonly marqueeDiv = document.createElement('div');
  /** A copy of the text, which tells its size. */
  readonly hiddenDiv = document.createElement('div');
  /** The size of the box as each text comes in: it may follow the window. */
  actualWidth = 0;
  actualHeight = 0;
  /** How far the text that shows reaches along its way. */
  textLength = 0;

  constructor(
    /** Markup. Others may take its place at any time: the text that shows ends its way first. */
    public source: readonly string[],
    /** Pixels a step. */
    public speed: number,
    public x: number,
    public y: number,
    public width: number,
    public height: number,
    public bannerStyle = '',
    anID?: string,
    public visible: boolean | Key = true,
    /** "left", "right", "top" or "bottom": where the texts go to. */
    public direction = 'left',
  ) {
    this.id = anID;
    this.direction ||= 'left';
    this.internalID = numberFor(anID);
    page.banners[this.internalID] = this;
    if (anID) page.bannerIDs[anID] = this;
    this.initialize();
  }

  initialize(): void {
    const { parentDiv, marqueeDiv, hiddenDiv, internalID, x, y, width, height, bannerStyle } = this;
    parentDiv.id = `banner_parent_${internalID}`;
    parentDiv.className = 'bannerBody';
    const box = `left:${x}px;top:${y}px;width:${width}px;height:${height}px`;
    parentDiv.style.cssText = `position:absolute;${box};overflow:hidden;${bannerStyle}`;
    marqueeDiv.id = `banner_marquee_${internalID}`;
    marqueeDiv.style.position = 'absolute';
    hiddenDiv.id = `banner_hidden_${internalID}`;
    // Beyond the left edge it makes no page longer or wider.
    hiddenDiv.style.cssText = 'position:absolute;left:-9999px;top:0;visibility:hidden';
    parentDiv.append(marqueeDiv);
    document.body.append(parentDiv, hiddenDiv);
    hiddenDiv.style.font = getComputedStyle(parentDiv).font;
    this.setVisible(this.visible);

    showText(this);
    const { offsetWidth, offsetHeight } = marqueeDiv;
    // The box is measured with its border, the text stands inside that.
    if (isSideways(this)) marqueeDiv.style.top = `${(this.actualHeight - offsetHeight) / 2 - 1}px`;
    else marqueeDiv.style.left = `${(this.actualWidth - offsetWidth) / 2 - 1}px`;
    startOutside(this);
    setInterval(() => (isSideways(this) ? this.scrollHorizontal() : this.scrollVertical()), STEP_TIME);
  }

  scrollHorizontal(): void {
    const { marqueeDiv, direction, speed, actualWidth, textLength } = this;
    marqueeDiv.style.transition = '';
    const left = Number.parseInt(marqueeDiv.style.left, 10);
    if (direction === 'left' && left + textLength > 0) marqueeDiv.style.left = `${left - speed}px`;
    else if (direction === 'right' && left < actualWidth) marqueeDiv.style.left = `${left + Number(speed)}px`;
    else showNextText(this);
  }

  scrollVertical(): void {
    const { marqueeDiv, direction, speed, actualHeight, textLength } = this;
    marqueeDiv.style.transition = '';
    const top = Number.parseInt(marqueeDiv.style.top, 10);
    if (direction === 'top' && top + textLength > 0) marqueeDiv.style.top = `${top - speed}px`;
    else if (direction === 'bottom' && top < actualHeight) marqueeDiv.style.top = `${top + Number(speed)}px`;
    else showNextText(this);
  }

  setVisible(aBoolean: boolean | Key): void {
    this.visible = isSet(aBoolean);
    this.parentDiv.style.visibility = this.visible ? 'visible' : 'hidden';
  }
}

export function bannerWithID(anID: string): banner | undefined {
  return page.bannerIDs[anID];
}

/** The page finds the box of "BAN2" by the number 1, whichever banner has its values first. */
function numberFor(id: string | undefined): number {
  const [, number] = /^BAN(\d+)$/.exec(id ?? '') ?? [];
  const own = Number(number) - 1;
  return own >= 0 && !page.banners[own] ? own : page.banners.length;
}

function isSideways({ direction }: banner): boolean {
  return direction === 'left' || direction === 'right';
}

function showNextText(marquee: banner): void {
  marquee.sourceIndex = marquee.sourceIndex + 1 < marquee.source.length ? marquee.sourceIndex + 1 : 0;
  showText(marquee);
  startOutside(marquee);
}

/** Texts that go sideways are as wide as they need to be, the others as high. */
function showText(marquee: banner): void {
  const { parentDiv, marqueeDiv, hiddenDiv, source, sourceIndex } = marquee;
  // A box that isn't displayed just now has no size, but will have its old one again.
  marquee.actualWidth = parentDiv.offsetWidth || marquee.actualWidth;
  marquee.actualHeight = parentDiv.offsetHeight || marquee.actualHeight;
  marqueeDiv.innerHTML = source[sourceIndex] ?? '';
  hiddenDiv.innerHTML = marqueeDiv.innerHTML;
  if (isSideways(marquee)) {
    marquee.textLength = hiddenDiv.offsetWidth;
    marqueeDiv.style.width = `${marquee.textLength}px`;
  } else {
    hiddenDiv.style.width = `${marqueeDiv.offsetWidth}px`;
    marquee.textLength = hiddenDiv.offsetHeight;
    marqueeDiv.style.height = `${marquee.textLength}px`;
  }
}

/** From step to step a text glides, but not to its beginning. */
function startOutside({ marqueeDiv: { style }, direction, actualWidth, actualHeight, textLength }: banner): void {
  style.transition = 'none';
  if (direction === 'left') style.left = `${actualWidth + OUTSIDE}px`;
  else if (direction === 'right') style.left = `${-(textLength + OUTSIDE)}px`;
  else if (direction === 'top') style.top = `${actualHeight + OUTSIDE}px`;
  else style.top = `${-(textLength + OUTSIDE)}px`;
}
