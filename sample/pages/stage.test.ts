import { expect, test } from 'vitest';
import { memberTerm, product, region } from '../business/cube';
import type { PageRequest, Reply } from '../server/request';
import { openStage } from './stage';

/** The form of the dashboard that opens from one with this form. */
function next(form: Readonly<Record<string, string>>, stage: number): Record<string, string> {
  const posted = new URLSearchParams({ ...form, DestStage: `JOVREL_STAGE_${stage}.php` });
  const request: Partial<PageRequest> = { form: posted, headers: {}, parts: { repository: 'demo' } };
  const { body } = openStage(request as PageRequest) as Reply;
  const fields = String(body).matchAll(/<input type="hidden" id="[^"]*" name="([^"]*)" value="([^"]*)">/g);
  return Object.fromEntries(Array.from(fields, ([, name, value = '']) => [name, value.replaceAll('&amp;', '&')]));
}

const OVERVIEW = 12;
const PROFIT = 40;
const WITHOUT_FILTERS = 64;
const ONE_LIST_FOR_ALL = 73;
const MADRID = memberTerm(region, 13);
const COCOA = memberTerm(product, 18);
const chosen = { paramDate_1: '2024-02-01', paramDim_3_1: MADRID, paramDim_3_2: COCOA };

test.each([
  ['no filter of regions', [PROFIT]],
  ['no controls at all', [PROFIT, WITHOUT_FILTERS]],
  ['one list for regions and products', [ONE_LIST_FOR_ALL]],
])('what is chosen is still there after a dashboard with %s', (_, way) => {
  const last = way.reduce(next, chosen);
  expect(last.paramDim_3_1).toBeUndefined(); // nobody could take it back there
  expect(next(last, OVERVIEW)).toMatchObject(chosen);
});

test('what was taken back in the meantime stays so', () => {
  const detail = next(next(chosen, PROFIT), 13);
  expect(next({ ...detail, paramDim_3_1: 'XWSREMOVE' }, OVERVIEW)).toMatchObject({ paramDim_3_1: 'XWSREMOVE' });
});
