/**
 * Where the server has a page. From a dashboard that the device has kept, the address of another page leads to the
 * device, which has only what belongs to dashboards.
 */
import { page, pageWith, type ShellPage } from '../../../page';
import { isInApp } from '../pageContext';
import { appPage } from '../windows/appPage';
import { fromThisPage, isOnlineSubmit } from './addresses';

export function onServer(address: string): string {
  const whole = fromThisPage(address);
  const folder = fromThisPage(page.jsDir ?? '');
  const app = isOnlineSubmit() ? undefined : pageWith<ShellPage>(appPage(), 'addressOnServer');
  return app && whole.startsWith(folder) ? app.addressOnServer(whole.slice(folder.length)) : whole;
}

/** The same for a page, picture or file that the app never keeps. Elsewhere the address is right as it is. */
export function onlyOnServer(address: string): string {
  return isInApp() ? onServer(address) : address;
}

/** The same for whatever may be asked: what the server works out has an address of its own kind, and is never kept. */
export function whereAnswered(address: string): string {
  return /\.php\b/.test(address) ? onlyOnServer(address) : address;
}
