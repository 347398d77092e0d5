/** Which of the two layouts this page edits. */
import { page } from '../../../page';

declare module '../../../page' {
  interface PageState {
    /** "webdesigner" where the components of a dashboard are laid out, "report" where the elements of a report are. */
    sWhatSource: 'report' | 'webdesigner';
  }
}
page.sWhatSource ??= 'report';

/** Components snap to the grid, and every change is sent to the server. A report keeps its changes until it is posted. */
export function isDashboardLayout(): boolean {
  return page.sWhatSource === 'webdesigner';
}
