import type { Device, DeviceEvents } from '../device';
import { openAppAddress } from './appAddresses';
import { listenToBackKey } from './backKey';
import { credentials } from './credentials';
import { ask } from './dialogs';
import { BrowserFiles } from './files';
import type { NativeLayer, NativePage } from './nativeLayer';
import { checkNavigation, watchNavigation } from './navigation';
import { listenToOrientation, orientation } from './orientation';
import { progress } from './progressView';
import { startServiceWorker } from './serviceWorkerClient';
import { tabBar } from './tabBar';
import { web } from './web';

const LAST_WINDOW_CLOSES_MS = 2000;

/** A browser that stands in for a phone. The page that makes it is the shell page and must be the top window. */
export class BrowserDevice implements Device {
  readonly platform = 'browser';
  readonly osVersion = navigator.userAgent;
  readonly files = new BrowserFiles();
  readonly web = web;
  readonly credentials = credentials;
  readonly tabBar = tabBar;
  readonly progress = progress;
  private awake?: Promise<WakeLockSentinel | undefined>;

  async ready(events: Partial<DeviceEvents>): Promise<void> {
    if (window !== window.top) throw new Error('The app needs a window of its own.');
    if (!isSecureContext) throw new Error('The app needs a secure address: https, or localhost.');
    checkNavigation();
    await becomeOnlyWindow();
    await startServiceWorker((failure) => events.pageFailed?.(-1, failure.description, failure.address));
    const nativeLayer: NativeLayer = {
      openAppAddress: (address) => openAppAddress(address, events),
      orientation,
      pageStarted: (address) => events.pageStarted?.(address),
      pageFinished: (address) => events.pageFinished?.(address),
    };
    Object.assign(window, { nativeLayer: () => nativeLayer } satisfies NativePage);
    watchNavigation(nativeLayer.openAppAddress);
    listenToBackKey(() => events.backKey?.());
    listenToOrientation(() => events.orientation?.());
    addEventListener('online', () => events.online?.());
    addEventListener('offline', () => events.offline?.());
  }

  async requestStorage(): Promise<boolean> {
    // Some browsers ask the user, which holds up nothing: refused, they may drop the files when space runs out.
    navigator.storage?.persist?.().catch(() => undefined);
    return true;
  }

  screenSizes() {
    return { devWidth: screen.width, devHeight: screen.height, statBarHeight: 0 };
  }

  async alert(message: string, title: string): Promise<void> {
    await ask(message, title, ['OK']);
  }

  confirm(message: string, title: string, buttons: readonly string[]): Promise<number> {
    return ask(message, title, buttons);
  }

  enableBackgroundMode(): void {
    // a browser decides by itself what runs in the background
  }

  keepAwake(on: boolean): void {
    const held = this.awake;
    this.awake = on ? navigator.wakeLock.request('screen').catch(() => undefined) : undefined;
    held?.then((lock) => lock?.release());
  }

  exit(): void {
    location.replace('/closed.html');
  }
}

/** Two running apps would overwrite each other's files. A window that just reloads is waited for. */
async function becomeOnlyWindow(): Promise<void> {
  await new Promise<void>((resolve, reject) => {
    const signal = AbortSignal.timeout(LAST_WINDOW_CLOSES_MS);
    const untilClosed = () => {
      resolve();
      return new Promise(() => {});
    };
    navigator.locks.request('device', { signal }, untilClosed).catch(() => {
      reject(new Error('The app is already open in another window.'));
    });
  });
}
