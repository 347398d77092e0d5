import { page } from '../../../page';
import { isFromWebDesigner } from '../../common/pageKind';
import { takeSwitchesAsTexts } from '../../common/values/flags';
import { parentPage } from '../../common/windows/parentPage';

declare module '../../../page' {
  interface PageState {
    /** The dashboard stands in the designer, which sets this. */
    bWD?: boolean | 0 | 1;
  }
}
takeSwitchesAsTexts('bWD');

/** The dashboard is being edited: its charts keep still. */
export function isBeingEdited(): boolean {
  const address = (parentPage() ?? window).location.href.toLowerCase();
  return isFromWebDesigner() && Boolean(page.bWD) && address.includes('xylarmainf');
}
