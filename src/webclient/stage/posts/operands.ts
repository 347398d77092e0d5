/** Operands and divisors: lists of choices such as "in thousands" that change every number of the dashboard. */
import { page } from '../../../page';
import { GetElementWithId, setFieldValue } from '../../common/elements';
import { isInPhoneApp } from '../../common/pageContext';
import { isPosting } from '../../common/requests/framePosts';
import { submitAppCache } from '../insideApp/navigation';
import { stageAddress } from '../lifeCycle/thisStage';
import { tellFollowers } from '../localRefill/tellFollowers';
import { ShowHide } from '../replies/elementUpdates';
import { isPaintedTable } from '../replies/paintedByServer';
import { followersOf } from '../synchronisation/followers';
import { endFailure, postPartialUpdate } from './partialUpdates';
import { GetTargetName } from './updateFrame';
import { hidePogressPage, ShowPogressPage } from './waitOverlay';
import { loadFrom, UpdStage } from './wholeStage';

/** These two concern the page as a whole. */
const WHOLE_STAGE = ['pOPE99', 'pOPD99'];

/**
 * Takes over a choice. The field is "pOPE" or "pOPD" and a number. `mayApply` 0: the choice is only noted and goes with
 * a later post. `solo` 1: the dashboard loads again.
 */
export function execOperand(inputId: string, value: string, label: string, mayApply = 1, solo = 0): void {
  if (!page.bLoading) return;
  ShowPogressPage();
  const change = { kind: 'divisor', divisor: value } as const;
  // An answer under way brings new values, and with the divisor that was chosen when it was asked for.
  const source = inputId.slice(1);
  const isForPage =
    inputId.startsWith('pOPD') && !isPosting(GetTargetName()) && !followersOf(source).some(isPaintedTable);
  if (isForPage && tellFollowers(source, change, { description: label })) {
    endFailure(source);
    showChoice(inputId, value, label);
    hidePogressPage();
    return;
  }
  const isNotedOnly = page.bApplyFilters === 1 || Number(mayApply) !== 1;
  if (Number(solo) !== 0 || !(isNotedOnly || page.bMaySincFilters)) {
    UpdStage(inputId, value);
    return;
  }
  showChoice(inputId, value, label);
  if (isNotedOnly) hidePogressPage();
  else if (!WHOLE_STAGE.includes(inputId)) postPartialUpdate(source);
  else if (isInPhoneApp()) submitAppCache(stageAddress(), false, true);
  else loadFrom(stageAddress());
}

function showChoice(inputId: string, value: string, label: string): void {
  const component = inputId.slice(1);
  setFieldValue(inputId, value);
  ShowHide(`${component}_S`);
  const chosen = GetElementWithId(`${component}_F`);
  if (chosen) chosen.textContent = label;
}
