/** The main menu of icons, and its pages for settings and tools. */
import type { StagePage } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { ExpCol } from '../../common/slidingToolbar';
import { StageScroll } from './scrolling';

const stage = window as unknown as StagePage;

export function HideNewMainMenu(): void {
  if (GetElementWithId('divmainmenu')?.getAttribute('bCollapse') !== '0') return;
  ExpCol('divmainmenu', '', 'mainmenu');
  const button = GetElementWithId('mainmenu');
  for (const animation of button?.getAnimations() ?? []) animation.cancel();
  button?.animate({ opacity: 0.1 }, { duration: 400, fill: 'forwards' });
}

export function hidePageConfigMM(): void {
  hidePage(stage.oDivPageConfigMM);
}

export function hidePageToolsMM(): void {
  hidePage(stage.oDivPageToolsMM);
}

function hidePage(menuPage: HTMLElement | null | undefined): void {
  if (!menuPage) return;
  menuPage.style.display = 'none';
  StageScroll();
}
