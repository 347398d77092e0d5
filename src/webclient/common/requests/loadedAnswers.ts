/**
 * Lets the browser load an answer into a frame. It never says when an answer breaks off or is no page, so this is only
 * for pages that may not read the server's answers, such as those that a phone keeps under another origin.
 */
import { type Answer, answerIn, type Demands } from './answerInFrame';
import { submitForm } from './forms';
import { onAnswer } from './hiddenFrames';
import { waitSign } from './kindOfAnswer';
import type { Patience } from './patience';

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
