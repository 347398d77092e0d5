/*
 * Makes things go wrong around the dashboards, and checks that people are told, keep what they had
 * and can go on: answers that fail, break off or stay away, hasty steps, loading again, odd names
 * and very long tables. Requests are disturbed with routes of the page or, in one test, through a
 * line between browser and server. In the main page the open dashboard lies in mainFrame and the
 * explorer in treeFrame. Several tests start with openReloading, as its dashboard is requested
 * whole for each period, whereas others change in place. Each test sets the shared journey, which
 * is closed after it.
 */
import type { Page, Route } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { customerGroup, type Member, product, region } from '../sample/business/cube';
import { type SalesRow, salesRows } from '../sample/business/sales';
import { type Journey, startJourney } from './browser';
import { startLine } from './line';

let journey: Journey;
afterEach(() => journey.close());

const UNAVAILABLE = 'The service is not available at this moment, please try again later.';
const failing = { status: 500, contentType: 'text/html', body: '<h1>Out of memory</h1>' };

/** Opens a dashboard that each change of its period loads again. */
async function openReloading(page: Page): Promise<void> {
  const dashboard = page.frameLocator('#mainFrame');
  await dashboard.locator('#BTTD1').getByText('Madrid').waitFor();
  await page.evaluate(`frames.mainFrame.Stage('JOVREL_STAGE_71.php', 0)`);
  // The table of the dashboard before also names Madrid, so without the heading the next wait
  // could be satisfied by the old one.
  await dashboard.getByRole('heading', { name: 'One table, many views' }).waitFor();
  await dashboard.locator('#BTTD1').getByText('Madrid').waitFor();
}

test('when the server fails, the person is told, and goes on once it is back', async () => {
  journey = await startJourney('/');
  const { page } = journey;
  const dashboard = page.frameLocator('#mainFrame');
  const explorer = page.frameLocator('#treeFrame');
  await openReloading(page);

  await page.route('**/JOVREL_STAGE_71.php', (route) => route.fulfill(failing));
  await dashboard.locator('#DFI_1_LB').click();
  await page.getByText(UNAVAILABLE).waitFor();
  await journey.screenshot('hard-days-dashboard');
  await page.getByRole('button', { name: 'Ok' }).click();
  expect(await page.locator('.ui-busy:visible').count()).toBe(0);
  // The step back is undone: the label says March again, and the table still has its rows.
  await dashboard.locator('#DFI_1_LBL').getByText('Mar 2024').waitFor();
  expect(await dashboard.locator('#BTTD1').getByText('Madrid').count()).toBe(1);

  await page.locator('#menucollapse').click();
  await explorer.getByRole('button', { name: 'Dashboards' }).click();
  const detail = explorer.getByRole('treeitem', { name: 'Product detail' });
  // An explorer that has loaded late shows the group of the open dashboard only.
  const sales = explorer.locator('[id^=tree_0_]').getByText('Sales', { exact: true });
  // Clicks the group only where the entry isn't visible yet.
  if (!(await detail.isVisible())) await sales.click();
  await detail.click();
  await dashboard.locator('#BTTD1').getByText('Green tea').waitFor();

  const filterButton = dashboard.frameLocator('#DIM1').locator('#mybutton[src*="dimfilter"]');
  // the list of a filter, then a change of the period
  for (const [address, click] of [
    ['**/dimension.php', () => filterButton.click()],
    ['**/JOVREL_STAGE_13_*.php', () => dashboard.locator('#DFI_1_LB').click()],
  ] as const) {
    // Tries an error with a page of text, and a 204, which is a success without any content.
    // Neither brings data, so both have to lead to the same message.
    for (const answer of [failing, { status: 204 }]) {
      await page.route(address, (route) => route.fulfill(answer));
      await click();
      await dashboard.getByText(UNAVAILABLE).waitFor();
      await dashboard.getByRole('dialog').getByRole('button', { name: 'Ok' }).click();
      // The route has to go before the next one is set, and before the last click, which shall
      // reach the server.
      await page.unroute(address);
    }
    await click();
  }
  await dashboard.getByText('Feb 2024').first().waitFor();
  // It is enough that the entry is in the document, since the list itself may be hidden.
  await dashboard.locator('#DataDiv1').getByText('Madrid').waitFor({ state: 'attached' });
  expect(journey.errors).toEqual([]);
});

