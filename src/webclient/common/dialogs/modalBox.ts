/** Shows an element of this page as a box over another window, mostly the top one, which it darkens. */
import { rootDir } from '../requests/addresses';

export interface ModalBoxOptions {
  /** The window that shows the box; this page's own when missing. */
  oParent?: Window;
  /** Only code closes the box. When false, a click beside it closes it too; then it can be shown again. */
  completeModal?: boolean;
  /** Called when the box has closed. */
  callBackFn?: () => void;
}

/** The element that a box shows. Pages inside it close the box through `launchingElem`. */
export type BoxedElement = HTMLElement & { launchingElem?: typeof jovrelModalWindow };

const COVER_OPACITY = 0.6;
const FADING_MILLISECONDS = 600;
const STYLE_SHEET_ID = 'jovrelmodalcss';
/** How many boxes this page has made; the last one's number is in its ids. */
let boxes = 0;

/**
 * Makes a box of an element and leaves it parked. The operation itself then shows and closes the box made last:
 * `jovrelModalWindow.showModal()`, `.close()`, and `.finalElemToShow` for what it shows.
 */
export function jovrelModalWindow(element: HTMLElement, options: ModalBoxOptions = {}): void {
  const { oParent = window, completeModal = true, callBackFn } = options;
  const { document: outer } = oParent;
  boxes++;
  if (outer !== document) moveTo(outer, element);

  const cover = outer.createElement('div');
  cover.id = `jovrelModal${boxes}`;
  cover.className = 'jovrelModalCover';
  const holder = outer.createElement('div');
  holder.id = `jovrelModalParent${boxes}`;
  holder.className = 'jovrelModalParent';
  element.before(cover, holder);
  holder.append(element);
  element.style.display = 'block';
  element.style.visibility = 'visible';
  park();

  function park(): void {
    cover.style.display = 'none';
    holder.style.left = '-10000px';
    oParent.removeEventListener('resize', centre);
  }
  function centre(): void {
    const { innerWidth, innerHeight } = oParent;
    cover.style.height = `${innerHeight}px`;
    // The style sheet that shrinks the holder to the element may still be loading.
    holder.style.left = `${Math.max(0, (innerWidth - element.offsetWidth) / 2)}px`;
    holder.style.top = `${Math.max(0, (innerHeight - element.offsetHeight) / 2)}px`;
  }
  if (!completeModal) {
    cover.addEventListener('click', (event) => {
      event.preventDefault();
      park();
      callBackFn?.();
    });
  }

  jovrelModalWindow.finalElemToShow = element;
  jovrelModalWindow.showModal = () => {
    cover.style.display = 'block';
    cover.animate({ opacity: [0, COVER_OPACITY] }, { duration: FADING_MILLISECONDS, fill: 'forwards' });
    centre();
    oParent.addEventListener('resize', centre);
  };
  jovrelModalWindow.close = () => {
    park();
    cover.remove();
    holder.remove();
    callBackFn?.();
  };
}
jovrelModalWindow.finalElemToShow = null as BoxedElement | null;
jovrelModalWindow.showModal = (): void => {};
jovrelModalWindow.close = (): void => {};

/** Moves the element out of this page, with its event handlers. */
function moveTo(outer: Document, element: BoxedElement): void {
  if (!outer.getElementById(STYLE_SHEET_ID)) {
    const link = outer.createElement('link');
    link.id = STYLE_SHEET_ID;
    link.rel = 'stylesheet';
    link.media = 'all';
    link.href = new URL('css/jovrel_modal.css', rootDir() || location.href).href;
    outer.head.append(link);
  }
  element.id = `${element.id}${boxes}_clone`;
  element.launchingElem = jovrelModalWindow;
  outer.body.append(element);
}
