import { createServer, request, type Server } from 'node:http';
import { startSampleServer } from '../sample/server/server';
import { originOf, stop } from './browser';

/** The line between a phone and the sample server, on which things go wrong. */
export interface Line {
  address: string;
  /** The addresses that were asked for, each with its method in front. */
  asked: string[];
  trouble: {
    /** Answers that end after their first bytes, by their address. */
    breaksOff: RegExp;
    /** So many more of them do. */
    breaksLeft: number;
    endsSignIn: boolean;
    /** Whoever asks is heard, and never gets an answer. */
    isSilent: boolean;
  };
  /** Nobody is there any more, until the line is open again. */
  cut(): void;
  open(): Promise<void>;
  close(): Promise<void>;
}

export async function startLine(): Promise<Line> {
  const business = await startSampleServer({ port: 0 });
  const asked: string[] = [];
  const trouble = { breaksOff: /^$/, breaksLeft: Number.POSITIVE_INFINITY, endsSignIn: false, isSilent: false };
  const server = createServer((incoming, outgoing) => {
    const { url = '', method, headers } = incoming;
    asked.push(`${method} ${url}`);
    if (trouble.isSilent) return;
    if (trouble.endsSignIn && url.includes('getInfoForApp')) {
      outgoing.end('<a href="main.php?LoginError=4">');
      return;
    }
    const isCut = trouble.breaksOff.test(url) && trouble.breaksLeft-- > 0;
    const onward = request(business.address + url, { method, headers }, (answer) => {
      outgoing.writeHead(answer.statusCode ?? 500, answer.headers);
      if (isCut) answer.once('data', (part) => outgoing.write(part.subarray(0, 100), () => outgoing.destroy()));
      else answer.pipe(outgoing);
    });
    onward.on('error', () => outgoing.destroy());
    incoming.pipe(onward);
  });
  await listen(server, 0);
  const address = originOf(server);
  return {
    address,
    asked,
    trouble,
    cut: () => stop(server),
    open: () => listen(server, Number(new URL(address).port)),
    async close() {
      stop(server);
      await business.close();
    },
  };
}

function listen(server: Server, port: number): Promise<void> {
  return new Promise((ready) => server.listen(port, '127.0.0.1', ready));
}
