import { afterEach, expect, test, vi } from 'vitest';
import { device } from '../device';
import { language } from '../messages/texts';
import { fnXWenqueueRequest, XWrequestQueue } from '../queue/requests';
import { lastRequest, noteOpened } from '../stages/opened';
import { openTestApp } from '../stages/testApp';
import { setTabBarVisibility } from '../tabs/tabBar';
import { logOut } from './logout';

afterEach(() => vi.restoreAllMocks());

test('whatever the account speaks, the login page and its tab speak English', async () => {
  openTestApp();
  language.currAppLang = 'ES';
  setTabBarVisibility(true);
  expect(device.tabBar.tabs.at(0)?.name).toBe('Inicio');
  logOut().catch(() => {}); // the test has no login page
  await vi.waitFor(() => expect(device.tabBar.tabs.map(({ name }) => name)).toEqual(['About']));
});

test('a favourite that came just before the logout does not stay', async () => {
  openTestApp();
  const favourites = document.getElementById('favspage');
  favourites?.append(document.createElement('iframe'));
  logOut().catch(() => {});
  await vi.waitFor(() => expect(favourites?.childElementCount).toBe(0));
});

test('what was chosen in the last filter does not stay on the device', async () => {
  openTestApp();
  noteOpened('JOVREL_STAGE_12.php?FILTERS=[Customer].[Ana]');
  logOut().catch(() => {});
  await vi.waitFor(() => expect(lastRequest()).toBeNull());
});

test('a logout ends also where the queue waits for what people have just opened', async () => {
  openTestApp();
  noteOpened('JOVREL_STAGE_12.php');
  fnXWenqueueRequest({ type: 1, urlAssigned: 5, accessoryText: 'Queued', detailTextLabel: '' });
  await vi.waitFor(() => expect(XWrequestQueue.length).toBe(1));
  logOut().catch(() => {});
  await vi.waitFor(() => expect(XWrequestQueue.length).toBe(0), 10_000);
});
