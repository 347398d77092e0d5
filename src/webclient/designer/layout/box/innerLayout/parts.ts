/** The parts of a component, as the server has built them. */
import type { Box } from '../../committing/boxes';

/** Gives each element a width and a height, or one of them. They include its border. */
export function fill(
  elements: Iterable<Element | null>,
  { width, height }: Partial<Pick<Box, 'width' | 'height'>>,
): void {
  for (const element of elements) {
    if (!(element instanceof HTMLElement)) continue;
    if (width !== undefined) element.style.width = `${width - edgesOf(element, 'left', 'right')}px`;
    if (height !== undefined) element.style.height = `${height - edgesOf(element, 'top', 'bottom')}px`;
  }
}

/** What its border and padding add to the size that its style has. */
function edgesOf(element: HTMLElement, ...sides: ('left' | 'right' | 'top' | 'bottom')[]): number {
  const style = getComputedStyle(element);
  if (style.boxSizing === 'border-box') return 0;
  const lengths = sides.flatMap((side) => [`border-${side}-width`, `padding-${side}`]);
  return lengths.reduce((sum, name) => sum + (Number.parseFloat(style.getPropertyValue(name)) || 0), 0);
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
