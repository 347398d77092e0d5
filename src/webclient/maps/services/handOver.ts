/** Where the dashboard leaves answers for the frames of its maps, which look there until one has come. */
import { page } from '../../../page';

declare module '../../../page' {
  interface PageState {
    /** Of a dialog, or the settings of a radius. "!": it is on its way; "*": somebody has closed the dialog. */
    sGoogleMapUpdate: string;
    /** By map, "MAP2": its geofences; empty while they are on their way. */
    sGoogleMapCercas: Record<string, unknown>;
    /** By map, what was chosen in the dialog that filters its geofences. */
    sGoogleMapCercasPreserve: Record<string, string[]>;
  }
}
page.sGoogleMapUpdate ??= '';
page.sGoogleMapCercas ??= {};
page.sGoogleMapCercasPreserve ??= {};

export const AWAITED = '!';
export const GIVEN_UP = '*';
