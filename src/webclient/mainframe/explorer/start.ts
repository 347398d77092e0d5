/** What happens when the explorer has loaded. */
import { page } from '../../../page';
import { isInPhoneApp } from '../../common/pageContext';
import { isInWorkspace } from '../../common/pageKind';
import { isSet } from '../../common/values/flags';
import { trees } from '../tree/published';
import { setDashVars } from './dashboards/replacedLists';
import { reloadExplorer } from './layout/toolbar';
import { fitOpenedExplorer, isAsOpened, window_onresize } from './layout/widths';
import { mainPage, stageValues } from './neighbours';
import { expandToNode } from './scorecards/reopening';
import { attachGroupsDashCell } from './sections/sections';
import { TREES } from './treePlaces';

/** In the phone app, the main page says when the size has changed. */
window.addEventListener('resize', () => {
  if (!isInPhoneApp() && !isAsOpened()) window_onresize();
});

/** Menus stay closed until then. */
page.bLoading = false;

export function window_onload(): void {
  setDashVars();
  trees.drawTrees();
  const main = mainPage();
  if (isVisible() && main?.nTreeWidth)
    fitOpenedExplorer(); // people opened it while it loaded, or have it loaded again
  else window_onresize();
  main?.ShowExplorer?.(main.bRefreshStgs ?? true);
  if (main?.nStageExpand !== undefined) trees.MarkStage(main.nStageExpand, TREES.dashboards);
  page.bLoading = true;
  page.ap_showWaitMessage?.('waitDiv', 0);
  if (main) main.bAttachGroupsDashCell = false; // an explorer before this one had its own
  if (isInWorkspace() || isVisible()) attachGroupsDashCell(); // else the main page asks for it
  reopenScorecards();
  if (!isInWorkspace()) greet();
}

/** The server's pages ask for this when the dashboards have changed. */
export function ReloadTrees(): void {
  reloadExplorer(true);
}

/** A change of the scorecards has loaded the explorer again. */
function reopenScorecards(): void {
  const main = mainPage();
  if (main?.sc_expand_to_node === undefined) return;
  if (main.sc_expand_to_node) expandToNode(main.sc_expand_to_node);
  main.sc_expand_to_node = '';
  const stage = stageValues();
  if (isSet(stage?.bJustRequestedAnAction)) stage?.Start?.();
}

function isVisible(): boolean {
  const frame = window.frameElement;
  return frame !== null && getComputedStyle(frame).visibility !== 'hidden';
}

function greet(): void {
  const collapse = document.getElementById('profile_collapse');
  if (collapse) collapse.title = page.ML[236] ?? '';
  const welcome = document.getElementById('span_welcome');
  if (welcome) welcome.textContent = `${page.ML[464]},`;
}
