/** What comes before another page takes the place of a dashboard that is being edited. */
import { page } from '../../../../page';
import type { Question } from '../../../../surroundings/ui/ask';
import { ui } from '../../../../surroundings/ui/ui';
import '../../../common/texts/table';
import { CloseExplorer } from '../../mainPage/explorerPanel';
import { showhideToolbarG9 } from '../../mainPage/layoutParts';
import '../../mainPage/sharedValues';
import { NEW_STAGE, stageNumber } from '../designedStage';
import { showPropsLayout } from '../panel/showing';
import { resetObjFormTabs } from '../panel/tabs';
import '../toolbar';
import { showGuestTabs } from './guestTabs';

/** The panel knows no such component: it closes. */
const NOTHING = 999;

/** The bars and the panel go, which belong to the dashboard. */
export function leaveEditing(): void {
  if (!page.bDashEditionMode) return;
  closeSettingsAndPanel();
  showhideToolbarG9(false);
  resetObjFormTabs();
  showGuestTabs(true);
}

/**
 * Nothing has taken the dashboard's place after all: people go on editing it, without the explorer, which leads away without
 * a question.
 */
export function returnToEditing(isNew = stageNumber() === NEW_STAGE): void {
  page.bDashEditionMode = true;
  showhideToolbarG9(true);
  CloseExplorer();
  showGuestTabs(!isNew);
}

export function closeSettingsAndPanel(): void {
  page.objConfigPopUp?.hide();
  showPropsLayout(NOTHING, NOTHING);
}

/** The Escape key is no answer: it would give up the changes. */
export function askToSave(save: () => void, giveUp: () => void, options: Pick<Question, 'closable'> = {}): void {
  const { 141: title, savebefexit: message, 698: yes, 699: no } = page.ML;
  const buttons = [
    { label: no, warning: true, run: giveUp },
    { label: yes, run: save },
  ];
  ui.ask({ title, message, buttons, escape: 'ignore', ...options });
}
