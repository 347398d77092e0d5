import { expect, test } from 'vitest';
import { memberTerm, product, sales } from '../sample/business/cube';
import { MONTHLY, periodAt } from '../sample/business/periods';
import { ask } from '../sample/business/query';
import { desktop, type Journey, phone, startJourney } from './browser';

const GREEN_TEA = memberTerm(product, 1);

test.each([
  ['desktop', desktop],
  ['phone', phone],
])(
  'the values of a dashboard are the sums of the business, also of another month and product (%s)',
  async (name, screen) => {
    const journey = await startJourney('/projects/demo/JOVREL_STAGE_12.php', screen);
    try {
      await expectValues(journey, '2024-03-01', '');
      await journey.screenshot(`values-${name}`);
      await choose(journey, 'paramDate_1', '2023-12-01');
      await expectValues(journey, '2023-12-01', '');
      await choose(journey, `paramDim_${sales.key}_${product.key}`, GREEN_TEA);
      await expectValues(journey, '2023-12-01', GREEN_TEA);
    } finally {
      await journey.close();
    }
  },
);

/** As a control of the page would: the whole dashboard loads again. */
async function choose({ page }: Journey, field: string, value: string): Promise<void> {
  await Promise.all([
    page.waitForEvent('load'),
    page.evaluate(`UpdStage(${JSON.stringify(field)}, ${JSON.stringify(value)})`),
  ]);
}

async function expectValues({ page }: Journey, date: string, filter: string): Promise<void> {
  const [row] = ask({ dimensions: [], filter, periods: [periodAt(MONTHLY, date)] });
  const expected = sales.indicators.map(({ measure }) => row?.totals[measure].toLocaleString('en-US'));
  const values = page.locator('[id^=CELL]');
  await expect.poll(() => values.allTextContents(), { timeout: 10_000 }).toEqual(expected);
}
