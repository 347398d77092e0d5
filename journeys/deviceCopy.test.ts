import { afterAll, beforeAll, expect, test } from 'vitest';
import { type AppJourney, signIn, startApp } from './browser';
import { type Line, startLine } from './line';

let line: Line;
let journey: AppJourney;

beforeAll(async () => {
  line = await startLine();
  journey = await startApp(line.address);
});
afterAll(async () => {
  await journey?.close();
  await line?.close();
});

const showsFigures = () => journey.dashboard().locator('#CELL2').getByText('42,398').waitFor();
const answer = (name: string) => journey.app.getByRole('dialog').getByRole('button', { name, exact: true }).tap();
const told = (text: string) => journey.app.getByRole('dialog').getByText(text).waitFor();
const copyIsTold = (reason = 'Device is offline · ') =>
  journey.app
    .getByRole('status')
    .getByText(new RegExp(`^${reason}Figures of .*2\\d{3}`))
    .waitFor();
const look = (name: string) => journey.screenshot(`deviceCopy-${name}`);

test('the app keeps its copy through all that can happen to the server', async () => {
  const { app, tap } = journey;
  const { asked, trouble } = line;
  await signIn(app);
  await app.getByText('Downloading additional files').waitFor();
  await look('firstStart');
  await showsFigures();
  expect(await app.evaluate('localStorage.lastUpdateOk'), 'update lists').toBe('2');

  // a download that breaks off leaves what was there, and so does an error's text or a sign-in page that comes as if all
  // were well
  trouble.breaksOff = /appcache_(xylarmain|12|data)_|app_JOVREL/;
  for (const kind of ['half', 'text', 'signIn'] as const) {
    trouble.breaksInto = kind;
    await app.reload();
    await showsFigures();
  }
  trouble.breaksOff = /xylarmain/;
  await app.reload();
  await copyIsTold('');

  // neither does a start that breaks off sign anybody out
  trouble.breaksInto = 'half';
  for (const page of [/check\.php/, /2\.txt$/]) {
    trouble.breaksOff = page;
    await app.evaluate('localStorage.lastUpdateOk = 1');
    await app.reload();
    await showsFigures();
    await copyIsTold('');
  }
  trouble.breaksOff = /^$/;

  // without its server the app says so, and starts; it throws nothing away that it could not get again
  line.cut();
  await app.reload();
  await showsFigures();
  await copyIsTold();
  await look('offline');
  await tap('More options');
  await tap('Delete Cache');
  await answer('OK');
  await told('Unable to contact Server');
  await look('deleteOffline');
  await answer('OK');
  await app.reload();
  await showsFigures();

  // one that hears and never answers holds up nothing for long
  trouble.isSilent = true;
  await line.open();
  await app.reload();
  await showsFigures();
  await copyIsTold('Unable to contact Server · ');
  trouble.isSilent = false;

  // with the network back, the figures are no newer
  await app.evaluate(() => dispatchEvent(new Event('online')));
  await copyIsTold('');

  // the server is back: what shows is got ready anew, behind it
  asked.length = 0;
  await app.reload();
  await showsFigures();
  await app.locator('#deviceCopy').waitFor({ state: 'hidden' });
  await expect.poll(() => asked.some((url) => /demo\/JOVREL_STAGE_\d+\.php/.test(url))).toBe(true);
  await look('renewal');

  // once all is ready, the line above the dashboard comes and goes with the network
  const askedMeanwhile = async () => {
    const before = asked.length;
    await app.waitForTimeout(2500); // the app asks every second whether the server is ready
    return asked.length - before;
  };
  await expect.poll(askedMeanwhile).toBe(0);
  await app.context().setOffline(true);
  await copyIsTold();
  await app.context().setOffline(false);
  await app.locator('#deviceCopy').waitFor({ state: 'hidden' });

  // a server that keeps ending the sign-in is asked three times more
  trouble.endsSignIn = true;
  asked.length = 0;
  await tap('More options');
  await tap('Favorites');
  await told('Unable to recover from previous error(s)');
  await look('signInEnded');
  expect(asked.filter((url) => url.includes('startSessionCallback')).length).toBe(3);
  await answer('OK');
  await showsFigures();
});
