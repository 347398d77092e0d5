import { type IncomingHttpHeaders, type IncomingMessage, request as overHttp, type ServerResponse } from 'node:http';
import { request as overHttps } from 'node:https';
import { pipeline } from 'node:stream';
import { type ForwardedRequest, forwardedPath, fromForwardedPath } from '../src/surroundings/device/browser/addresses';

/**
 * Passes a request for /web/<scheme>/<host:port>/... on to that server, if it is allowed, and its answer back.
 * The server sees its own addresses, the browser sees forwarded ones. No answer from the server is no answer here.
 */
export function forward(incoming: IncomingMessage, outgoing: ServerResponse, allowed: readonly string[]): void {
  const target = fromForwardedPath(incoming.url ?? '');
  if (!target || !allowed.includes(target.server)) {
    outgoing.writeHead(403, { 'Content-Type': 'text/plain' }).end('The app may not reach this server.');
    return;
  }
  const { server, request } = target;
  const send = server.startsWith('https:') ? overHttps : overHttp;
  const upstream = send(server + request, { method: incoming.method, headers: toServer(incoming.headers, server) });
  upstream.on('response', (answer) => {
    outgoing.writeHead(answer.statusCode ?? 502, toBrowser(answer.headers, target, allowed));
    pipeline(answer, outgoing, () => {});
  });
  upstream.on('error', () => outgoing.destroy());
  outgoing.on('close', () => upstream.destroy());
  incoming.pipe(upstream);
}

function toServer({ ...headers }: IncomingHttpHeaders, server: string): IncomingHttpHeaders {
  headers.host = new URL(server).host;
  headers['accept-encoding'] = 'identity'; // the browser's side changes pages on their way
  if (headers.origin) headers.origin = server;
  if (headers.referer) headers.referer = plainAddress(headers.referer) ?? `${server}/`;
  return headers;
}

/** The server's own address of a forwarded page; a page of the app itself has none that a server could know. */
function plainAddress(address: string): string | undefined {
  if (!URL.canParse(address)) return undefined;
  const { pathname, search } = new URL(address);
  const page = fromForwardedPath(pathname + search);
  return page && page.server + page.request;
}

function toBrowser(
  { ...headers }: IncomingHttpHeaders,
  { server, request }: ForwardedRequest,
  allowed: readonly string[],
): IncomingHttpHeaders {
  headers['set-cookie'] &&= headers['set-cookie'].map((cookie) => keepUnder(server, cookie));
  if (headers.location && URL.canParse(headers.location, server + request)) {
    const next = new URL(headers.location, server + request);
    headers.location = allowed.includes(next.origin) ? forwardedPath(next) : next.href;
  }
  return headers;
}

/** All servers share the app's origin: a cookie goes back only to the server that set it. */
function keepUnder(server: string, cookie: string): string {
  const kept = cookie.replace(/;\s*(domain|secure|samesite)\b[^;]*/gi, '');
  return `${kept.replace(/;\s*path=/i, `; Path=${forwardedPath(new URL(server)).slice(0, -1)}`)}; SameSite=Lax`;
}
