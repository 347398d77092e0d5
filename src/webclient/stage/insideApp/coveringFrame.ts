/** The phone app opens no windows: a page that would have one covers the dashboard, in a frame. */
import { page, pageWith, type MainPage } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { parentPage } from '../../common/parentPage';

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

/** Styles a frame and shows the bar that closes it. */
export function setIFrameAppDash(frameId: string, styles: Styles): void {
  const frame = GetElementWithId(frameId);
  for (const [property, value] of styles) frame?.style.setProperty(property, value);
  const closeBar = GetElementWithId('div_app_cerrar_window');
  if (closeBar) closeBar.style.display = 'inline';
}

/** Pages in the dashboard's frames close through it: the main page shows the dashboard again. */
export function closeAppEAS(): void {
  pageWith<MainPage>(parentPage(), 'closeAppEAS')?.closeAppEAS?.();
}
