/*
 * Drives the app through starts and requests that fail, and checks what the person is told and
 * which figures stay on the screen. One line serves all the tests, while each test opens an app of
 * its own and closes it afterwards. A test chooses what fails by writing to line.trouble:
 * breaksOff picks requests by pattern, breaksLeft says how many are hit, and breaksInto says how.
 * Those settings outlive the test that made them, so a test sets what it relies on or counts on
 * what earlier ones left.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, test } from 'vitest';
import { type AppJourney, keptOnPhone, signIn, startApp } from './browser';
import { type Line, startLine } from './line';

let line: Line;
let journey: AppJourney;

beforeAll(async () => {
  line = await startLine();
});
afterAll(() => line.close());
beforeEach(async () => {
  journey = await startApp(line.address);
});
afterEach(() => journey.close());

/**
 * Waits for the figure of Mar 2024. It passes at once where that figure already shows, so by
 * itself it can't prove that anything was loaded again.
 */
const showsFigures = () => journey.dashboard().locator('#CELL2').getByText('42,398').waitFor();

test('a logout ends the sign-in also where the phone can keep and remove nothing', async () => {
  const { app, tap } = journey;
  await signIn(app);
  await showsFigures();
  const loaded = 'JSON.stringify(performance.getEntries())';
  expect(await app.evaluate(loaded)).not.toContain('Password');
  expect(await app.locator('#inputPassword').inputValue()).toBe('');
  await app.evaluate(() => {
    // Evaluated code changes only the page that is loaded now. The reload below brings the real
    // methods back, with whatever the logout could not remove still stored, and the sign-in form
    // has to appear all the same.
    const refuse = () => {
      throw new DOMException('full', 'QuotaExceededError');
    };
    Storage.prototype.setItem = refuse;
    IDBObjectStore.prototype.put = refuse;
    IDBObjectStore.prototype.delete = refuse;
  });
  await tap('More options');
  await tap('Logout');
  const user = app.getByLabel('Email:');
  await user.waitFor();
  expect(await user.inputValue()).toBe('demo@example.com');
  await app.reload();
  await user.waitFor();
  await journey.screenshot('hardStarts-loggedOut');
});

test('a phone without room says so, and gets its client once there is some', async () => {
  const { app } = journey;
  // An init script runs before the page's own scripts, but only from the next load on, hence the
  // reload below. The flag sits in sessionStorage because that survives the reload; clearing it
  // later lets put through again at once.
  await app.addInitScript(() => {
    const { put } = IDBObjectStore.prototype;
    IDBObjectStore.prototype.put = function (...entry) {
      if (sessionStorage.isFull) throw new DOMException('full', 'QuotaExceededError');
      return put.apply(this, entry);
    };
  });
  await app.getByLabel('Email:').waitFor();
  await app.evaluate(() => {
    localStorage.removeItem('lastUpdateOk');
    sessionStorage.isFull = true;
  });
  await app.reload();
  const ok = app.getByRole('dialog').getByRole('button', { name: 'OK' });
  await ok.tap();
  await signIn(app);
  await app.getByText('Unable to get required XylarWeb foundation files').waitFor();
  await journey.screenshot('hardStarts-noRoom');
  await ok.tap();
  await app.evaluate(() => sessionStorage.clear());
  await signIn(app);
  await showsFigures();
});

test('what a first start could not fetch shows as soon as it arrives', async () => {
  Object.assign(line.trouble, { breaksOff: /frameAppCache12_GC3/, breaksLeft: 2 });
  await signIn(journey.app);
  await showsFigures();
  // Had the pattern matched no request, the figures would have come just the same; the used-up
  // count shows that two really were broken.
  expect(line.trouble.breaksLeft, 'both were lost').toBeLessThan(1);
});

