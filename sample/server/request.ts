import type { IncomingMessage } from 'node:http';

/** What a page of this server gets to know about the request. */
export interface PageRequest {
  method: string;
  path: string;
  /** The parts of the address that its route names in braces, already checked. */
  parts: Readonly<Record<string, string>>;
  query: URLSearchParams;
  /** The posted form, empty for other requests. */
  form: URLSearchParams;
}

/** A page's text, or a whole reply where that says too little. */
export type Answer = string | Reply;

export interface Reply {
  status: number;
  headers: Record<string, string>;
  body: string | Buffer;
}

export const notFound: Reply = { status: 404, headers: { 'Content-Type': 'text/plain' }, body: 'Not found' };

export function redirect(to: string): Reply {
  return { status: 302, headers: { Location: to }, body: '' };
}

const LARGEST_FORM = 20_000_000;

/** Reads a posted form. Fails on one that no dashboard would send. */
export async function readForm(request: IncomingMessage): Promise<URLSearchParams> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    size += chunk.length;
    if (size > LARGEST_FORM) throw new Error('The form is too large.');
    chunks.push(chunk);
  }
  return new URLSearchParams(Buffer.concat(chunks).toString('utf8'));
}
