import { createServer, request, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type SampleServer, startSampleServer } from '../sample/server/server';
import { type AppJourney, originOf, signIn, startApp, stop } from './browser';

let business: SampleServer;
let line: Server;
let journey: AppJourney;

/** What goes wrong between the app and its server. */
const trouble = { breaksOff: /^$/, endsSignIn: false };
/** The addresses that the app asked for. */
const asked: string[] = [];

beforeAll(async () => {
  business = await startSampleServer({ port: 0 });
  line = createServer((incoming, outgoing) => {
    const { url = '', method, headers } = incoming;
    asked.push(url);
    if (trouble.endsSignIn && url.includes('getInfoForApp')) {
      outgoing.end('<a href="main.php?LoginError=4">');
      return;
    }
    const isCut = trouble.breaksOff.test(url);
    const onward = request(business.address + url, { method, headers }, (answer) => {
      outgoing.writeHead(answer.statusCode ?? 500, answer.headers);
      if (isCut) answer.once('data', (part) => outgoing.write(part.subarray(0, 100), () => outgoing.destroy()));
      else answer.pipe(outgoing);
    });
    incoming.pipe(onward);
  });
  await new Promise<void>((ready) => line.listen(0, '127.0.0.1', ready));
  journey = await startApp(originOf(line));
});
afterAll(async () => {
  await journey?.close();
  await business?.close();
  stop(line);
});

const showsFigures = () => journey.dashboard().locator('#CELL2').getByText('42,398').waitFor();
const answer = (name: string) => journey.app.getByRole('dialog').getByRole('button', { name, exact: true }).tap();
const told = (text: string) => journey.app.getByRole('dialog').getByText(text).waitFor();
const look = (name: string) => journey.screenshot(`deviceCopy-${name}`);

test('the app keeps its copy through all that can happen to the server', async () => {
  const { app, tap } = journey;
  await signIn(app);
  await app.getByText('Downloading additional files').waitFor();
  await look('firstStart');
  await showsFigures();
  expect(await app.evaluate('localStorage.lastUpdateOk'), 'update lists').toBe('2');

  // a download that breaks off leaves what was there
  trouble.breaksOff = /appcache_(xylarmain|12)_|app_JOVREL/;
  await app.reload();
  await showsFigures();
  trouble.breaksOff = /^$/;

  // without its server the app says so, and starts; it throws nothing away that it could not get again
  const { port } = line.address() as AddressInfo;
  stop(line);
  await app.reload();
  await told('Device is offline');
  await look('offline');
  await answer('OK');
  await showsFigures();
  await tap('More options');
  await tap('Delete Cache');
  await answer('OK');
  await told('Unable to contact Server');
  await look('deleteOffline');
  await answer('OK');
  await app.reload();
  await answer('OK');
  await showsFigures();

  // the server is back: what shows is got ready anew, behind it
  await new Promise<void>((ready) => line.listen(port, '127.0.0.1', ready));
  asked.length = 0;
  await app.reload();
  await showsFigures();
  await expect.poll(() => asked.some((url) => /demo\/JOVREL_STAGE_\d+\.php/.test(url))).toBe(true);
  await look('renewal');

  // a server that keeps ending the sign-in is asked three times more
  trouble.endsSignIn = true;
  asked.length = 0;
  await tap('More options');
  await tap('Favorites');
  await told('Unable to recover from previous error(s)');
  await look('signInEnded');
  expect(asked.filter((url) => url.includes('startSessionCallback')).length).toBe(3);
  await answer('OK');
  await showsFigures();
}, 180_000);
