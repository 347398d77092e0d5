/**
 * A changed choice reaches what follows the filter: from the data in the page where it has them, else the server brings
 * the followers up to date.
 */
import { page } from '../../../page';
import { resetCalcCellFilled, resetCellFilled } from '../../cells/filledState';
import { keepData, takeBackData } from '../../cells/requests/earlierData';
import { fieldWithId, GetElementWithId, setFieldValue, textOf } from '../../common/elements';
import { sendBetween } from '../../common/requests/forms';
import '../../common/texts/table';
import { takeSwitchesAsTexts } from '../../common/values/flags';
import { getDimFName } from '../../data/filterText/dimensions';
import { isExcept, NO_FILTER } from '../../data/filterText/terms';
import { hasMasterFilter } from '../../data/masterFilter/entries';
import { removerMasterFilterElement } from '../../data/masterFilter/removal';
import { tellChoice } from '../../stage/localRefill/tellChoice';
import { select } from '../../stage/masterFilter/selecting';
import { isPaintedTable } from '../../stage/replies/paintedByServer';
import { dimensionsOfFilter, termsInField } from '../../stage/synchronisation/dimensionFilter';
import { addBISyncTo, followersOf } from '../../stage/synchronisation/followers';
import { takeTypedValues } from '../../stage/typedValues/tableValues';
import { isAllFillBISyncTo } from './followersData';
import type { FilterNumber } from './tickBoxes';
import { inWords } from './tickedChoice';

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
  /** What the followers are filtered by; after that, the new choice. */
  previous: string;
  /** Another filter's choice took this one back. */
  isReset: boolean;
  /** This one takes back those of other filters. */
  resetsOthers: boolean;
}

/** The followers show what the filter's field holds now. False: not all could. Nothing: only the server can help. */
export function refillFromPage(changed: ChangedChoice): boolean | undefined {
  const { filter, field, previous, isReset, resetsOthers } = changed;
  const source = `DIM${filter}`;
  addBISyncTo(source, field);
  const followers = followersOf(source);
  const { cube = '', dimensions = [] } = dimensionsOfFilter(source) ?? {};
  const levels = dimensions.join();
  const names = (cube && levels && getDimFName(cube, levels)) || '';
  const [term = ''] = termsInField(field);
  const description = inWords(fieldWithId(`Desc${field}`)?.value ?? '', isExcept(term));
  /** What only the server can show stays as it is until then: others may change meanwhile, or no answer come. */
  const expectNewValues = () => {
    resetCellFilled(followers);
    resetCalcCellFilled();
  };
  const refill = (isShown: boolean) =>
    tellChoice(source, { filter: term, names, levels, cube }, { description, isShown });
  const chosen = (each: string) => ({ cube, dimensions: levels, filter: plainTerm(each) });

  changed.previous = term;
  const isUnchanged = !resetsOthers && plainTerm(previous) === plainTerm(term);
  const hasData = (page.bOffline && hasAllData(source)) || isUnchanged;
  if (hasData && !hasServerOnly(source)) {
    if (!page.bOffline && !isReset && !isAllFillBISyncTo(source)) return undefined;
    expectNewValues();
    if (page.bOffline && page.bKeepDimFiltersHie) takeBackFollowingFilter(source);
    if (hasMasterFilter() && !isReset) {
      select({ source: field, cube, levels, names, filter: term }, [description], source);
    }
    return refill(true);
  }
  keepData(chosen(previous), followers);
  const needsServer = resetsOthers || takeTypedValues(followers) || followers.some(isPaintedTable);
  const isHere = !needsServer && takeBackData(chosen(term), followers);
  if (!isHere && !page.bOffline) return undefined;
  expectNewValues();
  return refill(isHere) && isHere;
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
export function sendMarked(field: string, send: () => void): void {
  setFieldValue('currentMF', field);
  const term = fieldWithId(field)?.value ?? '';
  sendBetween({ [field]: page.sDIC + term }, send);
}
