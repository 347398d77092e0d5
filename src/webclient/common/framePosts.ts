/**
 * Posts of a page's form into its hidden frames. A post would end the one before it that is still on its way in the
 * same frame, and lose its reply: so each waits for the reply to the one before.
 */
import { submitForm } from './forms';
import { onAnswer } from './hiddenFrames';

/** A post that is answered with a file to save never loads a page: the next one goes after this time. */
const LONGEST_WAIT = 30_000;

interface Post {
  /** The fields as they were when the post was asked for. */
  form: HTMLFormElement;
  frameName: string;
  address: string;
  onSend: (() => void) | undefined;
}

/** What waits, by the name of the frame; a frame that expects no reply has no entry. */
const waiting = new Map<string, Post[]>();
const timers = new Map<string, number>();
const listenedTo = new WeakSet<HTMLIFrameElement>();

/** `onSend` runs when the post had to wait and goes now. */
export function postIntoFrame(form: HTMLFormElement, frameName: string, address: string, onSend?: () => void): void {
  const post = { form: copyOf(form), frameName, address, onSend };
  const frame = document.getElementById(frameName);
  if (!(frame instanceof HTMLIFrameElement)) {
    send(post); // the browser opens a window of that name
    return;
  }
  if (!listenedTo.has(frame)) onAnswer(frame, () => sendNext(frameName));
  listenedTo.add(frame);
  const queue = waiting.get(frameName);
  if (queue) queue.push(post);
  else sendAndWait(post);
}

function sendAndWait(post: Post): void {
  const { frameName } = post;
  if (!waiting.has(frameName)) waiting.set(frameName, []);
  timers.set(frameName, window.setTimeout(sendNext, LONGEST_WAIT, frameName));
  send(post);
}

function sendNext(frameName: string): void {
  clearTimeout(timers.get(frameName));
  const next = waiting.get(frameName)?.shift();
  if (!next) {
    waiting.delete(frameName);
    return;
  }
  next.onSend?.();
  sendAndWait(next);
}

function send({ form, frameName, address }: Post): void {
  document.body.append(form);
  submitForm(form, frameName, address);
  form.remove();
}

function copyOf(form: HTMLFormElement): HTMLFormElement {
  const copy = document.createElement('form');
  copy.hidden = true;
  copy.method = 'post';
  for (const [name, value] of new FormData(form)) {
    const input = document.createElement('input');
    input.type = 'hidden';
    input.name = name;
    input.value = String(value);
    copy.append(input);
  }
  return copy;
}
