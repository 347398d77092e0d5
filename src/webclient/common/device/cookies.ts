/** Cookies, their values written with the percent escapes that the server's pages use (`%E1`, `%u20AC`). */

/** The value of the cookie, or null. */
export function Get_Cookie(name: string): string | null {
  const cookie = document.cookie.split('; ').find((text) => text.startsWith(`${name}=`));
  return cookie === undefined ? null : unescape(cookie.slice(name.length + 1));
}

/** What is empty or missing is left out. */
export function Set_Cookie(
  name: string,
  value: string | number,
  expires?: Date | '' | null,
  path?: string | null,
  domain?: string | null,
  secure?: boolean | null,
): void {
  write(name, escape(String(value)), {
    expires: expires ? expires.toUTCString() : null,
    path,
    domain,
    secure: Boolean(secure),
  });
}

export function Delete_Cookie(name: string, path?: string | null, domain?: string | null): void {
  if (Get_Cookie(name)) write(name, '', { path, domain, expires: 'Sun, 01-Jan-70 00:00:01 GMT' });
}

function write(name: string, value: string, settings: Record<string, string | boolean | null | undefined>): void {
  const given = Object.entries(settings).filter(([, setting]) => setting);
  const texts = given.map(([key, setting]) => (setting === true ? key : `${key}=${setting}`));
  // biome-ignore lint/suspicious/noDocumentCookie: callers read the cookie right after they set it
  document.cookie = [`${name}=${value}`, ...texts].join(';');
}
