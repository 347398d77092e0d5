import type { IncomingHttpHeaders, IncomingMessage } from 'node:http';
import type { Finished } from './markup';

/** What a page of this server gets to know about the request. */
export interface PageRequest {
  method: string;
  path: string;
  /** Path and query as they were sent. */
  address: string;
  headers: IncomingHttpHeaders;
  /** The parts of the address that its route names in braces, already checked. */
  parts: Readonly<Record<string, string>>;
  query: URLSearchParams;
  /** The posted form, empty for other requests. */
  form: URLSearchParams;
}

/** A page, or a whole reply where that says too little. */
export type Answer = Finished | Reply;

export interface Reply {
  status: number;
  headers: Record<string, string>;
  body: string | Buffer;
}

export const notFound: Reply = { status: 404, headers: { 'Content-Type': 'text/plain' }, body: 'Not found' };

export function redirect(to: string): Reply {
  return { status: 302, headers: { Location: to }, body: '' };
}

/** Of pages that say what holds just now: the browser's Back asks for them again. */
export const neverKept = { 'Cache-Control': 'no-store' };

export function pageReply({ text }: Finished, headers: Record<string, string> = {}): Reply {
  const type = { 'Content-Type': 'text/html; charset=utf-8', 'Cache-Control': 'no-cache' };
  return { status: 200, headers: { ...type, ...headers }, body: text };
}

export function jsonReply(value: unknown): Reply {
  return { status: 200, headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(value) };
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
