import { page } from '../../../../page';
import { call } from '../../../common/attempt';
import '../../../common/windows/designerWindow';

declare module '../../../../page' {
  interface PageState {
    /** On the server's page of a slide show's properties: takes over its slides. */
    updateSlidesMD?: (slides: string, active: number | string) => void;
  }
}

/** The open page of a slide show's properties learns that its slides have changed. Other pages don't know the call. */
export function updateWDialogSlidesMD(slides: string, active: number | string): void {
  if (page.objWDDialog?.close) call(page.objWDDialog.frame?.contentWindow, { updateSlidesMD: [slides, active] });
}
