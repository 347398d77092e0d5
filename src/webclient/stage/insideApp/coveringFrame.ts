/** The phone app opens no windows: a page that would have one covers the dashboard, in a frame. */
import { type MainPage, page, pageWith } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { isInApp, isInPhoneApp } from '../../common/pageContext';
import { parentPage } from '../../common/windows/parentPage';
import { endCovering, startCovering } from '../fitting/scale';

type Styles = readonly (readonly [property: string, value: string])[];

declare module '../../../page' {
  interface PageState {
    /** The style of a frame that covers the dashboard. */
    aSettingsIFrmOpen: Styles;
  }
}
page.aSettingsIFrmOpen ??= [
  ['visibility', 'visible'],
  ['top', '0px'],
  ['height', '100%'],
  ['left', '0px'],
  ['width', '100%'],
  ['background-color', 'white'],
  ['z-index', '102'],
  ['border', ''],
  ['margin-left', '0px'],
  ['margin-top', '0px'],
];

const covering = new Set<HTMLElement>();

/** Styles a frame that shows a page, or no longer does, and shows the bar that closes it. */
export function setIFrameAppDash(frameId: string, styles: Styles): void {
  const frame = GetElementWithId(frameId);
  if (frame) {
    if (styles === page.aSettingsIFrmOpen) frame.style.position = 'fixed'; // however far the dashboard is scrolled
    for (const [property, value] of styles) frame.style.setProperty(property, value);
    if (isInApp()) cover(frame);
  }
  const closeBar = GetElementWithId('div_app_cerrar_window');
  if (closeBar) closeBar.style.display = 'inline';
}

/** The page that covers the dashboard closes through it. The main page then shows the dashboard again. */
export function closeAppEAS(): void {
  for (const frame of covering) {
    frame.style.visibility = 'hidden';
    cover(frame);
  }
  if (parent !== window) pageWith<MainPage>(parentPage(), 'closeAppEAS')?.closeAppEAS();
}

function cover(frame: HTMLElement): void {
  if (frame.style.visibility === 'hidden') {
    covering.delete(frame);
    endCovering(frame);
  } else {
    covering.add(frame);
    if (isInPhoneApp()) startCovering(frame); // the list of analyses stays in view beside it
  }
}
