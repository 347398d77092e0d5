/** Windows inside the page. */
import { holdBehind, letGo } from './behindModal';
import { closeButton } from './closeButton';
import { create } from './create';
import { focusedElement, keepFocusIn } from './keptFocus';
import { type Fields, Pane } from './pane';
import { pullBy } from './pulling';

export interface WinOptions {
  id: string;
  width: number;
  height: number;
  left?: number;
  top?: number;
  /** In the middle of its viewport, also when that changes its size. */
  center?: boolean;
  /** Nothing else answers while it is open. */
  modal?: boolean;
  title?: string;
  /** Both are on unless switched off. */
  movable?: boolean;
  closable?: boolean;
}

interface WinEvents {
  contentLoaded(): void;
  /** About to close; answering `false` keeps the window open. */
  close(): boolean | undefined;
}

/** The open windows, the topmost last. They lie above the page and below its menus. */
const all = new Set<Win>();
const LOWEST = 500;

export class Win extends Pane<WinEvents> {
  readonly id: string;
  /** The bar with the title; callers may put something into it. */
  readonly titleElement: HTMLElement;
  /** A page was asked for. */
  isLoaded = false;
  /** None once the window has closed. */
  close: (() => void) | null = () => this.end();
  /** Runs when the page inside closes itself. */
  _dlgCallbackCancel?: (() => void) | null;

  private readonly element: HTMLElement;
  private readonly titleText: HTMLElement;
  private readonly cover: HTMLElement | null;
  private readonly focusedBefore = focusedElement();

  constructor(viewport: HTMLElement, options: WinOptions) {
    super(create('div', 'ui-content'));
    this.id = options.id;
    this.titleText = create('span', 'ui-title-text');
    this.titleElement = create('header', 'ui-title', this.titleText);
    this.element = create('section', 'ui-window', this.titleElement, this.content);
    this.element.role = 'dialog';
    this.element.tabIndex = -1;
    this.cover = options.modal ? create('div', 'ui-cover') : null;
    this.title = options.title ?? '';
    if (options.closable !== false) this.titleElement.append(closeButton(() => this.close?.()));
    if (options.movable !== false) this.makeMovable();
    this.place(options.left ?? 0, options.top ?? 0, options.width, options.height);
    this.element.classList.toggle('ui-centered', options.center === true);
    this.element.addEventListener('pointerdown', () => this.raise());
    if (this.cover) {
      viewport.append(this.cover);
      keepFocusIn(this.element);
    }
    viewport.append(this.element);
    this.show();
  }

  get title(): string {
    return this.titleText.textContent;
  }
  set title(title: string) {
    this.titleText.textContent = title;
    this.element.ariaLabel = title;
  }

  override load(url: string, post?: Fields): void {
    this.isLoaded = true;
    super.load(url, post);
  }

  show(): void {
    this.setHidden(false);
    this.raise();
    this.element.focus({ preventScroll: true }); // what is pressed right now would move under the pointer
  }

  hide(): void {
    this.setHidden(true);
  }

  /** In pixels of the viewport. The window stays inside it, whatever the numbers. */
  place(left: number, top: number, width?: number, height?: number): void {
    this.element.classList.remove('ui-centered');
    const measures = { left, top, width, height };
    for (const [name, pixels] of Object.entries(measures))
      if (pixels !== undefined) this.element.style.setProperty(`--${name}`, `${pixels}px`);
  }

  /** Makes room for a page of this size, and stands in the middle again. */
  fit(width: number, height: number): void {
    this.place(0, 0, width, height + this.titleElement.offsetHeight);
    this.element.classList.add('ui-centered');
  }

  /** A transparent picture hides the sign, not the button. */
  set closeImage(address: string) {
    const image = create('img', '');
    image.src = address;
    image.alt = '';
    this.titleElement.querySelector('.ui-close')?.replaceChildren(image);
  }

  protected override pageLoaded(): void {
    // Who opened the window goes on by keyboard in its page.
    if (document.activeElement === this.element) {
      this.frame?.focus();
      // The browser does so only where nothing around the page has the focus.
      this.frame?.contentDocument?.querySelector<HTMLElement>('[autofocus]')?.focus();
    }
    this.emit('contentLoaded');
  }

  private end(): void {
    if (!this.close || !this.emit('close')) return;
    this.close = null;
    const { activeElement } = document;
    const hadFocus = activeElement === document.body || this.element.contains(activeElement);
    this.hide();
    this.cover?.remove();
    this.element.remove();
    all.delete(this);
    if (hadFocus) this.focusedBefore?.focus();
  }

  private setHidden(hidden: boolean): void {
    this.element.hidden = hidden;
    if (!this.cover) return;
    this.cover.hidden = hidden;
    if (hidden) letGo(this.element);
    else holdBehind(this.element);
  }

  private raise(): void {
    all.delete(this);
    all.add(this);
    let order = LOWEST;
    for (const { cover, element } of all) {
      if (cover) cover.style.zIndex = String(order++);
      element.style.zIndex = String(order++);
    }
  }

  private makeMovable(): void {
    pullBy(this.titleElement, () => {
      const { offsetLeft, offsetTop } = this.element;
      return (x, y) => this.place(offsetLeft + x, offsetTop + y);
    });
  }
}

/** The windows of one part of the page. */
export class WindowSet {
  private readonly windows = new Map<string, Win>();

  constructor(private readonly viewport: HTMLElement) {
    if (viewport !== document.body) viewport.classList.add('ui-viewport');
  }

  /** A window of this id that is still open gives way. */
  open(options: WinOptions): Win {
    this.get(options.id)?.close?.();
    const opened = new Win(this.viewport, options);
    this.windows.set(options.id, opened);
    return opened;
  }

  get(id: string): Win | undefined {
    const found = this.windows.get(id);
    return found?.close ? found : undefined;
  }

  all(): Win[] {
    return [...this.windows.values()].filter((window) => window.close);
  }

  unload(): void {
    for (const window of this.all()) window.close?.();
    this.windows.clear();
  }
}

/** The one in front of all others. */
export function topWindow(): Win | undefined {
  return [...all].at(-1);
}

/** Closes the window that shows this page, if one does. */
export function closeWindowOf(shown: Window): boolean {
  const around = [...all].find(({ frame }) => frame?.contentWindow === shown);
  around?.close?.();
  return around !== undefined;
}
