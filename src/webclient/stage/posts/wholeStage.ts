/** Loads the whole dashboard again, with what its form holds now. */
import { page, type StagePage } from '../../../page';
import { endWaiting, markFailed, markWaiting } from '../../common/components/componentMarks';
import { fieldWithId, setFieldValue } from '../../common/elements';
import { isInPhoneApp } from '../../common/pageContext';
import { isDesigning } from '../../common/pageKind';
import { formWithId, sendWith } from '../../common/requests/forms';
import { setInputUsageStats } from '../../common/requests/usageStatistics';
import { parentPage } from '../../common/windows/parentPage';
import { stageAddress } from '../lifeCycle/thisStage';
import { askToSaveTyped } from '../typedValues/unsaved';
import { showChosen } from './laterChoices';
import { postForNextPage } from './nextPage';
import { askApp } from './partialUpdates';
import { onceCommandsAreDone } from './updateFrame';
import { hidePogressPage, ShowPogressPage } from './waitOverlay';

/** The number is given by the designer, whose workspace loads the dashboard again in its own way. */
export function StageSubmit(stageNumber?: number): void {
  const givesUpChanges = stageNumber !== undefined && isDesigning();
  if (!page.bLoading && !givesUpChanges) return; // the designer waits for the change that is under way
  ShowPogressPage();
  if (givesUpChanges) reloadInDesigner(stageNumber);
  else onceCommandsAreDone(loadWithFilters);
}

/** Filters that people chose already show, so this waits for nothing, not even for the start of the dashboard. */
export function loadWithFilters(): void {
  ShowPogressPage();
  loadAgain();
}

/** `undo`: shows again what the values still show, when the dashboard can't be loaded with a change. */
function loadAgain(undo?: () => void): void {
  if (isInPhoneApp())
    askToSaveTyped(
      () => refreshInApp(undo),
      () => undo?.(),
    );
  else loadFrom(addressOfWhole(), undo);
}

function refreshInApp(undo = () => {}): void {
  askApp('dashboard', undo);
  location.href = 'app:autorefreshstage';
}

/** Loads the dashboard from this address of its own. */
export function loadFrom(address: string, undo?: () => void): void {
  const components = Object.keys(page.aComponentList);
  markWaiting('dashboard', components);
  postForNextPage(window as unknown as StagePage, address, (reason) => {
    endWaiting('dashboard');
    hidePogressPage();
    if (undo) undo();
    else markFailed(components, reason);
  });
}

/** Writes a value into a field of the form before. */
export function UpdStage(inputId: string, value: string): void {
  if (!page.bLoading) return;
  const before = fieldWithId(inputId)?.value ?? '';
  setFieldValue(inputId, value);
  ShowPogressPage();
  onceCommandsAreDone(() => {
    withUsageStatistics(inputId, value, () => {
      setFieldValue(inputId, value);
      ShowPogressPage();
      loadAgain(() => showChosen(inputId, before));
    });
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
