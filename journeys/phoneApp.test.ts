import { createServer, type Server } from 'node:http';
import { afterAll, afterEach, beforeAll, expect, test } from 'vitest';
import { startSampleServer } from '../sample/server/server';
import { type AppJourney, originOf, phone, signIn, startApp, stop } from './browser';

/** What a server prepares for the app: the main page, two dashboards in its frame, and the list of these files. */
const files: Record<string, string> = {
  'images/transparent.gif': '',
  'xylar_version.php': '9.30',
  'xylar/genvi/dashboardsSumbraService.php': `buildUserRepositoriesList({"repositoriesList": [{"url": ["SERVER/check.php"],
    "repositoriesNames": ["demo"], "cla_usuario": [7], "canLogin": [0]}]});`,
  'check.php': `fillXWfileListSackCallback({"error": false, "fileList": ["appcache_xylarmain_demo_7.html"],
    "frames": ["tree.php?a=1"], "framesCallbacks": ["fnStageTreeCallBack"]});`,
  'tree.php': `fnStageTreeCallBack({"fileList": ["projects/demo/appcache_12_7.html"]});`,
  'appcache_xylarmain_demo_7.html': `<!doctype html><html><head><title>Main page</title>
    <script>Stage = () => {};</script></head><body>
    <iframe id="mainFrame" name="mainFrame" src="projects/demo/appcache_12_7.html"></iframe>
    <a href="app://summonXWstage?JOVREL_STAGE_5.php">Costs</a></body></html>`,
  'projects/demo/appcache_12_7.html': `<h1>Sales</h1><p></p><form id="ScenForm"></form><script>
    const app = parent.parent;
    app.currentDimsFilters = '|GDIMS:1_2|-99|0|';
    app.switchToXWFrame({ bIsWDScs: 1, bOffline: 0 });
    document.querySelector('p').textContent = app.checkServerConnection().is_online ? 'online' : 'offline';
    </script>`,
  'checkappstage.php': '{"bFound": true}',
  'projects/demo/JOVREL_STAGE_5.php': `<script>
    appDashboardsBackfireSignal = () => 'z';
    appDashboardsFileList = () => ['projects/demo/appcache_5_7.html'];
    </script>`,
  'projects/demo/appcache_5_7.html': '<h1>Costs</h1><form id="ScenForm"></form>',
  'preparing.html': '<script src="/tree.js"></script>',
  'tree.js': 'window.isReady = true',
};

let business: Server;
let journey: AppJourney;

beforeAll(async () => {
  business = createServer(({ url = '' }, answer) => {
    const name = new URL(url, 'http://x').pathname.slice(1);
    const content = files[name]?.replace('SERVER', originOf(business));
    const type = name.endsWith('.gif')
      ? 'image/gif'
      : name.endsWith('.html') || name.includes('STAGE_5')
        ? 'text/html'
        : 'text/javascript';
    answer.writeHead(content === undefined ? 404 : 200, { 'Content-Type': type }).end(content);
  });
  await new Promise<void>((ready) => business.listen(0, '127.0.0.1', ready));
});
afterEach(() => journey.close());
afterAll(() => stop(business));

test('the app keeps its dashboards on the device', async () => {
  journey = await startApp(originOf(business));
  const { app, dashboard } = journey;
  const mainPage = app.frameLocator('#XWFrame');
  await signIn(app);
  await dashboard().getByText('online').waitFor();
  expect(await app.evaluate('currentDimsFilters')).toBe('|GDIMS:1_2|-99|0|');

  // a page asks the app for a dashboard; the back step is the app's and moves no frame
  await mainPage.getByText('Costs').click();
  await dashboard().getByRole('heading', { name: 'Costs' }).waitFor();
  await app.evaluate('history.back()');
  await app.getByText('Are you sure you want to exit ?').waitFor();
  await app.getByRole('button', { name: 'No' }).click();
  await dashboard().getByRole('heading', { name: 'Costs' }).waitFor();

  // the app may script its server's pages, and reaches no other server
  const server = `/web/http/${new URL(originOf(business)).host}`;
  await app.evaluate(`XWbackFire.location.replace('${server}/preparing.html')`);
  await app.waitForFunction('XWbackFire.isReady');
  await app.evaluate(`XWbackFire.location.replace('/web/http/127.0.0.1:1/')`);
  await app.frameLocator('#XWbackFire').getByText('The app may not reach this server.').waitFor({ state: 'attached' });

  // without its server, then without any network, it starts from what it has
  for (const cut of [() => stop(business), journey.cutOff]) {
    cut();
    await app.reload();
    await dashboard().getByText('offline').waitFor();
  }
});

test('the sample dashboards open on the phone, with and without their server', async () => {
  const sample = await startSampleServer({ port: 0 });
  journey = await startApp(sample.address);
  const { app, dashboard } = journey;
  await signIn(app);
  await dashboard().locator('#CELL2').getByText('42,398').waitFor();
  expect(await app.evaluate('XWFrame.mainFrame.zoomratio'), 'it is made for phones').toBe(1);
  await dashboard().getByText('Product detail').click();
  await dashboard().getByRole('heading', { name: 'Product detail' }).waitFor();

  // what only the server can do, it does for the phone, too
  const open = (stage: number) => app.evaluate(`void summonXWstage('JOVREL_STAGE_${stage}.php')`);
  await open(74);
  await dashboard().frameLocator('#ENL1').frameLocator('#framebody').getByText('Monthly sales').waitFor();
  await open(55);
  await dashboard().locator('#BTTD1').getByText('Hotels').tap();
  await expect.poll(() => dashboard().locator('#CHART_TD1_metadata area').count()).toBe(1);

  // each dashboard has the data that its own page asks for, also of the next month
  const waiting = () => dashboard().locator('#div_loading_comps [data-id]').count();
  await open(54);
  await dashboard().getByText('71,646', { exact: true }).first().waitFor();
  await expect.poll(waiting).toBe(0);
  await open(101);
  await dashboard().getByRole('heading', { name: 'My dashboard' }).waitFor();
  await dashboard().locator('#CELL1').getByText('246,549').waitFor();
  await expect.poll(waiting).toBe(0);
  await dashboard().getByText('‹').tap();
  await dashboard().locator('#CELL1').getByText('296,030').waitFor();
  await sample.close();
  await app.reload();
  await dashboard().locator('#CELL2').getByText('42,398').waitFor();
  expect(await app.evaluate('typeof XWFrame.mainFrame.GetElementWithId'), 'the packaged client').toBe('function');
});

test('a Spanish phone has Spanish tabs and menus', async () => {
  const sample = await startSampleServer({ port: 0 });
  journey = await startApp(sample.address, { ...phone, locale: 'es' });
  const { app, dashboard, tap } = journey;
  await signIn(app);
  await dashboard().getByRole('heading', { name: 'Resumen de ventas' }).waitFor();
  await tap('Explorador');
  await app.locator('#explorer').getByRole('button', { name: 'Cerrar' }).tap();
  await tap('Más opciones');
  await journey.screenshot('phoneApp-spanish');
  await tap('Volver');
  await sample.close();
});
