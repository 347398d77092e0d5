/*
 * Drives the main page in a real browser, where the header, menu and explorer belong to the outer
 * page and the dashboard lives in the frame #mainFrame. A test starts its own journey, acts on the
 * outer page or the frame, and waits for what then shows. Expressions given to evaluate as strings
 * run in the outer page, where mainFrame is the frame's window, so they can read and mark it. The
 * journey is kept in one variable, from which it is closed after the test.
 */
import { afterEach, expect, test } from 'vitest';
import { region } from '../sample/business/cube';
import { desktop, type Journey, phone, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

// The first value goes into the test's title and the names of its screenshots, the second is the
// screen that the journey opens with.
test.each([
  ['desktop', desktop],
  ['phone', phone],
])('the explorer comes and goes, and a link leads to another dashboard with its filter (%s)', async (name, screen) => {
  journey = await startJourney('/', screen);
  const { page } = journey;
  const dashboard = page.frameLocator('#mainFrame');
  const member = dashboard.locator('#BTTD1').getByText('Madrid');
  await member.waitFor();
  // A mark on the frame's window. Loading a document gives the frame a new window without it, so
  // the mark tells later whether the dashboard stayed.
  await page.evaluate('mainFrame.isSame = true');
  // If something stuck out at the side, scrollWidth would be more than the viewport's width. The
  // second number shows that the frame fills the page.
  const widths = () => page.evaluate('[document.documentElement.scrollWidth, mainFrame.innerWidth]');
  expect(await widths()).toEqual([screen.viewport?.width, screen.viewport?.width]);
  await journey.screenshot(`main-${name}`);

  const menu = page.locator('#menucollapse');
  const explorer = page.locator('#treeFrame');
  await menu.click();
  await explorer.waitFor({ state: 'visible' });
  await journey.screenshot(`main-explorer-${name}`);
  await menu.click();
  await explorer.waitFor({ state: 'hidden' });
  // The listener is there before refreshTree() runs, within the same evaluation, so that the load
  // can't happen unnoticed. The explorer is hidden at this time, and has to work when it is opened
  // next.
  await page.evaluate(`new Promise((done) => {
    document.getElementById('treeFrame').addEventListener('load', () => done(), { once: true });
    refreshTree();
  })`);
  await menu.click();
  await page.frameLocator('#treeFrame').getByRole('button', { name: 'Dashboards' }).waitFor();
  await menu.click();
  expect(await page.evaluate('mainFrame.isSame'), 'the dashboard did not load again').toBe(true);

  await member.click();
  await dashboard.getByRole('heading', { name: 'Product detail' }).waitFor();
  // A function, since the field is looked up anew in whichever dashboard the frame holds at the
  // call.
  const filter = () => dashboard.locator(`#paramDim_3_${region.key}`).inputValue();
  expect(await filter()).toBe('[Region].[RegionKey].[13]');
  // The mark is set again because the link has brought a new window.
  await page.evaluate('mainFrame.isSame = true; mainFrame.location.reload()'); // as the server's pages may do
  // Both parts are needed: bLoading alone could still be that of the old document, and the mark
  // alone is gone before the new one has started.
  await page.waitForFunction('!mainFrame.isSame && mainFrame.bLoading');
  expect(await filter()).toBe('[Region].[RegionKey].[13]');
  await dashboard.locator('#BTTD1').getByText('Cold brew').waitFor();
  await journey.screenshot(`main-link-${name}`);
  await dashboard.locator('#TXT1').getByText('Key figures').click();
  await dashboard.getByRole('heading', { name: 'Key figures' }).waitFor();
  expect(await filter(), 'the region is taken along').toBe('[Region].[RegionKey].[13]');
});

test('on a phone, Back leads to the row that was tapped', async () => {
  journey = await startJourney('/', phone);
  const { page } = journey;
  const dashboard = page.frameLocator('#mainFrame');
  const row = dashboard.locator('#BTTD2').getByText('Rooibos');
  await row.waitFor();
  // The row is tapped only once the list of what is still loading is empty, so nothing that comes
  // late can change the page between the tap and the way back.
  await expect.poll(() => dashboard.locator('#div_loading_comps li').count()).toBe(0);
  await row.tap();
  await dashboard.getByRole('heading', { name: 'Product detail' }).waitFor();
  await page.evaluate('history.back()');
  await dashboard.getByRole('heading', { name: 'Sales overview' }).waitFor();
  // The row's place as a share of the frame's height: 600 pixels down in a frame of 800 gives
  // 0.75. From 1 on, the row would begin below the visible part, as it may after a return to the
  // top of the page.
  const top = () => row.evaluate((name) => name.getBoundingClientRect().top / innerHeight);
  await expect.poll(top).toBeLessThan(1);
});

test('on a phone, a tap beside the explorer closes it and presses nothing else', async () => {
  journey = await startJourney('/', phone);
  const { page } = journey;
  const dashboard = page.frameLocator('#mainFrame');
  await dashboard.locator('#BTTD1').getByText('Madrid').waitFor();
  await page.locator('#menucollapse').tap();
  const explorer = page.locator('#treeFrame');
  await explorer.waitFor({ state: 'visible' });
  const search = dashboard.frameLocator('#DIM1').locator('#myfilter');
  // The place is measured while the explorer is open. It counts from the corner of the outer
  // viewport, although the field is two frames deep, and that is what the touchscreen expects.
  const { x = 0, y = 0 } = (await search.boundingBox()) ?? {};
  // One point serves for both taps: the first may only close the explorer, the second has to reach
  // the field and open its list.
  const tap = () => page.touchscreen.tap(x + 15, y + 20);
  await tap();
  await explorer.waitFor({ state: 'hidden' });
  expect(await dashboard.locator('#LikeDataDiv1').isVisible()).toBe(false);
  await page.evaluate('showLayouts()'); // the closed explorer has no width then
  await tap();
  await dashboard.locator('#LikeDataDiv1').waitFor();
});

test('on a phone, a swipe or a wheel beside the explorer closes it, and the next one scrolls', async () => {
  journey = await startJourney('/', phone);
  const { page } = journey;
  await page.frameLocator('#mainFrame').locator('#BTTD1').getByText('Madrid').waitFor();
  // Playwright's touchscreen can only tap, so the moves of a finger are sent through Chromium's
  // own protocol.
  const browser = await page.context().newCDPSession(page);
  // The finger goes up from 500 to 200 in several moves, which scrolls the page down, the same way
  // as the wheel does. The end of a touch has no points left.
  const swipe = async (x: number) => {
    await browser.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x, y: 500 }] });
    for (const y of [450, 400, 300, 200])
      await browser.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [{ x, y }] });
    await browser.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  };
  const wheel = async (x: number) => {
    await page.mouse.move(x, 500);
    await page.mouse.wheel(0, 300);
  };
  const explorer = page.locator('#treeFrame');
  // At 100 the pointer is on the explorer, which has to stay open; at 350 it is beside it.
  for (const scroll of [wheel, swipe]) {
    await page.locator('#menucollapse').tap();
    await explorer.waitFor({ state: 'visible' });
    await scroll(100);
    expect(await explorer.isVisible()).toBe(true);
    await scroll(350);
    await explorer.waitFor({ state: 'hidden' });
    // Read anew in each round, since the page is already scrolled down when the swipe has its
    // turn. Only what the second scroll adds to it counts.
    const top = await page.evaluate('mainFrame.scrollY');
    await scroll(350);
    await expect.poll(() => page.evaluate('mainFrame.scrollY')).toBeGreaterThan(Number(top));
  }
});

