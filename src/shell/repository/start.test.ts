/*
 * Runs whole starts through tryToFireInitialStage on the device of a test app, with and without a
 * server. An entry for transparent.gif in the app's answers lets the server count as reached;
 * without it the start has only the device's files to go on. What the check page replies comes
 * from device.web.callback, and what arrives from device.files.download. No main page really
 * loads, so tests that need one build its document and send the frame's load event themselves.
 * Files, notes and what is kept of a first dashboard carry over from one start to the next within
 * a test, which several tests rely on.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { CallbackError, DeviceFileError } from '../../surroundings/device/device';
import { server, XWuserDirPath } from '../addresses';
import { device } from '../device';
import { space } from '../foundation/space';
import { waiting } from '../messages/wait';
import { clearXWintervals, stopTimer } from '../preparation/timer';
import { modeKey } from '../signIn/mode';
import { innerFrame, stageFrame } from '../stages/frames';
import { mainPageAddress, stageAddress } from '../stages/kept/cacheAddresses';
import { dataNotes, hasPage } from '../stages/kept/keptData';
import { newCopy } from '../stages/kept/whoseCopy';
import { forgetOpened, isOnItsWay, lastRequest, opened } from '../stages/opened';
import { openTestApp, type TestApp } from '../stages/testApp';
import { repository } from './repository';
import { tryToFireInitialStage } from './start';

afterEach(() => vi.restoreAllMocks());

/**
 * The name and the key make up the main page's file name, appcache_xylarmain_demo_7.html, which
 * the tests below write out. The folder of fullCheckURL becomes the server's base address.
 */
const signIn = {
  account: { userName: 'ana', password: 'secret', server: '', project: '' },
  repository: {
    name: 'demo',
    projectName: 'Sales',
    userKey: '7',
    fullCheckURL: 'http://server/xylar/check.php?u=7',
    endingGenPath: '/xylar/',
  },
  language: 'EN',
};

// Three starts on one device: nothing arrives, then everything, then nothing again. The third
// succeeds because startWith only asks whether a main page exists after the downloads, not whether
// it came just now.
test('a first start that gets no main page fails, and the next one shows what the device has', async () => {
  const app = openTestApp();
  app.answers = { 'transparent.gif': {} };
  vi.spyOn(device.web, 'callback').mockResolvedValue({ fileList: ['appcache_xylarmain_demo_7.html'] });
  const download = vi.mocked(device.files.download).mockRejectedValue(new Error('cut off'));
  const start = () => tryToFireInitialStage(signIn, new AbortController().signal);
  await expect(start()).rejects.toThrow();
  expect(innerFrame()?.getAttribute('src')).toBeNull();
  download.mockImplementation(async (_source, target) => void app.files.add(target));
  await start();
  download.mockRejectedValue(new Error('cut off'));
  await start();
  expect(innerFrame()?.src).toContain('/appcache_xylarmain_demo_7.html');
});

test('a first start that finds no room for the main page says so', async () => {
  const app = openTestApp();
  app.answers = { 'transparent.gif': {} };
  vi.spyOn(device.web, 'callback').mockResolvedValue({ fileList: ['appcache_xylarmain_demo_7.html'] });
  vi.mocked(device.files.download).mockRejectedValue(new DeviceFileError('QUOTA_EXCEEDED_ERR', 'full'));
  const started = tryToFireInitialStage(signIn, new AbortController().signal);
  await expect(started).rejects.toThrow('No space left on the device');
  // The flag outlives the test. Left set, it would make nothingToShow blame a full device for any
  // later start without a main page.
  space.isFull = false;
});

// No main page arrives here either. The alert still wins over a failed start, as startWith looks
// at isNoStage before it checks that the main page exists.
test('who has no first dashboard is asked to set one, also where the server names no files', async () => {
  const app = openTestApp();
  app.answers = { 'transparent.gif': {} };
  vi.spyOn(device.web, 'callback').mockResolvedValue({ backFire: 'projects/demo/blank.php' });
  await tryToFireInitialStage(signIn, new AbortController().signal);
  expect(app.alerts).toEqual(['Set a default dashboard or export it first']);
});

