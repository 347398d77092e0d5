/*
 * A dashboard of bars and banners is compared with figures that the test works out from the
 * sample's business data. It does so for the last two months, newest first, and then clicks banner
 * and bar until a menu for drilling appears. Desktop and phone each get a journey of their own.
 */
import { afterEach, expect, test } from 'vitest';
import { amount, target } from '../sample/business/cube';
import { MONTHLY, nameOf, periodsOf } from '../sample/business/periods';
import { ask } from '../sample/business/query';
import { desktop, type Journey, phone, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

test.each([
  ['desktop', desktop],
  ['phone', phone],
] as const)(
  'bars and banners follow the months, and lead to where a value can be drilled into (%s)',
  async (name, screen) => {
    journey = await startJourney('/projects/demo/JOVREL_STAGE_67.php', screen);
    const { page } = journey;
    const banner = page.locator('#banner_parent_0');
    const bar = page.locator('#PGB1 [title]').last(); // what is filled of it
    const menu = page.locator('[id^=menuDiv_]').first();
    const [before, last] = periodsOf(MONTHLY).slice(-2);
    for (const month of [last, before]) {
      if (!month) throw new Error('The business has no months.');
      // Without dimensions and with a single month, the first row holds the totals.
      const [row] = ask({ dimensions: [], filter: '', periods: [month] });
      const [sold = 0, expected = 0] = [amount, target].map(({ measure }) => row?.totals[measure]);
      // With 90 sold of 120 expected, for example, this gives "75.00 %".
      const share = `${((sold / expected) * 100).toFixed(2)} %`;
      const [value, whole] = [sold, expected].map((number) => Math.round(number).toLocaleString('en'));
      // The uneven spaces belong to the text, since the title is compared character by character.
      const title = `Amount ( ${value} )  Vs Target ( ${whole}) ${nameOf(month)} - ${share}`;
      await expect.poll(() => bar.getAttribute('title')).toBe(title);
      expect((await page.locator('#PGB1').innerText()).trim()).toBe(share);
      await expect.poll(() => banner.innerText()).toContain(nameOf(month));
      await journey.screenshot(`bars-${name}`);
      // The page goes back a month after the first round only, so the second round meets `before`.
      if (month === last) await page.locator('#DFI_1_LB').click();
    }
    for (const place of [banner, bar]) {
      // A text that scrolls by is not always where people press.
      await expect
        .poll(async () => {
          // The short limit ends one attempt at a moving text, so that the poll can try again long
          // before the page's own limit of 90 seconds.
          await place.click({ timeout: 5000 });
          return menu.count();
        })
        .toBeGreaterThan(0);
      expect(await menu.innerText()).toContain('Region');
      await page.keyboard.press('Escape');
      // The menu has to be gone before the next place is clicked, or its count would pass for that
      // of a new one.
      await expect.poll(() => menu.count()).toBe(0);
    }
    expect(journey.errors).toEqual([]);
  },
);
