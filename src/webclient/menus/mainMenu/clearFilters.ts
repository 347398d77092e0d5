import { page } from '../../../page';
import { setFieldValue } from '../../common/elements';
import '../../common/texts/table';
import { NO_FILTER } from '../../data/filterText/terms';
import { removerMasterFilterElement } from '../../data/masterFilter/removal';
import { goBackToAll } from '../../filters/dimension/applyTicked';
import { setMFAutDim } from '../../filters/dimension/masterFilterChoice';
import { applyChoice } from '../../stage/choices/applyChoice';
import '../../stage/filterFrames/touchedParameters';
import { resetFilter } from '../../stage/localRefill/dependentFilters';
import { StageSubmit } from '../../stage/posts/wholeStage';

/**
 * Takes back every choice that reaches the dashboard, and applies that once. Without a server, each filter tells what follows
 * it.
 */
export function clearAllFilters(stageNumber?: number): void {
  if (!page.sADims) return;
  const fields = page.sADims.split(',');
  const write = () => {
    for (const id of fields) {
      if (id.includes('param')) clearParameter(id);
      else if (page.bOffline) resetFilter(`DIM${id}`, '');
      else goBackToAll(id, false);
    }
  };
  if (page.bOffline) write();
  else {
    applyChoice({
      change: 'filters',
      applies: 'now',
      write,
      askServer: ({ takeBack }) => StageSubmit(stageNumber, takeBack),
    });
  }
}

/** Such as "paramDim_3_1_2": a cube and one or more of its dimensions. */
function clearParameter(id: string): void {
  const [, cube = '', ...dimensions] = id.split('_');
  setFieldValue(id, NO_FILTER);
  for (const dimension of dimensions.filter(Boolean)) {
    if (page.bOffline) removerMasterFilterElement(cube, dimension, NO_FILTER, page.ML[333]);
    else setMFAutDim(cube, dimension, NO_FILTER, page.ML[333], false, true);
  }
}
