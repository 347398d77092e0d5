/** The start of a dashboard: the server's markup and values become a working page. */
import { page, type StagePage } from '../../../page';
import { attempt, call } from '../../common/attempt';
import { PLACES } from '../../common/components/componentSettings';
import { hideProgressPageMobile } from '../../common/device/mobileProgress';
import { fieldWithId, GetElementWithId } from '../../common/elements';
import { ShowMsgModal } from '../../common/looks/cubeLockedNotice';
import { isInPhoneApp } from '../../common/pageContext';
import { isDesigning, isForExport, isInWorkspace } from '../../common/pageKind';
import { isOnlineSubmit } from '../../common/requests/addresses';
import { takeSwitchesAsTexts } from '../../common/values/flags';
import { parentPage } from '../../common/windows/parentPage';
import '../../common/looks/slidingToolbar';
import { setInputUsageStats } from '../../common/requests/usageStatistics';
import { setInputsMasterFilter } from '../../data/masterFilter/display';
import { setMasterFilter } from '../../data/masterFilter/recording';
import { initializeGraphTrend } from '../cellPictures/asking';
import { initializeSliders } from '../chartSliders/slidersBelowCharts';
import '../../data/stageState/userValues';
import { initializeCellsAutomatic } from '../automaticCells/request';
import { expectNoMoreRequests, expectRequests } from '../dataFrames/awaitedData';
import { setIFramesSRC } from '../filterFrames/loadingFrames';
import { addSwiperBulletsCustomStyle } from '../fullScreen/slideShowBullets';
import { setDivAppCloseWindow } from '../insideApp/connection';
import { takeOverFromLastPage } from '../insideApp/nextPageOfStage';
import { setServicesCube } from '../insideApp/replaceLoadingSign';
import { endHiddenSelections } from '../masterFilter/selecting';
import { StageScroll } from '../menusInView/scrolling';
import { MiniOpAction } from '../posts/explorerOption';
import { StageSubmit } from '../posts/wholeStage';
import { reportToApp } from './appReport';
import { showInMainPage } from './browserTitle';
import { setjsDir } from './clientFolder';
import { LoadVarsStage, setParentDashVars } from './inheritedValues';
import { ShowImg_New_Colab_Analysis } from './newMessages';
import { makesWayForSeen, noteOwnSteps, takeOverSeenClicks } from './ownHistory';
import { setComponentList } from './paintedComponents';
import { startSlideShows } from './slideShows';
import { introduceToSupport } from './supportWidget';
import { isInsideOwnStage, WHOLE_TOOLBAR } from './thisStage';
import { followZoom } from './zoom';

declare module '../../../page' {
  interface PageState {
    /** 1: the page posts itself again at once. */
    bReload: number;
    /** What to tell the user about versions that don't match; empty for nothing. */
    sMsgErrorVersion: string;
    /** The open tab has to be shown again, as components came in after it. */
    bReExecTab: boolean;
    /** The look of the menus' pictures: "_" and its number, or empty. */
    nTemplate: string | number;
    /** The main page's own part, once a dashboard has started. */
    activateDP?: () => void;
  }
}
page.bReload ??= 0;
page.sMsgErrorVersion ??= '';
takeSwitchesAsTexts('bReload');
page.bReExecTab ??= false;
page.nTemplate ??= '';

/** Runs once, when the page has loaded. */
export function Initialize(): void {
  let makesWay = false;
  attempt({ makesWayForSeen: () => (makesWay = makesWayForSeen(begin)) });
  if (!makesWay) begin();
}

