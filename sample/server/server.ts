/*
 * Answers HTTP requests on the loopback address. A request goes to the page whose route matches,
 * else to the built files; the result becomes a whole reply, is tagged or packed for transfer and
 * then written. A failure on the way ends as a plain 500 reply.
 */
import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { forgetBackups } from '../designer/backups';
import { beginAnew } from '../designer/design';
import { forgetGuests } from '../designer/guests';
import { routes } from '../routes';
import { answeringBriefly } from './brevity';
import { builtFile } from './files';
import { Finished } from './markup';
import { pageReply, type Reply, readForm } from './request';
import { routerFor } from './router';
import { forTransfer } from './transfer';

export interface SampleServer {
  /** Where it answers, without a slash at the end. */
  address: string;
  close(): Promise<void>;
}

/**
 * Built once on import, so a route with an unknown word in braces fails at once instead of at its
 * first request.
 */
const pageFor = routerFor(routes);

/** Starts the sample server on this machine only; port 0 takes any free one. */
export function startSampleServer({
  port,
  isBrief = false,
}: {
  port: number;
  isBrief?: boolean;
}): Promise<SampleServer> {
  // These calls name no server: what they reset belongs to the process, so each start resets it
  // again.
  beginAnew();
  forgetBackups();
  forgetGuests();
  const server = createServer(async (request, response) => {
    // The brief setting follows the answer through its awaits, so pages can ask for it without
    // being handed it.
    const reply = answeringBriefly(isBrief, () => answer(request)).then((answered) => forTransfer(request, answered));
    const { status, headers, body } = await reply.catch((error: unknown) => {
      console.error(`${request.method} ${request.url?.replace(/\?.*/, '')} failed:`, error);
      return { status: 500, headers: { 'Content-Type': 'text/plain' }, body: 'The sample server failed.' };
    });
    // HEAD gets the status and headers of the full reply.
    response.writeHead(status, headers).end(request.method === 'HEAD' ? undefined : body);
  });
  return new Promise((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, '127.0.0.1', () => {
      // With port 0 the system picks the port, known only once the server listens.
      const { port: taken } = server.address() as AddressInfo;
      resolve({
        address: `http://127.0.0.1:${taken}`,
        close: () =>
          new Promise((closed) => {
            server.close(() => closed());
            // Without this, close would wait for connections that browsers keep open.
            server.closeAllConnections();
          }),
      });
    });
  });
}

async function answer(request: IncomingMessage): Promise<Reply> {
  const method = request.method ?? 'GET';
  const address = request.url ?? '/';
  // The base merely completes a relative address; the path keeps its percent signs undecoded, so
  // %2f is no slash to the router.
  const { pathname: path, searchParams: query } = new URL(address, 'http://sample');
  const found = pageFor(path);
  if (!found) return builtFile(path);
  const form = method === 'POST' ? await readForm(request) : new URLSearchParams();
  const answered = await found.page({
    method,
    path,
    address,
    headers: request.headers,
    parts: found.parts,
    query,
    form,
  });
  return answered instanceof Finished ? pageReply(answered) : answered;
}
