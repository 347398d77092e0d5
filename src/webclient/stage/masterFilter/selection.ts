/** What somebody selects in one component of the dashboard, for others to follow. */
import { page } from '../../../page';
import '../../common/components/componentMarks';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import { NO_FILTER } from '../../data/filterText/terms';
import '../../data/masterFilter/entries';
import '../../data/stageState/components';
import { type Choice, readChoice } from '../localRefill/choiceInFilters';
import { tellFollowers } from '../localRefill/tellFollowers';

export interface Selection {
  /** The component: "TD3", "MAP2"; or the name of a filter's field, "paramDim_3_1". */
  source: string;
  cube: Key;
  /** The keys of the dimensions, "1,2". */
  levels: string;
  /** How filter texts name the dimension, or a list for several. Empty when the catalogue knows none. */
  names: string | readonly string[];
  /** A term for each dimension, joined by "_XWSep_"; "XWSREMOVE" for none. */
  filter: string;
  /** The rows are those of one range of values. */
  isRange?: boolean;
}

interface Showing {
  /** The selection in words. */
  description?: string;
  /** Without this the components only take it over. */
  isShown?: boolean;
  isMasterFilter?: boolean;
}

/** The names of the chosen members, or that all of them count. */
export function inWords(descriptions: readonly string[]): string {
  return [...new Set(descriptions)].filter(Boolean).join(', ') || page.ML[333];
}

/** What follows a choice in this component through the master filter. */
export function reachedByMasterFilter(source: string): string[] {
  return Object.keys(page.aComponentList).filter((id) => {
    return Number(page.aSyncFilterComp[id]) === 1 && (page.bMasterFilter || id !== source);
  });
}

/** Filters these components, with the data that the page holds. */
export function refill(components: readonly string[], selection: Selection, showing: Showing): void {
  if (selection.names.length === 0 || components.length === 0) return;
  tellFollowers(selection.source, { kind: 'choice', choice: choiceOf(selection) }, showing, components);
}

export function choiceOf({ filter, names, levels, cube }: Selection): Choice {
  return readChoice(filter, names, levels, cube);
}

/** Takes the selection out of their filters again. */
export function takeOut(components: readonly string[], selection: Selection, isShown = false): void {
  refill(components, { ...selection, filter: NO_FILTER }, { isShown });
}
