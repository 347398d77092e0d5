import { afterEach, expect, test } from 'vitest';
import { type Journey, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

const page = (body: string) => ({ contentType: 'text/html', body: `<!DOCTYPE html><html><body>${body}</body></html>` });

const SIGNED_OUT = 'User Session Time Out';
const UNAVAILABLE = 'The service is not available at this moment';
const script = (code: string) => `<script>${code}</script>`;
const strange = [
  [{ status: 302, headers: { location: '/main.php' } }, SIGNED_OUT],
  [page(`<form>E-mail <input type="email"></form>${script('')}`), SIGNED_OUT],
  [page(`<h1>Back at noon</h1>${script('')}`), 'Back at noon'],
  [
    page(`Your session has ended <button onclick="go()">OK</button>${script('go = () => top.location = "/"')}`),
    'Your session has ended',
  ],
  [{ contentType: 'text/html', body: '' }, UNAVAILABLE],
  [{ contentType: 'text/html', body: '<script>parent.UpdateValue("period' }, UNAVAILABLE],
] as const;
const right = [
  script('var objUpd = parent'),
  script('parent.ap_showWaitMessage("waitDiv", 0)'),
  script('parent.document.title = "Sales"'),
  `Done ${script('const stage = parent; setTimeout(() => stage.UpdateValue("", ""), 300)')}`,
];

test('whatever a dashboard asks for, a strange answer is told, and the barest right one is taken', async () => {
  journey = await startJourney('/projects/demo/JOVREL_STAGE_13.php');
  const dashboard = journey.page;
  await dashboard.locator('#BTTD1').getByText('Green tea').waitFor();
  await expect.poll(() => dashboard.locator('#div_loading_comps li').count()).toBe(0);
  const message = dashboard.getByRole('dialog');
  const month = dashboard.locator('#DFI_1_LBL');

  for (const [address, ask] of [
    ['JOVREL_STAGE_13_*.php', `document.getElementById('DFI_1_LB').click()`],
    ['eassolo.php', `TDOption = 'TD1Option'; TDValue = 'TD1Value'; EASParams('ColTitle', '4,Sales')`],
    ['eas_comm.php', `saveRDI('MAP1', 'EditRDI', '{}')`],
    ['save_esc.php', `Save_Delete_Esc('Save,TD1_13')`],
    ['dash_copy.php', `CopyDash(3, '', '')`],
  ] as const) {
    const shown = await month.innerText();
    for (const [answer, told] of strange) {
      await dashboard.route(`**/${address}`, (route) => route.fulfill(answer), { times: 1 });
      await dashboard.evaluate(ask);
      await message.getByText(told).waitFor();
      await message.getByRole('button').click();
      expect(await month.innerText(), address).toBe(shown);
    }
    for (const body of right) {
      await dashboard.route(`**/${address}`, (route) => route.fulfill(page(body)), { times: 1 });
      await dashboard.evaluate(ask);
      await dashboard.locator('#waitDiv').waitFor({ state: 'hidden' });
      expect(await message.count(), `${address} ${body}`).toBe(0);
    }
  }
});

/** Copies its figures to the page around it once they are there. */
const COPYING = script(`
  objUpd = parent;
  const copy = () => {
    if (document.querySelector('#div_loading_comps li') || !bLoading) return void setTimeout(copy, 100);
    for (const id of ['CELL1', 'CELL2', 'DFI_1_LBL']) objUpd.UpdateHtml(id, document.getElementById(id).innerHTML);
    objUpd.hidePogressPage();
  };
  setTimeout(copy, 100);`);

test('a dashboard that is made again as the answer keeps the old figures marked until it has its own', async () => {
  journey = await startJourney('/projects/demo/JOVREL_STAGE_12.php');
  const dashboard = journey.page;
  const sales = dashboard.locator('#CELL1');
  await sales.getByText('€').waitFor();
  await dashboard.route('**/JOVREL_STAGE_12_*.php', async (route) => {
    const answer = await route.fetch({
      url: route
        .request()
        .url()
        .replace(/_paramDate_1/, ''),
    });
    await route.fulfill({ response: answer, body: (await answer.text()).replace('</body>', `${COPYING}</body>`) });
  });
  await dashboard.route('**/data.php', async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 1500));
    await route.continue();
  });
  const wait = dashboard.locator('#waitDiv');
  for (const month of ['Feb 2024', 'Jan 2024']) {
    const before = await sales.innerText();
    await dashboard.locator('#DFI_1_LB').click();
    await wait.waitFor();
    await wait.waitFor({ state: 'hidden' });
    expect(await sales.innerText(), month).not.toBe(before);
    expect(await dashboard.locator('#DFI_1_LBL').innerText()).toBe(month);
  }
});
