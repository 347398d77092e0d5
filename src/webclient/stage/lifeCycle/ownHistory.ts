import { page } from '../../../page';
import { stagePage } from '../../common/requests/stagePages';
import './thisStage';

/**
 * A dashboard that another one has led to was posted into its window, at an address that all of them share. Browsers
 * forget what was posted once a page has been written into a frame (`common/requests/fetchedAnswers.ts`): from then on,
 * only the dashboard's own address brings it again.
 */
export function takeOwnAddress(): void {
  const isPosted = window === window.top && location.pathname.endsWith('/checkstage.php');
  if (isPosted && page.nAuxStage) history.replaceState(history.state, '', stagePage(page.nAuxStage));
}
