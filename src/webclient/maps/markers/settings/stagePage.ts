/** The dashboard around the marker map's frame. */
import type { StagePage } from '../../../../page';
import { readablePage } from '../../../common/windows/otherPages';

/** By its names, as a dashboard may lack some. One of another origin offers nothing. */
export const stage: Partial<StagePage> = readablePage(parent) ?? {};

/** The address below which the client's own pictures lie. */
export function rootOfDashboard(): string | undefined {
  const root: unknown = stage.rootDir; // a text on pages that keep only what it was
  return typeof root === 'function' ? root() : typeof root === 'string' ? root : undefined;
}

/** A field of the dashboard's form. Some have an id, some only a name. */
export function fieldOfDashboard(name: string): HTMLInputElement | undefined {
  const found = stage.document?.getElementById(name) ?? stage.document?.getElementsByName(name)[0];
  return found as HTMLInputElement | undefined;
}
