import { readFile } from 'node:fs/promises';
import { extname } from 'node:path';
import { notFound, type Reply } from './request';

const TYPES: Readonly<Record<string, string>> = {
  '.js': 'text/javascript; charset=utf-8',
  '.map': 'application/json',
  '.css': 'text/css; charset=utf-8',
  '.png': 'image/png',
  '.gif': 'image/gif',
  '.svg': 'image/svg+xml',
};

/** Only what was built for the browser, and no name that could lead out of its folder. */
const SERVED = /^\/(?:js|images|css)(?:\/[\w-][\w.-]*)+$/;

/** The built script, picture or style sheet at this address. */
export async function builtFile(path: string): Promise<Reply> {
  const type = TYPES[extname(path)];
  if (!SERVED.test(path) || type === undefined) return notFound;
  try {
    const body = await readFile(`dist${path}`);
    return { status: 200, headers: { 'Content-Type': type, 'Cache-Control': 'no-cache' }, body };
  } catch {
    return notFound;
  }
}
