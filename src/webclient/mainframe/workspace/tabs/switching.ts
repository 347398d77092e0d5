/** What the workspace shows: the dashboard's design, its details, or whom it was given to. */
import { page } from '../../../../page';
import type { Cell } from '../../../../surroundings/ui/cell';
import type { Tabs } from '../../../../surroundings/ui/tabs';
import { isInWorkspace } from '../../../common/pageKind';
import '../../../common/texts/table';
import { frameElement } from '../../mainPage/frames';
import { hideLayoutDiv, showLayoutDiv } from '../../mainPage/layoutParts';
import { restoreCheckDashSaved } from '../backups/restoring';
import { stageNumber } from '../designedStage';
import { closeColourPicker, showBackground } from '../details/background';
import { buildDetails, forgetDetails } from '../details/details';
import { returnToDetails } from '../details/renewal';
import { doDrawUserGroupsAssoc, doDrawUsersAssoc } from '../guests/lists';
import { closePropsLayout } from '../panel/showing';
import { resetObjFormTabs } from '../panel/tabs';
import { hideAddPopUp } from '../toolbar';
import { focusHead, markHead } from './heads';

/** These are made when somebody first wants to see them. */
const BUILT_LATER: Partial<Record<string, { label(): string; build(): void }>> = {
  details: { label: () => page.ML.dashboard_details, build: buildDetails },
  users: { label: () => page.ML.invite_users, build: doDrawUsersAssoc },
  usergroups: { label: () => page.ML.invite_groups, build: doDrawUserGroupsAssoc },
};

/** Without `activates` the tab is made, but what shows stays. */
export function doChangeTab(id: string, activates = true): void {
  closeColourPicker();
  if (activates) {
    closePropsLayout('Refresh');
    hideAddPopUp();
    markHead(id);
  }
  const { objFormTabs: tabs } = page;
  const tab = tabs && tabWith(id, tabs);
  if (!tab) return;
  if (!tab.loaded) {
    tab.loaded = true;
    noteStageOfTabs();
    BUILT_LATER[id]?.build();
  } else if (id === 'details' && activates) returnToDetails();
  showBackground();
  if (!activates) return;
  if (isInWorkspace()) (id === 'design' ? showLayoutDiv : hideLayoutDiv)('divDesignTBG9');
  tabs.activate(id);
  if (id !== 'design') takeFocusFromDesign();
  if (id === 'details' && page.detailTabbar?.active === 'details_restore') restoreCheckDashSaved();
}

/** The dashboard that the tabs are about; none for one without a number. */
let stageOfTabs = 0;

function noteStageOfTabs(): void {
  stageOfTabs = stageNumber();
  frameElement('mainFrame')?.addEventListener('load', closeTabsOfAnother);
}

/** The explorer can open another one beside them: who was invited to the last one is no guest of that. */
function closeTabsOfAnother(): void {
  const stage = stageNumber();
  if (stageOfTabs > 0 && stage !== 0 && stage !== stageOfTabs) resetObjFormTabs(true);
}

/** Keys would still change what is selected there, such as Delete. */
function takeFocusFromDesign(): void {
  frameElement('mainFrame')?.blur();
  focusHead();
}

/** The dashboard has other settings now: its details show them. */
export function setDetailsTabValues(): void {
  forgetDetails();
  const tab = page.objFormTabs?.cells('details');
  if (tab) tab.loaded = false;
  doChangeTab('details', false);
}

/** A change of the settings has failed: nothing is to look changed that isn't. */
export function showStoredDetails(): void {
  const shown = page.detailTabbar?.active;
  if (!shown) return;
  setDetailsTabValues();
  page.detailTabbar?.activate(shown);
}

function tabWith(id: string, tabs: Tabs): Cell | undefined {
  const label = BUILT_LATER[id]?.label();
  return tabs.cells(id) ?? (label === undefined ? undefined : tabs.add(id, label));
}