test('a filter whose list fails twice, also before it has loaded again, answers the next press', async () => {
  journey = await startJourney('/projects/demo/JOVREL_STAGE_13.php');
  const { page } = journey;
  const filter = page.frameLocator('#DIM1');
  const fail = async () => {
    await filter.locator('#mybutton').click();
    await page.getByText(UNAVAILABLE).waitFor();
    await page.getByRole('dialog').getByRole('button', { name: 'Ok' }).click();
  };
  // The routes below must not touch the first loading of the filter, so that has to be over.
  await filter.locator('#mybutton[src*="dimfilter"]').waitFor();
  // Both calls of fail use up this route; the third press reaches the server.
  await page.route('**/dimension.php', (route) => route.fulfill(failing), { times: 2 });
  let late: Route | undefined; // without it the filter still loads
  // The request is neither answered nor ended here, so the frame that holds the image goes on
  // loading until the test aborts it.
  await page.route('**/late.png', (route) => {
    late = route;
  });
  // Passes the filter's real page on with an image added at its end. It applies once, so the
  // loading after that is an ordinary one.
  const loadLate = async (route: Route) => {
    const response = await route.fetch();
    await route.fulfill({ response, body: `${await response.text()}<img id="late" src="late.png" alt="">` });
  };
  await page.route('**/dimension.htm', loadLate, { times: 1 });
  await fail();
  await filter.locator('#late').waitFor({ state: 'attached' });
  // The second failure comes while the filter still waits for the image.
  await fail();
  await late?.abort();
  await filter.locator('#late').waitFor({ state: 'detached' }); // the filter has begun anew
  await filter.locator('#mybutton[src*="dimfilter"]').click();
  await page.locator('#DataDiv1').getByText('Madrid').waitFor();
  expect(journey.errors).toEqual([]);
});

test('six quick steps back end six months ago, in two updates; until then the old figures stay, marked', async () => {
  journey = await startJourney('/projects/demo/JOVREL_STAGE_13.php');
  const { page } = journey;
  const greenTea = page.locator('#BTTD1 tr', { hasText: 'Green tea' });
  await greenTea.waitFor();
  const march = await greenTea.textContent();
  const updates: (string | null)[] = [];
  // The executor of the promise runs at once and replaces this empty function, so release is set
  // before any request arrives.
  let release = () => {};
  const clicked = new Promise<void>((resolve) => (release = resolve));
  await page.route('**/JOVREL_STAGE_13_*.php', async (route) => {
    // Notes the month that each update asks for, then holds it back until the test calls release.
    updates.push(new URLSearchParams(route.request().postData() ?? '').get('paramDate_1'));
    await clicked;
    await route.continue();
  });
  for (const month of ['Feb 2024', 'Jan 2024', 'Dec 2023', 'Nov 2023', 'Oct 2023', 'Sep 2023']) {
    await page.locator('#DFI_1_LB').click();
    // The label follows each click although no answer has come yet. Waiting for it keeps the six
    // clicks apart.
    await page.locator('#DFI_1_LBL').getByText(month).waitFor();
  }
  await page.locator('#DTD1[aria-busy="true"]').waitFor();
  // While the update is held back, the row has the text of March, and the table is marked as busy.
  expect(await greenTea.textContent()).toBe(march);
  await journey.screenshot('hard-days-waiting');
  release();
  // The first click sends February at once. The other five come while that is under way, so
  // January to October are never asked for, and one update for September follows.
  await expect.poll(() => updates).toEqual(['2024-02-01', '2023-09-01']);
  await page.locator('#DTD1:not([aria-busy])').waitFor();
  await page.locator('#DFI_1_LBL').getByText('Sep 2023').waitFor();
  expect(await greenTea.textContent()).not.toBe(march);
  expect(journey.errors).toEqual([]);
});

