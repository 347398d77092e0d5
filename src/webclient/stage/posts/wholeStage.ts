/** Loads the whole dashboard again, with what its form holds now. */
import { page, type StagePage } from '../../../page';
import { endWaiting, markFailed, markWaiting } from '../../common/components/componentMarks';
import { setFieldValue } from '../../common/elements';
import { isInPhoneApp } from '../../common/pageContext';
import { isDesigning } from '../../common/pageKind';
import { formWithId, sendWith } from '../../common/requests/forms';
import { setInputUsageStats } from '../../common/requests/usageStatistics';
import { parentPage } from '../../common/windows/parentPage';
import { fillAnew, openChoices } from '../choices/openChoices';
import { stageAddress } from '../lifeCycle/thisStage';
import { postForNextPage } from './nextPage';
import { askApp } from './partialUpdates';
import { onceCommandsAreDone } from './updateFrame';
import { hidePogressPage, ShowPogressPage } from './waitOverlay';

/** The number is given by the designer, whose workspace loads the dashboard again in its own way. */
export function StageSubmit(stageNumber?: number, takeBack?: () => void): void {
  if (stageNumber === undefined || !isDesigning()) {
    loadAfterCommands(takeBack);
    return;
  }
  ShowPogressPage();
  reloadInDesigner(stageNumber);
}

/**
 * The answers to commands write into the form, and the designer waits for the change that is under way. `takeBack`: no new
 * page comes.
 */
export function loadAfterCommands(takeBack?: () => void, load = () => loadWithFilters(takeBack)): void {
  if (!page.bLoading) {
    takeBack?.();
    return;
  }
  ShowPogressPage();
  onceCommandsAreDone(load);
}

/** Filters that people chose already show, so this waits for nothing, not even for the start of the dashboard. */
export function loadWithFilters(takeBack?: () => void): void {
  if (!isInPhoneApp()) loadFrom(addressOfWhole(), takeBack);
  else askApp('dashboard', takeBack, () => (location.href = 'app:autorefreshstage'));
}

/** Loads the dashboard from this address of its own. */
export function loadFrom(address: string, takeBack?: () => void): void {
  const components = Object.keys(page.aComponentList);
  ShowPogressPage();
  markWaiting('dashboard', components);
  const stays = (reason: string) => {
    endWaiting('dashboard');
    hidePogressPage();
    if (takeBack) takeBack();
    else if (reason) markFailed(components, reason);
  };
  const goes = (form: HTMLFormElement) => fillAnew(form, openChoices()); // people may have chosen more since
  postForNextPage(window as unknown as StagePage, address, stays, undefined, goes);
}

/** The field holds the value already. */
export function loadWithField(inputId: string, value: string, takeBack: () => void): void {
  loadAfterCommands(takeBack, () => {
    setFieldValue(inputId, value); // an answer may have changed it
    withUsageStatistics(inputId, value, () => loadWithFilters(takeBack));
  });
}

/** Changes of the period, an operand or the language are counted: their posts carry when the page was opened. */
export function withUsageStatistics(inputId: string, value: string, post: () => void): void {
  const isCounted =
    (inputId === 'EASMD' && value.startsWith('LANG_')) || /^(?:paramDate_|paramDateR_|pOPE|pOPD)/.test(inputId);
  if (isCounted) setInputUsageStats();
  post();
  if (isCounted) setInputUsageStats(true);
}

function addressOfWhole(): string {
  if (isDesigning()) return 'loadeditstage.php';
  return page.sLogginFrom === 'appEASOffline' ? 'appeasoffline.php' : stageAddress();
}

function reloadInDesigner(stageNumber: number): void {
  const form = formWithId('idNewStgForm');
  const main = parentPage();
  const wasSaved = main?.bDashSaved ?? true;
  const stays = () => {
    hidePogressPage();
    if (main) main.bDashSaved = wasSaved;
  };
  const fields = { idnStage: String(stageNumber), idCompOption: 'DB', idCompNewValue: 'Load' };
  sendWith(fields, () => postForNextPage(window as unknown as StagePage, 'loadeditstage.php', stays, form));
  form.setAttribute('action', 'addnewstage.php');
  if (main) main.bDashSaved = true;
}
