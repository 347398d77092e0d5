import { readFile } from 'node:fs/promises';
import { contentTypeOf } from '../../src/surroundings/device/browser/contentTypes';
import { notFound, type Reply } from './request';

/** Only what was built for the browser, and no name that could lead out of its folder. */
const SERVED = /^\/(?:js|images|css|bpm|shell)(?:\/[\w-][\w.-]*)+$/;

/** The built script, picture or style sheet at this address. */
export async function builtFile(path: string): Promise<Reply> {
  if (!SERVED.test(path)) return notFound;
  try {
    const body = await readFile(`dist${path}`);
    return { status: 200, headers: { 'Content-Type': contentTypeOf(path), 'Cache-Control': 'no-cache' }, body };
  } catch {
    return notFound;
  }
}
