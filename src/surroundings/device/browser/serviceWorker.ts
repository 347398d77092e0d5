/** Serves the device's files to the frames, adds the bridge to their pages, and keeps the app itself for offline. */
import { DEVICE, devicePath, forwardedPath, fromForwardedPath, WEB } from './addresses';
import type { PageFailure } from './serviceWorkerClient';
import { read } from './storage';

declare const self: ServiceWorkerGlobalScope;
/** Put in by the build. */
declare const APP_FILES: string[];
declare const APP_VERSION: string;
declare const BRIDGE_SCRIPT: string;

const CACHE = `app ${APP_VERSION}`;
/** Leaves the page with the scripts that it has itself. */
const BRIDGE = new TextEncoder().encode(`<script>${BRIDGE_SCRIPT}\ndocument.currentScript.remove()</script>`);

self.addEventListener('install', (event) => {
  const kept = caches.open(CACHE).then((cache) => cache.addAll(APP_FILES));
  event.waitUntil(kept.then(() => self.skipWaiting()));
});

self.addEventListener('activate', (event) => {
  const removeOld = async () => {
    const old = (await caches.keys()).filter((name) => name !== CACHE);
    await Promise.all(old.map((name) => caches.delete(name)));
  };
  event.waitUntil(removeOld().then(() => self.clients.claim()));
});

self.addEventListener('message', (event) => event.waitUntil(self.clients.claim()));

self.addEventListener('fetch', (event) => {
  const { request } = event;
  const { origin, pathname } = new URL(request.url);
  if (origin !== self.location.origin) return;
  if (pathname.startsWith(DEVICE)) event.respondWith(deviceFile(request));
  else if (!pathname.startsWith(WEB)) event.respondWith(appFile(event));
  else if (isForPage(request)) event.respondWith(serverPage(request));
});

/** A frame loads a page, or a script fetches one to write it into a frame. */
function isForPage({ headers, mode }: Request): boolean {
  return mode === 'navigate' || Boolean(headers.get('Accept')?.startsWith('text/html'));
}

async function deviceFile(request: Request): Promise<Response> {
  const file = await read('files', devicePath(request.url));
  if (!file) return messagePage('Not on the device', 404);
  const isPage = isForPage(request) && file.type.includes('html');
  return new Response(isPage ? withBridge(file.data) : file.data, {
    headers: { 'Content-Type': file.type, 'Cache-Control': 'no-store' },
  });
}

async function serverPage(request: Request): Promise<Response> {
  try {
    const answer = await fetch(request);
    if (!answer.body || !answer.headers.get('Content-Type')?.includes('text/html')) return answer;
    return new Response(withBridge(await answer.arrayBuffer()), answer);
  } catch (error) {
    if (request.mode !== 'navigate') throw error; // the script knows what it has asked for
    await report({ address: request.url, description: String(error) });
    return messagePage('No answer from the server', 503);
  }
}

/** A page like any other, so that what is shown next replaces it. */
function messagePage(message: string, status: number): Response {
  return new Response(withBridge(new TextEncoder().encode(message).buffer), {
    status,
    headers: { 'Content-Type': 'text/html; charset=utf-8' },
  });
}

async function report(failure: PageFailure): Promise<void> {
  for (const client of await self.clients.matchAll({ type: 'window' }))
    if (client.frameType === 'top-level') client.postMessage(failure);
}

/** The newest from the app's host, else the copy kept when this worker was installed. */
async function appFile(event: FetchEvent): Promise<Response> {
  const server = await serverOfAsker(event);
  if (server) {
    const { pathname, search } = new URL(event.request.url);
    return Response.redirect(forwardedPath(new URL(pathname + search, server)), 307);
  }
  try {
    return await fetch(event.request);
  } catch (error) {
    const kept = await (await caches.open(CACHE)).match(event.request, { ignoreSearch: true });
    if (kept) return kept;
    throw error;
  }
}

/** A server's page that names an address from the root means the root of its own server. */
async function serverOfAsker({ request, clientId }: FetchEvent): Promise<string | undefined> {
  const asker = request.mode === 'navigate' ? request.referrer : (await self.clients.get(clientId))?.url;
  return asker ? fromForwardedPath(new URL(asker).pathname)?.server : undefined;
}

/** Puts the bridge in front of the page's own scripts, without decoding the page: its charset is its own. */
function withBridge(page: ArrayBuffer): Uint8Array<ArrayBuffer> {
  const bytes = new Uint8Array(page);
  const start = String.fromCharCode(...bytes.subarray(0, 4096));
  const tag = /<head(\s[^>]*)?>/i.exec(start) ?? /<html[^>]*>/i.exec(start) ?? /<!doctype[^>]*>/i.exec(start);
  const at = tag ? tag.index + tag[0].length : 0;
  const result = new Uint8Array(bytes.length + BRIDGE.length);
  result.set(bytes.subarray(0, at));
  result.set(BRIDGE, at);
  result.set(bytes.subarray(at), at + BRIDGE.length);
  return result;
}
