/** Requests whose reply is a script: it calls a function that the request names with one object. */
import { readCallbackReply } from '../../surroundings/callbackReply';

/** Posts the fields, which may be long. The answer is the object; a reply that is anything else rejects. */
export async function requestCallback(
  address: string,
  callback: string,
  fields: Readonly<Record<string, string>>,
): Promise<unknown> {
  const query = new URLSearchParams({ jsonpCallback: callback });
  const separator = address.includes('?') ? '&' : '?';
  const answer = await fetch(`${address}${separator}${query}`, {
    method: 'POST',
    body: new URLSearchParams(fields),
    cache: 'no-store',
  });
  if (!answer.ok) throw new Error(`${address} answered ${answer.status}.`);
  return readCallbackReply(await answer.text(), callback);
}
