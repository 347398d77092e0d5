/** The toolbars of tables and period filters: a bar with rounded ends above the component. */
import { page } from '../../../page';
import { addButtons, type Button } from './buttons';
import { placeOf } from './hovered';
import { keepToolbar, makeDivTB, makeDivTBLeft, makeDivTBRight, SetTimerRemoveChild_oDivTB } from './toolbar';

const HEIGHT = 32;
const END = 6;

/** `below`: where the bar comes instead when there is no room above, counted from the component's top. */
export function showBar(component: HTMLElement, buttons: readonly Button[], below: number, holder: Element): void {
  const bar = makeDivTB('div', 200, HEIGHT + 2);
  bar.classList.add('hasEnds');
  const usual = page.nMarginTopTB;
  Object.assign(page, { nSepTB: -END, nMarginTopTB: 2, leftPos: 0, topPos: 0 });
  addButtons(buttons, { folder: page.bDesigner ? '' : '../../', keeps: true });
  page.nMarginTopTB = usual;
  const width = page.nMarginLeftTB + page.nSepTB;
  bar.style.width = `${width}px`;
  bar.style.background = `url("${page.jsDir}images/bg_icons.png") repeat-x`;
  bar.addEventListener('mouseover', keepToolbar);
  bar.addEventListener('mouseout', SetTimerRemoveChild_oDivTB);

  const place = placeOf(component, holder);
  const left = (window.scrollX > place.left + END ? window.scrollX : place.left) + END;
  const top = place.top > HEIGHT ? place.top - HEIGHT : place.top + below;
  const parts = [
    [makeDivTBLeft(), left - END],
    [bar, left],
    [makeDivTBRight(), left + width],
  ] as const;
  for (const [part, x] of parts) {
    Object.assign(part.style, { left: `${x}px`, top: `${top}px`, zIndex: String(page.zIndexTB + 2) });
    holder.append(part);
  }
  page.oDivAppChild = holder === document.body ? null : holder;
}
