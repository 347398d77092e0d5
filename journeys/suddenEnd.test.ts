import { afterAll, beforeAll, test } from 'vitest';
import { type AppJourney, keptOnPhone, signIn, startApp } from './browser';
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

/** A phone ends the app when it needs memory. What the browser has in its storage by then is what was there some time ago. */
async function endSuddenly(storage: string): Promise<void> {
  await journey.app.evaluate((older) => {
    localStorage.clear();
    for (const [name, value] of Object.entries(JSON.parse(older))) localStorage.setItem(name, String(value));
  }, storage);
  await journey.app.reload();
}

async function shows(month: string, amount: string): Promise<void> {
  await journey.dashboard().locator('#DFI_1_LBL').getByText(month).waitFor();
  await journey.dashboard().locator('#CELL1').getByText(amount).waitFor();
}

test('after a sudden end figures stand under their own month, and who has logged out stays so', async () => {
  const { app, dashboard, tap } = journey;
  const storage = () => app.evaluate<string>('JSON.stringify(localStorage)');
  const openDetail = async () => {
    await tap('Explorer');
    await app.locator('#explorer').getByRole('button', { name: 'Sales' }).first().tap();
    await app.locator('#stagelist').getByRole('button', { name: 'Product detail' }).first().tap();
    await dashboard().getByRole('heading', { name: 'Product detail' }).waitFor();
  };
  await signIn(app);
  await shows('Mar 2024', '246,549');
  const isKept = keptOnPhone(app, /appcache_13_7\.html/);
  await openDetail();
  await shows('Mar 2024', '246,549');
  await isKept;
  const inMarch = await storage();
  const isOtherMonthKept = keptOnPhone(app, /appcache_13_\d+_7\.html/);
  await dashboard().getByText('‹').tap();
  await shows('Feb 2024', '296,030');
  await isOtherMonthKept;
  line.cut();
  await endSuddenly(inMarch);
  await shows('Mar 2024', '246,549');
  await openDetail();
  await shows('Feb 2024', '296,030');

  await line.open();
  const signedIn = await storage();
  await tap('More options');
  await tap('Logout');
  await app.locator('#divLoginPage').waitFor();
  await endSuddenly(signedIn);
  await app.locator('#divLoginPage').waitFor();
  await app.getByLabel('Email:').waitFor();
});
