/** Opening one of the server's dialog pages in a window of its own and waiting for its answer. */
import { type DialogPage, page, pageWith } from '../../../page';
import { ui } from '../../../surroundings/ui/ui';
import { fromThisPage } from '../requests/addresses';
import { onlyOnServer } from '../requests/onServer';
import '../windows/designerWindow';
import '../texts/table';
import { isListText, setStringToArray, type TextList } from './listText';
import { clearLocalStorageEntry, isMarkedClosed, newLocalStorageEntry, storedAnswer } from './mailbox';

declare module '../../../page' {
  interface PageState {
    /** The dialog windows that this page opened, by the address that was asked for. Closed ones stay. */
    openDialogs: Record<string, Window | null>;
  }
}
page.openDialogs ??= {};

/** What a dialog answers: a text, or a list of texts and lists. */
export type DialogAnswer = string | TextList;

/** A dialog between the opening of its window and the end. */
interface Exchange {
  window: Window;
  mailbox: string;
  onAnswer(answer: DialogAnswer): void;
  onCancel(): void;
  hasEnded?: boolean;
}

/** All filter dialogs of a page answer to one of its operations. */
interface FilterPage {
  dlgCallBackFilter(answer: DialogAnswer, continuation: unknown): void;
}

const MILLISECONDS_BETWEEN_LOOKS = 500;
const TITLE_HEIGHT = 40;

/** Dialogs that have ended. Their windows may take a moment to close. */
const ended = new WeakSet<Window>();

/** The dialog whose answer or end somebody waits for; one at a time. */
let awaited: Exchange | null = null;

// A dialog says in its mailbox that it closes: what people chose shows at once, and not only after the next look.
window.addEventListener('storage', processDialogFunction);
// Nobody would hear the answer any more. What only shows something, such as comments to print, stays.
window.addEventListener('pagehide', () => {
  if (!awaited) return;
  closeWindow(awaited.window);
  clearLocalStorageEntry(awaited.mailbox);
});

/**
 * Opens a dialog page and returns at once. The answer comes with the continuation, which stays in this page; without
 * an answer, also because another dialog is still open, `fnOnCancel` gets the continuation alone. `jsDir` leads to the folder of "loading.php".
 */
export function openWindowDialog<Continuation, Answer extends DialogAnswer = string>(
  anURL: string,
  aParams: readonly unknown[],
  aArgContinue: Continuation,
  aWidth: number,
  aHeight: number,
  fnCallBack?: ((answer: Answer, continuation: Continuation) => void) | null,
  fnOnCancel?: ((continuation: Continuation) => void) | null,
  jsDir = '',
): void {
  processDialogFunction();
  if (awaited) {
    alert(page.ML[970]);
    fnOnCancel?.(aArgContinue);
    return;
  }
  const alreadyOpen = page.openDialogs[anURL];
  if (alreadyOpen && !alreadyOpen.closed && !ended.has(alreadyOpen)) {
    alreadyOpen.focus();
    return;
  }

  const address = fromThisPage(onlyOnServer(anURL));
  const given = aParams ?? []; // some pages of the server have nothing to say
  const isFilter = anURL === 'filter.php' || anURL === 'filterwiz.php';
  const mailbox = newLocalStorageEntry(given, isFilter ? 'dlgCallBackFilter' : fnCallBack?.name);
  const onCancel = () => fnOnCancel?.(aArgContinue);
  page._dlgInput = given;
  const features = windowFeatures(aWidth, aHeight);
  const opened = isFilter
    ? openFilter(jsDir, mailbox, features)
    : (window.open(address, mailbox, features) ?? openInPage(address, mailbox, Number(aWidth), Number(aHeight)));
  if (!opened) {
    // The browser blocks the filter's window: nobody will ever answer.
    clearLocalStorageEntry(mailbox);
    setTimeout(onCancel);
    return;
  }

  page.openDialogs[anURL] = opened;
  const exchange: Exchange = {
    window: opened,
    mailbox,
    onAnswer: isFilter
      ? (answer) => pageWith<FilterPage>(window, 'dlgCallBackFilter')?.dlgCallBackFilter(answer, aArgContinue)
      : // Which kind of answer a page gives is between it and the caller.
        (answer) => fnCallBack?.(answer as Answer, aArgContinue),
    onCancel,
  };
  if (fnCallBack || fnOnCancel) awaited = exchange;
  const looking = setInterval(() => {
    if (passOnAnswer(exchange)) clearInterval(looking);
  }, MILLISECONDS_BETWEEN_LOOKS);
}

/** The dialog may have ended since the last look: whoever reads what it changes takes its answer first. */
export function processDialogFunction(): void {
  if (awaited) passOnAnswer(awaited);
}

/** Closes the dialogs that this page opened. */
export function closeOpenedDialogs(): void {
  for (const opened of Object.values(page.openDialogs)) if (opened) closeWindow(opened);
}

function closeWindow(opened: Window): void {
  if (opened.closed) return; // its page can't run any more
  pageWith<DialogPage>(opened, 'closeDialog')?.closeDialog();
  if (!opened.closed) opened.close();
}

/** Whether the dialog has ended; then its answer, or that there is none, has been passed on. */
function passOnAnswer(exchange: Exchange): boolean {
  const { window: opened, mailbox } = exchange;
  if (exchange.hasEnded) return true;
  if (!opened.closed && !isMarkedClosed(mailbox)) return false;
  ended.add(opened);
  exchange.hasEnded = true;
  const answer = storedAnswer(mailbox);
  clearLocalStorageEntry(mailbox);
  if (awaited === exchange) awaited = null; // the callback may open the next dialog
  if (answer === null) exchange.onCancel();
  else exchange.onAnswer(isListText(answer) ? setStringToArray(answer) : answer);
  return true;
}

/**
 * Browsers block windows that no click asks for, such as a question of the server's. It is asked inside the page then:
 * the dialog finds its mailbox by the name of its frame.
 */
function openInPage(address: string, mailbox: string, width: number, height: number): Window | null {
  const holder = ui.windows().open({ id: mailbox, width, height: height + TITLE_HEIGHT, center: true, modal: true });
  holder.load('about:blank');
  const frame = holder.frame;
  if (!frame?.contentWindow) return null;
  holder.on('contentLoaded', () => {
    holder.title = frame.contentDocument?.title ?? '';
  });
  frame.contentWindow.name = mailbox;
  frame.src = address;
  page.objWDDialog = holder; // which the dialog closes
  page._dlgCallback = null; // of a window before, which may have closed without an answer
  return frame.contentWindow;
}

/** A filter may be long, so it is posted by the form that the caller has filled, into a window that waits for it. */
function openFilter(jsDir: string, windowName: string, features: string): Window | null {
  const opened = window.open(fromThisPage(onlyOnServer(`${jsDir}loading.php?lang=${page.lang}`)), windowName, features);
  const form = document.forms.namedItem('filterform');
  if (opened && form) {
    form.target = windowName;
    form.submit();
  }
  return opened;
}

/** In the middle of the browser window. */
function windowFeatures(width: number, height: number): string {
  const { screenX, screenY, outerWidth, outerHeight } = window.parent;
  const left = Math.round(screenX + (outerWidth - width) / 2);
  const top = Math.round(screenY + (outerHeight - height) / 2);
  return `width=${width},height=${height},left=${left},top=${top},modal,dialog`;
}
