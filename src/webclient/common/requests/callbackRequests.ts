/** Requests whose reply is a script: it calls a function that the request names with one object. */
import { readCallbackReply } from '../../../surroundings/callbackReply';
import { whereAnswered } from './onServer';
import { LONGEST_SILENCE } from './patience';

/** Posts the fields, which may be long. The answer is the object; a reply that is anything else rejects. */
export async function requestCallback(
  address: string,
  callback: string,
  fields: Readonly<Record<string, string>>,
): Promise<unknown> {
  return readCallbackReply(await postForCallback(address, callback, fields), callback);
}

/** The reply as it came. */
export async function postForCallback(
  address: string,
  callback: string,
  fields: Readonly<Record<string, string>>,
): Promise<string> {
  const query = new URLSearchParams({ jsonpCallback: callback });
  const separator = address.includes('?') ? '&' : '?';
  const answer = await fetch(`${whereAnswered(address)}${separator}${query}`, {
    method: 'POST',
    body: new URLSearchParams(fields),
    cache: 'no-store',
    signal: AbortSignal.timeout(LONGEST_SILENCE),
  });
  if (!answer.ok) throw new Error(`${address} answered ${answer.status}.`);
  return answer.text();
}

/** Asks for something to be done, and waits until it is. Whatever the call in the reply holds, nobody reads it. */
export async function awaitCallback(
  address: string,
  callback: string,
  fields: Readonly<Record<string, string>>,
): Promise<void> {
  const query = new URLSearchParams({ ...fields, jsonpCallback: callback });
  const signal = AbortSignal.timeout(LONGEST_SILENCE);
  const answer = await fetch(`${whereAnswered(address)}?${query}`, { cache: 'no-store', signal });
  if (!answer.ok) throw new Error(`${answer.status} ${answer.statusText}`);
  if (!(await answer.text()).includes(`${callback}(`)) throw new SyntaxError(`The reply does not call ${callback}.`);
}
