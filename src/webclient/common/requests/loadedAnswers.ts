/**
 * Lets the browser load an answer into a frame. It never says when an answer breaks off or is no page, so this is only
 * for pages that may not read the server's answers, such as those that a phone keeps under another origin.
 */
import { pageWith, type StagePage } from '../../../page';
import { reasonIn } from './confirmation';
import { submitForm } from './forms';
import { onAnswer } from './hiddenFrames';
import { type Expected, type KindOfAnswer, kindInFrame, type Starter, waitSign, wordsOf } from './kindOfAnswer';
import type { Patience } from './patience';

export interface Demands {
  expects: Expected;
  /** The page that people have stays until one that starts in this way has come whole. */
  startedBy?: Starter;
}

export interface Answer {
  kind: KindOfAnswer;
  /** The frame has it. Files to save and mere texts have none. */
  isInFrame?: boolean;
  /** Why the server has stored nothing, in its own words. */
  reason?: string | undefined;
}

export async function loadInto(
  frame: HTMLIFrameElement,
  form: HTMLFormElement,
  address: string,
  { signal }: Patience,
  { expects }: Demands,
): Promise<Answer> {
  const end = new AbortController();
  const wait = waitSign(frame);
  const loaded = new Promise<Answer>((resolve) => {
    signal.addEventListener('abort', () => resolve({ kind: 'nothing' }));
    onAnswer(frame, () => resolve(answerIn(frame, expects, wait)), end.signal);
  });
  document.body.append(form);
  submitForm(form, frame.name || frame.id, address);
  form.remove();
  const answer = await loaded;
  end.abort();
  return answer;
}

/** `wait`: what `waitSign` told before. */
export async function answerIn(frame: HTMLIFrameElement, expects: Expected, wait: string | undefined): Promise<Answer> {
  const kind = kindInFrame(frame, expects, wait);
  if (kind === 'answer' && expects === 'change' && !(await hasCopied(frame, wait))) return { kind: 'nothing' };
  return { kind, isInFrame: true, reason: reasonOf(kind, expects, frame.contentDocument) };
}

/** How long a dashboard may take to copy its data once they are there, in milliseconds. */
const LONGEST_COPYING = 1000;
const PAUSE = 50;

/**
 * The answer may be the dashboard made again, which first fetches its data, then copies them to the page around it, and ends
 * the wait there. False: they did not come.
 */
async function hasCopied(frame: HTMLIFrameElement, wait: string | undefined): Promise<boolean> {
  const state = () => pageWith<StagePage>(frame.contentWindow, 'stateOfData')?.stateOfData();
  let latest = 0;
  while (waitSign(frame) === wait && (state() === 'awaited' || performance.now() < latest)) {
    if (state() === 'awaited') latest = performance.now() + LONGEST_COPYING;
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
  }
  return waitSign(frame) !== wait || state() !== 'missing';
}

export function reasonOf(kind: KindOfAnswer, expects: Expected, answer: Document | null): string | undefined {
  return answer && kind === 'words' && expects === 'confirmation' ? reasonIn(wordsOf(answer)) : undefined;
}
