/** Whether the device has a connection, and what the dashboard offers without one. */
import { page, pageWith, type ShellPage } from '../../../page';
import { fromThisPage, isOnlineSubmit } from '../../common/requests/addresses';
import { isInApp } from '../../common/session';
import '../../data/stageState/userValues';
import '../lifeCycle/thisStage';
import { appPage } from '../../common/windows/appPage';

export function setDivAppCloseWindow(): void {
  window.addEventListener('online', updateOnlineStatus);
  window.addEventListener('offline', updateOnlineStatus);
  updateOnlineStatus();
}

/** Without a connection, what needs one is hidden, and the menus leave it out. */
export function updateOnlineStatus(): void {
  const isOnline = navigator.onLine;
  if (isOnline) {
    page.gbExpress = page.gbExpressOnline;
  } else {
    page.gbExpressOnline = page.gbExpress;
    page.gbExpress = !isOnlineSubmit();
  }
  for (const element of document.querySelectorAll<HTMLElement>('.onlyonline')) {
    element.style.visibility = isOnline ? 'visible' : 'hidden';
  }
}

/**
 * Where the server has a page. From a dashboard that the device has kept, the address of another page leads to the
 * device, which has only what belongs to dashboards.
 */
export function onServer(address: string): string {
  const whole = fromThisPage(address);
  const folder = fromThisPage(page.jsDir);
  const app = isOnlineSubmit() ? undefined : pageWith<ShellPage>(appPage(), 'addressOnServer');
  return app && whole.startsWith(folder) ? app.addressOnServer(whole.slice(folder.length)) : whole;
}

/** The same for a page, picture or file that the app never keeps. Elsewhere the address is right as it is. */
export function onlyOnServer(address: string): string {
  return isInApp() ? onServer(address) : address;
}

/** Whether the app can reach its server just now, and where that is. The page waits for the answer. */
export function isAppOnline(): { is_online: boolean; server_url?: string } {
  return pageWith<ShellPage>(appPage(), 'checkServerConnection')?.checkServerConnection() ?? { is_online: false };
}
