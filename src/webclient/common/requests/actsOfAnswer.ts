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
  const wasReady = Boolean(asking?.bLoading);
  const wait = waitSign(asking);
  const end = new AbortController();
  let hasActed = false;
  const note = () => {
    hasActed = true;
  };
  const isReadyAgain = () => !wasReady && Boolean(asking?.bLoading);
  const hear = () => {
    hasActed ||= isReadyAgain() || isCallFrom(frame, around);
  };
  for (const each of around) {
    each.callListeners?.add(hear);
    each.addEventListener('beforeunload', note, { signal: end.signal });
  }
  const giveBack = hearEndOfWait(asking);
  const isActing = () =>
    hasActed ||
    Reflect.has(readablePage(frame.contentWindow) ?? {}, 'objUpd') ||
    isReadyAgain() ||
    waitSign(asking) !== wait;
  return {
    async isActing(waits) {
      const latest = performance.now() + (waits ? LAST_ACT : 0);
      while (!isActing() && performance.now() < latest) await new Promise((resolve) => setTimeout(resolve, PAUSE));
      return isActing();
    },
    end() {
      end.abort();
      giveBack();
      for (const { callListeners } of around) callListeners?.delete(hear);
    },
  };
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
 * functions meanwhile. Where nobody can tell who it is, the call counts, as no right answer may be refused.
 */
function isCallFrom(frame: HTMLIFrameElement, [asking]: readonly StagePage[]): boolean {
  const answer = readablePage(frame.contentWindow);
  if (isRunning(answer)) return true;
  const frames = Array.from({ length: asking?.length ?? 0 }, (_, place) => readablePage(asking?.[place]));
  const others = frames.filter((other) => other !== answer);
  if (isRunning(asking) || others.some(isRunning)) return false;
  const shared = [asking, answer].flatMap(sourcesOf);
  const callers = new Error().stack ?? '';
  return !others.flatMap(sourcesOf).some((source) => !shared.includes(source) && callers.includes(`${source}:`));
}

function isRunning(other: StagePage | undefined): boolean {
  return other !== undefined && (other.event !== undefined || other.document.currentScript !== null);
}

/** Where the scripts of a page stand. */
function sourcesOf(other: StagePage | undefined): string[] {
  if (!other) return [];
  return [other.location.href, ...Array.from(other.document.scripts, ({ src }) => src)].filter(Boolean);
}

/** The server's own function shows that a dashboard waits, and that it no longer does. */
function hearEndOfWait(asking: StagePage | undefined): () => void {
  const show = asking?.ap_showWaitMessage;
  if (!asking || !show) return () => {};
  const heard = tellingCalls(show, asking);
  asking.ap_showWaitMessage = heard;
  return () => {
    if (asking.ap_showWaitMessage === heard) asking.ap_showWaitMessage = show;
  };
}

function waitSign(asking: StagePage | undefined): string | undefined {
  return asking?.document.getElementById('waitDiv')?.outerHTML;
}
