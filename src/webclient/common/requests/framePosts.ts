/**
 * Everything that a page sends and whose answer loads into one of its frames goes this way, so that "sent", "answered",
 * "failed" and "replaced" mean the same everywhere. In one frame each post waits for the answer to the one before,
 * several frames work at once. What fails is told to the person, unless the caller does that in its own way.
 */
import { page } from '../../../page';
import { tell } from '../dialogs/tell';
import { logFailure } from '../log';
import { canFetch, fetchInto } from './fetchedAnswers';
import { copyOfForm, submitForm } from './forms';
import { frameNamed } from './hiddenFrames';
import { loadInto } from './loadedAnswers';
import '../texts/table';

/** Each post is sent and then answered or failed, or else it is replaced. */
export interface PostEvents {
  /** What the post is about: it replaces an earlier one about the same thing that still waits. */
  subject?: unknown;
  /** Only a page is an answer: a server that sends nothing has failed. */
  needsPage?: boolean;
  /** Looks at an answer before it shows. One that is not whole has failed, and the frame keeps the page that it has. */
  isWhole?: (answer: Document) => boolean;
  /** It goes, at once or after a wait. */
  sent?: () => void;
  /** The answer has loaded into this frame; none for a file to save, or an answer without a page. */
  answered?: (frame: HTMLIFrameElement | undefined) => void;
  /** No answer came, or it was an error: the text says so to the person. */
  failed?: (message: string) => void;
  /** A later post about the same thing makes this one needless, or its frame is gone. */
  replaced?: () => void;
}

interface Post {
  /** The fields as they were when the post was asked for. */
  form: HTMLFormElement;
  address: string;
  events: PostEvents;
}

/** What goes into the frames of one name. */
interface Lane {
  frame: HTMLIFrameElement;
  /** Its answer is on its way. */
  current?: { post: Post; abort: AbortController } | undefined;
  waiting: Post[];
}

const lanes = new Map<string, Lane>();

/** Posts what the form holds now, and gives the answer to the frame: that of this page with this name or id, or another page's. */
export function postIntoFrame(
  form: HTMLFormElement,
  target: string | HTMLIFrameElement,
  address: string,
  events: PostEvents = {},
): void {
  const post = { form: copyOfForm(form), address, events };
  const frameName = typeof target === 'string' ? target : target.name;
  const frame = typeof target === 'string' ? frameNamed(target) : target;
  if (!frame) {
    events.sent?.();
    document.body.append(post.form);
    submitForm(post.form, frameName, address); // the browser opens a window of that name
    post.form.remove();
    return;
  }
  const lane = laneTo(frame, frameName);
  const { subject } = events;
  const replaced = subject === undefined ? [] : lane.waiting.filter((waiting) => waiting.events.subject === subject);
  lane.waiting = [...lane.waiting.filter((waiting) => !replaced.includes(waiting)), post];
  for (const { events } of replaced) report(() => events.replaced?.());
  if (!lane.current) void sendNext(lane);
}

/** What is under way to this frame, or waits, is no longer wanted. */
export function withdrawPosts(frameName: string): void {
  const lane = lanes.get(frameName);
  if (lane) abandon(lane);
}

/** Whether an answer is on its way to the frame. */
export function isPosting(frameName: string): boolean {
  return lanes.get(frameName)?.current !== undefined;
}

/** Who makes a frame anew no longer wants what was to come into the old one. */
function laneTo(frame: HTMLIFrameElement, name: string): Lane {
  const known = lanes.get(name);
  if (known?.frame === frame) return known;
  const lane: Lane = { frame, waiting: [] };
  lanes.set(name, lane);
  if (known) abandon(known);
  return lane;
}

function abandon(lane: Lane): void {
  const posts = [...(lane.current ? [lane.current.post] : []), ...lane.waiting];
  lane.current?.abort.abort();
  lane.current = undefined;
  lane.waiting = [];
  for (const { events } of posts) report(() => events.replaced?.());
}

async function sendNext(lane: Lane): Promise<void> {
  const post = lane.waiting.shift();
  if (!post) return;
  const current = { post, abort: new AbortController() };
  const { events, form, address } = post;
  const { frame } = lane;
  lane.current = current;
  report(() => events.sent?.());
  const load = canFetch(form, address) ? fetchInto : loadInto;
  const answer = await load(frame, form, address, current.abort.signal, events.isWhole);
  if (lane.current !== current) return;
  const { hasPage } = answer;
  const failure = answer.failure ?? (events.needsPage && !hasPage ? page.ML[785] : undefined);
  report(() => {
    if (!frame.isConnected) events.replaced?.();
    else if (failure === undefined) events.answered?.(hasPage ? frame : undefined);
    else (events.failed ?? tell)(failure);
  });
  if (lane.current !== current) return; // the caller has withdrawn it, and sent something else instead
  lane.current = undefined;
  void sendNext(lane);
}

/** What a caller does with the news can't hold up the next post. */
function report(news: () => void): void {
  try {
    news();
  } catch (error) {
    logFailure('postIntoFrame', error);
  }
}
