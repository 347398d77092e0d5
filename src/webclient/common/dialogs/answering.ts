/**
 * What a dialog page does: reads its arguments, answers, closes. It runs in a window that a page opened, or in a
 * window of the designer inside that page; there it sets `newwd`.
 */
import { type MainPage, page, type StagePage } from '../../../page';
import { isSet, takeSwitchesAsTexts } from '../values/flags';
import '../windows/designerWindow';
import { openerPage } from '../windows/otherPages';
import { parentPage } from '../windows/parentPage';
import { whenEscaped } from './escape';
import { setArrayToString, setStringToArray } from './listText';
import { markClosed, storeAnswer, storedArguments } from './mailbox';

declare module '../../../page' {
  interface PageState {
    /** This dialog page runs in a window inside its opener's page. */
    newwd: boolean;
  }
}
page.newwd ??= false;
takeSwitchesAsTexts('newwd');

/** The opener's own list, with its live objects; from the mailbox, when the opener is out of reach, only texts. */
export function getDialogArgument(): readonly unknown[] {
  const given = openerPage()?._dlgInput ?? (isSet(page.newwd) ? parentPage()?._dlgInput : null);
  return given ?? setStringToArray(storedArguments(window.name));
}

/**
 * Hands over a text or a list. No value is no answer. Who waits for this very window takes it at once; stored, it could
 * end up with a dialog that is open beside it.
 */
export function setDialogReturnValue(returnValue?: unknown): void {
  const answer = asAnswer(returnValue);
  const { objWDDialog, _dlgCallback, _dlgContinue } = parentPage() ?? {};
  if (objWDDialog?.close && _dlgCallback) _dlgCallback(answer, _dlgContinue ?? []);
  else if (answer !== undefined) storeAnswer(window.name, answer);
}

function asAnswer(value: unknown): string | undefined {
  if (value === undefined || value === null) return undefined;
  if (typeof value === 'object') return Array.isArray(value) ? setArrayToString(value) : '';
  return String(value);
}

/** Ends the dialog; without an answer before, this cancels it. `progressOff` ends the busy sign of the main page. */
export function closeDialog(objBtn?: HTMLElement | null, progressOff?: boolean): void {
  markClosed(window.name);
  if (objBtn) objBtn.style.display = 'none';
  const main = parentPage();
  if (main) closeDesignerWindow(main, progressOff);
  window.close();
}

/** What the Cancel button of a dialog page does. */
export function cancel(): void {
  closeDialog();
}

/** In a browser window of its own; around the others, the opener's page does so. */
export function cancelOnEscape(): void {
  if (window === top && window.opener) whenEscaped(window as unknown as StagePage, cancel);
}

function closeDesignerWindow(main: MainPage, progressOff?: boolean): void {
  const opened = main.objWDDialog;
  main._dlgCallback = null;
  main._dlgContinue = null;
  main._dlgInput = null;
  if (!opened?.close) return;
  opened._dlgCallbackCancel?.();
  if (isSet(progressOff)) main.objMainLayout?.cells('b').progressOff();
  opened._dlgCallbackCancel = null;
  opened.close?.(); // the step before may have closed it
}
