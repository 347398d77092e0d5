/*
 * A click on the Cocoa row of a table leads through the menu to an analysis, and the request that
 * opens it has to match an exact text. Desktop and phone share that text, so the layout may not
 * change what is asked for.
 */
import { afterEach, expect, test } from 'vitest';
import { memberTerm, product } from '../sample/business/cube';
import { analysisFrom, desktop, type Journey, phone, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

const cocoa = product.members.find(({ name }) => name === 'Cocoa')?.key ?? 0;

test.each([
  ['desktop', desktop],
  ['phone', phone],
] as const)(
  'a click on a value offers where to go, and the analysis opens with the value (%s)',
  async (name, screen) => {
    journey = await startJourney('/projects/demo/JOVREL_STAGE_13.php', screen);
    const { page } = journey;
    // `nth` counts from 0, so this is the second cell of the row.
    await page.locator('#BTTD1 tr', { hasText: 'Cocoa' }).locator('td').nth(1).click();
    const region = page.locator('.menuBody').getByText('Region', { exact: true });
    await region.waitFor();
    await journey.screenshot(`where-to-drill-${name}`);
    const [, asked] = await analysisFrom(page, () => region.click());
    const value = '11;0|2|4|2024-03-01|2024-03-01|-1|1|1_1||-1';
    // The separators at the end stay even where nothing stands between them.
    const expected = `2,3,DSSxDIM,1,${value}_XWSDSS_${memberTerm(product, cocoa)}_XWSDSS__XWSDSS_`;
    expect(asked).toBe(expected);
    expect(journey.errors).toEqual([]);
  },
);
