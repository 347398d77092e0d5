/** What was chosen in the phone app's own page of filters. */
import { page } from '../../../page';
import { setFieldValue } from '../../common/elements';
import { isInPhoneApp } from '../../common/pageContext';
import '../../common/texts/table';
import { getDimensionName } from '../../data/catalogue/dimensionNames';
import { getDimFName } from '../../data/filterText/dimensions';
import { NO_FILTER } from '../../data/filterText/terms';
import { applyChoice } from '../choices/applyChoice';
import { submitAppCache } from '../insideApp/navigation';
import { stageAddress } from '../lifeCycle/thisStage';
import { askApp } from '../posts/partialUpdates';
import { loadAfterCommands } from '../posts/wholeStage';

/**
 * Takes choices such as "DIM_3_02_[Product].[ProductKey].[7]_XWFDesc_Cocoa", joined by "_XWSep_", and loads the dashboard
 * with them.
 */
export function setFiltersParamDims(choices: string): void {
  if (!choices) return;
  applyChoice({
    change: 'filters',
    applies: 'now',
    write() {
      for (const choice of choices.split('_XWSep_')) takeOver(choice);
    },
    askServer({ takeBack }) {
      if (!isInPhoneApp()) loadAfterCommands(takeBack);
      else askApp('filters', takeBack, () => submitAppCache(stageAddress(), false, true, true));
    },
  });
}

function takeOver(choice: string): void {
  const [chosen = '', description = ''] = choice.split('_XWFDesc_');
  const [, cubeKey, dimensionKey, value = ''] = /^DIM_(\d+)_(\d+)_(.*)$/s.exec(chosen) ?? [];
  if (!cubeKey || !dimensionKey) return;
  const cube = Number(cubeKey);
  const dimension = Number(dimensionKey);
  const isRemoval = value === NO_FILTER;
  // Elsewhere than in the app the value is the key of one member.
  const name = !isRemoval && !isInPhoneApp() && getDimFName(cube, dimension);
  const all = `${page.ML[333]} - ${getDimensionName(dimension, cube)}`;
  const field = `paramDim_${cube}_${dimension}`;
  const filter = name ? `${name}.[${value}]` : value;
  setFieldValue(field, filter);
  setFieldValue(`Desc${field}`, isRemoval ? all : description || value);
}
