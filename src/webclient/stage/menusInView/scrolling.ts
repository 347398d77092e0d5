/** Keeps the menus of a dashboard in view while it scrolls. */
import { page } from '../../../page';
import { call } from '../../common/attempt';
import { GetElementWithId } from '../../common/elements';
import { isDesigning } from '../../common/pageKind';

/** Where the designer's toolbar and its handle stand, from the left edge. */
const DESIGNER_TOOLBAR = 31;
const OPEN_HANDLE = 790;

/** A page that gets wider, as when a panel beside it closes, may scroll by itself just afterwards. In milliseconds. */
const SETTLING = 200;
let resizedAt = Number.NEGATIVE_INFINITY;
window.addEventListener('resize', () => {
  resizedAt = performance.now();
});

export function StageScroll(): void {
  if (!page.bLoading) return;
  if (performance.now() - resizedAt > SETTLING) {
    call(window, { hideCalendarDiv: [] });
    if (page.jovrelRootMenu?.hasShown) page.jovrelRootMenu.close(); // else the page had scrolled before it opened
  }
  const iconMenu = GetElementWithId('divmainmenu');
  if (!GetElementWithId('mainmenu')) return;
  const { scrollX, scrollY } = window;
  const top = scrollY + (isDesigning() || iconMenu ? 1 : 0);
  if (!isDesigning()) {
    place('mainmenu', scrollX + (iconMenu?.offsetWidth ?? 0), top);
    place('divmainmenu', scrollX, top);
    return;
  }
  const handle = GetElementWithId('imgCollapseTBWD');
  const isShut = GetElementWithId('idFrmWDToolbar')?.getAttribute('bCollapse') === '1';
  const handleLeft = isShut ? DESIGNER_TOOLBAR : Number(handle?.getAttribute('nLeftMaxPos') ?? OPEN_HANDLE);
  place('mainmenu', scrollX + 1, top);
  place('imgBackCube', scrollX, top);
  place('idFrmWDToolbar', scrollX + DESIGNER_TOOLBAR, top);
  place('imgCollapseTBWD', scrollX + handleLeft, top);
}

function place(id: string, left: number, top: number): void {
  const element = GetElementWithId(id);
  if (!element) return;
  element.style.left = `${left}px`;
  element.style.top = `${top}px`;
}
