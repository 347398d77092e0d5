/** What was chosen in the phone app's own page of filters. */
import { page } from '../../../page';
import { fieldWithId, setFieldValue } from '../../common/elements';
import { isInPhoneApp } from '../../common/pageContext';
import '../../common/texts/table';
import { fieldsOf, formWithId } from '../../common/requests/forms';
import { getDimensionName } from '../../data/catalogue/dimensionNames';
import { getDimFName } from '../../data/filterText/dimensions';
import { NO_FILTER } from '../../data/filterText/terms';
import { submitAppCache } from '../insideApp/navigation';
import { stageAddress } from '../lifeCycle/thisStage';
import { endClickedChoicesIn } from '../localRefill/clickedChoices';
import { askApp } from '../posts/partialUpdates';
import { StageSubmit } from '../posts/wholeStage';
import { askToSaveTyped } from '../typedValues/unsaved';

/**
 * Takes choices such as "DIM_3_02_[Product].[ProductKey].[7]_XWFDesc_Cocoa", joined by "_XWSep_", and loads the dashboard
 * with them.
 */
export function setFiltersParamDims(choices: string): void {
  if (!choices) return;
  const apply = () => {
    const before = new Map(fieldsOf(formWithId('ScenForm')));
    for (const choice of choices.split('_XWSep_')) takeOver(choice);
    if (!isInPhoneApp()) {
      StageSubmit();
      return;
    }
    askApp('filters', () => {
      for (const [name, value] of before) if (/paramDim_/.test(name)) setFieldValue(name, value);
    });
    submitAppCache(stageAddress(), false, true, true);
  };
  askToSaveTyped(apply, () => {});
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
  if (filter !== fieldWithId(field)?.value) {
    endClickedChoicesIn({ cube, levels: String(dimension) }, Object.keys(page.aComponentList));
  }
  setFieldValue(field, filter);
  setFieldValue(`Desc${field}`, isRemoval ? all : description || value);
}
