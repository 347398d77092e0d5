/** Gives an element a width or a height that includes its border, whatever its own style counts. */
export function setOuterWidth(element: HTMLElement, width: number): void {
  element.style.width = `${width}px`;
  const more = element.offsetWidth - width;
  if (element.offsetWidth > 0 && more !== 0) element.style.width = `${width - more}px`;
}

export function setOuterHeight(element: HTMLElement, height: number): void {
  element.style.height = `${height}px`;
  const more = element.offsetHeight - height;
  if (element.offsetHeight > 0 && more !== 0) element.style.height = `${height - more}px`;
}
