/*
 * Checks in the browser that charts of one dashboard answer clicks, menu choices and the pointer.
 * The first test changes a chart step by step and reads the effect from its image map, its
 * picture's address and the texts around it, each step building on the one before. Both tests
 * start their own session in journey, which is checked for errors and closed afterwards.
 */
import { afterEach, expect, test } from 'vitest';
import { acceptDialog, dialogFrom, type Journey, startJourney } from './browser';

let journey: Journey;
afterEach(async () => {
  expect(journey.errors).toEqual([]);
  await journey.close();
});

test('a chart that the server draws shows the clicked row, changes by its menu, and moves through the months', async () => {
  journey = await startJourney('/projects/demo/JOVREL_STAGE_55.php');
  const { page } = journey;
  const picture = page.locator('#CHART_TD1');
  const choose = async (...names: string[]) => {
    await page.locator('#CHART_Menu_TD1').click();
    // Names before the last are only hovered, which opens their submenus; for Chart properties,
    // Gallery, Line the click goes to Line alone.
    for (const name of names.slice(0, -1)) await page.getByText(name, { exact: true }).hover();
    await page.getByText(names.at(-1) ?? '', { exact: true }).click();
  };
  await page.locator('#BTTD1').getByText('Hotels').click();
  // One area in the image map means that the chart is down to the clicked row.
  await expect.poll(() => page.locator('#CHART_TD1_metadata area').count()).toBe(1);
  await choose('Chart properties', 'Gallery', 'Line');
  await expect.poll(() => picture.getAttribute('src')).toContain('_L1');

  const wizard = await dialogFrom(page, () => choose('Chart properties', 'Wizard'));
  await wizard.locator('#title').fill('Who buys');
  await acceptDialog(wizard);
  await page.getByText('Who buys', { exact: true }).waitFor();

  const questions = await dialogFrom(page, () => choose('Animation', 'Configuration'));
  await acceptDialog(questions);
  const moving = page.locator('#CHART_TD1animation');
  await expect.poll(() => moving.getAttribute('src')).toContain('TD1_25_');
  await journey.screenshot('chart-animation');
  await page.getByAltText('Stop').first().click();
  await picture.waitFor();
});

test('a table comes up beside the pointer with the rows behind a bar', async () => {
  journey = await startJourney('/projects/demo/JOVREL_STAGE_55.php');
  const { page } = journey;
  // The position counts in pixels from the chart's top left corner and has to hit the bar of
  // Travel mug, so it depends on the chart's size and data.
  await page.locator('#CHART_TD2').hover({ position: { x: 130, y: 260 } });
  // The s flag lets the dot match line breaks, as the table's text runs over several lines.
  await expect.poll(() => page.locator('#BTTD2').innerText()).toMatch(/^Travel mug.*Hotels\s+32,047$/s);
  await journey.screenshot('table-tooltip');
  await page.mouse.move(10, 10);
  await page.locator('#DTD2').waitFor({ state: 'hidden' });
});
