/** Which engine a page has: it loads the script of one before its own. */
import { page } from '../../page';
import type { MapEngine } from './engine';
import { mapKitEngine } from './mapKit/mapKit';
import { webMapEngine } from './webMap/webMap';

declare module '../../page' {
  interface PageState {
    /** Set by the script of the outlines, which a page loads where its server's settings ask for a map without a service. */
    outlineEngine: MapEngine | undefined;
  }
}

/** `undefined` when the script of a map service could not be loaded. */
export function chosenEngine(): MapEngine | undefined {
  return page.outlineEngine ?? webMapEngine() ?? mapKitEngine();
}