test('without the server, a main page that does not work is told, and stays for the next start', async () => {
  const app = openTestApp();
  app.files.add(`${XWuserDirPath}appcache_xylarmain_demo_7.html`);
  const remove = vi.spyOn(device.files, 'remove').mockResolvedValue();
  await tryToFireInitialStage(signIn, new AbortController().signal);
  innerFrame()?.dispatchEvent(new Event('load'));
  await vi.waitFor(() => expect(app.alerts).toEqual(['There was a problem while launching Default Stage']));
  // There is no earlier copy to go back to, and restoreMainPage removes the only one just where
  // the server is reachable. Without it a removal would leave the device with nothing to start
  // from.
  expect(remove).not.toHaveBeenCalled();
});

test('without the server, a main page that names no dashboard gets the first one from the device', async () => {
  const app = openTestApp();
  const stage = `${XWuserDirPath}projects/demo/appcache_12_7.html`;
  app.files.add(`${XWuserDirPath}appcache_xylarmain_demo_7.html`).add(stage);
  // Left as if by an earlier start with the server: startFromDevice has no reply to take the first
  // dashboard from and relies on what was kept.
  localStorage.setItem(modeKey('defaultStage'), 'JOVREL_STAGE_12.php');
  await tryToFireInitialStage(signIn, new AbortController().signal);
  const main = innerFrame()?.contentWindow as Window;
  // The function Stage and the frame mainFrame let the document pass for a working main page. The
  // test before has neither and ends in the alert.
  Object.assign(main, { Stage() {} });
  main.document.body.innerHTML = '<iframe id="mainFrame"></iframe>';
  innerFrame()?.dispatchEvent(new Event('load'));
  expect(stageFrame()?.src).toBe(stage);
});

const FIRST = 'JOVREL_STAGE_12.php';
const FILTERED = `${FIRST}?paramDim_3_1=a&sactstg=popupfilters`;

/** The device has the first dashboard with a filter, in a page that the server made for these values. */
async function keepFiltered(app: TestApp, values = ''): Promise<void> {
  // The names and the server's address have to be set before the file addresses below are worked
  // out, as those contain them. The start later sets the same values again.
  Object.assign(repository, { XWrepositoryName: 'demo', XWuserkey: '7' });
  server.XWsourceDirPath = 'http://server/xylar/';
  for (const file of [mainPageAddress(), stageAddress(FIRST), stageAddress(FILTERED)]) app.files.add(file);
  const copy = { ...newCopy(FILTERED), askedAt: 1 };
  await device.files.writeNotes(new Map(dataNotes(copy, false, stageAddress(FILTERED))));
  const page = (params: string) => `<form id="ScenForm"><input id="inpStageParams" value="${params}"></form>`;
  // Only the filtered page holds the filter's value itself. Any other page that is read gives the
  // values of the test, which is how a test decides what choices the server's page was made with.
  vi.spyOn(device.files, 'readText').mockImplementation(async (address) =>
    page(address === stageAddress(FILTERED) ? 'paramDim_3_1=a' : values),
  );
}

test('without the server, the main page brings the first dashboard with the choices that its figures are of', async () => {
  const app = openTestApp();
  await keepFiltered(app);
  localStorage.setItem(modeKey('defaultStage'), FIRST);
  await tryToFireInitialStage(signIn, new AbortController().signal);
  // Before the main page shows, fitPage puts the filtered page where the main page will look for
  // the plain dashboard. So the figures and the choices on display belong together, and
  // lastRequest names the request with the filter.
  expect(device.files.copy).toHaveBeenCalledExactlyOnceWith(stageAddress(FILTERED), stageAddress(FIRST));
  expect([hasPage(FIRST), lastRequest(), app.alerts]).toEqual([true, FILTERED, []]);
});

