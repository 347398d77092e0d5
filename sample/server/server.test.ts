/*
 * Each test starts a server of its own on a free port, asks it over real HTTP with fetch, compares
 * status, headers or body, and closes it again. Requests so pass through routing, the pages and
 * the packing together, not through single functions.
 */
import { expect, test } from 'vitest';
import { startSampleServer } from './server';

test('addresses that lead out of the served folders, and unknown repositories and stages, are not found', async () => {
  const server = await startSampleServer({ port: 0 });
  // The slashes are written as %2f because fetch resolves a plain ../ before sending, and the
  // server would never see it.
  const paths = [
    '/js/..%2f..%2fpackage.json',
    '/sample/start.js',
    '/projects/..%2f/JOVREL_STAGE_12.php',
    '/projects/other/JOVREL_STAGE_12.php',
    '/projects/demo/JOVREL_STAGE_99.php',
  ];
  const statuses = await Promise.all(paths.map(async (path) => (await fetch(server.address + path)).status));
  await server.close();
  expect(statuses).toEqual(paths.map(() => 404));
});

test('a page comes packed, and not at all when the browser has it already', async () => {
  const server = await startSampleServer({ port: 0 });
  // Node's fetch offers gzip by itself and unpacks the body, but leaves the Content-Encoding
  // header in place, so packing and readable text can both be checked.
  const ask = (headers = {}) => fetch(`${server.address}/main.php`, { headers });
  const first = await ask();
  const page = await first.text();
  const { 'content-encoding': packing, 'cache-control': caching, etag = '' } = Object.fromEntries(first.headers);
  expect([packing, caching, page.endsWith('</html>')]).toEqual(['gzip', 'no-cache', true]);
  // This holds as long as the page comes out the same twice, since its tag is a hash of the
  // unpacked body.
  const again = await ask({ 'If-None-Match': etag });
  expect([again.status, await again.text()]).toEqual([304, '']);
  expect((await ask({ 'If-None-Match': 'W/"other"' })).status).toBe(200);
  await server.close();
});

test('what a form holds enters the page as text only', async () => {
  const server = await startSampleServer({ port: 0 });
  // The quote and bracket would end an attribute, the closing tag a script; the image would show
  // that either had worked.
  const attack = '"></script><img src=x onerror=alert(1)>#TabMD#';
  const fields = [
    'FILTERS',
    'paramDim_3_2',
    'DescparamDim_3_2',
    'paramDate_1',
    'TD1_12',
    'pCompId',
    'pFilters',
    'pDim',
  ];
  const body = new URLSearchParams(fields.map((name) => [name, attack]));
  const paths = [
    'projects/demo/JOVREL_STAGE_12.php',
    'projects/demo/JOVREL_STAGE_12_TD1.php',
    'data.php',
    'dimension.php',
  ];
  for (const path of paths) {
    const answer = await fetch(`${server.address}/${path}`, { method: 'POST', body });
    const page = await answer.text();
    expect([answer.status, page.includes('<img src=x')]).toEqual([200, false]);
  }
  await server.close();
});

test('an open page is brought up to date in its own language, whatever another tab has chosen since', async () => {
  const server = await startSampleServer({ port: 0 });
  const update = async (chosen: string, PageLanguage: string) => {
    const body = new URLSearchParams({ PageLanguage });
    const address = `${server.address}/projects/demo/JOVREL_STAGE_12_paramDate_1.php`;
    return (await fetch(address, { method: 'POST', body, headers: { Cookie: `language=${chosen}` } })).text();
  };
  const english = await update('BE', 'BE');
  const spanish = await update('ES', 'ES');
  // Were both languages to give the same text, the next comparison would prove nothing.
  expect(english).not.toBe(spanish);
  // The cookie says ES and the form BE; the form has to win.
  expect(await update('ES', 'BE')).toBe(english);
  await server.close();
});
