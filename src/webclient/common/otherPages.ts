/** Pages of other windows, as far as this one may read them. */
import type { StagePage } from '../../page';

/** The page, unless it is of another origin. */
export function readablePage(frame: Window | null | undefined): StagePage | undefined {
  try {
    return typeof frame?.name === 'string' ? (frame as unknown as StagePage) : undefined;
  } catch {
    return undefined;
  }
}

/** The page that opened this window. */
export function openerPage(): StagePage | undefined {
  return readablePage(window.opener);
}
