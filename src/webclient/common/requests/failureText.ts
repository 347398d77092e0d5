/** What people read when a request has failed, unless the server says why (`confirmation.ts`). */
import { page } from '../../../page';
import { type KindOfAnswer, kindInFrame } from './kindOfAnswer';
import '../texts/table';

/** What to tell the person about a page that people see, if it is not the one that was asked for. */
export function failureIn(frame: HTMLIFrameElement): string | undefined {
  const kind = kindInFrame(frame, 'page');
  return kind === 'answer' ? undefined : failureOf(kind);
}

/** The text for a request that failed. */
export function failureOf(kind: KindOfAnswer = 'nothing'): string {
  return page.ML[kind === 'signIn' ? 467 : 785];
}
