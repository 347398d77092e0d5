/** Shows a text in markup beside a cell while the pointer is on it; in the app, until it is closed. */
import { pageWith, type StagePage } from '../../../page';
import { closeButton } from '../../../surroundings/ui/closeButton';
import { create } from '../../../surroundings/ui/create';
import { GetElementWithId } from '../../common/elements';
import { getRealPosition } from '../../common/looks/geometry';

/** In milliseconds. */
const TOUCH_TIME = 300;

let shown: { readonly owner: Element; readonly tooltip: HTMLElement } | undefined;

// The cell may be painted anew meanwhile, and would not tell that the pointer leaves it.
document.addEventListener('mouseover', ({ target }) => {
  if (!(target instanceof Node && shown?.owner.contains(target))) hide();
});
document.documentElement.addEventListener('mouseleave', hide);

function hide(): void {
  shown?.tooltip.remove();
  shown = undefined;
}

export function showTooltip(owner: Element, markup: string, tableId: string): void {
  if (shown?.owner === owner) return;
  hide();
  const tooltip = tooltipOf(tableId, markup);
  shown = { owner, tooltip };
  tooltip.style.position = 'fixed';
  document.body.append(tooltip);
  const { top, bottom, left, width } = owner.getBoundingClientRect();
  const fitsAbove = top >= tooltip.offsetHeight;
  const centred = left + (width - tooltip.offsetWidth) / 2;
  const rightmost = document.documentElement.clientWidth - tooltip.offsetWidth;
  tooltip.classList.add('in', fitsAbove ? 'top' : 'bottom');
  tooltip.style.top = `${fitsAbove ? top - tooltip.offsetHeight : bottom}px`;
  tooltip.style.left = `${Math.max(0, Math.min(centred, rightmost))}px`;
}

/** As wide as the dashboard, at the height of the touch or as far above as it has to be. */
export function getAppTooltip(markup: string, tableId: string, event: MouseEvent): HTMLElement {
  GetElementWithId('apptooltip')?.remove();
  const tooltip = tooltipOf(tableId, markup);
  tooltip.id = 'apptooltip';
  tooltip.classList.add('tooltipapp', 'top', 'in');
  const close = closeButton(() => tooltip.remove());
  close.id = 'close_btn_tooltip';
  tooltip.lastElementChild?.prepend(close);
  // It may come to lie under the finger: the touch that opens the tooltip is not to close it, too.
  close.style.pointerEvents = 'none';
  setTimeout(() => close.style.removeProperty('pointer-events'), TOUCH_TIME);

  const stage = pageWith<StagePage>(window, 'getStageSize');
  const width = stage?.getStageSize?.().width;
  if (width) tooltip.style.width = `${width - (stage.getScrollbarWidth?.() ?? 0)}px`;
  // The body of a dashboard has no height of its own: all that it shows is placed.
  const pageHeight = document.documentElement.scrollHeight / scaleOfPage();
  document.body.append(tooltip);
  const lowest = pageHeight - tooltip.offsetHeight;
  tooltip.style.top = `${Math.min(onShowTooltip(event).y, lowest)}px`;
  return tooltip;
}

/** Where the pointer is on the page, which a phone shows reduced. The element keeps it as its `positions`. */
export function onShowTooltip(event: MouseEvent, element?: object): { x: number; y: number } {
  const positions = getRealPosition(event, scaleOfPage());
  if (element) Object.assign(element, { positions });
  return positions;
}

/** What scales the page keeps it there. */
function scaleOfPage(): number {
  const { zoomratio = 1 } = document.documentElement as HTMLElement & { zoomratio?: number };
  return zoomratio;
}

/** Each table has a style for its own tooltips. */
function tooltipOf(tableId: string, markup: string): HTMLElement {
  const text = create('div', 'tooltip-inner');
  text.innerHTML = markup;
  const tooltip = create('div', `tooltip fade tabletooltip${tableId}`, create('div', 'tooltip-arrow'), text);
  tooltip.role = 'tooltip';
  return tooltip;
}
