/*
 * Makes the sample server's pages look as if they came from a server with other element ids, and
 * checks that commands still carry the ids of the components. A route stands between page and
 * server: it notes the command in each matching request that names a component, passes the request
 * on and renames the elements in the answer. The test then moves, adds, resizes, blocks and
 * deletes components by mouse and keys, comparing the latest noted command with the component it
 * acted on.
 */
import { afterEach, expect, test } from 'vitest';
import { type Journey, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

/** By type of component: how many servers begin the ids of the elements that show them. */
const BEGINNINGS: Readonly<Record<string, string>> = {
  100: 'PGB',
  140: 'HFD_',
  170: 'CHART',
  171: 'CHARTCELLP',
  176: 'LINE',
};
const TYPES = Object.keys(BEGINNINGS).join('|');
const COMPONENT = new RegExp(`\\b(${TYPES})_(\\d+)\\b`, 'g');
/**
 * Matches ids in three places: an `id` attribute, a call of `getElementById`, and the whole value
 * of `data-groupcomponents`, which can hold several. Other mentions of a component keep their id.
 */
const ELEMENT = new RegExp(
  `(?<= id="|getElementById\\(")(?:${TYPES})_\\d+(?=")|(?<= data-groupcomponents=")[^"]+`,
  'g',
);

/**
 * 140_1 becomes HFD_1 and 170_2 becomes CHART2; an id of a type outside the table, such as 115_1,
 * stays as it is.
 */
const elementOf = (ids: string) => ids.replace(COMPONENT, (_, type, number) => `${BEGINNINGS[type]}${number}`);

/** The sample's page as such a server makes it, where a progress bar fills the element of its component. */
const withOtherNames = (markup: string) => markup.replace(/ id="PGB\d+"/g, '').replace(ELEMENT, elementOf);

/** Deletes a value in the slide show, puts a progress bar there, and charts another value. */
const PREPARATIONS: readonly Record<string, string>[] = [
  { CompOption: 'Delete', CompId: '115_4' },
  { CompOption: 'NewComp', CompNewValue: '100,490,480,400,80,11,14_XWSepSlide_335_1' },
  { CompOption: 'CellChart', CompId: '115_1' },
];

test('what people do goes to the component that they chose, whatever its element is called', async () => {
  journey = await startJourney('/main.php');
  const { page, server } = journey;
  // Sent one after another and before the route exists, so `commands` starts empty.
  for (const form of PREPARATIONS) await page.request.post(`${server.address}/loadeditstage.php`, { form });
  const commands: string[] = [];
  await page.route('**/loadeditstage.php*', async (route) => {
    const fields = new URLSearchParams(route.request().postData() ?? '');
    if (fields.get('CompId')) commands.push(`${fields.get('CompOption')} ${fields.get('CompId')}`);
    const response = await route.fetch();
    await route.fulfill({ response, body: withOtherNames(await response.text()) });
  });
  // Hands back a polling expectation, because the request may leave some time after the key press.
  const lastCommand = () => expect.poll(() => commands.at(-1));
  await page.getByRole('link', { name: 'Design' }).click();
  const designer = page.frameLocator('#mainFrame');
  await designer.locator('#PGB1[multiselect]').waitFor();

  const slideShow = designer.locator('[id="335_1"]');
  await slideShow.press('Enter');
  await slideShow.press('ArrowDown');
  // The order that is sent lists the progress bar as 100_1, although its element is called PGB1.
  await lastCommand().toBe('Move 115_3_XWSep_100_1_XWSep_10_2_XWSep_335_1');
  await page.getByRole('toolbar').getByRole('button', { name: 'Add' }).click();
  await page.locator('.ui-popup').getByRole('button', { name: 'Progress Bar' }).click();
  await designer.frameLocator('.ui-window iframe').locator('#okButton').click();
  await page.getByText('Progress Bar 2').waitFor();
  const width = page.frameLocator('#winVP iframe').locator('[name=bWidth]');
  await width.fill('300');
  await width.press('Tab');
  await expect.poll(() => designer.locator('#PGB2').evaluate(({ offsetWidth }: HTMLElement) => offsetWidth)).toBe(300);
  await journey.screenshot('designerElements');

  for (const component of ['100_1', '140_1', '170_1', '176_1']) {
    await page.waitForFunction('frames.mainFrame.bLoading'); // no menu opens before
    // Another value is chosen first, so a command that went to the chosen component instead of the
    // focused one would show up as 115_2.
    await designer.locator('[id="115_2"]').click();
    await designer.locator(`#${elementOf(component)}`).press('ContextMenu');
    await designer.getByRole('menuitem', { name: 'Blocked' }).click();
    await lastCommand().toBe(`SETBLOCKED ${component}`);
  }
  await page.waitForFunction('frames.mainFrame.bLoading'); // the page has come anew
  await designer.locator('[id="115_2"]').click();
  for (const component of ['100_1', '140_1', '170_1', '171_1', '176_1']) {
    // Enter on the element comes before Delete, and the command has to name the component whose
    // element took it. 171_1 is the chart made by the preparations.
    await designer.locator(`#${elementOf(component)}`).press('Enter');
    await page.keyboard.press('Delete');
    await lastCommand().toBe(`Delete ${component}`);
  }
  expect(journey.errors).toEqual([]);
});