test('a dashboard is as wide as the phone, whatever that measures, and once it is turned', async () => {
  journey = await startJourney('/', { ...phone, viewport: { width: 360, height: 740 } });
  const { page } = journey;
  const widths = () => page.evaluate('[innerWidth, mainFrame.document.documentElement.scrollWidth]');
  await page.frameLocator('#mainFrame').locator('#BTTD1').getByText('Madrid').waitFor();
  // The page is laid out 390 wide on a screen of 360, and the dashboard must have the same width:
  // a wider one would scroll sideways, a narrower one would leave a gap.
  expect(await widths()).toEqual([390, 390]);
  await page.setViewportSize({ width: 740, height: 360 });
  await expect.poll(widths).toEqual([780, 780]); // there is room for a second column
});

// The second value is the element that comes right below the table #DTD1 in that dashboard.
test.each([
  [12, '#DTD2'],
  [30, '#DTD1_CHART'],
])('phones with older browsers, too, show what follows a table below it (dashboard %i)', async (key, follower) => {
  journey = await startJourney('/dimension.htm', phone);
  const { page, server } = journey;
  // The route has to be set before the dashboard is opened. It fetches the real answer and renames
  // the CSS function anchor(), so the browser drops those declarations as one that doesn't know
  // them would.
  await page.route('**/JOVREL_STAGE_*', async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, body: (await response.text()).replaceAll('anchor(', 'unknown(') });
  });
  await page.goto(`${server.address}/projects/demo/JOVREL_STAGE_${key}.php`);
  await page.locator('#BTTD1 td').first().waitFor();
  const table = await page.locator('#DTD1').boundingBox();
  const next = await page.locator(follower).boundingBox();
  // A table that begins at 100 and is 250 high ends at 350, so what follows may begin at 350 or
  // further down, but not over the table.
  expect(next?.y).toBeGreaterThanOrEqual((table?.y ?? 0) + (table?.height ?? 0));
});

