/*
 * The tests cover the tools around an analysis: the person's own buttons, comments on values,
 * pivot columns, and the windows that hand it to other programs. `frames` gives each test its view
 * of the three iframes, and `choose` walks through nested menus in the frame of the analysis,
 * whichever frame opened them. Actions that load the analysis again are followed by a wait, for
 * new text or for the frame to navigate, since a click on the old table would be lost.
 */
import type { Locator, Page } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { acceptDialog, dialogFrom, type Journey, showOwnButtons, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

const frames = (page: Page) => {
  const [analysis, toolbar, own] = ['#framebody', '#frametoolbar', '#frameeastoolbar'].map((id) =>
    page.frameLocator(id),
  );
  // This is for the type checker, which sees the mapped array's elements as possibly undefined.
  // `frameLocator` gives an object even when the page has no such frame.
  if (!analysis || !toolbar || !own) throw new Error('The analysis has no frames.');
  return { analysis, toolbar, own, heads: analysis.locator('#H0'), table: analysis.locator('#TDN0') };
};
/** One entry after the other, each in the menu that the one before has opened. */
async function choose(page: Page, ...path: (string | RegExp)[]): Promise<void> {
  const menus = frames(page).analysis.locator('.menuBody:visible');
  for (const [depth, entry] of path.entries()) {
    // The depth in the path is the place of the menu: for Indicators, Cost the first entry is
    // sought in the first visible menu and the second in the next. A menu left open by something
    // else would shift this count.
    await menus.nth(depth).getByText(entry, { exact: true }).first().click();
  }
}

/**
 * Gives the middle in coordinates of the whole page, also for elements in frames, so it can go
 * straight to `page.mouse`. An element at x 100 with a width of 40 gives 120.
 */
async function middleOf(element: Locator): Promise<[x: number, y: number]> {
  const box = await element.boundingBox();
  if (!box) throw new Error('It does not show.');
  return [box.x + box.width / 2, box.y + box.height / 2];
}

test("below the toolbar are the person's own buttons, which are dragged to columns and to other places", async () => {
  journey = await startJourney('/openfav.php?key=21');
  const { page } = journey;
  const { toolbar, own, heads, table } = frames(page);
  await table.getByText('Asturias').waitFor();
  await showOwnButtons(page);

  // Done by hand with the mouse, because the hint in `says` must be read while the button is still
  // held. The move takes five steps, so that the page gets movements on the way and not just the
  // arrival.
  const drag = async (from: Locator, to: Locator, says: string) => {
    await page.mouse.move(...(await middleOf(from)));
    await page.mouse.down();
    await page.mouse.move(...(await middleOf(to)), { steps: 5 });
    await page.getByText(says, { exact: true }).waitFor();
    await page.mouse.up();
  };
  const button = (name: string) => own.getByRole('button', { name, exact: true });
  await drag(button('Average'), heads.getByText('Units', { exact: true }), 'Function');
  await heads.getByText('(Average)').waitFor();
  // Dropped on another button and not on a column, the same gesture moves the button, and the hint
  // says so beforehand.
  await drag(button('Percentage'), button('Higher than Average'), 'Move');
  await expect.poll(() => own.locator('#EASToolbar > :last-child').getAttribute('title')).toBe('Percentage');

  await button('Dimensions').click();
  // The menu of Dimensions must be gone, or `choose` would look for Indicators in the wrong menu.
  await button('Indicators').click(); // its menu takes the place of the other one
  await journey.screenshot('analysis-own-buttons');
  await choose(page, 'Indicators', 'Cost');
  await heads.getByText('Cost', { exact: true }).waitFor();
  await own.locator('#imgUpEAS').click();
  await toolbar.getByRole('button', { name: 'Add' }).click();
  expect(journey.errors).toEqual([]);
});

test('people comment on a value of an analysis, change what they wrote, and delete it', async () => {
  journey = await startJourney('/openfav.php?key=21');
  const { page } = journey;
  const { analysis, table } = frames(page);
  const value = table.getByText('6,983', { exact: true });
  // Opens the menu of the value and goes down to Comments. Without a path it stops there, with the
  // submenu open.
  const about = async (...path: (string | RegExp)[]) => {
    await value.click();
    await choose(page, 'Advanced', 'Comments', ...path);
  };
  const write = async (text: string, ...path: (string | RegExp)[]) => {
    const dialog = await dialogFrom(page, () => about(...path));
    await dialog.getByRole('textbox').fill(text);
    // A changed comment loads the analysis again. The wait starts before the dialog is accepted,
    // and the next click on the value comes only after the new document is there.
    const answered = page.waitForEvent('framenavigated', (frame) => frame.name() === 'framebody');
    await acceptDialog(dialog);
    await answered;
  };
  const refusal = { contentType: 'text/html', body: 'Database is not available' };
  // The first attempt gets a page with an error in place of the analysis; the attempts after it
  // reach the server.
  await page.route('**/eas.php', (route) => route.fulfill(refusal), { times: 1 });
  await write('Why so low?', 'Add');
  await page.getByRole('button', { name: 'Restore' }).click();
  const again = await dialogFrom(page, () => about('Add'));
  // What was written must not be lost with the failed request: the dialog opens with it filled in.
  expect(await again.getByRole('textbox').inputValue()).toBe('Why so low?');
  await again.close();
  await write('Why so low?', 'Add');
  // The entry is found by a pattern, so it may show more than the text of the comment.
  await write('Rain in March', 'Edit', /Why/);
  const answered = page.waitForEvent('framenavigated', (frame) => frame.name() === 'framebody');
  await about('Delete', /Rain/);
  await answered;
  await about();
  // The last visible menu is the innermost one. With no comment left, it has nothing to edit or
  // print.
  expect(await analysis.locator('.menuBody:visible').last().innerText()).not.toMatch(/Edit|Print/);
  expect(journey.errors).toEqual([]);
});

test('members and periods make columns of an analysis', async () => {
  journey = await startJourney('/openfav.php?key=21');
  const { page } = journey;
  const { toolbar, heads, table } = frames(page);
  const add = async (...path: string[]) => {
    await toolbar.getByRole('button', { name: 'Add' }).click();
    await choose(page, 'Pivot attribute', ...path);
  };
  await table.getByText('Asturias').waitFor();
  await add('Customer group');
  await heads.getByText('Restaurants').waitFor();
  await journey.screenshot('analysis-pivot');
  await add('Delete Pivot Dimension');
  // Anchored at both ends, so no column of the pivot may be left over beside the four from the
  // start.
  await expect.poll(() => heads.innerText()).toMatch(/^\s*Region\s+Amount\s+Units\s+Target\s*$/);
  const dates = await dialogFrom(page, () => add('Date Pivot'));
  // Only the first month is changed. February then has to appear as a column of its own.
  await dates.locator('#first').fill('2024-01');
  await acceptDialog(dates);
  await heads.getByText('Feb 2024').waitFor();
  expect(journey.errors).toEqual([]);
});

test('an analysis goes to other programs and to colleagues in windows of their own, and there is help', async () => {
  journey = await startJourney('/openfav.php?key=21');
  const { page } = journey;
  const { toolbar, table } = frames(page);
  await table.getByText('Asturias').waitFor();
  // Runs the action, reads one field from the window it opens and closes that window, so the next
  // call starts with the analysis alone. `Promise.all` sets up the wait before `open` is called.
  // The field is a `dd` element that has the field's name as its id.
  const received = async (open: () => Promise<unknown>, field: string) => {
    const [opened] = await Promise.all([page.waitForEvent('popup'), open()]);
    const text = await opened.locator(`dd#${field}`).textContent();
    await opened.close();
    return text;
  };
  expect(await received(() => toolbar.locator('#botPPT').click(), 'ppt')).toBe('1');
  expect(await received(() => toolbar.locator('#botPDFImg').click(), 'pdf_fmt')).toBe('img');
  expect(await received(() => toolbar.locator('#botanalisiscolaborativo').click(), 'EASMD')).toMatch(/^2,3,/);
  expect(await received(() => toolbar.locator('#botharlune').click(), 'type')).toBe('ANF');
  // Help opens a menu first, so the window only comes with the choice made inside `received`.
  await toolbar.locator('#botHelp').click();
  expect(await received(() => choose(page, 'Charts'), 'linkv')).toBe('charts');
  expect(journey.errors).toEqual([]);
});
