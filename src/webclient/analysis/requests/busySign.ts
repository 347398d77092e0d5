/** What shows that an answer is on its way. Mostly it ends with the page, which the answer replaces. */
import { page } from '../../../page';
import { progressBar } from '../../../surroundings/ui/progressBar';
import { call } from '../../common/attempt';
import { GetElementWithId } from '../../common/elements';
import '../page/sharedValues';

export function showLoadingEAS(): void {
  if (page.IsReport) return;
  if (page.bNewEas) {
    progressBar.advance(0.1);
    return;
  }
  if (!page.bShowFilterDims) show('fNavLoadging');
  call(window, { ap_showWaitMessage: ['waitDiv', 3] });
}

/** The work has ended without a new page. */
export function hidePogressPage(): void {
  show('mainmenu');
  GetElementWithId('fNavLoadging')?.style.removeProperty('display');
  if (page.bNewEas) progressBar.done();
  else call(window, { ap_showWaitMessage: ['waitDiv', 0] });
}

function show(id: string): void {
  const element = GetElementWithId(id);
  if (element) element.style.display = 'inline';
}