test('the main menu changes the language and ends the sign-in', async () => {
  journey = await startJourney();
  const { page } = journey;
  const dashboard = page.frameLocator('#mainFrame');
  await dashboard.locator('#BTTD1').getByText('Madrid').waitFor();
  await dashboard.locator('#DFI_1_LB').click();
  await dashboard.locator('#DFI_1_LBL').getByText('Feb 2024').waitFor();
  // Counted after the period was changed and before the menu opens, so that only steps added by
  // the change of language would make a difference.
  const steps = await page.evaluate('history.length');
  await page.locator('#mainMenu').click();
  await dashboard.getByText('Configuration').hover();
  await dashboard.getByText('Language').hover();
  await journey.screenshot('main-menu');
  await dashboard.getByText('Español').click();
  await page.locator('header').getByText('Cliente web').waitFor();
  await dashboard.getByRole('heading', { name: 'Resumen de ventas' }).waitFor();
  // The period chosen before has to outlast the load that brings the Spanish texts.
  expect(await dashboard.locator('#DFI_1_LBL').innerText()).toBe('Feb 2024');
  expect(await page.evaluate('history.length'), 'Back leads to the dashboard before').toBe(steps);
  await page.locator('#mainMenu').click();
  await dashboard.getByText('Salir', { exact: true }).click();
  await page.getByText('Ha cerrado la sesión').waitFor();
  expect(journey.errors).toEqual([]);
});

test('the main menu leads back, and chooses the dashboard to start with', async () => {
  journey = await startJourney();
  const { page } = journey;
  const dashboard = page.frameLocator('#mainFrame');
  const shows = (title: string) => dashboard.getByRole('heading', { name: title }).waitFor();
  // The button is in the outer page, but its entries appear inside the dashboard's frame. That is
  // why the frame must have started before the menu is opened.
  const choose = async (entry: string) => {
    await page.waitForFunction('mainFrame.bLoading'); // it has started, and waits for no answer
    await page.locator('#mainMenu').click();
    await dashboard.getByText(entry, { exact: true }).click();
  };
  await dashboard.locator('#BTTD1').getByText('Madrid').click();
  await shows('Product detail');
  await choose('Go to - Previous Dashboard');
  await shows('Sales overview');
  // The second time leads forward again, because the previous dashboard is now the one that was
  // just left.
  await choose('Go to - Previous Dashboard');
  await shows('Product detail');

  await choose('Default Dashboard');
  // The wait begins before the click, or a quick answer could be missed. It is finished before the
  // start page is opened below, so the choice has been stored by then.
  const isSaved = page.waitForResponse(/update_data\.php/);
  await dashboard.getByRole('button', { name: 'Yes' }).click();
  await (await isSaved).finished();
  await choose('Refresh'); // the menu opens again
  // The address names no dashboard, so what comes up is the one that was chosen as the default.
  await page.goto(journey.server.address);
  await shows('Product detail');
  expect(journey.errors).toEqual([]);
});

test('the key for printing prints the dashboard alone, with all rows of the tables that have room below', async () => {
  journey = await startJourney();
  const { page } = journey;
  const dashboard = page.frameLocator('#mainFrame');
  const last = dashboard.locator('#BTTD2 tr').getByText('Peppermint');
  // Attached is enough here, for the row lies beyond the visible part of its table.
  await last.waitFor({ state: 'attached' });
  // Stands in for the browser's print dialog. Each call flips the attribute: the first leaves an
  // empty value, the second removes it, so a key that printed twice would show as well.
  await page.evaluate('mainFrame.print = () => mainFrame.document.body.toggleAttribute("printed")');
  // The click takes the focus to the outer page; the one on the heading below takes it into the
  // frame. The key has to work from both.
  await page.locator('#logoXylar').click();
  await page.keyboard.press('Control+p');
  expect(await dashboard.locator('body').getAttribute('printed')).toBe('');
  await dashboard.locator('h1').click();
  await page.keyboard.press('Control+p');
  expect(await dashboard.locator('body').getAttribute('printed')).toBeNull();

  const isWhole = () =>
    last.evaluate((name) => {
      // Compares the lower edges of the row and of the box around its table: a row that ends at
      // 900 in a box that ends at 700 is cut off.
      const [row, box] = [name.closest('tr'), name.closest('[id="DTD2"]')].map((each) => each?.getBoundingClientRect());
      return (row?.bottom ?? 0) <= (box?.bottom ?? 0);
    });
  expect(await isWhole()).toBe(false);
  // With print() replaced, nothing announces the printing, so the event is sent by hand and the
  // print styles are switched on after it.
  await page.evaluate('mainFrame.dispatchEvent(new Event("beforeprint"))');
  await page.emulateMedia({ media: 'print' });
  expect(await isWhole()).toBe(true);
});

test('a dashboard that is alone in its window leads to others, too, which can be loaded again', async () => {
  // There is no outer page and no #mainFrame here, so the locators start from the page itself.
  journey = await startJourney('/projects/demo/JOVREL_STAGE_17.php');
  const { page } = journey;
  await page.getByText('Sales overview').click();
  const next = page.locator('#nStage', { hasText: 'JOVREL_STAGE_12' });
  await next.waitFor({ state: 'attached' });
  await page.locator('#BTTD1').getByText('Madrid').waitFor();
  // The reload has to bring the dashboard that the link led to, and not number 17, with which the
  // window was opened.
  await page.reload();
  await next.waitFor({ state: 'attached' });
});
