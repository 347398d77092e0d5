/** The parts of a component, as the server has built them. */
import type { Box } from '../../committing/boxes';

/** Gives each element a width and a height, or one of them. */
export function fill(
  elements: Iterable<Element | null>,
  { width, height }: Partial<Pick<Box, 'width' | 'height'>>,
): void {
  for (const element of elements) {
    if (!(element instanceof HTMLElement)) continue;
    if (width !== undefined) element.style.width = `${width}px`;
    if (height !== undefined) element.style.height = `${height}px`;
  }
}

/** What fills a component. Lists that open over the page, and what stays in view of a table, have sizes of their own. */
export function partsOf(component: Element): HTMLElement[] {
  const parts = [...component.children] as HTMLElement[];
  return parts.filter((part) => !part.matches('[hidden], [popover], .frozenColumns, .fixedHeader'));
}

/** What the server says of a part. */
export function noted(part: Element, name: string): string | null {
  return part.getAttribute(`data-${name}`) ?? part.getAttribute(name);
}
