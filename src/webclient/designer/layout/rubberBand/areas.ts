/** Where an element is on the page, and how large it is inside its padding. */
export interface Area {
  left: number;
  top: number;
  width: number;
  height: number;
}

export function areaOf(element: HTMLElement): Area {
  const { left, top } = element.getBoundingClientRect();
  const { paddingLeft, paddingRight, paddingTop, paddingBottom } = getComputedStyle(element);
  return {
    left: left + window.scrollX,
    top: top + window.scrollY,
    width: element.clientWidth - Number.parseFloat(paddingLeft) - Number.parseFloat(paddingRight),
    height: element.clientHeight - Number.parseFloat(paddingTop) - Number.parseFloat(paddingBottom),
  };
}

/** A common edge is enough. */
export function doObjectsCollide(band: HTMLElement, component: HTMLElement): boolean {
  const a = areaOf(band);
  const b = areaOf(component);
  const isBeside = a.left + a.width < b.left || a.left > b.left + b.width;
  const isAboveOrBelow = a.top + a.height < b.top || a.top > b.top + b.height;
  return !isBeside && !isAboveOrBelow;
}
