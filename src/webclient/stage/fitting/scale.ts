/**
 * In the phone app the page is scaled as a whole, so that the dashboard is as wide as the device. What covers the
 * dashboard, such as an enlarged chart, is to be seen at the device's own size: the scale is off as long as it shows.
 */
import { page } from '../../../page';

declare module '../../../page' {
  interface PageState {
    /** How much smaller or larger than designed the dashboard is shown. */
    zoomratio: number;
  }
}
page.zoomratio ??= 1;

const covers = new Set<Element>();
let scrolledTo = { left: 0, top: 0 };

export function setScale(ratio: number): void {
  page.zoomratio = ratio;
  if (covers.size === 0) scalePage();
}

/** Something covers the dashboard now. */
export function startCovering(cover: Element): void {
  if (covers.size === 0) {
    scrolledTo = { left: window.scrollX, top: window.scrollY };
    setRootStyle(1, 'overflow: hidden');
  }
  covers.add(cover);
}

export function endCovering(cover: Element): void {
  if (!covers.delete(cover) || covers.size > 0) return;
  scalePage();
  window.scrollTo(scrolledTo);
}

/** The page keeps the width of its window, so that "100%" is still all of it; its height is that of what it shows. */
function scalePage(): void {
  const { zoomratio } = page;
  const scale = `transform: scale(${zoomratio}); transform-origin: left top; width: ${100 / zoomratio}%; height: 0`;
  setRootStyle(zoomratio, zoomratio === 1 ? '' : `${scale}; overflow-x: hidden`);
}

/** Who places something where the pointer is finds the scale of the moment on the root element. */
function setRootStyle(scale: number, style: string): void {
  Object.assign(document.documentElement, { zoomratio: scale }).style.cssText = style;
}
