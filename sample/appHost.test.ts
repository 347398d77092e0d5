/*
 * Tests the app host over real connections: a small business server echoes what reaches it, and
 * the host stands before it on a port of its own. Requests go to the host, which answers from a
 * temporary folder or passes them on. The setup fills the two port variables that the tests read,
 * so nothing can be requested before it is done.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { createServer, request, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startAppHost } from './appHost';

const folder = mkdtempSync(join(tmpdir(), 'app-host-'));
const servers: Server[] = [];
let app = 0;
let business = 0;

beforeAll(async () => {
  mkdirSync(join(folder, 'app'));
  writeFileSync(join(folder, 'app', 'index.html'), 'the app');
  // Lies one level above the served folder, where a path that climbs out of the root would find
  // it.
  writeFileSync(join(folder, 'secret.txt'), 'secret');
  const server = createServer((incoming, outgoing) => {
    outgoing.setHeader('Set-Cookie', 'session=1; Path=/; Domain=127.0.0.1; Secure; HttpOnly');
    if (incoming.url === '/old') outgoing.writeHead(302, { Location: '/new?a=1' }).end();
    else outgoing.end(JSON.stringify([incoming.url, incoming.headers.host, incoming.headers.referer]));
  });
  // Port 0 lets the system pick a free one, which can be read only once the server listens. The
  // host needs that number in its options, so this server comes first.
  await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready));
  business = portOf(server);
  const host = await startAppHost({
    port: 0,
    servers: [`http://127.0.0.1:${business}`, 'http://127.0.0.1:1'],
    root: join(folder, 'app'),
  });
  app = portOf(host);
  servers.push(server, host);
});
afterAll(() => {
  // close() ends the listening but waits for open connections; these are cut as well so that none
  // holds up the end.
  for (const server of servers) server.close().closeAllConnections();
  rmSync(folder, { recursive: true });
});

const portOf = (server: Server): number => (server.address() as AddressInfo).port;

/** The path goes out as it stands: fetch would resolve ".." first. */
const get = (path: string, referer = '') =>
  new Promise<{ status?: number; headers: Record<string, unknown>; text: string }>((resolve, reject) => {
    request({ host: '127.0.0.1', port: app, path, headers: { referer } }, async (answer) => {
      const text = (await answer.toArray()).join('');
      resolve({ status: answer.statusCode, headers: answer.headers, text });
    })
      .on('error', reject)
      .end();
  });

test('the app is served, and nothing beside it', async () => {
  expect((await get('/')).text).toBe('the app');
  expect(JSON.parse((await get('/settings.json')).text)).toEqual({ sbrHostURL: `http://127.0.0.1:${business}` });
  // The list tries a plain "..", escaped dots, an escaped slash and backslash, a broken escape and
  // a null character. "/..%2fsecret.txt", for one, becomes "/../secret.txt" after unescaping and
  // resolves outside the root; "/%" can't be unescaped and ends as an empty path.
  for (const path of ['/../secret.txt', '/%2e%2e/secret.txt', '/..%2fsecret.txt', '/%2e%2e%5csecret.txt', '/%', '/%00'])
    expect((await get(path)).status, path).toBe(404);
});

test('allowed servers are reached as by a browser, others are refused', async () => {
  const root = `/web/http/127.0.0.1:${business}`;
  const page = await get(`${root}/page?x=%20`, `http://127.0.0.1:${app}${root}/main?y`);
  const server = `127.0.0.1:${business}`;
  expect(JSON.parse(page.text)).toEqual(['/page?x=%20', server, `http://${server}/main?y`]);
  // The cookie loses Domain and Secure, and its path moves under the forwarding prefix, so the
  // browser returns it to this server's pages alone.
  expect(page.headers['set-cookie']).toEqual([`session=1; Path=${root}/; HttpOnly; SameSite=Lax`]);
  expect((await get(`${root}/old`)).headers.location).toBe(`${root}/new?a=1`);

  expect((await get('/web/http/127.0.0.1:2/')).status).toBe(403);
  // In a URL, what stands before "@" is user information. The real target is port 2, although the
  // text begins with an allowed server.
  expect((await get(`/web/http/127.0.0.1:${business}@127.0.0.1:2/`)).status).toBe(403);
  await expect(get('/web/http/127.0.0.1:1/'), 'a server that is down gives no answer').rejects.toThrow();
});
