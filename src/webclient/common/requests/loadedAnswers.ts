/**
 * Lets the browser load an answer into a frame. It never says when an answer breaks off or is no page, so this is only
 * for pages that may not read the server's answers, such as those that a phone keeps under another origin.
 */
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
export function answerIn(frame: HTMLIFrameElement, expects: Expected, wait: string | undefined): Answer {
  const kind = kindInFrame(frame, expects, wait);
  return { kind, isInFrame: true, reason: reasonOf(kind, expects, frame.contentDocument) };
}

export function reasonOf(kind: KindOfAnswer, expects: Expected, answer: Document | null): string | undefined {
  return answer && kind === 'words' && expects === 'confirmation' ? reasonIn(wordsOf(answer)) : undefined;
}
