/** What the tabs do. */
import { logFailure } from '../../webclient/common/log';
import { closeFavWindow } from '../builtPages/favourites';
import { applyStageFilters, filtersPopToRoot, getPopupFiltersContent } from '../builtPages/popupFilters';
import { showAlert } from '../messages/alerts';
import { clearSteadyMobileMsg } from '../messages/wait';
import { showPage } from '../pages';
import { resetRecovery } from '../preparation/recovery';
import { closeCurrentFS } from '../services/fullScreen';
import { innerFrame, shownStageWith } from '../stages/frames';
import { isOnItsWay, opened } from '../stages/opened';
import { openAgain } from '../stages/opening/openAgain';
import { summonXWstage } from '../stages/opening/openStage';
import { tabAboutTapped } from './about';
import { openExplorer } from './menus/explorer';
import { openFavourites } from './menus/favourites';
import { addCommands } from './runCommands';
import { setTabBarVisibility, showTabs } from './tabBar';

/**
 * Must run before `doMenuAction` can find these commands. The stage names are read from `opened`
 * at each tap, not when the commands are added.
 */
export function provideTabCommands(): void {
  addCommands({
    default: orTell('Error Loading Dashboard', () => open(opened.XWdefaultStage)),
    previous: orTell('Error Loading Dashboard', () => open(opened.XWpriorStage)),
    explorer: orTell('Error Loading Explorer Menu', openExplorer),
    favorites: orTell('Error Loading Favorites Menu', openFavourites),
    refresh: refreshStage,
    about: tabAboutTapped,
    moreoptions: () => showTabs('moreOptions'),
    back: returnToStage,
    // Called without an argument, unlike a tap on a single filter, which names its dimension.
    popupfilters: () => getPopupFiltersContent(),
    applyfilters() {
      // Comes first, because `returnToStage` ends by taking the filter pages back to their root.
      applyStageFilters();
      returnToStage();
    },
    cancelfilters: returnToStage,
    close_fs: closeCurrentFS,
    close_fav: closeFavWindow,
  });
}

/** Before there is such a dashboard, the one that shows stays. */
function open(stage: string): unknown {
  resetRecovery();
  return stage ? summonXWstage(stage) : returnToStage();
}

/** Has the server get anew what the main page shows. */
export function refreshStage(): void {
  // Without an inner frame the first comparison is false, so the refresh goes ahead.
  if (innerFrame()?.ariaBusy === 'true' && !isOnItsWay()) return; // what people have just opened comes anew by itself
  resetRecovery();
  openAgain(true);
}

/** The phone may have been turned meanwhile. */
function returnToStage(): void {
  showPage('xylarf');
  // Skipped when no shown stage offers this function.
  shownStageWith('fitStageToDeviceScreen')?.fitStageToDeviceScreen();
  setTabBarVisibility(true);
  filtersPopToRoot();
}

/**
 * Turns a failure into a log entry and an alert. If `openExplorer` rejects, people read "Error
 * Loading Explorer Menu". Commands added without this wrapper leave their failures to the caller.
 */
function orTell(message: string, command: () => unknown): () => Promise<void> {
  return async () => {
    try {
      // Without `await` a rejected promise would slip past the `catch`; a plain value or a
      // synchronous throw is handled too.
      await command();
    } catch (error) {
      logFailure('doMenuAction', error);
      clearSteadyMobileMsg();
      showAlert(message);
    }
  };
}
