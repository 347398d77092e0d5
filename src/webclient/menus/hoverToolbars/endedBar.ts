/** The toolbars of tables and period filters: a bar with rounded ends above the component. */
import { page } from '../../../page';
import { addButtons, type Button } from './buttons';
import { placeOf } from './hovered';
import { keepToolbar, MARGIN, makeDivTB, makeEnd, nextButton, SetTimerRemoveChild_oDivTB } from './toolbar';

const HEIGHT = 32;
const END = 6;

/** `below`: where the bar comes instead when there is no room above, counted from the component's top. */
export function showBar(component: HTMLElement, buttons: readonly Button[], below: number, holder: Element): void {
  const bar = makeDivTB({ left: -END, top: 2 }, HEIGHT + 2);
  bar.classList.add('hasEnds');
  addButtons(buttons, { folder: page.bDesigner ? '' : '../../', keeps: true });
  const width = MARGIN + nextButton.left;
  bar.style.width = `${width}px`;
  bar.style.background = `url("${page.jsDir}images/bg_icons.png") repeat-x`;
  bar.addEventListener('mouseover', keepToolbar);
  bar.addEventListener('mouseout', SetTimerRemoveChild_oDivTB);

  page.oDivTBLeft = makeEnd('bg_icons_l.png');
  page.oDivTBRight = makeEnd('bg_icons_r.png');
  const place = placeOf(component, holder);
  const left = Math.max(place.left, window.scrollX) + END;
  const top = place.top > HEIGHT ? place.top - HEIGHT : place.top + below;
  const parts = [
    [page.oDivTBLeft, left - END],
    [bar, left],
    [page.oDivTBRight, left + width],
  ] as const;
  for (const [part, x] of parts) {
    Object.assign(part.style, { left: `${x}px`, top: `${top}px`, zIndex: String(page.zIndexTB + 2) });
    holder.append(part);
  }
}
