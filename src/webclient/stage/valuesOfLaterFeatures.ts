/**
 * Lists that the server's page fills while it loads. Who builds a feature moves its lists there, refines their types
 * and deletes them here, until this file is gone.
 */
import { page } from '../../page';

declare module '../../page' {
  interface PageState {
    /** What tabs hide and what they move. */
    aTabObjsHide: unknown[];
    aTabObjsMove: unknown[];
    /** Maps to draw again when the app has new files for the dashboard. */
    aMapsRegToPaint: { MapRegId: string; MapRegHash: string }[];
  }
}
page.aTabObjsHide ??= [];
page.aTabObjsMove ??= [];
page.aMapsRegToPaint ??= [];
