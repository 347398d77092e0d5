import { page } from '../../page';

/** What pages need of the open window of the designer or of the dashboard management. */
export interface DesignerWindow {
  /** None once the window has closed. */
  close: (() => void) | null;
  /** Runs when the page inside the window closes itself. */
  _dlgCallbackCancel?: (() => void) | null;
}

declare module '../../page' {
  interface PageState {
    objWDDialog: DesignerWindow | null;
  }
}
page.objWDDialog ??= null;

export function closeWDDialog_(): void {
  page.objWDDialog?.close?.();
}
