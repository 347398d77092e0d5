import { Emitter, type Listeners } from './emitter';

/** Fields of a posted form. */
export type Fields = Readonly<Record<string, string | number>>;

/**
 * A place in a window or layout that shows one of the server's pages or an element. Callers keep fields of their own
 * on it.
 */
export class Pane<Events extends Listeners<Events>> extends Emitter<Events> {
  [own: string]: unknown;
  frame: HTMLIFrameElement | null = null;
  /** Where its page was asked for, and with which fields. */
  address = '';
  fields: Fields = {};

  constructor(readonly content: HTMLElement) {
    super();
  }

  /** Shows a page, asked for with a posted form when there are fields. */
  load(url: string, post?: Fields): void {
    this.address = url;
    this.fields = post ?? {};
    const frame = document.createElement('iframe');
    frame.name = newFrameName();
    if (!post) frame.src = url;
    this.frame = frame;
    this.content.replaceChildren(frame);
    frame.addEventListener('load', () => this.pageLoaded());
    if (post) submit(url, post, frame.name);
  }

  /** Shows an element. Frames in it keep running where the browser can move them; elsewhere they load again. */
  mount(element: Element): void {
    for (const child of Array.from(this.content.childNodes)) if (child !== element) child.remove();
    this.frame = element.querySelector('iframe') ?? (element.matches('iframe') ? (element as HTMLIFrameElement) : null);
    if (element.parentElement === this.content) return;
    const canMove = element.isConnected && element.ownerDocument === document && 'moveBefore' in this.content;
    if (canMove) this.content.moveBefore(element, null);
    else this.content.append(element);
  }

  /** Runs when the page that was asked for is there. */
  protected pageLoaded(): void {}
}

/** A form reaches the first frame of its target's name in the whole tree of frames, so every name is new. */
function newFrameName(): string {
  return `pane_${crypto.getRandomValues(new Uint32Array(2)).join('_')}`;
}

function submit(action: string, fields: Fields, target: string): void {
  const form = document.createElement('form');
  Object.assign(form, { method: 'post', action, target, hidden: true });
  for (const [name, value] of Object.entries(fields)) {
    const input = document.createElement('input');
    Object.assign(input, { type: 'hidden', name, value });
    form.append(input);
  }
  document.body.append(form);
  HTMLFormElement.prototype.submit.call(form); // a field may be named "submit"
  form.remove();
}
