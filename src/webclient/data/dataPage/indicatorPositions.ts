import { page } from '../../../page';
import type { Key } from '../catalogue/cubes';
import './sharedValues';

declare module '../../../page' {
  interface PageState {
    /** Where each indicator stands among those of the page; made when a formula first asks for it. */
    aIndKeysIndex?: Record<Key, number> | undefined;
  }
}

/** Of indicators that the page has twice, the last one counts. */
export function setIndKeysIndex(): void {
  page.aIndKeysIndex = Object.fromEntries(page.aIndKeys.map((key, position) => [key, position]));
}

export function indicatorPosition(key: Key): number | undefined {
  if (!page.aIndKeysIndex) setIndKeysIndex();
  return page.aIndKeysIndex?.[key];
}
