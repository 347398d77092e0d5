import { GetElementWithId } from '../../common/elements';

/** The number of the dashboard that the page shows, as a text; -1 when it shows none. */
export function GetStageAct(): string | -1 {
  const element = GetElementWithId('nStage');
  const name = element instanceof HTMLInputElement ? element.value : (element?.textContent ?? '');
  const stage = name.replace('JOVREL_STAGE_', '').replace('.php', '').trim();
  return stage === '' || stage.includes('blank') ? -1 : stage;
}
