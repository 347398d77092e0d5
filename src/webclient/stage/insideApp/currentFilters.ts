/**
 * Tells the phone app the dimension filters of the dashboard, for its own page of filters:
 * "|GDIMS:" and the dimensions, the period, the levels and the filter, joined by "|".
 */
import { page, type ShellPage } from '../../../page';
import { fieldWithId, textOf } from '../../common/elements';
import { isDesigning } from '../../common/pageKind';
import { filterInValue } from '../../data/filterText/terms';
import '../lifeCycle/thisStage';
import '../synchronisation/followers';
import { appPage } from '../../common/windows/appPage';

declare module '../../../page' {
  interface PageState {
    /** The dimensions that filter all of the dashboard: cube and dimension key joined by "_", in a list joined by ",". */
    sGDims: string;
  }
}
page.sGDims ??= '';

/** No period, or no special one. */
const NONE = '-99';

/** `isSingleFilter`: the app asks because of one filter on the dashboard. */
export function updateCurrentDimFilters(isSingleFilter = false): void {
  const app = appPage();
  if (!app || !('currentDimsFilters' in app)) return;
  const filtersWhole = !isSingleFilter && page.sGDims !== '' && !isDesigning();
  (app as ShellPage).currentDimsFilters = filtersWhole ? ofWholeDashboard() : ofComponents();
}

/** What is chosen in the dimensions that filter all of the dashboard. */
export function getGlobalDimsFilters(): string {
  const filters = page.sGDims.split(',').map((key) => filterInValue(fieldWithId(`paramDim_${key}`)?.value ?? ''));
  return filters.filter(Boolean).join(' AND ').replaceAll('|', '_XWSPipe_');
}

function ofWholeDashboard(): string {
  return filtersText(page.sGDims, getGlobalDimsFilters()).replaceAll('\\', '_XWBS_');
}

function ofComponents(): string {
  const filters = Object.keys(page.aBISyncTo).filter((id) => id.startsWith('DIM'));
  if (filters.length === 0) return '';
  const dimensions = filters.map((id) => {
    const period = textOf(`${id}_period`).replaceAll(',', 'XWCOMMA') || NONE;
    return [textOf(`${id}_MD_C`), textOf(`${id}_MD_D`), id, period].join('_');
  });
  return filtersText(dimensions.join(), filters.map((id) => textOf(`${id}_MD_K`)).join(' AND '));
}

function filtersText(dimensions: string, filter: string): string {
  return `|GDIMS:${dimensions}|${NONE}|0|${filter}`;
}
