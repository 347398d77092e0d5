/** What a dashboard that starts tells the app's page. */
import { page } from '../../page';
import { renewOtherFilters } from '../builtPages/popupFilters';
import { tellDeviceCopy } from '../messages/deviceCopy';
import { opened, type StageInfo, stageInfo } from '../stages/opened';
import { callBackFireURL } from '../stages/opening/prepare';
import { switchToXWFrameVisibility } from '../stages/skeletons/display';
import { isOldStageLoad } from '../stages/skeletons/known';

declare module '../../page' {
  interface PageState {
    /** The dimension filters of the dashboard that shows, written by it; empty when it has none. */
    currentDimsFilters: string;
  }
}
page.currentDimsFilters ??= '';

/** How a browser says that an element lets through what lies behind it. */
const NO_COLOUR = 'rgba(0, 0, 0, 0)';

/** What the room around the dashboard takes over, as a phone shows more than the dashboard has. */
const BACKGROUND = ['background-image', 'background-repeat', 'background-color'];

/**
 * The dashboard has started: it shows, and the server gets its next copy ready. What the report leaves out stays as it
 * was. One that shows only from the device stays covered until it comes from there.
 */
export function switchToXWFrame(report?: StageInfo | null): void {
  stageInfo.bIsWDScs = report?.bIsWDScs ?? stageInfo.bIsWDScs;
  stageInfo.bOffline = report?.bOffline ?? stageInfo.bOffline;
  if (!opened.backFireUrl || !isOldStageLoad()) switchToXWFrameVisibility();
  callBackFireURL();
  tellDeviceCopy();
  renewOtherFilters();
}

/** `background`: an element of the dashboard, or a list that begins with it. */
export function setBackgroundStyleToPage(background?: Element | ArrayLike<Element>): void {
  const element = background && 'ownerDocument' in background ? background : background?.[0];
  const styles = element?.ownerDocument.defaultView?.getComputedStyle(element);
  if (styles) setBackground((property) => styles.getPropertyValue(property).replace(NO_COLOUR, ''));
}

/** The next dashboard brings its own background. */
export function resetToDefaultSettings(): void {
  setBackground(() => '');
}

function setBackground(styleOf: (property: string) => string): void {
  const room = document.querySelector<HTMLElement>('#xylarf > .content');
  for (const property of BACKGROUND) room?.style.setProperty(property, styleOf(property));
}
