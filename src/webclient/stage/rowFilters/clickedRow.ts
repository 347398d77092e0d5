/** The server filters what a table synchronises by the row that was clicked. What a click does at all: `menus/rowClicks/`. */
import { page } from '../../../page';
import { fieldWithId, setFieldValue } from '../../common/elements';
import { isInPhoneApp } from '../../common/pageContext';
import { tableWithId } from '../../table/model/tablesOfPage';
import { checkAutomaticCells } from '../automaticCells/clicks';
import { applyChoice } from '../choices/applyChoice';
import { UpdStage } from '../choices/chosenField';
import { addParamADims } from '../filterFrames/touchedParameters';
import '../lifeCycle/thisStage';
import { withUsageStatistics } from '../posts/wholeStage';

/** The field's name begins with "TD" when it holds the table's own filter. */
export function UpdStageSync(tableId: string, inputId: string, value: string): void {
  const isOwnFilter = tableId.startsWith('TD') && inputId.startsWith('TD');
  if (isInPhoneApp() && isOwnFilter && showsRowTooltips(tableId)) return;
  if (!page.bLoading) return;
  if (!page.bMaySincFilters) {
    UpdStage(inputId, value);
    return;
  }
  if (!checkAutomaticCells(tableId, value)) return;
  applyChoice({
    change: tableId,
    field: inputId,
    applies: 'now',
    write: () => setFieldValue(inputId, isOwnFilter ? withSource(value, inputId) : value),
    askServer({ send }) {
      if (isOwnFilter) addParamADims(inputId, -1, -1);
      withUsageStatistics(inputId, value, send);
    },
  });
}

/** In the app a touch on a row opens its tooltip instead. */
function showsRowTooltips(tableId: string): boolean {
  return Boolean(tableWithId(tableId)?.sTooltipRenglon);
}

/** A page with a master filter wants to know which table a selection comes from. */
function withSource(value: string, inputId: string): string {
  const latest = fieldWithId('currentMF');
  if (!latest) return value;
  latest.value = inputId;
  const separator = ['_XWSep2_', '_XWDim_'].find((each) => value.includes(each));
  return separator ? value + separator + inputId : value;
}
