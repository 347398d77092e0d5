/**
 * What kind of page came from the server: what was asked for, or something in its place. A status of success says nothing
 * about it, as servers send a page to sign in, or "Back at noon", as if all were well.
 */
import { isCutOff } from '../../../surroundings/pageText';
import { pagesAround, readablePage } from '../windows/otherPages';
import { saysYes } from './confirmation';

export type KindOfAnswer =
  /** What was asked for, as far as anybody can tell. */
  | 'answer'
  /** The sign-in has ended. */
  | 'signIn'
  /** The server's error page, or what its program wrote before it ended half-way. */
  | 'error'
  /** The server says something else. */
  | 'words'
  /** No answer at all, or an empty one. */
  | 'nothing';

/** What a request is answered with. */
export type Expected =
  /** A page that nobody sees, made to change the pages around it; or a file to save. */
  | 'change'
  /** A page that nobody sees, with scripts. Who asks looks for what they bring. */
  | 'data'
  /** Whatever says that the server has stored something. */
  | 'confirmation'
  /** A page that people see. */
  | 'page'
  /** The same, or else a text or a file to save. */
  | 'document'
  /** Whatever the server likes, except a page to sign in. */
  | 'anything';

/** What has loaded into a frame. `wait`: what `waitSign` told before. */
export function kindInFrame(frame: HTMLIFrameElement, expected: Expected, wait = waitSign(frame)): KindOfAnswer {
  const came = readablePage(frame.contentWindow);
  if (!came) return 'nothing'; // the browser's own page says so, which nobody can read
  const [loading] = came.performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  if (loading && loading.responseStatus >= 400) return 'error';
  const hasEndedWait = !isForPeople(expected) && waitSign(frame) !== wait && !isMainPage(came.document.baseURI);
  return hasEndedWait ? 'answer' : kindOfPage(came.document, expected);
}

/** The same for the text of an answer that came from this address. */
export function kindOfText(text: string, expected: Expected, address: string): KindOfAnswer {
  return isCutOff(text) ? 'error' : kindOfPage(parsePage(text), expected, address);
}

export function parsePage(text: string): Document {
  return new DOMParser().parseFromString(text, 'text/html');
}

function kindOfPage(answer: Document, expected: Expected, address = answer.baseURI): KindOfAnswer {
  const isOwn = hasStageForm(answer); // the client's pages may ask for texts, and for passwords
  if (isForPeople(expected)) {
    if (/\bjson$/.test(answer.contentType)) return 'words'; // only a program can read it
    const passwords = answer.querySelectorAll('input[type=password]'); // who changes theirs types more than one
    return !isOwn && passwords.length === 1 ? 'signIn' : 'answer';
  }
  if (isMainPage(address)) return 'signIn';
  const asks = !isOwn && asksForText(answer);
  if (expected === 'data' && !asks && answer.scripts.length > 0) return 'answer';
  const words = wordsOf(answer);
  if (changesPages(answer, asks || words !== '')) return 'answer';
  if (asks) return 'signIn';
  if (words === '') return kindOfNothing(expected);
  return expected === 'anything' || (expected === 'confirmation' && saysYes(words)) ? 'answer' : 'words';
}

/** Servers may say nothing when they have stored something. */
export function kindOfNothing(expected: Expected): KindOfAnswer {
  return expected === 'confirmation' || expected === 'anything' ? 'answer' : 'nothing';
}

/** What starts a dashboard, or an analysis or report, when its page has loaded. */
export type Starter = 'Initialize' | 'Start';

/** The server's program may end half-way: then the form is missing at the end of a page that starts in this way. */
export function isWhole(answer: Document, starter: Starter): boolean {
  const starts = new RegExp(`\\b${starter}\\b`).test(answer.body.getAttribute('onload') ?? '');
  return !starts || hasStageForm(answer);
}

/** Every dashboard, analysis and report has it. */
export function hasStageForm({ forms }: Document): boolean {
  return forms.namedItem('ScenForm') !== null;
}

export function isForPeople(expected: Expected): boolean {
  return expected === 'page' || expected === 'document';
}

/** Where servers lead people who are no longer signed in. */
export function isMainPage(address: string): boolean {
  return /^[^?#]*\/(?:main|home)\.php(?:[?#]|$)/.test(address);
}

/** What shows that the page around the frame waits: the answer ends that. */
export function waitSign({ ownerDocument }: HTMLIFrameElement): string | undefined {
  return ownerDocument.getElementById('waitDiv')?.outerHTML;
}

/**
 * Whether a page is made to change those around it. One that says something may name them, too: "Your session has ended"
 * leads the whole window on. But it calls and sets nothing that only they have.
 */
function changesPages({ defaultView: own, scripts, body }: Document, saysSomething: boolean): boolean {
  if (!own) return false;
  if (Reflect.has(own, 'objUpd')) return true;
  const code = [...Array.from(scripts, ({ text }) => text), body?.getAttribute('onload')].join('\n');
  if (!saysSomething)
    return /\b(?:parent|top|opener|frameElement)\b/.test(code) || Array.from(scripts).some(({ src }) => src !== '');
  const variables = Array.from(code.matchAll(/(\w+)\s*=\s*(?:window\.)?(?:parent|top|opener)\b/g), ([, name]) => name);
  const them = ['parent', 'top', 'opener', ...variables].join('|');
  // Such as in `parent.hidePogressPage()` and `parent.aCompsInfo.INFO["115_1"] = "Sales"`.
  const used = new RegExp(`(?<=\\b(?:${them})\\)?\\??\\.)[\\w$]+(?=[\\w$.?[\\]]*\\s*(?:\\(|=(?!=)))`, 'g');
  const names = code.replace(/\[["']([\w$]+)["']\]/g, '.$1').match(used) ?? [];
  return names.some((name) => !Reflect.has(own, name) && pagesAround(own).some((page) => Reflect.has(page, name)));
}

/** As pages to sign in do, of which some ask for the password only later. */
function asksForText(answer: Document): boolean {
  const fields = answer.querySelectorAll('input:is(:not([type]), [type=text i], [type=email i], [type=password i])');
  return Array.from(fields).some(isVisible);
}

/** Also in a frame that isn't. */
function isVisible(element: Element): boolean {
  const view = element.ownerDocument.defaultView;
  for (let part: Element | null = element; part; part = part.parentElement) {
    if (part.matches('[hidden]') || view?.getComputedStyle(part).display === 'none') return false;
  }
  return view?.getComputedStyle(element).visibility !== 'hidden';
}

/** All that a page says, in one line. */
export function wordsOf({ body }: Document): string {
  const copy = body?.cloneNode(true) as HTMLElement | undefined;
  for (const silent of copy?.querySelectorAll('script, style, template, noscript, [hidden]') ?? []) silent.remove();
  return (copy?.textContent ?? '').replace(/\s+/g, ' ').trim();
}