test('a filter says again what the figures show, when people stay with typed values and when its request is lost', async () => {
  journey = await startJourney('/projects/demo/JOVREL_STAGE_65.php');
  const { page } = journey;
  const typed = page.locator('[name=TD1_inputValue]').first();
  const filter = page.frameLocator('#DIM1');
  const cocoa = page.locator('#DataDiv1').getByText('Cocoa', { exact: true });
  const choose = async () => {
    await filter.locator('#mybutton').click();
    await cocoa.click();
    await page.locator('#DIMOk1').click();
  };
  // Gathers whatever tells the state of the filter: its label, the field that is sent, the ticked
  // boxes, and how many parts are marked as failed or busy. They have to agree after each way out.
  const chosen = async () => [
    (await filter.locator('#myfont, #myselect').textContent())?.trim(),
    await page.locator(`#paramDim_3_${product.key}`).inputValue(),
    await page.locator('#DataDiv1 input:checked').evaluateAll((ticked) => ticked.map(({ id }) => id)),
    await page.locator('[data-failed], [aria-busy=true]').count(),
  ];
  await typed.fill('777');
  await choose();
  // The typed 777 raises the question. Cancel stays with it, so the filter has to go back to All,
  // too.
  await page.getByRole('dialog').getByRole('button', { name: 'Cancel' }).click();
  expect(await chosen()).toEqual(['All - Product', 'XWSREMOVE', ['DataAll1'], 0]);
  expect(await typed.inputValue()).toBe('777');

  // Loses one request. This time No gives up the typed value, so the update is sent, breaks off
  // and is reported.
  await page.route('**/JOVREL_STAGE_65_*.php', (route) => route.abort('connectionreset'), { times: 1 });
  await choose();
  await page.getByRole('dialog').getByRole('button', { name: 'No', exact: true }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Ok' }).click();
  expect(await chosen()).toEqual(['All - Product', 'XWSREMOVE', ['DataAll1'], 0]);
  // The lost request must not leave anything behind that keeps the same choice from working now.
  await choose();
  await expect.poll(async () => (await chosen())[0]).toBe('Cocoa');
  expect(journey.errors).toEqual([]);
});

test('when data do not come, charts and calculated figures say so like all others, and filters are asked for again', async () => {
  // Begins on a blank page, so that the routes are set before the dashboard asks for anything.
  journey = await startJourney('/blank');
  const { page, server } = journey;
  await page.route('**/data.php', (route) => route.abort('connectionreset'));
  // One filter gets no answer at all, neither a page nor an error. That all three have their
  // button in the end shows that it was asked for again.
  await page.route('**/dimension.htm', () => {}, { times: 1 });
  await page.goto(`${server.address}/projects/demo/JOVREL_STAGE_12.php`);
  // Matches figures, tables and charts that are still empty and neither marked as failed nor
  // inside something that is. None may be left.
  const waiting = ':is(.value :is(span, td), [id^="DTD"]):empty:not([data-failed], [data-failed] *)';
  await expect.poll(() => page.locator(waiting).count()).toBe(0);
  // The set drops repeated texts, so the list has one entry only if all failed parts say the same.
  expect(
    await page
      .locator('[data-failed]')
      .evaluateAll((all) => [...new Set(all.map((one) => (one as HTMLElement).dataset.failed))]),
  ).toEqual([UNAVAILABLE]);
  await journey.screenshot('hard-days-no-data');
  for (const filter of ['#DIM1', '#DIM2', '#DIM3']) await page.frameLocator(filter).locator('#mybutton').waitFor();
});

test('until the next dashboard has come whole the open one stays, as it is', async () => {
  const line = await startLine();
  journey = await startJourney('/blank');
  const { page } = journey;
  const dashboard = page.frameLocator('#mainFrame');
  const table = dashboard.locator('#BTTD1');
  const tell = async () => {
    await page.getByText(UNAVAILABLE).waitFor();
    await page.getByRole('button', { name: 'Ok' }).click();
  };
  try {
    // The settings have to be made before the address of the line is opened, as they concern the
    // very first dashboard.
    Object.assign(line.trouble, { breaksOff: /STAGE_12\.php/, breaksLeft: 1 }); // the very first one is asked for again
    await page.goto(line.address);
    await openReloading(page);

    // Two breaks for two messages: one when the period loads the open dashboard again, one on the
    // way to another dashboard.
    line.trouble.breaksLeft = 2;
    line.trouble.breaksOff = /STAGE_71\.php|checkstage/;
    await dashboard.locator('#DFI_1_LB').click();
    await tell();
    await page.evaluate(`mainFrame.Stage('JOVREL_STAGE_13.php')`);
    await tell();
    // After both failures the month and the table are still those from before.
    await dashboard.locator('#DFI_1_LBL').getByText('Mar 2024').waitFor();
    await table.getByText('Madrid').waitFor();

    // Nobody answers; people go on to another one.
    line.trouble.isSilent = true;
    await dashboard.locator('#DFI_1_LB').click();
    // While nobody answers, the old table stays readable and is marked as busy.
    await dashboard.locator('#DTD1[aria-busy="true"]').getByText('Madrid').waitFor();
    await journey.screenshot('hard-days-silent');
    line.trouble.isSilent = false;
    line.trouble.breaksLeft = 1;
    // People press again although the silent request has no answer. This one breaks off, and after
    // the message the month is March and the mark is gone.
    await dashboard.locator('#DFI_1_LB').click();
    await tell();
    await dashboard.locator('#DFI_1_LBL').getByText('Mar 2024').waitFor();
    await dashboard.locator('#DTD1:not([aria-busy])').waitFor();

    line.trouble.isSilent = true;
    await dashboard.locator('#DFI_1_LB').click();
    await dashboard.locator('#DTD1[aria-busy="true"]').waitFor();
    line.trouble.isSilent = false;
    // Goes on to another dashboard while the period is still waited for. The request that was
    // given up must not raise a message later, which the count below checks.
    await page.evaluate(`mainFrame.Stage('JOVREL_STAGE_13.php')`);
    await table.getByText('Green tea').waitFor();
    expect(await page.getByText(UNAVAILABLE).count()).toBe(0);
    expect(journey.errors).toEqual([]);
  } finally {
    await line.close();
  }
});

test('Back and Forward lead through the dashboards that were seen, each with its period', async () => {
  journey = await startJourney('/');
  const { page } = journey;
  const dashboard = page.frameLocator('#mainFrame');
  // A dashboard counts as shown once its heading, its month and a table that isn't busy are there.
  // The month is looked for in the parent of the button, not in the whole dashboard.
  const shows = async (name: string, month: string) => {
    await dashboard.getByRole('heading', { name }).waitFor();
    await dashboard.locator(':has(> #DFI_1_LB)').getByText(month).waitFor();
    await dashboard.locator('#DTD1:not([aria-busy]) #BTTD1 tr').first().waitFor();
  };
  page.on('response', (response) => {
    if (response.status() >= 400) journey.errors.push(response.url()); // the browser itself has asked for a page
  });
  await openReloading(page);
  // This dashboard loads anew for each month, so each month becomes a step of its own in the
  // history.
  for (const month of ['Feb 2024', 'Jan 2024']) {
    await dashboard.locator('#DFI_1_LB').click();
    await shows('One table, many views', month);
  }
  await page.evaluate(`mainFrame.Stage('JOVREL_STAGE_13.php')`);
  await shows('Product detail', 'Jan 2024');
  await dashboard.locator('#DFI_1_LB').click(); // which changes it in place
  await shows('Product detail', 'Dec 2023');
  await page.evaluate(`mainFrame.Stage('JOVREL_STAGE_71.php')`);
  // The period goes along from one dashboard to the next: December was chosen in the other one.
  await shows('One table, many views', 'Dec 2023');
  // The steps so far are the first dashboard, then the views of March, February and January, the
  // product detail, and the views of December. Product detail comes back with December, not
  // January, since its period changed in place.
  for (const [step, name, month] of [
    ['back', 'Product detail', 'Dec 2023'],
    ['back', 'One table, many views', 'Jan 2024'],
    ['back', 'One table, many views', 'Feb 2024'],
    ['forward', 'One table, many views', 'Jan 2024'],
  ] as const) {
    await page.evaluate(`history.${step}()`);
    await shows(name, month);
  }
  // A main page that is loaded again shows what people had before them, and what they change on the way is seen again.
  const go = (step: string) => page.evaluate(`history.${step}()`);
  await page.reload();
  await shows('One table, many views', 'Jan 2024');
  await go('forward');
  await shows('Product detail', 'Dec 2023');
  await dashboard.locator('#DFI_1_LB').click();
  // Changed after going forward, and kept when the main page loads again.
  await shows('Product detail', 'Nov 2023');
  await page.reload();
  await shows('Product detail', 'Nov 2023');
  await page.route('**/JOVREL_STAGE_71.php', () => {}, { times: 1 }); // people don't wait for it
  // Waits until the request is out, so that the page is loaded again in the midst of the step
  // back. The waiting starts together with the step, or the request could be missed.
  await Promise.all([page.waitForRequest('**/JOVREL_STAGE_71.php'), go('back')]);
  await page.reload();
  // The step back counts although its dashboard never arrived, so January is shown and not the
  // product detail.
  await shows('One table, many views', 'Jan 2024');
  await go('forward');
  await shows('Product detail', 'Nov 2023');
  // The explorer has to mark the dashboard that the history led to.
  expect(await page.frameLocator('#treeFrame').locator('[aria-selected="true"]').innerText()).toContain(
    'Product detail',
  );
  expect(journey.errors).toEqual([]);
});

test('where the open dashboard no longer comes, a main page that is loaded again shows the first one', async () => {
  journey = await startJourney('/');
  const { page } = journey;
  const gone = { contentType: 'text/html', body: '<!DOCTYPE html><h1>This dashboard was deleted</h1>' };
  // One answer is an error, the other a page that comes with status 200 but is no dashboard. Both
  // must lead to the first dashboard.
  for (const answer of [failing, gone]) {
    await openReloading(page);
    await page.waitForFunction('mainFrame.bLoading');
    await page.route('**/JOVREL_STAGE_71.php', (route) => route.fulfill(answer));
    await page.reload();
    await page.frameLocator('#mainFrame').getByRole('heading', { name: 'Sales overview' }).waitFor();
    // Without the route the next loading works again, from which the second round sets out.
    await page.unroute('**/JOVREL_STAGE_71.php');
    await page.reload();
  }
  expect(journey.errors).toEqual([]);
});

test('Back leads to the dashboard that was seen, also past one that people left while it still loaded', async () => {
  journey = await startJourney('/');
  const { page } = journey;
  const dashboard = page.frameLocator('#mainFrame');
  await dashboard.locator('#BTTD1').getByText('Madrid').waitFor();
  await page.route('**/toolbar_imprimir.png', () => {}, { times: 1 }); // without it the next one still loads
  await page.evaluate(`Stage('JOVREL_STAGE_13.php')`);
  await dashboard.getByRole('heading', { name: 'Product detail' }).waitFor();
  // Leaves the product detail before it has finished loading, so it doesn't become a step: a
  // single Back leads past it to the first dashboard.
  await page.evaluate(`Stage('JOVREL_STAGE_71.php')`);
  await dashboard.locator('#BTTD1').getByText('Madrid').waitFor();
  await page.evaluate('history.back()');
  await dashboard.getByRole('heading', { name: 'Sales overview' }).waitFor();
  expect(journey.errors).toEqual([]);
});

test('whoever signs in after somebody else finds their own first dashboard on the way back', async () => {
  journey = await startJourney('/');
  const { page, server } = journey;
  const dashboard = page.frameLocator('#mainFrame');
  const shows = (name: string) => dashboard.getByRole('heading', { name }).waitFor();
  await openReloading(page);
  await page.evaluate(`mainFrame.Stage('JOVREL_STAGE_13.php')`);
  await shows('Product detail');
  await page.waitForFunction('mainFrame.bLoading');
  await page.goto(`${server.address}/logout.php`);
  // From here on the server takes the requests for those of another person.
  await page.context().addCookies([{ name: 'person', value: '8', url: server.address }]);
  await page.goto(`${server.address}/main.php`);
  await shows('Sales overview');
  // One step back from the new main page would be the page for signing out, so the first jump goes
  // two, to what the person before had open, and the second goes one further.
  for (const steps of [-2, -1]) {
    await page.evaluate(`mainFrame.isLeft = true; history.go(${steps})`);
    // The mark was set on the old window. Waiting until it is gone keeps the old dashboard, which
    // has the same heading, from passing for the new one.
    await page.waitForFunction('window.mainFrame?.bLoading && !mainFrame.isLeft');
    await shows('Sales overview');
  }
  expect(journey.errors).toEqual([]);
});

test('names that look like markup or script are shown as they are', async () => {
  // The first would turn bold or end an attribute if put into markup as it is; the second would
  // close a string in a script and call alert.
  const names = [`<b>"O'Hara & Co"</b>`, `'); alert(1); ('`];
  // The names are changed before the journey starts, so that its server gives them out from the
  // first request.
  Object.assign(region.members[0] ?? {}, { name: names[0] });
  Object.assign(product.members[0] ?? {}, { name: names[1] });
  journey = await startJourney('/projects/demo/JOVREL_STAGE_13.php');
  const { page } = journey;
  // If the script in the name ran, its alert would arrive here and count as an error.
  page.on('dialog', (dialog) => journey.errors.push(dialog.message()));
  await page
    .locator('#BTTD1')
    .getByText(names[1] ?? '')
    .waitFor();
  await page.frameLocator('#DIM1').locator('#mybutton').click();
  await page
    .locator('#DataDiv1')
    .getByText(names[0] ?? '')
    .click();
  await page.locator('#DIMOk1').click();
  await page
    .frameLocator('#DIM1')
    .getByText(names[0] ?? '')
    .waitFor();
  await journey.screenshot('hard-days-names');
  // The same name also has to survive on another page, which shows it in a frame of its own.
  await page.goto(`${journey.server.address}/openfav.php?key=21`);
  await page
    .frameLocator('#framebody')
    .locator('#TDN0')
    .getByText(names[0] ?? '')
    .waitFor();
  expect(journey.errors).toEqual([]);
});

test("figures and charts bear what the server's own scripts define", async () => {
  // Starts with an image, so that the route is there before the first dashboard is requested.
  journey = await startJourney('/images/googlemaps.jpg');
  const { page, server } = journey;
  // Replaces two built-in functions by empty ones and gives every object an extra property, which
  // also turns up in for-in loops. The script runs before what stands in the body.
  const own = '<script>function Map() {} function Promise() {} Object.prototype.added = () => {};</script></head>';
  await page.route('**/JOVREL_STAGE_12.php', async (route) => {
    const response = await route.fetch();
    // The first end of the head is replaced by the script and that same tag, so the rest of the
    // page is unchanged.
    await route.fulfill({ response, body: (await response.text()).replace('</head>', own) });
  });
  await page.goto(`${server.address}/projects/demo/JOVREL_STAGE_12.php`);
  await page.locator('#BTTD1').getByText('Madrid').waitFor();
  await page.locator('svg').getByText('Apr').first().waitFor();
  expect(journey.errors).toEqual([]);
});

test('of more than sixty thousand sales a table shows the first 50,000, wherever it is scrolled, and then those of another month', async () => {
  // The keys run from 101 to 700. To pass sixty thousand sales with 600 products, regions times
  // customer groups must be more than 100.
  const products = Array.from({ length: 600 }, (_, index) => ({ key: 101 + index, name: `Product ${index}` }));
  (product.members as Member[]).push(...products);
  // One sale for each combination, all in the same month, and all before the server starts. The
  // step to the month before therefore leaves a short table.
  for (const { key: where } of region.members)
    for (const { key: what } of products)
      for (const { key: who } of customerGroup.members)
        (salesRows as SalesRow[]).push({
          month: 26,
          members: [where, what, who],
          amount: what,
          units: who,
          cost: where,
          target: 0,
        });
  journey = await startJourney('/projects/demo/JOVREL_STAGE_19.php');
  const { page } = journey;
  await page.locator('#BTTD1 tr').first().waitFor();
  await page.getByTitle('These are the first 50,000.').waitFor();
  // Half the height has to lead to about row 25,000, the full height to about row 50,000.
  for (const [part, row] of [
    [0.5, 25_000],
    [1, 50_000],
  ] as const) {
    await page.evaluate(`DivScrollHTD1.scrollTop = DivScrollHTD1.scrollHeight * ${part}`);
    // Finds the row at a fixed point of the window and rounds its number to hundreds, as that
    // point isn't exactly at the middle or the end: 24,980 becomes 25,000. The text of the cell is
    // compared with the table's own data, parsed first because they are markup.
    const seen = () =>
      page.evaluate(`(() => {
        const number = Number(document.elementFromPoint(400, 600).closest('tr').getAttribute('trNoF'));
        const { Text } = oEASJovrelTable.TD1.Table.cells[number].Col[0];
        const seen = document.elementFromPoint(60, 600).closest('td').textContent;
        return [Math.round(number / 100) * 100, seen === new DOMParser().parseFromString(Text, 'text/html').body.textContent];
      })()`);
    await expect.poll(seen).toEqual([row, true]);
  }
  await journey.screenshot('hard-days-long-table');
  await page.locator('#DFI_1_LB').click();
  await page.getByText('Feb 2024').first().waitFor();
  // The limit lies far below 50,000, so rows of the long table that stayed behind would be
  // noticed.
  await expect.poll(() => page.locator('#BTTD1 tr').count()).toBeLessThan(3000);
  expect(journey.errors).toEqual([]);
});
