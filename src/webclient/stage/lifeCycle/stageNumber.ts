/** The number of the dashboard that the page shows; -1 when it shows no saved one. */
import { fieldWithId, GetElementWithId } from '../../common/elements';
import { stageIn } from '../../common/requests/stagePages';

/** As the form has it. */
export function GetStageKey(): number {
  return Number(numberOf(fieldWithId('Stage')?.value));
}

/** As the page names itself, in a text. */
export function GetStageAct(): string | -1 {
  return numberOf(fieldWithId('nStage')?.value ?? GetElementWithId('nStage')?.textContent);
}

function numberOf(address = ''): string | -1 {
  const stage = stageIn(address);
  return stage === '' || stage.includes('blank') ? -1 : stage;
}
