import { page } from '../../../page';
import type { Layout } from '../../../surroundings/ui/layout';

/** What pages need of the open window of the designer or of the dashboard management. */
export interface DesignerWindow {
  /** None once the window has closed. */
  close: (() => void) | null;
  title?: string;
  /** Shows its page, which was asked for there, with these fields. */
  frame?: HTMLIFrameElement | null;
  address?: string;
  fields?: Readonly<Record<string, string | number>>;
  /** The components that were selected together when it opened, joined by ",": the main one comes first. */
  selected?: string;
  /** Its page was asked for, and has not failed. */
  isLoaded?: boolean;
  load?(address: string, fields?: Readonly<Record<string, string | number>>): void;
  on?(event: 'contentLoaded' | 'close', run: () => void): () => void;
  /** Runs when the page inside the window closes itself. */
  _dlgCallbackCancel?: (() => void) | null;
}

declare module '../../../page' {
  interface PageState {
    objWDDialog: DesignerWindow | null;
    /** Takes the answer of the dialog page in that window, with `_dlgContinue`. Set before the window opens. */
    _dlgCallback: ((answer: string | undefined, continuation: unknown) => void) | null;
    _dlgContinue: unknown;
    /** The arguments of the dialog opened last, in that window or in one of its own: it reads them from here. */
    _dlgInput: readonly unknown[] | null;
    /** The layout of the main page; cell "b" shows the dashboard. */
    objMainLayout: Layout | null;
  }
}
page.objWDDialog ??= null;
page._dlgCallback ??= null;
page._dlgContinue ??= null;
page._dlgInput ??= null;
page.objMainLayout ??= null;

export function closeWDDialog_(): void {
  page.objWDDialog?.close?.();
}
