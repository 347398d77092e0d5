/** What came into a frame instead of the page that the server was asked for. */
import { page } from '../../../page';
import { readablePage } from '../windows/otherPages';
import '../texts/table';

/** What an answer holds. A status of success says nothing about it. */
export type Content =
  /** A page that acts by its scripts, or shows more than text. */
  | 'page'
  /** Nothing but text. Where a page should act it is a program's last words. */
  | 'text'
  /** A file to save. */
  | 'file'
  | 'nothing';

/** For requests of which nobody knows what the server answers, or that nobody waits for. */
export const ANYTHING: readonly Content[] = ['page', 'text', 'file', 'nothing'];

/** For what the server stores. Some have nothing to say then; one that only says something has not stored it. */
export const STORED: readonly Content[] = ['page', 'nothing'];

/** What became of a request. */
export interface Answer {
  /** What to tell the person; none when all went well. */
  failure?: string | undefined;
  content: Content;
}

/** What has loaded into the frame. */
export function contentOf({ contentDocument }: HTMLIFrameElement): Content {
  if (!contentDocument || contentDocument.scripts.length > 0) return 'page';
  if (contentDocument.documentElement?.textContent?.trim()) return 'text';
  return contentDocument.body?.childElementCount ? 'page' : 'nothing';
}

/** What to tell the user about an error page, an ended sign-in, or the browser's own page for no answer at all. */
export function failureIn(frame: HTMLIFrameElement): string | undefined {
  const answer = readablePage(frame.contentWindow);
  if (!answer) return page.ML[785];
  if (answer.document.querySelector('input[type=password]')) return page.ML[467];
  const [loading] = answer.performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  return loading && loading.responseStatus >= 400 ? page.ML[785] : undefined;
}
