/** Loads the whole dashboard again, with what its form holds now. */
import { page } from '../../../page';
import { LONGEST_SILENCE } from '../../common/answers';
import { endWaiting, markWaiting } from '../../common/componentMarks';
import { tell } from '../../common/dialogs/tell';
import { setFieldValue } from '../../common/elements';
import { formWithId, sendWith, submitForm } from '../../common/forms';
import { isDesigning } from '../../common/pageKind';
import { parentPage } from '../../common/parentPage';
import { isInPhoneApp } from '../../common/session';
import '../../common/texts/table';
import { setInputUsageStats } from '../../common/usageStatistics';
import { stageAddress } from '../lifeCycle/thisStage';
import { hidePogressPage, ShowPogressPage } from './waitOverlay';

/** The number is given by the designer, whose workspace loads the dashboard again in its own way. */
export function StageSubmit(stageNumber?: number): void {
  if (!page.bLoading) return;
  ShowPogressPage();
  if (stageNumber !== undefined && isDesigning()) reloadInDesigner(stageNumber);
  else if (isInPhoneApp()) location.href = 'app:autorefreshstage';
  else {
    submitForm(formWithId('ScenForm'), '_self', addressOfWhole());
    giveUpLater();
  }
}

let silence = 0;

/** The next page takes this one's place, and the timer with it. When none comes, people go on with this one. */
function giveUpLater(): void {
  markWaiting('dashboard', Object.keys(page.aComponentList));
  clearTimeout(silence);
  silence = window.setTimeout(() => {
    window.stop();
    endWaiting('dashboard');
    hidePogressPage();
    tell(page.ML[785]);
  }, LONGEST_SILENCE);
}

/** Writes a value into a field of the form before. */
export function UpdStage(inputId: string, value: string): void {
  if (!page.bLoading) return;
  withUsageStatistics(inputId, value, () => {
    setFieldValue(inputId, value);
    StageSubmit();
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
  const fields = { idnStage: String(stageNumber), idCompOption: 'DB', idCompNewValue: 'Load' };
  sendWith(fields, () => submitForm(form, '', 'loadeditstage.php'));
  form.setAttribute('action', 'addnewstage.php');
  const main = parentPage();
  if (main) main.bDashSaved = true;
}
