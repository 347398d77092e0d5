import { readCallbackReply } from '../../callbackReply';
import { CallbackError, type Web } from '../device';
import { forwardedPath, fromForwardedPath } from './addresses';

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

  request(method, address, fields) {
    const request = new XMLHttpRequest();
    try {
      request.open(method, local(address), false);
      request.send(fields && new URLSearchParams(fields));
    } catch {
      return { status: 0, contentType: '', text: '' };
    }
    const contentType = request.getResponseHeader('Content-Type') ?? '';
    return { status: request.status, contentType, text: request.responseText };
  },

  async callback(address, callback, { fields = {}, timeoutMs, signal } = {}) {
    const query = new URLSearchParams({ ...fields, jsonpCallback: callback, _: String(Date.now()) });
    const signals = [signal, timeoutMs === undefined ? undefined : AbortSignal.timeout(timeoutMs)];
    let text: string;
    try {
      const answer = await fetch(`${local(address)}${address.includes('?') ? '&' : '?'}${query}`, {
        cache: 'no-store',
        signal: AbortSignal.any(signals.filter((each) => each !== undefined)),
      });
      if (!answer.ok) throw new CallbackError('error');
      text = await answer.text();
    } catch (error) {
      throw new CallbackError(signal?.aborted ? 'aborted' : isTimeout(error) ? 'timeout' : 'error');
    }
    try {
      return readCallbackReply(text, callback);
    } catch {
      throw new CallbackError('parsererror');
    }
  },
};

const isTimeout = (error: unknown): boolean => error instanceof DOMException && error.name === 'TimeoutError';
