/** What came into a frame instead of the page that the server was asked for. */
import { page } from '../../../page';
import { readablePage } from '../windows/otherPages';
import '../texts/table';

/** What became of a request for a page. */
export interface Answer {
  /** What to tell the person; none when all went well. */
  failure?: string | undefined;
  /** A page has loaded into the frame: neither a file to save nor nothing at all. */
  hasPage: boolean;
}

/** A server may calculate for minutes. Only when nothing at all has come for this long, nothing will. */
export const LONGEST_SILENCE = 300_000;

/** What to tell the user about an error page, an ended sign-in, or the browser's own page for no answer at all. */
export function failureIn(frame: HTMLIFrameElement): string | undefined {
  const answer = readablePage(frame.contentWindow);
  if (!answer) return page.ML[785];
  if (answer.document.querySelector('input[type=password]')) return page.ML[467];
  const [loading] = answer.performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  return loading && loading.responseStatus >= 400 ? page.ML[785] : undefined;
}
