/** The page doesn't show what the server has, after a refused change or a lost answer: it comes anew. */
import { type MainPage, page, pageWith } from '../../../page';
import { parentPage } from '../../common/windows/parentPage';
import { noteOutdatedProperties } from '../panel/relay';
import { type End, isGivenUp, type Step } from './queue';
import { sendCommand } from './sending';

const missingPage: Step = { run: (end) => showStoredDesign(end) };

/**
 * The page comes anew with what the server has, and sends what people have done meanwhile. When none comes, it is asked for
 * again before the next step. `shown`: this page shows what the server has refused, which gets it again instead.
 */
export function showStoredDesign(end: End, shown?: Step): void {
  // Only the main page keeps this one when none comes.
  if (isGivenUp() || !pageWith<MainPage>(parentPage(), 'loadStage')) {
    end(shown);
    return;
  }
  noteOutdatedProperties();
  page.bLoading = 0; // whatever came instead of the answer
  const way = { isNewPage: true, updates: false, showsProgress: true, changesButtons: false };
  sendCommand({}, way, () => end(shown ?? missingPage));
}
