/** Requests that the explorer waits for. */
import { fieldWithId } from '../../../common/elements';

/** The reply; none when the request failed. */
export function askServer(address: string, fields: Readonly<Record<string, string>>): string | undefined {
  const request = new XMLHttpRequest();
  try {
    request.open('POST', address, false);
    request.send(new URLSearchParams({ ...fields, ckid: fieldWithId('ckid')?.value ?? '' }));
  } catch {
    return undefined; // no connection
  }
  return request.status === 200 ? request.responseText : undefined;
}
