/** The request for a dashboard that was opened last, with its filters: a refresh opens that one again. */
import { forget, remember } from '../remember';

const STORE = 'last_filter_url_aplied';

export function lastRequest(): string | null {
  return localStorage.getItem(STORE);
}

export function rememberRequest(request: string): void {
  remember(STORE, request);
}

export function forgetRequest(): void {
  forget(STORE);
}
