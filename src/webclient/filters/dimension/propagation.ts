/**
 * A changed choice reaches what follows the filter: from the data in the page where it has them, else the server brings
 * the followers up to date.
 */
import { page } from '../../../page';
import { resetCalcCellFilled, resetCellFilled } from '../../cells/filledState';
import { keepData, takeBackData } from '../../cells/requests/earlierData';
import { GetElementWithId, setFieldValue, textOf } from '../../common/elements';
import { isPosting } from '../../common/requests/framePosts';
import '../../common/texts/table';
import { takeSwitchesAsTexts } from '../../common/values/flags';
import { getDimFName } from '../../data/filterText/dimensions';
import { NO_FILTER } from '../../data/filterText/terms';
import { hasMasterFilter } from '../../data/masterFilter/entries';
import { removerMasterFilterElement } from '../../data/masterFilter/removal';
import { endShownChoice } from '../../stage/localRefill/choicesToApply';
import { tellChoice } from '../../stage/localRefill/tellChoice';
import { select } from '../../stage/masterFilter/selecting';
import { endFailure, isAnswered, postPartialUpdate } from '../../stage/posts/partialUpdates';
import { GetTargetName } from '../../stage/posts/updateFrame';
import { hidePogressPage, ShowPogressPage } from '../../stage/posts/waitOverlay';
import { isPaintedTable } from '../../stage/replies/paintedByServer';
import { dimensionsOfFilter } from '../../stage/synchronisation/dimensionFilter';
import { addBISyncTo, followersOf } from '../../stage/synchronisation/followers';
import { takesTypedValues } from '../../stage/typedValues/tableValues';
import { isAllFillBISyncTo } from './followersData';
import type { FilterNumber } from './tickBoxes';
import { inWords, type TickedChoice } from './tickedChoice';

declare module '../../../page' {
  interface PageState {
    /** The components that only the server brings up to date, each between two commas. */
    ILCells?: string;
    /** Without a server, a changed choice also takes back that of the first filter that follows it. */
    bKeepDimFiltersHie?: boolean;
  }
}
takeSwitchesAsTexts('bKeepDimFiltersHie');

export interface ChangedChoice {
  filter: FilterNumber;
  /** The field of the form that holds the choice. */
  field: string;
  choice: TickedChoice;
  /** What the field held before. */
  previous: string;
  /** Another filter's choice took this one back. */
  isReset: boolean;
  /** This one takes back those of other filters. */
  resetsOthers: boolean;
}

export function propagate(changed: ChangedChoice): void {
  const { filter, field, choice } = changed;
  const source = `DIM${filter}`;
  ShowPogressPage();
  endShownChoice(field);
  addBISyncTo(source, field);
  resetCellFilled(followersOf(source));
  resetCalcCellFilled();
  // An answer under way may bring new data, and for what was chosen when it was asked for. The master filter needs the
  // choice all the same, as new data follow it.
  const awaitsData = isPosting(GetTargetName());
  const isRefilled = (!awaitsData || hasMasterFilter()) && refillFromPage(source, changed);
  if (awaitsData || !isRefilled) {
    postChoice(field, choice.filter);
    return;
  }
  endFailure(field);
  hidePogressPage();
}

/** False: the server has to help. */
function refillFromPage(source: string, changed: ChangedChoice): boolean {
  const { field, choice, previous, isReset, resetsOthers } = changed;
  const { cube = '', dimensions = [] } = dimensionsOfFilter(source) ?? {};
  const levels = dimensions.join();
  const names = (cube && levels && getDimFName(cube, levels)) || '';
  const description = inWords(choice);
  const refill = (isShown: boolean) =>
    tellChoice(source, { filter: choice.filter, names, levels, cube }, { description, isShown });
  const chosen = (term: string) => ({ cube, dimensions: levels, filter: plainTerm(term) });

  const isUnchanged = isAnswered(field) && !resetsOthers && plainTerm(previous) === plainTerm(choice.filter);
  const hasData = (page.bOffline && hasAllData(source)) || isUnchanged;
  if (hasData && !hasServerOnly(source)) {
    if (!page.bOffline && !isReset && !isAllFillBISyncTo(source)) return false;
    if (page.bOffline && page.bKeepDimFiltersHie) takeBackFollowingFilter(source);
    if (hasMasterFilter() && !isReset) {
      select({ source: field, cube, levels, names, filter: choice.filter }, [description], source);
    }
    return refill(true);
  }
  const followers = followersOf(source);
  keepData(chosen(previous), followers);
  const needsServer = resetsOthers || takesTypedValues() || followers.some(isPaintedTable);
  const isHere = !needsServer && takeBackData(chosen(choice.filter), followers);
  if (isHere) return refill(true);
  if (page.bOffline) refill(false);
  return false;
}

function plainTerm(filter: string): string {
  return filter === NO_FILTER ? '' : filter;
}

/** Whether a dashboard that works on its own has the data of all members. */
function hasAllData(source: string): boolean {
  return !['', '0'].includes(textOf(`${source}_PC`));
}

function hasServerOnly(source: string): boolean {
  return followersOf(source).some((follower) => page.ILCells?.includes(`,${follower},`));
}

let isTakingBack = false;

/** Filters may follow each other in a ring: what is taken back takes nothing back itself. */
function takeBackFollowingFilter(source: string): void {
  if (isTakingBack) return;
  const following = followersOf(source).find((id) => id.startsWith('DIM') && GetElementWithId(`${id}_MD_I`));
  const [, cube, dimension, ...others] = textOf(`${following}_MD_I`).split('_');
  if (!cube || !dimension || others.length > 0) return;
  isTakingBack = true;
  removerMasterFilterElement(cube, dimension, NO_FILTER, page.ML[333] ?? '');
  isTakingBack = false;
}

/** The server wants to know that a person chose this in a control; the page itself never carries that mark. */
function postChoice(field: string, filter: string): void {
  setFieldValue('currentMF', field);
  setFieldValue(field, page.sDIC + filter);
  postPartialUpdate(field);
  setFieldValue(field, filter);
}
