import type { FrameLocator, Page } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { desktop, dialogFrom, type Journey, phone, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

type Step = Page | FrameLocator;

const stepTo = (step: Step, title: string) => step.getByRole('heading', { name: title }).waitFor();
const press = (step: Step, name: string) => step.getByRole('button', { name, exact: true }).click();
const table = (analysis: Page) => analysis.frameLocator('#framebody').locator('#TDN0');

async function shot(page: Page, name: string): Promise<void> {
  await page.screenshot({ path: `dist/screenshots/${name}.png` });
}

test.each([
  ['desktop', desktop],
  ['phone', phone],
])('a new analysis is put together in a dialog, where choices outlive the way back (%s)', async (name, screen) => {
  journey = await startJourney('/', screen);
  const { page } = journey;
  await page.frameLocator('#mainFrame').locator('#BTTD1').getByText('Madrid').waitFor();
  const dialog = await dialogFrom(page, () => page.evaluate('frames.mainFrame.MainMenu(4)'));
  if (screen.viewport)
    await dialog.setViewportSize({ ...screen.viewport, width: Math.min(screen.viewport.width, 700) });
  const step = dialog.frameLocator('#step');
  await stepTo(step, 'Select Model');
  await shot(dialog, `new-analysis-model-${name}`);
  await press(step, 'Next');
  await stepTo(step, 'Select Period');
  await step.getByLabel('Period').selectOption('Yearly');
  await shot(dialog, `new-analysis-period-${name}`);
  await press(step, 'Next');
  await stepTo(step, 'Select Dimensions');
  await press(step, 'Product');
  await press(step, 'Region');
  await step.locator('#up_column').click();
  await shot(dialog, `new-analysis-dimensions-${name}`);
  await press(step, 'Next');
  await stepTo(step, 'Select Key Performance Indicators');
  await press(step, 'Units');
  await press(step, 'Back');
  await stepTo(step, 'Select Dimensions');
  expect(await step.locator('.chosenItems li').allInnerTexts()).toEqual([
    expect.stringContaining('Region'),
    expect.stringContaining('Product'),
  ]);
  await press(step, 'Next');
  await step.locator('.chosenItems').getByText('Units').waitFor();
  await shot(dialog, `new-analysis-indicators-${name}`);

  const opened = page.waitForEvent('popup');
  await press(step, 'Ok');
  const analysis = await opened;
  await table(analysis).getByText('Andalucía').first().waitFor();
  await table(analysis).getByText('Green tea').first().waitFor();
  await shot(analysis, `new-analysis-${name}`);
  expect(journey.errors).toEqual([]);
});

test('a new analysis is put together in a window, which goes on only with a choice', async () => {
  journey = await startJourney('/new_ent_ana_1.php?sReportType=0');
  const { page } = journey;
  const asked: string[] = [];
  page.on('dialog', (question) => {
    asked.push(question.message());
    void question.accept();
  });
  await press(page, 'Next');
  await stepTo(page, 'Select Period');
  await press(page, 'Next');
  await stepTo(page, 'Select Dimensions');
  await press(page, 'Next');
  expect(asked).toEqual(['Must Select at least 1 option !']);
  await press(page, 'Region');
  await press(page, 'Back');
  await stepTo(page, 'Select Period');
  await press(page, 'Next');
  await page.locator('.chosenItems').getByText('Region').waitFor();
  await press(page, 'Next');
  await stepTo(page, 'Select Key Performance Indicators');
  await press(page, 'Cost');
  await journey.screenshot('new-analysis-window');
  await press(page, 'Ok');
  await table(page).getByText('Andalucía').waitFor();
  expect(await table(page).innerText()).toContain('Cost');
  expect(journey.errors).toEqual([]);
});
