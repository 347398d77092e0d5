import type { Page } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { type Journey, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

const design = (page: Page) => page.frameLocator('#mainFrame');
const amount = (page: Page) => design(page).locator('[id="115_1"]');
const answer = (page: Page, name: string) =>
  page.getByRole('dialog').getByRole('button', { name, exact: true }).click();
const press = (page: Page, name: string) => page.getByRole('toolbar').getByRole('button', { name }).click();

async function openDesigner(): Promise<Page> {
  journey = await startJourney();
  const { page } = journey;
  await page.getByRole('link', { name: 'Design' }).click();
  await design(page).locator('#BTTD1').getByText('Almond biscuits').waitFor();
  await amount(page).getByText('246,549').waitFor();
  await design(page).locator('#DTD1_CHART svg').first().waitFor();
  return page;
}

/** Where an element stands on the dashboard. */
const placeIn = (element: Element): number[] => {
  const { offsetLeft, offsetTop } = element as HTMLElement;
  return [offsetLeft, offsetTop];
};
const placeOf = (page: Page): Promise<number[]> => amount(page).evaluate(placeIn);

async function drag(page: Page, right: number, down: number): Promise<void> {
  const box = await amount(page).boundingBox();
  if (!box) throw new Error('The value does not show.');
  const x = box.x + 100;
  const y = box.y + 60;
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x + right, y + down, { steps: 5 });
  await page.mouse.up();
}

const FAILED = 'not available at this moment';

test('what people move shows to readers once it is saved, and goes back when they give it up', async () => {
  const page = await openDesigner();
  await journey.screenshot('designer');
  const moves: string[] = [];
  page.on('request', (request) => {
    const fields = new URLSearchParams(request.postData() ?? '');
    if (fields.get('CompOption')) moves.push(`${fields.get('CompOption')} ${fields.get('CompNewValue')}`);
  });
  await drag(page, 20, 200);
  expect(await placeOf(page)).toEqual([520, 330]);
  await page.keyboard.press('ArrowDown');
  await page.keyboard.press('ArrowDown');
  expect(await placeOf(page)).toEqual([520, 350]);
  await journey.screenshot('designer-moved');

  await press(page, 'Preview');
  const [preview] = await Promise.all([page.waitForEvent('popup'), answer(page, 'Yes')]);
  const seen = preview.locator('.value', { hasText: '246,549' });
  await seen.waitFor();
  expect(await seen.evaluate(placeIn)).toEqual([520, 350]);
  await preview.screenshot({ path: 'dist/screenshots/designer-preview.png' });
  await preview.close();
  expect(moves.map((move) => move.replace(/,0$/, ''))).toEqual([
    'Move 520,330,210,90',
    'Move 520,340,210,90',
    'Move 520,350,210,90',
    'DB Save',
  ]);

  await drag(page, 0, -100);
  expect(await placeOf(page)).toEqual([520, 250]);
  await press(page, 'Refresh');
  await answer(page, 'No');
  await expect.poll(() => placeOf(page)).toEqual([520, 350]);
  await amount(page).getByText('246,549').waitFor();
  expect(journey.errors).toEqual([]);
});

test('when the server fails, people are told and nothing counts as saved', async () => {
  const page = await openDesigner();
  await Promise.all([page.waitForResponse('**/loadeditstage.php'), drag(page, 20, 200)]);
  await page.route('**/loadeditstage.php', (route) => route.abort());
  await press(page, 'Save');
  const told = page.getByRole('dialog').filter({ hasText: FAILED });
  await told.waitFor();
  await journey.screenshot('designer-failed');
  await told.getByRole('button').click();
  expect(await page.evaluate('bDashSaved')).toBe(false);
  await page.unroute('**/loadeditstage.php');
  await press(page, 'Save');
  await expect.poll(() => page.evaluate('bDashSaved')).toBe(true);

  const refused = { body: 'Database is not available' };
  await page.route('**/loadeditstage.php?update=1', (route) => route.fulfill(refused), { times: 1 });
  const name = page.frameLocator('#winVP iframe').locator('#name');
  await name.fill('Turnover');
  await name.press('Tab');
  await page.getByRole('dialog').filter({ hasText: refused.body }).getByRole('button').click();
  await expect.poll(() => name.inputValue()).toBe('Amount');
  expect(journey.errors).toEqual([]);
});

