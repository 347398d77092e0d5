import { DEVICE, WEB } from './addresses';

/** Older browsers never tell that a page goes to an "app:" address: no dashboard would open. */
export function checkNavigation(): void {
  if ('navigation' in window) return;
  throw new Error('The app needs a newer browser: Chrome or Edge 121, Firefox 147, Safari 26.2, or a later one.');
}

/**
 * Hears this page's navigations before the browser acts on them, as a native web view does. An "app:" address is for
 * the device. Pages in frames replace each other, so that the browser's back step reaches the shell page and never
 * moves a frame; a stored page that a form is posted to reads no fields.
 */
export function watchNavigation(openAppAddress: (address: string) => void): void {
  navigation.addEventListener('navigate', (event) => {
    const { url } = event.destination;
    if (url.startsWith('app:')) {
      event.preventDefault();
      openAppAddress(url);
    } else if (window !== window.top && leavesAStep(event)) {
      event.preventDefault();
      location.replace(url);
    }
  });
}

/** Whether the browser would add a step to its history that can be done without: not for fields sent to a server. */
function leavesAStep({ navigationType, destination, hashChange, formData }: NavigateEvent): boolean {
  const { origin, pathname } = new URL(destination.url);
  const isOurs = pathname.startsWith(DEVICE) || (pathname.startsWith(WEB) && !formData);
  return navigationType === 'push' && (hashChange || !destination.sameDocument) && origin === location.origin && isOurs;
}
