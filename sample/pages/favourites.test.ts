/*
 * Checks the favourites over HTTP, as a browser and the phone app would ask for them. Each test
 * starts its own server on port 0, which lets the system pick a free port, and closes it at the
 * end.
 */
import { expect, test } from 'vitest';
import { keep, opened } from '../designer/design';
import { startSampleServer } from '../server/server';

test('a dashboard that came while the server runs can be a favourite', async () => {
  const server = await startSampleServer({ port: 0 });
  // The design is kept only after the server has started, so the test fails if the dashboards are
  // listed once at the start.
  keep({ ...opened(), key: 950 });
  const reply = await fetch(`${server.address}/toggleFav.php?itemtype=-1&stagekey=950`);
  // No cookie is sent, so the list begins with the default favourite, 12, and the new key is added
  // behind it.
  expect(await reply.text()).toContain('"keys_favsxusr", [12, 950]');
  await server.close();
});

test('each analysis among the favourites opens in the phone app', async () => {
  const server = await startSampleServer({ port: 0 });
  const ask = (fields: Record<string, string>) =>
    fetch(`${server.address}/getInfoForApp.php`, {
      method: 'POST',
      headers: { Cookie: 'person=7' },
      body: new URLSearchParams(fields),
    });
  const { aKeysFAVS } = (await (await ask({ info_type: 'getfavs' })).json()) as { aKeysFAVS: string[] };
  for (const key of aKeysFAVS.map((each) => each.replace('FAV_OPEN_', ''))) {
    const { fileurl } = (await (await ask({ info_type: 'openfav', key })).json()) as { fileurl: string };
    // The key is the message of the check, so a failure tells which favourite did not open.
    expect((await fetch(`${server.address}/${fileurl}`)).status, key).toBe(200);
  }
  await server.close();
});
