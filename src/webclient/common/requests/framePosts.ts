/**
 * Everything that a page sends and whose answer loads into one of its frames goes this way, so that "sent", "answered",
 * "failed" and "replaced" mean the same everywhere, and each says what its answer must hold. In one frame each post waits
 * for the answer to the one before, several frames work at once. What fails is told to the person, unless the caller does
 * that in its own way.
 */
import { tell } from '../dialogs/tell';
import { logFailure } from '../log';
import type { Demands } from './answerInFrame';
import { failureOf } from './failureText';
import { canFetch, fetchInto } from './fetchedAnswers';
import { copyOfForm, submitForm } from './forms';
import { frameNamed } from './hiddenFrames';
import type { KindOfAnswer } from './kindOfAnswer';
import { loadInto } from './loadedAnswers';
import { whereAnswered } from './onServer';
import { Patience } from './patience';

/** Each post is sent and then answered or failed, or else it is replaced. */
export interface PostEvents {
  /** It is about to go with the fields of this form, some of which may have grown old while it waited. */
  goes?: (filled: HTMLFormElement) => void;
  /** It goes, at once or after a wait. */
  sent?: () => void;
  /** The answer has loaded into this frame; none for a file to save, or an answer without a page. */
  answered?: (frame: HTMLIFrameElement | undefined) => void;
  /**
   * No answer came, or something else in its place, which `came` tells: after an "error" or "words", the server has refused
   * what was asked. The message is for the person.
   */
  failed?: (message: string, came: KindOfAnswer) => void;
  /** A later post about the same thing makes this one needless, or its frame is gone. */
  replaced?: () => void;
}

export interface PostTerms extends PostEvents, Demands {
  /** What the post is about: it replaces an earlier one about the same thing that still waits. */
  subject?: unknown;
  /**
   * Posts the same once more, with what the form holds by then. Only for posts that store nothing: while the server is
   * silent they make way for the person's next choice, and follow it.
   */
  again?: () => void;
}

interface Post {
  /** The fields as they were when the post was asked for. */
  form: HTMLFormElement;
  address: string;
  terms: PostTerms;
  /** It has made way before: all others go first. */
  isAgain: boolean;
}

/** What goes into the frames of one name. */
interface Lane {
  frame: HTMLIFrameElement;
  /** Its answer is on its way. */
  current?: { post: Post; patience: Patience } | undefined;
  waiting: Post[];
  /** To be called once there is nothing more to answer. */
  due: (() => void)[];
}

const lanes = new Map<string, Lane>();
let isAskingAgain = false;

/** Posts what the form holds now, and gives the answer to the frame: that of this page with this name or id, or another page's. */
export function postIntoFrame(
  form: HTMLFormElement,
  target: string | HTMLIFrameElement,
  address: string,
  terms: PostTerms,
): void {
  const post = { form: copyOfForm(form), address: whereAnswered(address), terms, isAgain: isAskingAgain };
  const frameName = typeof target === 'string' ? target : target.name;
  const frame = typeof target === 'string' ? frameNamed(target) : target;
  if (!frame) {
    terms.sent?.();
    document.body.append(post.form);
    submitForm(post.form, frameName, post.address); // the browser opens a window of that name
    post.form.remove();
    return;
  }
  const lane = laneTo(frame, frameName);
  const replaced = lane.waiting.filter((waiting) => isAboutSame(waiting, post));
  const waiting = [...lane.waiting.filter((waiting) => !replaced.includes(waiting)), post];
  lane.waiting = [...waiting.filter(({ isAgain }) => !isAgain), ...waiting.filter(({ isAgain }) => isAgain)];
  for (const { terms } of replaced) report(() => terms.replaced?.());
  if (lane.current) makeWay(lane);
  else void sendNext(lane);
}

function isAboutSame({ terms: { subject } }: Post, { terms }: Post): boolean {
  return subject !== undefined && subject === terms.subject;
}

/** While the server is silent, a post that stores nothing holds up no choice that people have made since. */
function makeWay(lane: Lane): void {
  const { current, waiting } = lane;
  if (!current?.patience.isStrained || !current.post.terms.again || waiting.every(({ isAgain }) => isAgain)) return;
  const { again, replaced } = current.post.terms;
  const isReplaced = waiting.some((post) => isAboutSame(post, current.post));
  lane.current = undefined;
  current.patience.giveUp();
  void sendNext(lane);
  isAskingAgain = true;
  report(() => (isReplaced ? replaced?.() : again?.()));
  isAskingAgain = false;
}

/** What is under way to this frame, or waits, is no longer wanted. */
export function withdrawPosts(frameName: string): void {
  const lane = lanes.get(frameName);
  if (lane) abandon(lane);
}

/** Whether an answer is on its way to the frame. */
export function isPosting(frameName: string): boolean {
  const lane = lanes.get(frameName);
  return lane?.current !== undefined && lane.frame.isConnected;
}

/** Calls this at once, unless the frame awaits an answer: then after all of them. */
export function onceSilent(frameName: string, run: () => void): void {
  if (isPosting(frameName)) lanes.get(frameName)?.due.push(run);
  else run();
}

/** The same, but an answer to choices alone is nothing to wait for. */
export function onceAnswered(frameName: string, run: () => void): void {
  const lane = lanes.get(frameName);
  const posts = lane?.current && lane.frame.isConnected ? [lane.current.post, ...lane.waiting] : [];
  if (posts.some(({ terms }) => !terms.again)) onceSilent(frameName, run);
  else run();
}

/** Who makes a frame anew no longer wants what was to come into the old one. */
function laneTo(frame: HTMLIFrameElement, name: string): Lane {
  const known = lanes.get(name);
  if (known?.frame === frame) return known;
  const lane: Lane = { frame, waiting: [], due: [] };
  lanes.set(name, lane);
  if (known) abandon(known);
  return lane;
}

function abandon(lane: Lane): void {
  const posts = [...(lane.current ? [lane.current.post] : []), ...lane.waiting];
  lane.current?.patience.giveUp();
  lane.current = undefined;
  lane.waiting = [];
  for (const { terms } of posts) report(() => terms.replaced?.());
  for (const run of lane.due.splice(0)) report(run);
}

async function sendNext(lane: Lane): Promise<void> {
  const post = lane.waiting.shift();
  if (!post) for (const run of lane.due.splice(0)) report(run);
  if (!post) return;
  const current = { post, patience: new Patience(() => makeWay(lane)) };
  const { terms, form, address } = post;
  const { frame } = lane;
  lane.current = current;
  report(() => terms.goes?.(form));
  report(() => terms.sent?.());
  const load = canFetch(form, address) ? fetchInto : loadInto;
  const { kind, isInFrame, reason } = await load(frame, form, address, current.patience, terms);
  current.patience.end();
  if (lane.current !== current) return;
  report(() => {
    if (!frame.isConnected) terms.replaced?.();
    else if (kind === 'answer') terms.answered?.(isInFrame ? frame : undefined);
    else if (terms.failed) terms.failed(reason ?? failureOf(kind), kind);
    else tell(reason ?? failureOf(kind));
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
