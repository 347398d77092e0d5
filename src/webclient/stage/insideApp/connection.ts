/** Whether the device has a connection, and what the dashboard offers without one. */
import { page, pageWith, type ShellPage } from '../../../page';
import { isOnlineSubmit } from '../../common/requests/addresses';
import '../../data/stageState/userValues';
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

/** Whether the app can reach its server just now, and where that is. The page waits for the answer. */
export function isAppOnline(): { is_online: boolean; server_url?: string } {
  return pageWith<ShellPage>(appPage(), 'checkServerConnection')?.checkServerConnection() ?? { is_online: false };
}
