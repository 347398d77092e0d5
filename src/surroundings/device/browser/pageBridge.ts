/** The first script of every page in the app's frames: what a native web view adds to the pages it shows. */
import { pageWith } from '../../../page';
import type { NativePage } from './nativeLayer';
import { watchNavigation } from './navigation';
import { provideOrientation } from './orientation';

const native = pageWith<NativePage>(window.top, 'nativeLayer')?.nativeLayer();
if (native) {
  watchNavigation(native.openAppAddress);
  provideOrientation(native.orientation);
  // Only the shell's own frames: a dashboard loads dozens of hidden ones below them.
  if (parent === window.top) {
    native.pageStarted(location.href);
    addEventListener('load', () => native.pageFinished(location.href));
  }
}