/** A step that fails leaves the others alone. */
function begin(): void {
  const asksForData = !isInPhoneApp() || (page.bGJDOffline && !isInsideOwnStage());
  expectRequests();
  attempt({ noteOwnSteps, setParentDashVars, setComponentList });
  if (isInPhoneApp()) page.gbExpress = !isOnlineSubmit();
  window.addEventListener('scroll', StageScroll);
  attempt({ setServicesCube });
  call(window, { hideCalendarDiv: [] });
  if (!page.bCompServer) attempt(isDesigning() ? { takeDesignerSettings } : { showInMainPage });
  if (page.bshowEASToolbar) call(window, { ShowHideEASToolBar: [] });
  if (page.sMsgErrorVersion) alert(page.sMsgErrorVersion);
  attempt({ MiniOpAction, ShowImg_New_Colab_Analysis, LoadVarsStage });

  if (asksForData) fillComponents();
  // What a page needs from a server, the app need not wait for.
  if (!asksForData || !page.bOffline) page.bAllDashCompsLoaded = true;
  const openTab = fieldWithId('paramTab')?.value ?? '';
  page.bLoading = 1;
  finishComponents(openTab);
  if (asksForData) attempt({ initializeSliders: () => initializeSliders() });
  if (!page.bCompServer && page.bReload === 1) {
    setInputUsageStats();
    StageSubmit();
    setInputUsageStats(true);
    return;
  }

  followZoom();
  attempt({ showFrames });
  if (isInPhoneApp()) attempt({ reportToApp });
  if (!isDesigning()) {
    attempt({ addSwiperBulletsCustomStyle });
    setTimeout(() => {
      attempt({ startSlideShows });
      if (openTab) call(window, { ExecTab: [] });
    }, 1);
  }
  attempt({ introduceToSupport });
}

/** In the designer: the variables that formulas may use, and the grid that components snap to. */
function takeDesignerSettings(): void {
  const stage = window as unknown as StagePage;
  const { INFO, SYNC } = stage.aCompsInfo ?? {};
  page.ccVariables = SYNC?.Variables ?? page.ccVariables;
  const gridStep = Number(INFO?.Stage?.[PLACES.stage.grid]);
  if (gridStep) stage.nRangeMoveResize = gridStep;
}

/** Makes the tables and value cells, and asks for their data. */
function fillComponents(): void {
  call(window, { initializeCellsWhatIf: [] });
  call(window, { initializeJovrelTable: [] });
  attempt(isInPhoneApp() ? { takeOverFromLastPage } : { takeOverSeenClicks });
  call(window, { GroupFillCells: [] });
  call(window, { initializeCellFill: [] });
  if (!page.bOffline) return;
  const filters = page.bMasterFilter ? page.sMasterFilter : page.sMasterFilterSyncAut;
  if (!page.bMasterFilter && !page.bMasterFilterSyncAut) return;
  attempt({ setMasterFilter: () => setMasterFilter(filters) });
  if (filters) attempt({ setInputsMasterFilter }); // the page comes again with choices that it must show, and post
  attempt({ endHiddenSelections });
}

/** What needs the tables and cells to be there, up to the page's own start. */
function finishComponents(openTab: string): void {
  call(window, { initializeTableFilterMD: [null] });
  attempt({ initializeGraphTrend, initializeCellsAutomatic });
  call(window, { Start: [] });
  if (isInPhoneApp()) {
    page.gbExpressOnline = page.gbExpress;
    attempt({ setDivAppCloseWindow });
  }
  if (isInPhoneApp() || /iPad|iPod/.test(navigator.userAgent)) page.nStepCollapse = WHOLE_TOOLBAR;
  hideProgressPageMobile();
  if ((isInPhoneApp() && openTab) || page.bReExecTab || isForExport()) showTab(openTab);
  call(parentPage(), { activateDP: [] });
  ShowMsgModal('divmsgmodal');
  setjsDir();
  const menu = GetElementWithId('mainmenu');
  if (isInWorkspace() && menu instanceof HTMLImageElement) menu.src = `${page.jsDir}images/transparent.png`;
  attempt({ expectNoMoreRequests });
}

function showTab(openTab: string): void {
  const input = fieldWithId('paramTab');
  if (input && openTab) input.value = openTab;
  call(window, { ExecTab: [] });
  page.bReExecTab = false;
}

/** Loads the frames of dimension filters: this page's, and as a reply those of the dashboard that it updates. */
function showFrames(): void {
  const around = parentPage();
  page.nTemplate = around?.nTempt ? `_${around.nTempt}` : '';
  attempt({ setIFramesSRC });
  if (around !== (window as unknown)) call(around, { setIFramesSRC: [] });
  call(around, { checkLoadedStage: [page.nAuxStage ?? -1] });
}
