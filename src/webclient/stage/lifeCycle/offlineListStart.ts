/** The start of the phone app's list of analyses that work without a connection. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import '../../common/slidingToolbar';
import '../../data/stageState/userValues';
import { checkHaveMiniCubes } from '../offlineAnalyses/dataMenu';
import { fillMinicubeList } from '../offlineAnalyses/dataSets';
import { setNewMiniCubeSel } from '../offlineAnalyses/selectingAnalyses';
import { attempt, call } from './attempt';
import { LoadVarsStage } from './inheritedValues';
import { WHOLE_TOOLBAR } from './thisStage';

/** What the app's bars take of the screen's height. */
const BARS = 43;

export function InitializeAppEAS(): void {
  if (page.sLogginFrom !== 'appEASOffline') return;
  call(window, 'setServicesCube');
  call(window, 'Start');
  attempt({ LoadVarsStage });
  page.gbExpressOnline = page.gbExpress;
  page.nStepCollapse = WHOLE_TOOLBAR;
  call(window, 'setDivAppCloseWindow');
  attempt({ fitTableContent });
  attempt({ fillMinicubeList, setNewMiniCubeSel, checkHaveMiniCubes });
  page.bLoading = 1;
}

function fitTableContent(): void {
  const list = GetElementWithId('trappeasB');
  if (list) list.style.height = `${screen.availHeight - BARS}px`;
}
