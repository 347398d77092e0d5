/*
 * One test follows a calculated column through its life: added, refused while its formula is
 * wrong, edited, saved with the analysis, loaded again and deleted. The number in the first row
 * tells which formula is in force. The editor for a new column is a frame inside the analysis,
 * while editing and saving open windows of their own, hence the two ways of reaching them.
 */
import { afterEach, expect, test } from 'vitest';
import { acceptDialog, dialogFrom, type Journey, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

test('an analysis gets a calculated column, whose formula can be changed, and which is saved and deleted with it', async () => {
  journey = await startJourney('/openfav.php?key=21');
  const { page } = journey;
  const analysis = page.frameLocator('#framebody');
  const toolbar = page.frameLocator('#frametoolbar');
  const heads = analysis.locator('#H0');
  const first = analysis.locator('#BT0 tr').first();
  const choose = (entry: string) => analysis.locator('.menuBody:visible').getByText(entry, { exact: true }).click();
  // Apostrophe, quotes and "<" would break the name wherever it got into markup or a script
  // unescaped.
  const name = `Ana's "price" < 9`;
  await first.getByText('46,179').waitFor();

  await toolbar.getByRole('button', { name: 'Add' }).click();
  await choose('Calculated Column');
  const editor = analysis.frameLocator('iframe[src*=addtdcol]');
  await editor.locator('#name').fill(name);
  await editor.locator('#formula').fill('{(2) Amount} / (');
  await editor.locator('#format').fill('#,##0.00');
  await editor.locator('#okButton').click();
  // The browser keeps this message empty while a field is valid, so it shows whether the formula
  // was refused.
  const wrong = () => editor.locator('#formula').evaluate((field: HTMLTextAreaElement) => field.validationMessage);
  await expect.poll(wrong).not.toBe('');
  // These formulas are well formed but name columns that do not exist; the message has to say
  // which.
  for (const unknown of ['{(9) Units}', '[Unitz]']) {
    await editor.locator('#formula').fill(`{(2) Amount} / ${unknown}`);
    await editor.locator('#okButton').click();
    await expect.poll(wrong).toContain(unknown);
  }
  await editor.locator('#formula').fill('{(2) Amount} / {(3) Units}');
  await journey.screenshot('analysis-calculated-column');
  await editor.locator('#okButton').click();
  // The row has an amount of 46,179 and 7,288 units: 46,179 / 7,288 is 6.336, which the format
  // rounds to 6.34.
  await first.getByText('6.34', { exact: true }).waitFor();

  await heads.getByText(name).click();
  const dialog = await dialogFrom(page, () => choose('Edit'));
  expect(await dialog.locator('#name').inputValue()).toBe(name);
  await dialog.locator('#formula').fill('2 * {(3) Units}');
  await acceptDialog(dialog);
  // 2 * 7,288, still in the format given when the column was added.
  await first.getByText('14,576.00').waitFor();

  const asked = page.waitForEvent('dialog');
  // Closing this way lets the page ask about unsaved changes. Dismissing the question keeps it
  // open for the steps below.
  await page.close({ runBeforeUnload: true });
  await (await asked).dismiss();
  const naming = await dialogFrom(page, () => toolbar.getByRole('button', { name: 'Save' }).first().click());
  await naming.locator('#name').fill('Prices');
  await acceptDialog(naming);
  const keyOfSaved = async () =>
    (await page.context().cookies()).find((cookie) => cookie.name === 'savedAnalyses')?.value;
  await expect.poll(keyOfSaved).toBeTruthy();
  await expect.poll(() => page.evaluate('sNameFav')).toBe('Prices');
  // After saving, leaving should raise no question. If one comes, it is noted as an error for the
  // check at the end, and accepted so that the navigation does not hang.
  page.once('dialog', async (leaving) => {
    journey.errors.push(`asked about a saved analysis: ${leaving.type()}`);
    await leaving.accept();
  });
  await page.goto(`${journey.server.address}/openfav.php?key=${await keyOfSaved()}`);
  await first.getByText('14,576.00').waitFor();
  await heads.getByText(name).click();
  await choose('Delete');
  await heads.getByText(name).waitFor({ state: 'detached' });
  expect(journey.errors).toEqual([]);
});
