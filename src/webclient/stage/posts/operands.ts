/** Operands and divisors: lists of choices such as "in thousands" that change every number of the dashboard. */
import { page } from '../../../page';
import { fieldWithId, GetElementWithId, setFieldValue, textOf } from '../../common/elements';
import { isInPhoneApp } from '../../common/pageContext';
import { applyChoice } from '../choices/applyChoice';
import { submitAppCache } from '../insideApp/navigation';
import { stageAddress } from '../lifeCycle/thisStage';
import { tellFollowers } from '../localRefill/tellFollowers';
import { ShowHide } from '../replies/elementUpdates';
import { isPaintedTable } from '../replies/paintedByServer';
import { followersOf } from '../synchronisation/followers';
import { askApp } from './partialUpdates';
import { loadFrom, loadWithField } from './wholeStage';

/** These two concern the page as a whole. */
const WHOLE_STAGE = ['pOPE99', 'pOPD99'];

/**
 * Takes over a choice. The field is "pOPE" or "pOPD" and a number. `mayApply` 0: the choice is only noted and goes with
 * a later post. `solo` 1: the dashboard loads again.
 */
export function execOperand(inputId: string, value: string, label: string, mayApply = 1, solo = 0): void {
  if (!page.bLoading) return;
  const change = inputId.slice(1);
  const isNotedOnly = page.bApplyFilters === 1 || Number(mayApply) !== 1;
  const isAlone = Number(solo) !== 0 || !(isNotedOnly || page.bMaySincFilters);
  applyChoice({
    change,
    field: inputId,
    applies: 'now',
    write: () => showChoice(inputId, value, label),
    refill: inputId.startsWith('pOPD') ? () => tellDivisor(inputId) : undefined,
    askServer({ send, takeBack }) {
      if (isAlone) loadWithField(inputId, value, takeBack);
      else if (isNotedOnly) return;
      else if (!WHOLE_STAGE.includes(inputId)) send();
      else if (!isInPhoneApp()) loadFrom(stageAddress(), takeBack);
      else askApp(change, takeBack, () => submitAppCache(stageAddress(), false, true));
    },
  });
}

/** The page applies divisors by itself, but for what the server has painted. */
function tellDivisor(inputId: string): boolean | undefined {
  const source = inputId.slice(1);
  const divisor = fieldWithId(inputId)?.value ?? '';
  if (followersOf(source).some(isPaintedTable)) return undefined;
  return tellFollowers(source, { kind: 'divisor', divisor }, { description: textOf(`${source}_F`) });
}

function showChoice(inputId: string, value: string, label: string): void {
  const component = inputId.slice(1);
  setFieldValue(inputId, value);
  ShowHide(`${component}_S`);
  const chosen = GetElementWithId(`${component}_F`);
  if (chosen) chosen.textContent = label;
}
