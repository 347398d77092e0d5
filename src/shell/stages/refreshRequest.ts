/** The request for a dashboard that was opened last, with its filters: a refresh opens that one again. */
import { forget, remember } from '../remember';

const STORE = 'last_filter_url_aplied';

export function lastRequest(): string | null {
  return localStorage.getItem(STORE);
}

/** Without room for it there is none: a refresh must not lead to what was open before. */
export function rememberRequest(request: string): void {
  if (!remember(STORE, request)) forgetRequest();
}

export function forgetRequest(): void {
  forget(STORE);
}
