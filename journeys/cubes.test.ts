import type { Locator } from 'playwright';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { closeBy, dialogFrom, type Journey, startJourney } from './browser';

let journey: Journey;
beforeAll(async () => {
  journey = await startJourney('/cubes.html');
});
afterAll(() => journey.close());

const node = (name: string): Locator => journey.page.getByRole('treeitem', { name, exact: true }).first();
const row = (name: string): Locator => journey.page.locator('.treeRow', { has: node(name) }).first();
const toggle = (name: string): Promise<void> => row(name).locator('.treeExpander').click();

async function open(name: string, child: string): Promise<void> {
  await toggle(name);
  await node(child).waitFor();
}

test('a cube opens down to its members and dates', async () => {
  await open('Sales', 'Dimensions');
  await open('Dimensions', 'Region');
  const bothAtOnce = ['Region', 'Customer group'].map((name) => row(name).locator('.treeExpander'));
  await Promise.all(bothAtOnce.map((expander) => expander.dispatchEvent('click'))); // there is only one mouse
  await Promise.all([node('Andalucía').waitFor(), node('Cafés').waitFor()]);
  await journey.screenshot('cubes-members');
  await toggle('Region');
  await toggle('Customer group');

  await open('Hierarchies', 'Customers');
  await open('Customers', 'Hotels');
  await open('Hotels', 'Madrid');
  await row('Madrid').getByRole('checkbox').click();
  expect(await row('Hotels').getByRole('checkbox').isChecked()).toBe(true);
  await journey.screenshot('cubes-hierarchy');

  await open('Periods', 'Monthly');
  await open('Monthly', 'Current');
  await journey.screenshot('cubes-periods');
});

test('a member is found by a text', async () => {
  const { page } = journey;
  const search = await dialogFrom(page, () =>
    row('Product').getByRole('button', { name: 'Search by description' }).click(),
  );
  await search.getByRole('textbox').fill('COFFEE');
  await closeBy(search, search.getByRole('button', { name: 'Ok' }));
  await node('House coffee').waitFor();
  expect(await node('Honey').count()).toBe(0);
  await journey.screenshot('cubes-found');
  expect(journey.errors).toEqual([]);
});
