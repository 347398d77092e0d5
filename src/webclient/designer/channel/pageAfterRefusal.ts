/** The server has refused a change, or its answer got lost: the page comes anew. */
import { type MainPage, page, pageWith } from '../../../page';
import { parentPage } from '../../common/windows/parentPage';
import { noteOutdatedProperties } from '../panel/relay';
import { isGivenUp } from './queue';
import { sendCommand } from './sending';

/**
 * The page comes anew with what the server has, and sends what people have done meanwhile. `stays`: none has come. Only the
 * main page keeps this one then.
 */
export function showStoredDesign(stays: () => void): void {
  if (isGivenUp() || !pageWith<MainPage>(parentPage(), 'loadStage')) {
    stays();
    return;
  }
  noteOutdatedProperties();
  page.bLoading = 0; // whatever came instead of the answer
  sendCommand({}, { isNewPage: true, updates: false, showsProgress: true, changesButtons: false }, () => stays());
}
