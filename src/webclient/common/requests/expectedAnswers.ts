/** What came into a frame instead of the page that the server was asked for. */
import { page } from '../../../page';
import { readablePage } from '../windows/otherPages';
import '../texts/table';

/** What an answer holds. A status of success says nothing about it. */
export type Content =
  /** A page that can act by its scripts, or has nothing to say. */
  | 'page'
  /** A page that only says something. Where one should act, these are a program's last words. */
  | 'words'
  /** Mere text, without a page around it. */
  | 'text'
  /** A file to save. */
  | 'file'
  | 'nothing';

/** For requests of which nobody knows what the server answers, or that nobody waits for. */
export const ANYTHING: readonly Content[] = ['page', 'words', 'text', 'file', 'nothing'];

/** For pages that people see. */
export const SHOWN: readonly Content[] = ['page', 'words'];

/** For what the server stores, and confirms as it likes. Mere text is no confirmation, but what went wrong. */
export const STORED: readonly Content[] = ['page', 'words', 'nothing'];

/** The same for dashboards. Answers to them act by their scripts: one that only says something has not stored it. */
export const STORED_FOR_STAGE: readonly Content[] = ['page', 'nothing'];

export interface Demands {
  /** What the answer must hold. With anything else the request has failed, whatever the server says of its success. */
  expects: readonly Content[];
  /** Looks at an answer before it shows. One that is not whole has failed, and the frame keeps the page that it has. */
  isWhole?: (answer: Document) => boolean;
}

/** What became of a request. */
export interface Answer {
  /** What to tell the person; none when all went well. */
  failure?: string | undefined;
  content: Content;
}

/** Browsers make a page of everything: `isPage` tells whether the server did. Pages from elsewhere can't be read. */
export function contentOf(answer: Document | null, isPage = true): Content {
  if (!answer || answer.scripts.length > 0 || !answer.documentElement?.textContent?.trim()) return 'page';
  return isPage ? 'words' : 'text';
}

/** What to tell the user about an error page, an ended sign-in, or the browser's own page for no answer at all. */
export function failureIn(frame: HTMLIFrameElement): string | undefined {
  const answer = readablePage(frame.contentWindow);
  if (!answer) return page.ML[785];
  if (answer.document.querySelector('input[type=password]')) return page.ML[467];
  const [loading] = answer.performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  return loading && loading.responseStatus >= 400 ? page.ML[785] : undefined;
}
