/** Pages of other windows, as far as this one may read them. */
import type { StagePage } from '../../../page';

/** The page, unless it is of another origin. */
export function readablePage(frame: Window | null | undefined): StagePage | undefined {
  if (!frame) return undefined;
  try {
    Reflect.get(frame, Symbol.iterator); // which another origin refuses: its frames can take any name, but no symbol
    return frame as unknown as StagePage;
  } catch {
    return undefined;
  }
}

/** The page that opened this window. */
export function openerPage(): StagePage | undefined {
  return readablePage(window.opener);
}

/** The page that has this one in a frame, the one around it, and so on. */
export function pagesAround(inner: Window): StagePage[] {
  const pages: StagePage[] = [];
  for (let next = inner; next.parent && next.parent !== next; next = next.parent) {
    const around = readablePage(next.parent);
    if (around) pages.push(around);
  }
  return pages;
}
