/** The start of the phone app's list of analyses that work without a connection. */
import { page } from '../../../page';
import { attempt, call } from '../../common/attempt';
import { GetElementWithId } from '../../common/elements';
import '../../common/looks/slidingToolbar';
import '../../data/stageState/userValues';
import { setDivAppCloseWindow } from '../insideApp/connection';
import { setServicesCube } from '../insideApp/replaceLoadingSign';
import { setListEASTmp } from '../offlineAnalyses/analyses';
import { checkHaveMiniCubes } from '../offlineAnalyses/dataMenu';
import { fillMinicubeList } from '../offlineAnalyses/dataSets';
import { setNewMiniCubeSel } from '../offlineAnalyses/selectingAnalyses';
import { LoadVarsStage } from './inheritedValues';
import { WHOLE_TOOLBAR } from './thisStage';

/** What the app's bars take of the screen's height. */
const BARS = 43;

export function InitializeAppEAS(): void {
  if (page.sLogginFrom !== 'appEASOffline') return;
  attempt({ setServicesCube });
  call(window, { Start: [] });
  attempt({ LoadVarsStage });
  page.gbExpressOnline = page.gbExpress;
  page.nStepCollapse = WHOLE_TOOLBAR;
  attempt({ setDivAppCloseWindow, fitTableContent });
  attempt({ fillMinicubeList, setListEASTmp, setNewMiniCubeSel, checkHaveMiniCubes });
  page.bLoading = 1;
}

/** "landscape" on a device that was turned: its screen keeps the sizes that it has upright. */
export function fitTableContent(orientation?: string): void {
  const list = GetElementWithId('trappeasB');
  const height = orientation === 'landscape' ? screen.availWidth : screen.availHeight;
  if (list) list.style.height = `${height - BARS}px`;
}
