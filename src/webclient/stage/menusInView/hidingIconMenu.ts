/** The main menu of icons, and its pages for settings and tools. */
import { page } from '../../../page';
import { letGo } from '../../../surroundings/ui/behindModal';
import { GetElementWithId } from '../../common/elements';
import { ExpCol } from '../../common/looks/slidingToolbar';
import { StageScroll } from './scrolling';

declare module '../../../page' {
  interface PageState {
    /** The pages of settings and of tools, once they have been shown. */
    oDivPageConfigMM: HTMLElement | null;
    oDivPageToolsMM: HTMLElement | null;
  }
}
page.oDivPageConfigMM ??= null;
page.oDivPageToolsMM ??= null;

/** How well the menu's button can be seen while nobody needs it. A finger doesn't find it first. */
const FAINT = matchMedia('(hover: none)').matches ? 1 : 0.1;
const FADING = 400;

export function HideNewMainMenu(): void {
  if (!isIconMenuOpen()) return;
  ExpCol('divmainmenu', '', 'mainmenu');
  fadeMenuButton();
}

export function isIconMenuOpen(): boolean {
  return GetElementWithId('divmainmenu')?.getAttribute('bCollapse') === '0';
}

export function fadeMenuButton(opacity = FAINT): void {
  const button = GetElementWithId('mainmenu');
  if (!button) return;
  const before = getComputedStyle(button).opacity;
  for (const animation of button.getAnimations()) animation.cancel();
  button.style.opacity = String(opacity);
  button.animate({ opacity: [before, opacity] }, { duration: FADING });
}

export function hidePageConfigMM(): void {
  hidePage(page.oDivPageConfigMM);
}

export function hidePageToolsMM(): void {
  hidePage(page.oDivPageToolsMM);
}

function hidePage(menuPage: HTMLElement | null): void {
  if (!menuPage) return;
  menuPage.style.display = 'none';
  letGo(menuPage);
  StageScroll();
}
