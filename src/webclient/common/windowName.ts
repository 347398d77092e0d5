/** A name that no other window has, for a page that opens in one of its own. */
export function windowName(now = new Date(), beginning = 'mywindow'): string {
  return `${beginning}${now.getHours()}${now.getMinutes()}${now.getSeconds()}${now.getMilliseconds()}`;
}
