import { DEVICE, WEB } from './addresses';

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
    } else if (window !== window.top && event.navigationType === 'push' && isReplaceable(url, event.formData)) {
      event.preventDefault();
      location.replace(url);
    }
  });
}

function isReplaceable(url: string, posted: FormData | null): boolean {
  const { origin, pathname } = new URL(url);
  return origin === location.origin && (pathname.startsWith(DEVICE) || (pathname.startsWith(WEB) && !posted));
}
