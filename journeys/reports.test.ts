import { readFile } from 'node:fs/promises';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Journey, startJourney } from './browser';

let journey: Journey;
beforeAll(async () => {
  journey = await startJourney('/openfav.php?bRep=1&key=31');
});
afterAll(() => journey.close());

test('The toolbar takes a report to another month, and makes a file of it', async () => {
  const { page, errors } = journey;
  const report = page.frameLocator('#framebody');
  const toolbar = page.frameLocator('#frametoolbar');
  await report.getByText('Mar 2024').waitFor();
  await toolbar.locator('#botBackPer').click();
  await report.getByText('Feb 2024').waitFor();
  const [file] = await Promise.all([page.waitForEvent('download'), toolbar.locator('#botExcel').click()]);
  expect(await readFile(await file.path(), 'utf8')).toContain('"Andalucía","Green tea","640","160"');
  expect(errors).toEqual([]);
});