// The reply's backFire names the plain dashboard both times. takeOver replaces that name with the
// request for what shows: JOVREL_STAGE_12.php becomes
// JOVREL_STAGE_12.php?paramDim_3_1=a&sactstg=popupfilters in the first case and stays as it is in
// the second. Otherwise a refresh would bring figures for other choices than those on display.
test.each([
  ['goes on with the last choices', 'paramDim_3_1=a', FILTERED],
  ['has forgotten the last choices', 'paramDim_3_1=XWSREMOVE', FIRST],
])('where the server %s, a refresh brings anew what shows', async (_, values, refreshed) => {
  const app = openTestApp();
  await keepFiltered(app, values);
  app.answers = { 'transparent.gif': {} };
  const stage = 'projects/demo/appcache_12_7.html';
  const data = 'projects/demo/offline/data_user_7/appcache_data_frameAppCache12_GC1.html';
  const fileList = ['appcache_xylarmain_demo_7.html', stage, data];
  vi.spyOn(device.web, 'callback').mockResolvedValue({ fileList, backFire: `projects/demo/${FIRST}` });
  await tryToFireInitialStage(signIn, new AbortController().signal);
  expect([lastRequest(), opened.backFireUrl]).toEqual([refreshed, expect.stringContaining(`/${refreshed}`)]);
  // A reply with a backFire makes startWith begin to poll, and that must not run on into the next
  // test.
  clearXWintervals();
});

test('a first dashboard whose files still come when the main page is there is waited for', async () => {
  const app = openTestApp();
  app.answers = { 'transparent.gif': {} };
  const reply = { fileList: ['appcache_xylarmain_demo_7.html'], backFire: `projects/demo/${FIRST}` };
  vi.spyOn(device.web, 'callback').mockResolvedValue(reply);
  await tryToFireInitialStage(signIn, new AbortController().signal);
  stopTimer(); // the server has them ready
  const main = innerFrame()?.contentWindow as Window;
  Object.assign(main, { Stage() {} });
  main.document.body.innerHTML = '<iframe id="mainFrame"></iframe>';
  innerFrame()?.dispatchEvent(new Event('load'));
  // The reply lists no file of the dashboard, so it is still on its way when the main page loads.
  // As backFire names a page that gets it ready, showMainPage does not refuse it, and the user
  // sees the waiting message without an alert.
  expect([app.alerts, isOnItsWay(), waiting.mobileTxtMsg]).toEqual([[], true, expect.stringContaining('Waiting')]);
});

test('without the server, who shares the phone begins with a first dashboard of their own', async () => {
  const app = openTestApp();
  const start = (userKey: string) => {
    // startWith prefers a dashboard that is already open to the one in the reply, so 12 of the
    // first person could otherwise pass to the second.
    forgetOpened(); // as the logout before does
    const repository = { ...signIn.repository, userKey };
    return tryToFireInitialStage({ ...signIn, repository }, new AbortController().signal);
  };
  vi.mocked(device.files.remove).mockResolvedValue(); // the frame gets no real main page here
  const answers = vi.spyOn(device.web, 'callback');
  const firstStages = new Map([
    ['7', 12],
    ['8', 13],
  ]);
  for (const [person, stage] of firstStages) {
    app.answers = { 'transparent.gif': {} };
    const fileList = [`appcache_xylarmain_demo_${person}.html`];
    answers.mockResolvedValue({ fileList, backFire: `projects/demo/JOVREL_STAGE_${stage}.php` });
    await start(person);
  }
  // From here on the server is out of reach. Person 7 starts right after person 8 was the last one
  // online, so a single value kept for the whole phone would give 13 where 12 is expected.
  app.answers = {};
  for (const [person, stage] of firstStages) {
    await start(person);
    expect(opened.XWdefaultStage).toBe(`JOVREL_STAGE_${stage}.php`);
  }
});

test("who shares the phone never gets anybody else's list of dashboards", async () => {
  const app = openTestApp();
  app.answers = { 'transparent.gif': {} };
  const explorer = `${XWuserDirPath}stagetree.php`;
  const hasExplorer = async (userKey: string) => {
    const fileList = [`appcache_xylarmain_demo_${userKey}.html`, 'stagetree.php'];
    vi.spyOn(device.web, 'callback').mockResolvedValue({ fileList });
    const repository = { ...signIn.repository, userKey };
    await tryToFireInitialStage({ ...signIn, repository }, new AbortController().signal);
    return app.files.has(explorer);
  };
  expect(await hasExplorer('7')).toBe(true);
  vi.mocked(device.files.download).mockImplementation(async (_source, target) => {
    if (target === explorer) throw new Error('cut off');
    app.files.add(target);
  });
  // The copy is noted as this person's own, so removeOthersExplorer leaves it alone, and the
  // failed download does no harm to it.
  expect(await hasExplorer('7')).toBe(true);
  // The note is of person 7, so the file goes before anything is fetched. As its download fails,
  // there is none rather than the list of somebody else.
  expect(await hasExplorer('8')).toBe(false);
});

