/**
 * Everything the app shows in a browser comes from one origin, so that the shell may script the pages in its frames:
 * files on the device under /device/, and servers, forwarded by the app's host, under /web/<scheme>/<host:port>/.
 */
export const DEVICE = '/device/';
export const WEB = '/web/';

/** Where a file of the device is stored: its address without what stands in front of it, unescaped. */
export function devicePath(address: string): string {
  const path = new URL(address).pathname.slice(DEVICE.length);
  try {
    return decodeURIComponent(path);
  } catch {
    return path; // a file name with a lone "%"
  }
}

/** Where the app's host forwards to a server's address. */
export function forwardedPath({ protocol, host, pathname, search, hash }: URL): string {
  return `${WEB}${protocol.slice(0, -1)}/${host}${pathname}${search}${hash}`;
}

export interface ForwardedRequest {
  /** Origin of the server. */
  server: string;
  /** Path and query on that server. */
  request: string;
}

/** What a forwarded path stands for; undefined for any other path. */
export function fromForwardedPath(path: string): ForwardedRequest | undefined {
  const [, scheme, host, request = '/'] = /^\/web\/(https?)\/([^/?#]+)(\/.*)?$/s.exec(path) ?? [];
  return host === undefined ? undefined : { server: `${scheme}://${host}`, request };
}
