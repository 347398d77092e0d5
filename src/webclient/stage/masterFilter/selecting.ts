/** A selection in one component filters the others, through the master filter or beside the filters of others. */
import { page } from '../../../page';
import '../../cells/declaration/multiFilter';
import { componentOf } from '../../common/components/componentIds';
import '../../common/components/componentMarks';
import { UnSetSelectedRow } from '../../common/looks/rowHighlight';
import type { Key } from '../../data/catalogue/cubes';
import { getDimFName } from '../../data/filterText/dimensions';
import { anyOf } from '../../data/filterText/merging';
import { NO_FILTER } from '../../data/filterText/terms';
import { effectiveEntries, hasMasterFilter } from '../../data/masterFilter/entries';
import { AddMasterFilter } from '../../data/masterFilter/recording';
import '../../data/stageState/tables';
import { tableWithId } from '../../table/model/tablesOfPage';
import { noteFields } from '../filterFrames/touchedParameters';
import { clickedChoices, isClicked } from '../localRefill/clickedChoices';
import { askForMissingDimensions, endHiddenChoice } from '../localRefill/tellFollowers';
import { followersOf } from '../synchronisation/followers';
import { isTableFillWithGJD, setJovrelTable2 } from '../tables/dataArrival';
import { recordFilters } from './choicesOfFilters';
import { setCurrentMF } from './latestSelection';
import { choiceOf, inWords, reachedByMasterFilter, refill, type Selection } from './selection';
import { takeBackEarlier } from './sideBySide';

/** What pages call: `select` with its values in a row. Callers also name a window with data; nothing depends on it. */
export function setMF(
  source: string,
  filter: string,
  names: string | readonly string[] | null,
  _data: unknown,
  levels: Key,
  descriptions: readonly string[] | null = [],
  cube: Key = 0,
  setter?: string,
): string[] {
  return select({ source, cube, levels: String(levels), names: names ?? '', filter }, descriptions ?? [], setter);
}

/**
 * Gives the ids of the components that it has filtered; none where the server sees to it. The setter is the component
 * that the master filter names.
 */
export function select(selection: Selection, descriptions: readonly string[], setter?: string): string[] {
  let reached: string[] = [];
  if (hasMasterFilter()) reached = selectInMasterFilter(selection, descriptions, setter);
  else if (page.bHaveMultiFilter) reached = selectBesideOthers(selection, descriptions);
  if (page.bOffline) noteFields(fieldsOf(selection));
  return reached;
}

/** In the rows of a table: that also reaches those that follow the table alone. */
export function selectInTable(selection: Selection, descriptions: readonly string[]): void {
  const { source } = selection;
  const reached = new Set(select(selection, descriptions, source));
  const others = followersOf(source).filter((follower) => !reached.has(follower));
  refill(others, selection, { description: inWords(descriptions), isShown: true });
}

function selectInMasterFilter(selection: Selection, descriptions: readonly string[], setter?: string): string[] {
  const { source, cube, levels, filter } = selection;
  const filterId = filterIdOf(source);
  const choosers = new Set([source, ...page.aMasterFilter.flatMap(([, , , id]) => (id ? componentOf(id) : []))]);
  noteInForm(selection);
  AddMasterFilter(cube, levels, filter, descriptions.join('_XWSep_'), filterId, setter);
  recordFilters();
  const reached = reachedByMasterFilter(source);
  UnSetSelectedRow(null);
  // Tables mark the rows that the master filter names when they are painted. One whose data are on their way is yet to be.
  for (const id of choosers) if (!reached.includes(id) && isTableFillWithGJD(id)) setJovrelTable2(id);
  refill(reached, selection, { description: inWords(descriptions), isShown: true, isMasterFilter: true });
  if (isClicked(source)) askForMissingDimensions(source, choiceOf(selection), reached);
  return reached;
}

/** The table shows these dimensions now. What people have chosen in its rows still filters, if that is among them. */
export function endUnseenChoice(tableId: string, dimensions: readonly number[]): void {
  if (hasMasterFilter()) endHiddenSelection(tableId, dimensions);
  else endHiddenChoice(tableId, dimensions);
}

/**
 * A table was made anew, without the dimension in which people have chosen: the others would show their choice, and the
 * table not. Where choices add up, it follows its own, too.
 */
export function endHiddenSelection(tableId: string, dimensions: readonly number[]): void {
  if (page.bMasterFilter) return;
  // The entry of a dimension in which a filter has chosen before stays with that filter.
  const clicked = new Map(clickedChoices()).get(tableId)?.choice.levels.split(',');
  for (const [cube, level, , filterId] of effectiveEntries()) {
    const isOwn = filterId === filterIdOf(tableId) || clicked?.includes(String(level));
    if (!isOwn || dimensions.includes(Number(level))) continue;
    const names = getDimFName(cube, level) ?? '';
    selectInTable({ source: tableId, cube, levels: String(level), names, filter: NO_FILTER }, []);
  }
}

/** The page has come again, perhaps with tables that were restored, and the server still knows what was chosen before. */
export function endHiddenSelections(): void {
  for (const id of Object.keys(page.aMetaTD)) {
    const table = tableWithId(id);
    if (table) endHiddenSelection(id, table._getInfoWindow('aDims'));
  }
}

/** The dimensions count as each component's own, whatever its cube. Those with filters of their own come first. */
function selectBesideOthers(selection: Selection, descriptions: readonly string[]): string[] {
  const { source } = selection;
  takeBackEarlier(selection);
  const components = new Set([...Object.keys(page.aMultiFilter), ...Object.keys(page.aComponentList)]);
  components.delete(source);
  const showing = { description: inWords(descriptions), isShown: true, isMasterFilter: true };
  refill([...components], { ...selection, cube: 0 }, showing);
  if (page.bOffline) noteInForm(selection);
  return [...components];
}

/** The form has the members of clicked rows one row after the other, and those of a range as if they were one row's. */
function noteInForm({ source, cube, levels, filter, isRange }: Selection): void {
  if (!isRange) {
    setCurrentMF(filterIdOf(source), cube, levels, filter);
    return;
  }
  const terms = filter.split('_XWSep_');
  const ofRows = levels.split(',');
  const once = [...new Set(ofRows)];
  const members = once.map((level) => anyOf(terms.filter((_, place) => ofRows[place] === level)));
  setCurrentMF(filterIdOf(source), cube, once.join(), members.join('_XWSep_'));
}

/** The field of the form that holds the component's selection. */
function filterIdOf(source: string): string {
  return source.startsWith('TD') ? `${source}_${page.nAuxStage}_Filter` : source;
}

function fieldsOf({ source, cube, levels }: Selection): string[] {
  if (source.includes('paramDim_')) return [source];
  return levels.split(',').flatMap((level) => (level ? `paramDim_${cube}_${level}` : []));
}