// The person who signs in has key 7. Without a note the explorer stays only if each main page in
// the folder is that person's, so one page of 8 is enough to have it removed.
test.each([
  ['the only user keeps', ['7'], true],
  ['nobody else gets', ['8'], false],
  ['who shares the phone does not get', ['7', '8'], false],
])('without the server, %s a list of dashboards that nothing is noted of', async (_who, users, isKept) => {
  const app = openTestApp();
  const explorer = `${XWuserDirPath}stagetree.php`;
  const mainPages = users.map((userKey) => `appcache_xylarmain_demo_${userKey}.html`);
  // The main pages are in this list but not among the app's files, so these starts find nothing to
  // show. The explorer is dealt with before that, ahead of any contact with the server.
  vi.spyOn(device.files, 'list').mockResolvedValue(['stagetree.php', ...mainPages]);
  app.files.add(explorer);
  await tryToFireInitialStage(signIn, new AbortController().signal);
  expect(app.files.has(explorer)).toBe(isKept);
});

test('on a new phone the main page does not wait for the skeleton of the first dashboard, which opens nothing after a logout', async () => {
  const app = openTestApp();
  app.answers = { 'transparent.gif': {} };
  const skeletonStage = 'projects/demo/appDashboards/app_JOVREL_STAGE_12.html';
  const reply = { fileList: ['appcache_xylarmain_demo_7.html'], skeletonStage };
  vi.spyOn(device.web, 'callback').mockResolvedValue(reply);
  let arrive = () => {};
  const arrival = new Promise<void>((arrived) => (arrive = arrived));
  vi.mocked(device.files.download).mockImplementation(async (_source, target) => {
    // Holds back the skeleton alone. On a device without an older copy, startWith fetches it after
    // showMainPage, so the main page can show while this still waits.
    if (target.includes('app_JOVREL')) await arrival;
    app.files.add(target);
  });
  const start = new AbortController();
  const started = tryToFireInitialStage(signIn, start.signal);
  await vi.waitFor(() => expect(innerFrame()?.src).toContain('/appcache_xylarmain_demo_7.html'));
  // Aborting while the skeleton is held makes the check behind fetchSkeleton throw once it
  // arrives, before startFromSkeleton could open it for whoever uses the phone next.
  start.abort();
  arrive();
  await expect(started).rejects.toThrow();
});

/**
 * A reply did come, but not the expected callback. Its status and text are what is left to tell a
 * server in trouble from one that says no.
 */
function answered(text: string, status = 200): CallbackError {
  return new CallbackError('parsererror', { status, contentType: 'text/html', text });
}

// The last column tells whether the start goes on from the device. Error 500, an empty or cut
// reply and a notice of closure count as no answer. A 403 and a page with a password field are
// answers, and askServerOrDevice throws them on even though the device could start.
test.each([
  ['breaks off', new CallbackError('error'), true],
  ['breaks off in the middle', answered('fillXWfileListSackCallback({"error":'), true],
  ['says nothing', answered(''), true],
  ['fails', answered('', 500), true],
  ['says that it is closed', answered('<h1>Back at noon</h1>'), true],
  ['refuses', answered('', 403), false],
  ['sends its sign-in page', answered('<form><input name="user"><input type="password"></form>'), false],
])(
  'a start for which the device has all goes on without an answer, not against one: the server %s',
  async (_, failure, isStarted) => {
    const app = openTestApp();
    app.answers = { 'transparent.gif': {} };
    // Without this page canStartFromDevice is false, and the start would fail in every row.
    app.files.add(`${XWuserDirPath}appcache_xylarmain_demo_7.html`);
    vi.spyOn(device.web, 'callback').mockRejectedValue(failure);
    const started = tryToFireInitialStage(signIn, new AbortController().signal);
    expect(await started.catch(() => false)).toBe(isStarted);
  },
);
