import { afterAll, afterEach, beforeAll, beforeEach, expect, test } from 'vitest';
import { type AppJourney, signIn, startApp } from './browser';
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

const showsFigures = () => journey.dashboard().locator('#CELL2').getByText('42,398').waitFor();

test('a logout ends the sign-in also where the phone can keep and remove nothing', async () => {
  const { app, tap } = journey;
  await signIn(app);
  await showsFigures();
  const loaded = 'JSON.stringify(performance.getEntries())';
  expect(await app.evaluate(loaded)).not.toContain('Password');
  expect(await app.locator('#inputPassword').inputValue()).toBe('');
  await app.evaluate(() => {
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
  await app.addInitScript(() => {
    const { put } = IDBObjectStore.prototype;
    IDBObjectStore.prototype.put = function (...entry) {
      if (sessionStorage.isFull) throw new DOMException('full', 'QuotaExceededError');
      return put.apply(this, entry);
    };
  });
  await app.evaluate(() => {
    localStorage.clear();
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
  Object.assign(line.trouble, { breaksOff: /frameAppCache12_GC4/, breaksLeft: 2 });
  await signIn(journey.app);
  await showsFigures();
  expect(line.trouble.breaksLeft, 'both were lost').toBeLessThan(1);
});
