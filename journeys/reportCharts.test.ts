/*
 * Builds up a report in edit mode with a gauge, a chart and a progress bar, then switches it to
 * reading and counts what was drawn. One journey is opened before the test and closed after it;
 * the report lives in the frame `#framebody`, which the helpers reach through the shared `report`.
 * A menu choice that opens a window goes through `dialogOf`, and that window is accepted before
 * the next element is worked on.
 */
import type { FrameLocator, Locator, Page } from 'playwright';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { acceptDialog, dialogFrom, type Journey, startJourney } from './browser';
import { chooseInReport } from './reportMenu';

let journey: Journey;
let report: FrameLocator;
beforeAll(async () => {
  journey = await startJourney('/gallery.html');
  // Going to an address sends a GET, so the page that was opened posts a form instead, and the
  // answer takes its place.
  await journey.page.evaluate(() => {
    // amount and units of each customer group
    const EASMD = '2,3,REPDSSxDIM,3,11;0_12;0|0|4|2024-03-01|2024-03-31|';
    const form = Object.assign(document.createElement('form'), { method: 'post', action: 'easmain2.php' });
    for (const [name, value] of Object.entries({ EASMD, editMode: '1' }))
      form.append(Object.assign(document.createElement('input'), { name, value }));
    // A browser does not submit a form that is outside the document.
    document.body.append(form);
    form.submit();
  });
  report = journey.page.frameLocator('#framebody');
  // `submit()` returns before the new page has loaded, so the tests must not start until the
  // report shows its text.
  await report.locator('#body').getByText('Amount').waitFor();
});
afterAll(() => journey.close());

const dialogOf = (on: Locator, ...names: string[]): Promise<Page> =>
  dialogFrom(journey.page, () => chooseInReport(report, on, ...names));

/** To the right, in pixels. */
async function move(element: Locator, distance: number): Promise<void> {
  const { mouse } = journey.page;
  // An element that is not rendered has no box; the zeros then put the drag at the top left corner
  // of the page.
  const { x, y, width, height } = (await element.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
  const middle = [x + width / 2, y + height / 2] as const;
  await mouse.move(...middle);
  await mouse.down();
  await mouse.move(middle[0] + distance, middle[1], { steps: 5 });
  await mouse.up();
}

/** Once the list's answer has arrived. */
async function chooseElement(list: Page, name: string, drawing: Locator): Promise<void> {
  await list.getByRole('checkbox', { name }).check();
  await acceptDialog(list);
  // The property is set by the page's scripts on the parent of the drawing. It is nothing visible
  // that a locator could wait for, hence the polling.
  const chosen = () =>
    drawing.evaluate(({ parentElement }) => (parentElement as (Element & { Rep_sElems?: string }) | null)?.Rep_sElems);
  await expect.poll(chosen).not.toBe('');
}

test('People add a chart, a gauge and a progress bar to a report, choose how they look, and read them', async () => {
  const { page, errors, screenshot } = journey;
  const body = report.locator('#body');
  const footer = report.locator('#footer');
  await chooseInReport(report, footer, 'Properties', 'Show / Hide');

  const ofGauge = await dialogOf(footer, 'Add', 'Graphic', 'Speedometer');
  const gauge = report.locator('#Gauge');
  await chooseElement(ofGauge, 'Body.Units', gauge);
  await move(gauge, 320);
  const lookOfGauge = await dialogOf(gauge, 'Properties', 'Speedometer');
  await lookOfGauge.getByLabel('Maximum').fill('60000');
  await acceptDialog(lookOfGauge);

  const ofChart = await dialogOf(footer, 'Add', 'Graphic', 'Chart');
  await chooseElement(ofChart, 'Body.Amount', report.locator('#Graph'));
  const wizard = await dialogOf(report.locator('#Graph'), 'Properties', 'Chart');
  await wizard.locator('#title').fill('Who buys most');
  await wizard.locator('#kind').selectOption('gantt');
  await wizard.getByRole('checkbox').check();
  await acceptDialog(wizard);
  const colours = await dialogOf(report.locator('#Graph'), 'Properties', 'Custom colours');
  await colours.locator('input[type=color]').fill('#7a5af8');
  await acceptDialog(colours);

  // The progress bar asks inside the report's own frame, not in a window, so `dialogOf` would not
  // fit here.
  await chooseInReport(report, body, 'Add', 'Graphic', 'Progress Bar');
  await report.getByRole('button', { name: 'Ok' }).click();
  await move(report.locator('#PGBar'), 680);
  await chooseInReport(report, report.locator('#PGBar'), 'Properties', 'Style', 'Glass');
  await screenshot('report with a chart, edited');

  await page.frameLocator('#frametoolbar').locator('#botmododeedicion').click();
  const drawn = report.locator('[data-drawing]');
  // `count()` below does not wait, so the title must have been drawn before anything is counted.
  await drawn.getByText('Who buys most').waitFor();
  await screenshot('report with a chart');
  // `first()` brings the coloured shapes down to one, however many there are, so that four ones
  // can be expected.
  const shown = [
    drawn.getByText('71,646'),
    drawn.locator('[fill="#7a5af8"]').first(),
    drawn.getByRole('img', { name: 'Units 42,398' }),
    report.locator('.band').filter({ hasText: 'Hotels' }).getByText('45%'),
  ];
  expect(await Promise.all(shown.map((value) => value.count()))).toEqual([1, 1, 1, 1]);
  expect(errors).toEqual([]);
});