test('a phone that got no figures tells no time of them', async () => {
  const { app, dashboard } = journey;
  const always = { breaksLeft: Number.POSITIVE_INFINITY, breaksInto: 'half' };
  Object.assign(line.trouble, { breaksOff: /\/offline\//, ...always });
  await signIn(app);
  await dashboard().getByRole('heading', { name: 'Sales overview' }).waitFor();
  await app.context().setOffline(true);
  const told = app.locator('#deviceCopy');
  await told.getByText('Device is offline').waitFor();
  // getByText is content with a part of the text, so only this comparison of the whole would
  // notice a time added behind it.
  expect(await told.textContent()).toBe('Device is offline');
});

test('a sign-in page in place of the first main page is told, and the next sign-in works', async () => {
  const { app } = journey;
  Object.assign(line.trouble, { breaksOff: /xylarmain/, breaksLeft: 1, breaksInto: 'signIn' });
  await signIn(app);
  await app.getByText('There was a problem while launching Default Stage').waitFor();
  await journey.screenshot('hardStarts-signInPage');
  await app.getByRole('dialog').getByRole('button', { name: 'OK' }).tap();
  await signIn(app);
  await showsFigures();
  line.trouble.breaksInto = 'half';
});

test('a dashboard that the server can not get ready leaves the last one, and the person learns it', async () => {
  const { app, dashboard } = journey;
  await signIn(app);
  await showsFigures();
  const open = () => dashboard().getByText('Product detail').tap();
  const always = { breaksLeft: Number.POSITIVE_INFINITY, breaksInto: 'signIn' };
  Object.assign(line.trouble, { breaksOff: /JOVREL_STAGE_13|appcache_13/, ...always });
  await open();
  const message = app.getByRole('dialog');
  await message.getByText('Unable to recover from previous error(s)').waitFor();
  await journey.screenshot('hardStarts-notReady');
  await message.getByRole('button', { name: 'OK' }).tap();
  await showsFigures();
  // No request has an empty address, so this pattern matches none and ends the trouble, although
  // breaksLeft is still infinite.
  Object.assign(line.trouble, { breaksOff: /^$/, breaksInto: 'half' });
  await open();
  await dashboard().getByRole('heading', { name: 'Product detail' }).waitFor();
  // Both dashboards show 42,398 in this cell, so the heading has to be awaited first; the figure
  // alone could still be the old dashboard's.
  await showsFigures();

  // figures of another month that don't come leave the last ones, under their own month
  for (const part of [/checkappstage/, /appcache_data_frameAppCache13_/]) {
    // Only the pattern changes here: the infinite count and 'half' still hold from above, so each
    // of the two parts fails in a round of its own.
    line.trouble.breaksOff = part;
    await dashboard().getByText('‹').tap();
    await message.getByRole('button', { name: 'OK' }).tap();
    await dashboard().locator('#DFI_1_LBL').getByText('Mar 2024').waitFor();
    await showsFigures();
  }
  line.trouble.breaksOff = /^$/;
  await dashboard().getByText('‹').tap();
  await dashboard().locator('#CELL2').getByText('47,977').waitFor();
});

test('figures that the server has only later show then; a dashboard that began with its own loads once', async () => {
  const { app, dashboard } = journey;
  const units = (text: string) => dashboard().locator('#CELL2').getByText(text, { exact: true }).waitFor();
  const open = () => app.evaluate(`void summonXWstage('JOVREL_STAGE_13.php')`);
  await signIn(app);
  await showsFigures();
  line.trouble.makesDataLate = true;
  await open();
  await dashboard().getByRole('heading', { name: 'Product detail' }).waitFor();
  await units('42,398');
  await dashboard().getByText('‹').tap();
  await units('47,977');
  await dashboard().locator('#DFI_1_LBL').getByText('Feb 2024').waitFor();
  line.trouble.makesDataLate = false;

  const isReady = keptOnPhone(app, /appcache_13_\d+_7\.html/);
  const loads: string[] = [];
  // The listener is added only now, so the loads before this tap don't count, and neither do those
  // of other frames.
  app.on('framenavigated', (frame) => frame.name() === 'mainFrame' && loads.push(frame.url()));
  await dashboard().getByText('‹').tap();
  await isReady;
  // A second load would come after the first, so waiting until the count is 1 would prove nothing;
  // the extra second gives a surplus load time to show up.
  await app.waitForTimeout(1000);
  expect(loads).toHaveLength(1);
});

test('whom the server no longer knows the app signs in again, and then opens what was asked for', async () => {
  const { app, dashboard, tap } = journey;
  await signIn(app, 'ana@example.com');
  await showsFigures();
  const units = (text: string) => dashboard().locator('#CELL2').getByText(text, { exact: true }).waitFor();
  const forget = () => app.context().clearCookies();
  await forget();
  await app.evaluate(`void summonXWstage('JOVREL_STAGE_13.php')`);
  await dashboard().getByRole('heading', { name: 'Product detail' }).waitFor();
  await units('42,398');
  await forget();
  await dashboard().getByText('‹').tap();
  await units('47,977');
  expect(await app.evaluate('XWFrame.mainFrame.CurrentUserKey')).toBe(8);
  await forget();
  await app.evaluate(`XWFrame.location.href = 'app://summonXWeas?openfav.php?key=21&FILTERS='`);
  await app.frameLocator('#XWFrame').frameLocator('#easFrame').getByText('Sales by region and month').waitFor();

  // one that goes on refusing leaves what shows
  await tap('Default');
  await showsFigures();
  for (const [status, messages] of [
    [200, ['Unable to start session']],
    [500, Array(2).fill('Unable to recover from previous error(s)')],
  ] as const) {
    const body = 'startSessionCallback({error: true})';
    // A route added later is asked first, so the 500 of the second round takes over from the 200
    // of the first. A 200 leads to one message, a 500 to the same message twice, and each has to
    // be closed.
    await app.route('**/check.php*', (route) => route.fulfill({ status, body }));
    await forget();
    await dashboard().getByText('‹').tap();
    for (const message of messages) {
      await app.getByText(message).waitFor();
      await app.getByRole('dialog').getByRole('button', { name: 'OK' }).tap();
    }
    await dashboard().locator('#DFI_1_LBL').getByText('Mar 2024').waitFor();
    await showsFigures();
  }
});

/** What the app and its pages wait for over minutes ends thirty times sooner. */
function hurry(): void {
  // The function is sent to the page as source text, so it can use nothing from outside its own
  // body. A wait of 180,000 ms becomes 6,000, while one of 100,000 or less stays as it is.
  const quick = (time = 0) => (time > 100_000 ? time / 30 : time);
  // The originals are taken before they are replaced; otherwise the new functions would call
  // themselves without end.
  const { setTimeout } = window;
  const { timeout } = AbortSignal;
  Object.assign(window, {
    setTimeout: (run: TimerHandler, time?: number, ...given: unknown[]) => setTimeout(run, quick(time), ...given),
  });
  AbortSignal.timeout = (time) => timeout.call(AbortSignal, quick(time));
}

test('commands of a dashboard that the phone keeps reach the server, whatever became of the one before', async () => {
  const { app } = journey;
  await app.addInitScript(hurry);
  await app.reload();
  await signIn(app);
  await showsFigures();
  const [file] = await Promise.all([
    app.waitForEvent('download'),
    app.evaluate(`{
      const stage = XWFrame.mainFrame;
      const form = stage.document.createElement('form');
      form.innerHTML = '<input name="excel" value="1">';
      stage.postIntoUpdateFrame('../../report.php', { expects: 'document' }, form);
    }`),
  ]);
  expect(file.suggestedFilename()).toBe('report.csv');

  const message = journey.dashboard().getByRole('dialog');
  for (const [breaksInto, isFailure] of [
    ['nothing', false],
    ['late', false],
    ['half', true],
    ['silence', true],
  ] as const) {
    // A count of 1 breaks just the first command, that of key 13. In the cases marked false it
    // still ends, giving [13, 71]; in the others a message appears and only 71 ends, so a lost
    // command doesn't hold up the next.
    Object.assign(line.trouble, { breaksOff: /toggleFav/, breaksLeft: 1, breaksInto });
    await app.evaluate(`{
      const stage = XWFrame.mainFrame;
      stage.ended = [];
      for (const key of [13, 71]) {
        const ended = () => stage.ended.push(key);
        stage.postIntoUpdateFrame('../../toggleFav.php?stagekey=' + key, { expects: 'confirmation', answered: ended });
      }
    }`);
    if (isFailure) await message.getByRole('button', { name: 'Ok' }).tap();
    await expect
      .poll(() => app.evaluate('XWFrame.mainFrame.ended'), { message: breaksInto })
      .toEqual(isFailure ? [71] : [13, 71]);
    expect(await message.count(), breaksInto).toBe(0);
  }
});
