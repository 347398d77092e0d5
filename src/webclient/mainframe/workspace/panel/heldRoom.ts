/**
 * While people press something in the dashboard, the panel beside it may open and close, but takes or gives up its room
 * only once they let go: what they hold must not slip away.
 */
import { page } from '../../../../page';
import { frameElement } from '../../mainPage/frames';
import { forEachCell } from '../../mainPage/layoutParts';
import { fitTabs } from './folding';

export function holdDashboardRoom(isHeld: boolean): void {
  const stage = frameElement('mainFrame');
  forEachCell((cell) => {
    if (cell.element.contains(stage)) cell.keepWidth(isHeld);
  });
  if (isHeld) return;
  fitTabs();
  page.objMainLayout?.fit();
}
