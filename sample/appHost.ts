/** The host of the phone app: gives out the built app and forwards to the servers that the app may reach. */
import { readFile } from 'node:fs/promises';
import { createServer, type Server } from 'node:http';
import { resolve, sep } from 'node:path';
import { contentTypeOf } from '../src/surroundings/device/browser/contentTypes';
import { forward } from './forwarding';

export interface AppHostOptions {
  port: number;
  /** Origins such as "http://127.0.0.1:8080". The first one is the hosted service that the app signs in to. */
  servers: readonly [string, ...string[]];
  /** The built app. */
  root?: string;
}

/** Resolves once the app can be opened; rejects when the port is taken. */
export async function startAppHost({ port, servers, root = 'dist/app' }: AppHostOptions): Promise<Server> {
  const allowed = servers.map((server) => new URL(server).origin);
  const settings = JSON.stringify({ sbrHostURL: allowed[0] });
  const host = createServer(async (request, response) => {
    const address = request.url ?? '/';
    if (address.startsWith('/web/')) return forward(request, response, allowed);
    const path = pathOf(address);
    const content = path === '/settings.json' ? settings : await contentOf(path, root);
    if (content === undefined) return response.writeHead(404).end();
    response.writeHead(200, { 'Content-Type': contentTypeOf(path), 'Cache-Control': 'no-cache' }).end(content);
  });
  await new Promise<void>((ready, failed) => host.once('error', failed).listen(port, '127.0.0.1', ready));
  return host;
}

/** The unescaped path of a request; empty when it can't be read. */
function pathOf(address: string): string {
  try {
    return decodeURIComponent(new URL(address, 'http://app').pathname).replace(/\/$/, '/index.html');
  } catch {
    return '';
  }
}

/** Files under the root only: an escaped ".." is still in the path and would lead out of it. */
async function contentOf(path: string, root: string): Promise<Buffer | undefined> {
  const file = resolve(root, `.${path}`);
  if (!path.startsWith('/') || !file.startsWith(resolve(root) + sep)) return undefined;
  return readFile(file).catch(() => undefined);
}