test('where the server refuses every third command, an author sees what was refused, and saves the rest', async () => {
  const page = await openDesigner();
  const commands: string[] = [];
  const readRefusal = () => page.getByRole('dialog').filter({ hasText: FAILED }).getByRole('button').click();
  let pages = 0;
  await page.route('**/loadeditstage.php*', (route) => {
    const command = new URLSearchParams(route.request().postData() ?? '').get('CompOption');
    if (command) commands.push(command);
    else pages++;
    return command && commands.length % 3 === 0 ? route.fulfill({ status: 403 }) : route.continue();
  });
  await drag(page, 20, 200);
  await drag(page, 0, 50);
  const before = await placeOf(page);
  await drag(page, 0, -100);
  await readRefusal();
  await expect.poll(() => placeOf(page)).toEqual(before);
  await drag(page, 0, 50);
  await drag(page, 0, -50);
  await press(page, 'Duplicate');
  await readRefusal();
  await press(page, 'Save');
  await page.waitForFunction('bDashSaved && frames.mainFrame.bLoading'); // the server has it
  expect([commands, pages]).toEqual([['Move', 'Move', 'Move', 'Move', 'Move', 'Duplicate', 'DB'], 2]);
  await page.reload();
  await amount(page).getByText('246,549').waitFor();
  expect(await placeOf(page)).toEqual(before);
  expect(journey.errors).toEqual([]);
});

test('what people change while the dashboard loads again is not lost', async () => {
  const page = await openDesigner();
  const line = design(page).locator('[id="176_1"]');
  await line.waitFor();
  await page.evaluate(`frames.mainFrame.StgParams('Stage', 'Res', '1000x600', 1);
    frames.mainFrame.StgParams('176_1', 'Delete', '', 1);`);
  await line.waitFor({ state: 'detached' });
  await expect
    .poll(() =>
      design(page)
        .locator('#DivDash')
        .evaluate(({ clientWidth }) => clientWidth),
    )
    .toBe(1000);
  expect(journey.errors).toEqual([]);
});

test('changes that people give up stay away, also one that has failed or is still under way', async () => {
  const page = await openDesigner();
  const before = await placeOf(page);
  const commands: (string | null)[] = [];
  let deleted = () => {};
  await page.route('**/loadeditstage.php*', async (route) => {
    const fields = new URLSearchParams(route.request().postData() ?? '');
    const command = fields.get('CompOption');
    commands.push(command && `${command} ${fields.get('CompNewValue')}`);
    if (command === 'Move') return route.abort();
    if (command === 'Delete')
      await new Promise<void>((resolve) => {
        deleted = resolve;
      });
    return route.continue();
  });
  const giveUp = async () => {
    await press(page, 'Refresh');
    await answer(page, 'No');
  };
  const comesBack = () => amount(page).and(design(page).locator('[multiselect]')).waitFor();

  await amount(page).click({ position: { x: 100, y: 60 } });
  await page.keyboard.press('ArrowDown');
  await page.getByRole('dialog').filter({ hasText: FAILED }).getByRole('button').click();
  await design(page)
    .locator('body')
    .evaluate((body) => body.classList.add('before'));
  await giveUp();
  await design(page).locator('body:not(.before)').waitFor();
  await comesBack();
  expect(await placeOf(page)).toEqual(before);
  expect(commands.at(-1)).toBe('DB Load');

  await amount(page).click({ position: { x: 100, y: 60 } });
  await page.keyboard.press('Delete');
  await expect.poll(() => commands.at(-1)).toBe('Delete ');
  expect(await amount(page).count()).toBe(0);
  await giveUp();
  deleted();
  await comesBack();
  expect(journey.errors).toEqual([]);
});
