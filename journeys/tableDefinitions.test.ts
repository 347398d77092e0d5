import { afterAll, beforeAll, expect, test } from 'vitest';
import { tableDashboards } from '../sample/dashboards/tables';
import { type Journey, startJourney } from './browser';

let journey: Journey;
beforeAll(async () => {
  journey = await startJourney();
});
afterAll(() => journey.close());

test.each(tableDashboards.map(({ key, name }) => [name, key] as const))(
  'a definition goes from text to paint and back: %s',
  async (name, key) => {
    const { page, server } = journey;
    await page.goto(`${server.address}/projects/demo/JOVREL_STAGE_${key}.php`);
    await page.locator('[id^=TableTD]').first().waitFor();
    await journey.screenshot(`${name.toLowerCase().replaceAll(' ', '-')}`);
    const [saved, again] = (await page.evaluate(`(() => {
      const [table] = Object.values(oEASJovrelTable);
      const saved = table._Save();
      table._restore(saved);
      return [saved, table._Save()];
    })()`)) as [string, string];
    expect(saved.length).toBeGreaterThan(500);
    expect(again).toBe(saved);
  },
);
