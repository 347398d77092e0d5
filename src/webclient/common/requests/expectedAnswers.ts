/** What came into a frame instead of the page that the server was asked for. */
import { page } from '../../../page';
import { readablePage } from '../windows/otherPages';
import type { Acts } from './actsOfAnswer';
import '../texts/table';

/** What an answer holds. A status of success says nothing about it. */
export type Content =
  /** A page that nobody sees, and that has acted on the pages around it (`actsOfAnswer.ts`). */
  | 'acts'
  /** A page that can act by its scripts, or has nothing to say. */
  | 'page'
  /** A page that only says something. Where one should act, these are a program's last words. */
  | 'words'
  /** Mere text, without a page around it. */
  | 'text'
  /** A file to save. */
  | 'file'
  | 'nothing';

/**
 * For requests whose answer changes the page that asked. Any other has failed: most servers answer with a page that has
 * scripts, too, when people are to sign in or to come back later.
 */
export const ACTS: readonly Content[] = ['acts'];

/** For what has its own way to see whether the answer is the right one. */
export const PAGE: readonly Content[] = ['acts', 'page'];

/** For requests of which nobody knows what the server answers, or that nobody waits for. */
export const ANYTHING: readonly Content[] = ['acts', 'page', 'words', 'text', 'file', 'nothing'];

/** For pages that people see. */
export const SHOWN: readonly Content[] = ['page', 'words'];

/** For what the server stores, and confirms as it likes. Mere text is no confirmation, but what went wrong. */
export const STORED: readonly Content[] = ['acts', 'page', 'words', 'nothing'];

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

/** Whether people see the answer: then it may ask them for texts, and need not do anything else. */
export function isForPeople({ expects }: Demands): boolean {
  return !expects.includes('acts');
}

/** What has loaded into a frame. `isPage`: what the server sent is a page, of which browsers make everything. */
export async function answerIn(frame: HTMLIFrameElement, demands: Demands, acts: Acts, isPage = true): Promise<Answer> {
  const answer = frame.contentDocument;
  const content = contentOf(answer, isPage);
  if (isForPeople(demands) || isErrorPage(frame)) return { failure: failureIn(frame), content };
  const isStart = answer !== null && isMainPage(answer.baseURI); // a written page has the address of the page around it
  const asks = isStart || (answer !== null && asksForText(answer));
  const mayStillAct = !isStart && content === 'page' && (asks || !demands.expects.includes(content));
  if (await acts.isActing(mayStillAct)) return { content: 'acts' };
  return asks ? { failure: page.ML[467], content } : { content };
}

/** Pages from elsewhere can't be read. */
export function contentOf(answer: Document | null, isPage = true): Content {
  const canAct = !answer || answer.scripts.length > 0 || answer.body?.hasAttribute('onload');
  if (canAct || !answer.documentElement?.textContent?.trim()) return 'page';
  return isPage ? 'words' : 'text';
}

/** Where servers lead people who are no longer signed in. */
export function isMainPage(address: string): boolean {
  return /^[^?#]*\/(?:main|home)\.php(?:[?#]|$)/.test(address);
}

/** As pages to sign in do, of which some ask for the password only later. The client's own pages have a form of this name. */
export function asksForText(answer: Document): boolean {
  const fields = answer.querySelectorAll('input:is(:not([type]), [type=text i], [type=email i], [type=password i])');
  return !answer.forms.namedItem('ScenForm') && [...fields].some(isVisible);
}

/** Also in a frame that isn't. */
function isVisible(element: Element): boolean {
  const view = element.ownerDocument.defaultView;
  for (let part: Element | null = element; part; part = part.parentElement) {
    if (part.matches('[hidden]') || view?.getComputedStyle(part).display === 'none') return false;
  }
  return view?.getComputedStyle(element).visibility !== 'hidden';
}

/** What to tell the user about an error page, an ended sign-in, or the browser's own page for no answer at all. */
export function failureIn(frame: HTMLIFrameElement): string | undefined {
  const answer = frame.contentDocument;
  if (answer?.querySelector('input[type=password]') && !answer.forms.namedItem('ScenForm')) return page.ML[467];
  return isErrorPage(frame) ? page.ML[785] : undefined;
}

/** Of the server, or of the browser, which nobody can read. */
function isErrorPage(frame: HTMLIFrameElement): boolean {
  const answer = readablePage(frame.contentWindow);
  const [loading] = (answer?.performance.getEntriesByType('navigation') ?? []) as PerformanceNavigationTiming[];
  return !answer || (loading !== undefined && loading.responseStatus >= 400);
}
