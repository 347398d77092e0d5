/**
 * The master filter: what a person has chosen on a dashboard that works on its own, whichever component it was chosen
 * in. There is one entry for each dimension, oldest first.
 */
import { page } from '../../../page';
import { takeSwitchesAsTexts } from '../../common/values/flags';
import type { Key } from '../catalogue/cubes';
import { NO_FILTER } from '../filterText/terms';
import '../stageState/components';

export type MasterFilterEntry = [
  cube: Key,
  /** Perhaps several keys, joined by ",". */
  dimension: Key,
  /** Empty for nothing. "XWSREMOVE" after the choice was taken back: the server has to know that too. */
  term: string,
  /** The field that holds the filter of the component in which the choice was made. */
  filterId: string,
  /** The dimension's name, then what was chosen in brackets. */
  description: string,
  /** That component. Unknown after the page has loaded again. */
  componentId?: string | undefined,
];

declare module '../../../page' {
  interface PageState {
    aMasterFilter: MasterFilterEntry[];
    /** Choices add up in the master filter; or each replaces the ones before. The text is that of the entries. */
    bMasterFilter: boolean;
    sMasterFilter: string;
    bMasterFilterSyncAut: boolean;
    sMasterFilterSyncAut: string;
  }
}
page.aMasterFilter ??= [];
page.bMasterFilter ??= false;
page.sMasterFilter ??= '';
page.bMasterFilterSyncAut ??= false;
takeSwitchesAsTexts('bMasterFilter', 'bMasterFilterSyncAut');
page.sMasterFilterSyncAut ??= '';

/** Online the server filters. */
export function hasMasterFilter(): boolean {
  return page.bOffline && (page.bMasterFilter || page.bMasterFilterSyncAut);
}

/** The entries that restrict something. */
export function effectiveEntries(): MasterFilterEntry[] {
  return page.aMasterFilter.filter(([, , term]) => term !== '' && term !== NO_FILTER);
}

/** The entries as one text, which travels with every post of the dashboard. */
export function getMasterFilter(): string {
  return page.aMasterFilter.map((entry) => entry.slice(0, 5).join('_XWDim_')).join('_XWSep_');
}

/** The fields of each entry in such a text. The last ones may be missing. */
export function fieldsOfEntries(text: string): string[][] {
  return text
    .split('_XWSep_')
    .filter(Boolean)
    .map((entry) => entry.split('_XWDim_'));
}
