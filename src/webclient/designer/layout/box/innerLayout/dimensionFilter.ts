import { setNewPosAllComponent } from '../../committing/filterParts';
import type { Component } from './innerLayout';
import { fill } from './parts';

/** What the icons at the right end of the header take. */
const SCROLL_BAR = 16;
const SEARCH_ICON = 18;
const ICON_BEFORE = 41;

/** A filter shows its members in a frame, or as a table below a header. */
export function layDimensionFilter({ element, box: { width, height } }: Component): void {
  const frame = element.querySelector('iframe');
  const boxes = element.querySelectorAll('div');
  if (frame) {
    fill([frame, ...boxes], { width, height });
    setNewPosAllComponent(element);
    return;
  }
  if (element.childElementCount <= 2) return;
  const header = element.querySelector<HTMLElement>('font.DLDivDef');
  fill(boxes, { width, height: height - (header?.offsetHeight ?? 0) + 2 });
  fill([header], { width: width - SCROLL_BAR });
  fill([element.querySelector('table')], { width });
  for (const [name, fromRight] of [
    ['ILFD_', SEARCH_ICON],
    ['IMFD_', ICON_BEFORE],
  ] as const) {
    const icon = element.querySelector<HTMLElement>(`img[id*="${name}"]`);
    if (icon) icon.style.left = `${width - fromRight}px`;
  }
}
