/** Replies on their way to browsers with a slow network: small, and only when they have changed. */
import { createHash } from 'node:crypto';
import type { IncomingMessage } from 'node:http';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import type { Reply } from './request';

/** In bytes; less fits into one packet anyway. */
const WORTH_PACKING = 1000;
const PACKED_TYPES = /^text\/|json|svg/;

export async function forTransfer({ method, headers: asked }: IncomingMessage, reply: Reply): Promise<Reply> {
  const { status, headers, body } = reply;
  if (status !== 200) return reply;
  const sent = { ...headers };
  if (method === 'GET' && headers['Cache-Control'] === 'no-cache') {
    sent.ETag = `W/"${createHash('sha1').update(body).digest('base64url')}"`;
    if (asked['if-none-match']?.includes(sent.ETag)) return { status: 304, headers: sent, body: '' };
  }
  if (body.length < WORTH_PACKING || !PACKED_TYPES.test(headers['Content-Type'] ?? ''))
    return { ...reply, headers: sent };
  sent.Vary = 'Accept-Encoding, Cookie';
  if (!/\bgzip\b/.test(String(asked['accept-encoding']))) return { ...reply, headers: sent };
  return { status, headers: { ...sent, 'Content-Encoding': 'gzip' }, body: await promisify(gzip)(body) };
}
