/*
 * Tests how tab commands behave when server answers, page loads and people's taps overlap. Each
 * test opens the app with `openTestApp`, sets in `app.answers` what the server sends, and then
 * opens menus or stages directly or through `doMenuAction`. The latter needs `provideTabCommands`
 * to have run first. Results are read from `activePage`, `opened` and the alerts that the test app
 * collects.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { getPopupFiltersContent } from '../builtPages/popupFilters';
import { device } from '../device';
import { appText } from '../messages/texts';
import { activePage, showPage } from '../pages';
import { clearXWintervals } from '../preparation/timer';
import { opened, stageInfo } from '../stages/opened';
import { summonXWstage } from '../stages/opening/openStage';
import { openTestApp } from '../stages/testApp';
import { openExplorer } from './menus/explorer';
import { doMenuAction } from './runCommands';
import { provideTabCommands } from './tabCommands';

afterEach(() => {
  clearXWintervals();
  vi.restoreAllMocks();
});

const ONLINE = { 'transparent.gif': {} };

test('a menu that comes late does not cover what was opened since', async () => {
  const app = openTestApp();
  const entries = [{ textLabel: 'Sales', urlAssigned: 1, childKeys: [12], childNames: ['Overview'] }];
  Object.assign(app.mainPage, { getDashboardsInfo: () => entries });
  app.answers = ONLINE;
  let answer = () => {};
  const answers = vi.mocked(device.web.request).getMockImplementation();
  // Holds back just the next request until `answer()` is called, then passes it to the usual mock.
  // The second `openExplorer` below is therefore answered without delay.
  vi.mocked(device.web.request).mockImplementationOnce(async (...asked) => {
    await new Promise<void>((resolve) => (answer = resolve));
    return answers?.(...asked) ?? { status: 0, contentType: '', text: '' };
  });
  const menu = openExplorer();
  await summonXWstage('JOVREL_STAGE_12.php');
  answer();
  await menu;
  expect(activePage()).toBe('xylarf');
  await openExplorer();
  expect(activePage()).toBe('explorer');
});

test('a refresh takes back nothing that people have just opened', async () => {
  const app = openTestApp();
  app.answers = { ...ONLINE, 'checkappstage.php': { bFound: true } };
  provideTabCommands();
  Object.assign(window, { summonXWstage });
  const asked = summonXWstage('JOVREL_STAGE_5.php');
  // One turn of the microtask queue lets the opening get under way, so that the refresh falls in
  // the middle of it.
  await Promise.resolve();
  doMenuAction('refresh');
  await asked;
  expect(opened.XWstageName).toBe('JOVREL_STAGE_5.php');
  // `window` outlives the test and `afterEach` does not restore this property.
  Reflect.deleteProperty(window, 'summonXWstage');
});

test('the explorer is waited for while the main page still loads, and missed once that is there', async () => {
  const app = openTestApp();
  app.answers = ONLINE;
  provideTabCommands();
  const main = document.querySelector('#XWFrame') as HTMLIFrameElement;
  // Loads a page into the main frame whose script defines `getDashboardsInfo`, and resolves once
  // the frame has loaded.
  const load = (entries: object[]) => {
    const script = `<script>getDashboardsInfo = () => ${JSON.stringify(entries)}</script>`;
    main.src = URL.createObjectURL(new Blob([script], { type: 'text/html' }));
    return new Promise((loaded) => main.addEventListener('load', loaded, { once: true }));
  };
  showPage('xylarf');
  main.src = 'about:blank';
  doMenuAction('explorer');
  // Nothing signals that a command is still waiting, so some time must pass before the absence of
  // both menu and alert means anything.
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect([activePage(), app.alerts]).toEqual(['xylarf', []]);
  await load([{ textLabel: 'Sales', urlAssigned: 1, childKeys: [12], childNames: ['Overview'] }]);
  await vi.waitFor(() => expect(activePage()).toBe('explorer'));
  await load([]);
  doMenuAction('explorer');
  await vi.waitFor(() => expect(app.alerts).toEqual(['Error Loading Explorer Menu']));
});

// The first row has a server that does not answer; the other two have one, and differ in
// `bIsWDScs` alone.
test.each([
  ['filtersUsedOnline', {}, { bIsWDScs: 0 }],
  ['filtersUsedWDStages', ONLINE, { bIsWDScs: 0, bOffline: 1 }],
  ['unavailableFiltersStage', ONLINE, { bIsWDScs: 1, bOffline: 1 }],
] as const)('where filters can not be used the app says why: %s', async (text, answers, info) => {
  const app = openTestApp();
  app.answers = answers;
  Object.assign(stageInfo, info);
  provideTabCommands();
  const shown = activePage();
  doMenuAction('popupfilters');
  await vi.waitFor(() => expect(app.alerts).toEqual([appText(text)]));
  // This way in must alert as well, which makes two alerts, and must leave the same page showing.
  await getPopupFiltersContent('DIM2'); // a tap on one of the dashboard's filters
  expect([app.alerts.length, activePage()]).toEqual([2, shown]);
});
