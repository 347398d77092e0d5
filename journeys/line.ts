import { createServer, request, type Server } from 'node:http';
import { startSampleServer } from '../sample/server/server';
import { originOf, stop } from './browser';

/** The line between a phone and the sample server, on which things go wrong. */
export interface Line {
  address: string;
  /** The addresses that were asked for, each with its method in front. */
  asked: string[];
  trouble: {
    /** Answers that don't come as they should, by their address. */
    breaksOff: RegExp;
    /** So many more of them don't. */
    breaksLeft: number;
    /**
     * Only a beginning of them comes, or nothing but the word that there is nothing, or an error's text as if all were
     * well, or a page that asks who is there first, or no word at all, or they come late.
     */
    breaksInto: 'half' | 'nothing' | 'text' | 'signIn' | 'silence' | 'late';
    endsSignIn: boolean;
    /** A dashboard's figures for a choice are there only once the server has made its page: before, there are the last ones. */
    makesDataLate: boolean;
    /** Whoever asks is heard, and never gets an answer. */
    isSilent: boolean;
  };
  /** Nobody is there any more, until the line is open again. */
  cut(): void;
  open(): Promise<void>;
  close(): Promise<void>;
}

/** In milliseconds. */
const LATE = 4000;

const SIGN_IN = `<!doctype html><html><head><title>Sign in</title><script>document.title += '…'</script></head>
  <body><form><label>User <input name="user"></label><button>Next</button></form></body></html>`;

export async function startLine(): Promise<Line> {
  const business = await startSampleServer({ port: 0 });
  const asked: string[] = [];
  const trouble: Line['trouble'] = {
    breaksOff: /^$/,
    breaksLeft: Number.POSITIVE_INFINITY,
    breaksInto: 'half',
    endsSignIn: false,
    makesDataLate: false,
    isSilent: false,
  };
  const made = new Map<string, string>();
  const server = createServer((incoming, outgoing) => {
    const { url = '', method, headers } = incoming;
    asked.push(`${method} ${url}`);
    if (trouble.isSilent) return;
    if (trouble.endsSignIn && url.includes('getInfoForApp')) {
      outgoing.end('<a href="main.php?LoginError=4">');
      return;
    }
    const [, stage = ''] = /(?:JOVREL_STAGE_|frameAppCache)(\d+)/.exec(url) ?? [];
    const isMaking = trouble.makesDataLate && url.includes(`JOVREL_STAGE_${stage}`) && url.includes('.php');
    const choice = new RegExp(`choices${stage}=[^;]*`);
    if (trouble.makesDataLate && url.includes('/offline/')) {
      const last = made.get(stage);
      if (last === undefined) {
        outgoing.writeHead(404).end();
        return;
      }
      headers.cookie = headers.cookie?.replace(choice, last);
    }
    const broken = trouble.breaksOff.test(url) && trouble.breaksLeft-- > 0 ? trouble.breaksInto : undefined;
    if (broken === 'silence') return;
    if (broken === 'nothing') {
      outgoing.writeHead(204).end();
      return;
    }
    if (broken === 'text' || broken === 'signIn') {
      outgoing.setHeader('Content-Type', 'text/html').end(broken === 'text' ? 'Database is not available' : SIGN_IN);
      return;
    }
    const onward = request(business.address + url, { method, headers }, (answer) => {
      if (isMaking) made.set(stage, choice.exec(headers.cookie ?? '')?.[0] ?? '');
      outgoing.writeHead(answer.statusCode ?? 500, answer.headers);
      if (broken === 'half')
        answer.once('data', (part) => outgoing.write(part.subarray(0, 100), () => outgoing.destroy()));
      else answer.pipe(outgoing);
    });
    onward.on('error', () => outgoing.destroy());
    setTimeout(() => incoming.pipe(onward), broken === 'late' || isMaking ? LATE : 0);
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
