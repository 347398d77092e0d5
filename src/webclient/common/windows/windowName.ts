/** For a page that opens in a window of its own. A second press within the same second opens no second window. */
export function windowName(now = new Date(), beginning = 'mywindow'): string {
  return `${beginning}${now.getHours()}${now.getMinutes()}${now.getSeconds()}`;
}

/** A name that no other window has. */
export function uniqueWindowName(now = new Date()): string {
  return windowName(now) + now.getMilliseconds();
}

let lastFileWindow = '';

/** For a file: the browser closes its window as it comes, so the next file within the same second needs another. */
export function fileWindowName(now = new Date()): string {
  const name = windowName(now);
  const isTaken = name === lastFileWindow;
  lastFileWindow = name;
  return isTaken ? uniqueWindowName(now) : name;
}
