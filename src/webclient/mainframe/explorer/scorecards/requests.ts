/** What the explorer asks the server about scorecards. There is no reply when a request fails. */
import { fieldWithId } from '../../../common/elements';
import { LONGEST_SILENCE } from '../../../common/requests/patience';

type Fields = Readonly<Record<string, string>>;

export async function askServer(address: string, fields: Fields): Promise<string | undefined> {
  try {
    const signal = AbortSignal.timeout(LONGEST_SILENCE);
    const answer = await fetch(address, { method: 'POST', body: withSession(fields), signal });
    return answer.status === 200 ? await answer.text() : undefined;
  } catch {
    return undefined; // no connection
  }
}

/** The page stands still until the answer is there: only for pages that count on a reply at once. */
export function askServerAndWait(address: string, fields: Fields): string | undefined {
  const request = new XMLHttpRequest();
  try {
    request.open('POST', address, false);
    request.send(withSession(fields));
  } catch {
    return undefined; // no connection
  }
  return request.status === 200 ? request.responseText : undefined;
}

export function withSession(fields: Fields): URLSearchParams {
  return new URLSearchParams({ ...fields, ckid: fieldWithId('ckid')?.value ?? '' });
}
