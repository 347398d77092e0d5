import { call } from './markup';
import { notFound, type PageRequest, type Reply } from './request';

/** A script that hands one object to the function that the request names. */
export function callbackReply({ query }: PageRequest, value: unknown): Reply {
  const callback = query.get('jsonpCallback') ?? '';
  if (!/^\w+$/.test(callback)) return notFound;
  const { text } = call(callback, value);
  return { status: 200, headers: { 'Content-Type': 'text/javascript', 'Cache-Control': 'no-store' }, body: `${text};` };
}
