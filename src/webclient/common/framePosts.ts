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
  events: PostEvents;
}

interface PostEvents {
  /** What the post is about: it takes the place of an earlier one about the same thing that still waits. */
  subject?: object;
  /** The post goes, at once or after a wait. */
  onSend?: () => void;
  /** Its reply has loaded into this frame, or will not come. */
  onReply?: (reply?: HTMLIFrameElement) => void;
}

/** What goes into one frame. */
interface Lane {
  /** Its reply is on its way. */
  current: Post | undefined;
  waiting: Post[];
  timer: number | undefined;
}

const lanes = new WeakMap<HTMLIFrameElement, Lane>();

export function postIntoFrame(
  form: HTMLFormElement,
  frameName: string,
  address: string,
  events: PostEvents = {},
): void {
  const post = { form: copyOf(form), frameName, address, events };
  const frame = frameNamed(frameName);
  if (!frame) {
    send(post); // the browser opens a window of that name
    return;
  }
  const lane = lanes.get(frame) ?? newLane(frame);
  const { subject } = events;
  if (subject) lane.waiting = lane.waiting.filter((waiting) => waiting.events.subject !== subject);
  lane.waiting.push(post);
  if (!lane.current) sendNext(lane);
}

function frameNamed(name: string): HTMLIFrameElement | undefined {
  const found = [document.getElementById(name), ...document.getElementsByName(name)];
  return found.find((element) => element instanceof HTMLIFrameElement);
}

function newLane(frame: HTMLIFrameElement): Lane {
  const lane: Lane = { current: undefined, waiting: [], timer: undefined };
  lanes.set(frame, lane);
  onAnswer(frame, () => finish(lane, frame));
  return lane;
}

function finish(lane: Lane, reply?: HTMLIFrameElement): void {
  clearTimeout(lane.timer);
  lane.current?.events.onReply?.(reply);
  sendNext(lane);
}

function sendNext(lane: Lane): void {
  lane.current = lane.waiting.shift();
  if (!lane.current) return;
  lane.timer = window.setTimeout(finish, LONGEST_WAIT, lane);
  send(lane.current);
}

function send({ form, frameName, address, events }: Post): void {
  events.onSend?.();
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
