/** What the designer listens to in its whole page, from the first moment. */
import { closeDialogsOf } from '../../common/dialogs/dialogsOfPage';
import { leaveCommandsBehind } from '../channel/leaving';
import { offerRubberBand } from '../layout/rubberBand/rubberBand';
import { offerMenusToFingers } from '../menus/longPress';
import { keepSelectionInView } from '../panel/selectionInView';
import { listenToKeys } from './keyboard';

export function prepareDocument(): void {
  document.documentElement.style.userSelect = 'none'; // whoever drags a component marks no text; fields have their own
  listenToKeys();
  offerRubberBand();
  keepSelectionInView();
  offerMenusToFingers();
  window.addEventListener('pagehide', () => {
    leaveCommandsBehind();
    closeDialogsOf(window); // the next page couldn't take their answers
  });
}
