import { XWuserDirPath } from '../addresses';

/**
 * Where on the device a file belongs that a server names by its path. Throws when the path ends outside the client's
 * folder: slashes and dots count as what they are, however the server wrote them.
 */
export function deviceAddress(path: string): string {
  const plain = path
    .replace(/%2e/gi, '.')
    .replace(/(?:[\\/]|%5c|%2f)+/gi, '/')
    .replace(/^\//, '');
  const { href } = new URL(encodeURL(XWuserDirPath + plain));
  if (!href.startsWith(XWuserDirPath)) throw new Error(`Outside the device's folder: ${path}`);
  return href;
}

/** Escapes only what servers leave unescaped in the names of files. */
export function encodeURL(address: string): string {
  return address.replaceAll(' ', '%20').replaceAll('(', '%28').replaceAll(')', '%29');
}
