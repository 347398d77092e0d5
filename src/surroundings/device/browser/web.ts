import { readCallbackReply } from '../../callbackReply';
import { CallbackError, type Web, type WebAnswer } from '../device';
import { forwardedPath, fromForwardedPath } from './addresses';

/** A server that takes longer to say whether it is there counts as out of reach. */
const ANSWER_WITHIN_MS = 8000;

// The sign-in sends its password in an address, and the page would list that for every script to read.
performance.setResourceTimingBufferSize(0);

export function local(address: string): string {
  const url = new URL(address, location.href);
  const isServer = url.origin !== location.origin && /^https?:$/.test(url.protocol);
  return isServer ? location.origin + forwardedPath(url) : address;
}

export const web: Web = {
  local,

  senderOf({ source, origin }) {
    if (origin !== location.origin) return origin;
    return fromForwardedPath((source as Window | null)?.location.pathname ?? '')?.server ?? origin;
  },

  async request(method, address, { fields, timeoutMs = ANSWER_WITHIN_MS } = {}) {
    try {
      return await ask(address, {
        method,
        body: fields && new URLSearchParams(fields),
        signal: AbortSignal.timeout(timeoutMs),
      });
    } catch (error) {
      return { status: 0, isSilent: isTimeout(error) && navigator.onLine, contentType: '', text: '' };
    }
  },

  async callback(address, callback, { fields = {}, timeoutMs, signal } = {}) {
    const query = new URLSearchParams({ ...fields, jsonpCallback: callback, _: String(Date.now()) });
    const signals = [signal, timeoutMs === undefined ? undefined : AbortSignal.timeout(timeoutMs)];
    let answer: WebAnswer;
    try {
      answer = await ask(`${address}${address.includes('?') ? '&' : '?'}${query}`, {
        signal: AbortSignal.any(signals.filter((each) => each !== undefined)),
      });
    } catch (error) {
      throw new CallbackError(signal?.aborted ? 'aborted' : isTimeout(error) ? 'timeout' : 'error');
    }
    if (answer.status >= 300) throw new CallbackError('error', answer);
    try {
      return readCallbackReply(answer.text, callback);
    } catch {
      throw new CallbackError('parsererror', answer);
    }
  },
};

async function ask(address: string, options: RequestInit): Promise<WebAnswer> {
  const answer = await fetch(local(address), { ...options, cache: 'no-store' });
  const contentType = answer.headers.get('Content-Type') ?? '';
  return { status: answer.status, contentType, text: await answer.text(), address: plain(answer.url) };
}

function plain(address: string): string {
  const { pathname, search } = new URL(address, location.href);
  const forwarded = fromForwardedPath(pathname + search);
  return forwarded ? forwarded.server + forwarded.request : address;
}

const isTimeout = (error: unknown): boolean => error instanceof DOMException && error.name === 'TimeoutError';
