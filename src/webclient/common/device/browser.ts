/** What the page decides from the name that its browser gives. */
import { page } from '../../../page';
import { takeSwitchesAsTexts } from '../values/flags';
import { IsMobile } from './mobileBrowsers';

declare module '../../../page' {
  interface PageState {
    /** An Internet Explorer of old. */
    bIsIE: boolean;
    /** A phone or another handheld device. */
    bIsMobile: boolean;
    /** `FFModal` as it was when the page loaded. */
    bFFModal: boolean;
  }
}
page.bIsIE ??= IsThatVersion('MSIE');
page.bIsMobile ??= IsMobile(navigator.userAgent);
page.bFFModal ??= FFModal();
takeSwitchesAsTexts('bIsIE', 'bIsMobile', 'bFFModal');

/** Whether the browser's name holds this text, in these letters. */
export function IsThatVersion(text: string): boolean {
  return navigator.userAgent.includes(text);
}

/** Firefox 3 or later. */
export function FFModal(): boolean {
  const [, version] = /Firefox[/ ](\d+\.\d+)/.exec(navigator.userAgent) ?? [];
  return Number(version) >= 3;
}

/** The dashboard designer is offered only here. */
export function isGoogleChrome(): boolean {
  return IsThatVersion('Chrome/') && !IsThatVersion('Edge/') && !IsThatVersion('OPR/');
}

/** The one build that loses a form posted into a window just opened: such posts wait a second. */
export function isNavigatorToSetTimeOut(): boolean {
  return IsThatVersion('Chrome/60.0.3112.101');
}

/** Browsers whose moved components ignored how far the page is scrolled. None does any more. */
export function isNavigatorToMoveComps(): boolean {
  return false;
}

/** Whether a dialog window can stop the page until it is answered. */
export function HaveModalWindow(): boolean {
  return 'showModalDialog' in window;
}
