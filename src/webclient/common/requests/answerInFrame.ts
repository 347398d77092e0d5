/** What has come into a frame for a request, once it has loaded there and done its work. */
import { pageWith, type StagePage } from '../../../page';
import { reasonIn } from './confirmation';
import { type Expected, type KindOfAnswer, kindInFrame, type Starter, waitSign, wordsOf } from './kindOfAnswer';

export interface Demands {
  expects: Expected;
  /** The page that people have stays until one that starts in this way has come whole. */
  startedBy?: Starter;
  /** Such a page comes to life by its scripts. One without any only says why there is none, and takes nobody's place. */
  isDesign?: boolean;
}

export interface Answer {
  kind: KindOfAnswer;
  /** The frame has it. Files to save have none. */
  isInFrame?: boolean;
  /** What the server says instead, in its own words. */
  reason?: string | undefined;
}

/** `wait`: what `waitSign` told before. */
export async function answerIn(frame: HTMLIFrameElement, expects: Expected, wait: string | undefined): Promise<Answer> {
  const kind = kindInFrame(frame, expects, wait);
  if (kind === 'answer' && expects === 'change' && !(await hasCopied(frame, wait))) return { kind: 'nothing' };
  const { contentDocument } = frame;
  const reason = kind === 'words' && contentDocument ? reasonIn(wordsOf(contentDocument)) : undefined;
  return { kind, isInFrame: true, reason };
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
  let latest = state() ? performance.now() + LONGEST_COPYING : 0;
  while (waitSign(frame) === wait && (state() === 'awaited' || performance.now() < latest)) {
    if (state() === 'awaited') latest = performance.now() + LONGEST_COPYING;
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
  }
  return waitSign(frame) !== wait || state() !== 'missing';
}
