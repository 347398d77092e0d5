/**
 * What an answer in a hidden frame does to the pages around it: whose page it is to change (`objUpd`), calls of their
 * functions, the end of the wait, or the whole page anew. By that it is known; a page to sign in does nothing of it,
 * whatever scripts it has.
 */
import { type StagePage, tellingCalls } from '../../../page';
import { readablePage } from '../windows/otherPages';

/** Some answers act a moment after they have loaded. In milliseconds. */
const LAST_ACT = 1000;
const PAUSE = 50;

export interface Acts {
  /** Whether the answer, which has loaded, has done something, or does it soon. */
  isActing(waits: boolean): Promise<boolean>;
  end(): void;
}

/** To be called before the answer's first script runs. */
export function watchActs(frame: HTMLIFrameElement): Acts {
  const around = pagesAround(frame);
  const [asking] = around;
  const opener = readablePage(around.at(-1)?.opener);
  if (opener) around.push(opener);
  const wasReady = Boolean(asking?.bLoading);
  let wait = waitSign(asking);
  const end = new AbortController();
  let hasActed = false;
  const note = () => {
    hasActed = true;
  };
  const hasChangedPage = () => (!wasReady && Boolean(asking?.bLoading)) || waitSign(asking) !== wait;
  const hear = () => {
    hasActed ||= hasChangedPage() || isCallFrom(frame, around);
    if (hasActed) return;
    queueMicrotask(() => {
      wait = waitSign(asking); // the page itself may have ended it, after the answer to something else
    });
  };
  const stop = () => {
    end.abort();
    for (const { callListeners } of around) callListeners?.delete(hear);
  };
  for (const each of around) {
    each.callListeners?.add(hear);
    each.addEventListener('beforeunload', note, { signal: end.signal });
  }
  asking?.addEventListener('pagehide', stop, { signal: end.signal }); // nobody else would, once this page is gone
  hearWait(asking);
  const isActing = () => hasActed || hasChangedPage() || Reflect.has(readablePage(frame.contentWindow) ?? {}, 'objUpd');
  return {
    async isActing(waits) {
      const latest = performance.now() + (waits ? LAST_ACT : 0);
      while (!isActing() && performance.now() < latest) await new Promise((resolve) => setTimeout(resolve, PAUSE));
      return isActing() || isMadeToAct(readablePage(frame.contentWindow), around);
    },
    end: stop,
  };
}

/**
 * Some answers act long after they have loaded, call what only the server's page has, or just set a value: their scripts
 * name what the pages around them have, and other pages don't.
 */
function isMadeToAct(answer: StagePage | undefined, around: readonly StagePage[]): boolean {
  if (!answer) return false;
  const { scripts, body } = answer.document;
  const text = [...Array.from(scripts, ({ text }) => text), body?.getAttribute('onload')].join('\n');
  const named = text.match(/(?<=\b(?:parent|top|opener)\s*\.\s*)[\w$]+/g) ?? [];
  return named.some((name) => !Reflect.has(answer, name) && around.some((each) => Reflect.has(each, name)));
}

/** The page that has the frame, the one around it, and so on. */
export function pagesAround(frame: HTMLIFrameElement): StagePage[] {
  const pages: StagePage[] = [];
  let next = readablePage(frame.ownerDocument.defaultView);
  while (next && !pages.includes(next)) {
    pages.push(next);
    next = readablePage(next.parent);
  }
  return pages;
}

/**
 * Whether the answer calls: one of its scripts or events runs, or what it left for later. Other frames call the same
 * functions meanwhile, and so do the pages themselves. Where nobody can tell who it is, the call counts, as no right answer
 * may be refused.
 */
function isCallFrom(frame: HTMLIFrameElement, around: readonly StagePage[]): boolean {
  const answer = readablePage(frame.contentWindow);
  if (isRunning(answer)) return true;
  const [asking] = around;
  const frames = Array.from({ length: asking?.length ?? 0 }, (_, place) => readablePage(asking?.[place]));
  const others = frames.filter((other) => other !== answer);
  if (isRunning(asking) || others.some(isRunning)) return false;
  const callers = callersOfListener();
  const ofAnswer = sourcesOf(answer);
  const isOf = (caller: string, sources: readonly string[]) =>
    sources.some((source) => !ofAnswer.includes(source) && caller.includes(`${source}:`));
  const scripts = around.flatMap(scriptsOf);
  if (callers.length > 0 && callers.every((caller) => isOf(caller, scripts))) return false;
  const shared = sourcesOf(asking);
  const ofOthers = others.flatMap(sourcesOf).filter((source) => !shared.includes(source));
  return !callers.some((caller) => isOf(caller, ofOthers));
}

/** This function, the one that asks, the listener and what told it (`tellingCalls`). */
const OWN_CALLS = 4;

/** Where the call came from that a listener has been told of, nearest first. None for a function that a timer runs itself. */
function callersOfListener(): string[] {
  const places = (new Error().stack ?? '').split('\n').filter((line) => /:\d+:\d+\)?$/.test(line));
  return places.slice(OWN_CALLS);
}

function isRunning(other: StagePage | undefined): boolean {
  return other !== undefined && (other.event !== undefined || other.document.currentScript !== null);
}

/** Where the scripts of a page stand. */
function sourcesOf(other: StagePage | undefined): string[] {
  return other ? [other.location.href, ...scriptsOf(other)] : [];
}

function scriptsOf(other: StagePage): string[] {
  return Array.from(other.document.scripts, ({ src }) => src).filter(Boolean);
}

const heardWaits = new WeakSet<object>();

/** The server's own function shows that a dashboard waits, and that it no longer does. */
function hearWait(asking: StagePage | undefined): void {
  const show = asking?.ap_showWaitMessage;
  if (!asking || !show || heardWaits.has(show)) return;
  const heard = tellingCalls(show, asking);
  heardWaits.add(heard);
  asking.ap_showWaitMessage = heard;
}

function waitSign(asking: StagePage | undefined): string | undefined {
  return asking?.document.getElementById('waitDiv')?.outerHTML;
}
