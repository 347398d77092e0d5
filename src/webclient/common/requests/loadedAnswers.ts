/**
 * Lets the browser load an answer into a frame. It never says when an answer breaks off or is no page, so this is only
 * for pages that may not read the server's answers, such as those that a phone keeps under another origin.
 */
import { page } from '../../../page';
import { watchActs } from './actsOfAnswer';
import { type Answer, answerIn, type Demands } from './expectedAnswers';
import { submitForm } from './forms';
import { onAnswer } from './hiddenFrames';
import type { Patience } from './patience';

export async function loadInto(
  frame: HTMLIFrameElement,
  form: HTMLFormElement,
  address: string,
  { signal }: Patience,
  demands: Demands,
): Promise<Answer> {
  const end = new AbortController();
  const acts = watchActs(frame);
  const loaded = new Promise<Answer>((resolve) => {
    signal.addEventListener('abort', () => resolve({ failure: page.ML[785], content: 'nothing' }));
    onAnswer(frame, () => resolve(answerIn(frame, demands, acts)), end.signal);
  });
  document.body.append(form);
  submitForm(form, frame.name || frame.id, address);
  form.remove();
  const answer = await loaded;
  end.abort();
  acts.end();
  return answer;
}
