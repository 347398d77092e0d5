/** Writes a value as the phone app's server expects it in addresses: as a form would, but "~" stays. */
export function urlencode(value: string): string {
  const encoded = encodeURIComponent(value);
  return encoded
    .replace(/[!'()*]/g, (sign) => `%${sign.charCodeAt(0).toString(16).toUpperCase()}`)
    .replaceAll('%20', '+');
}
