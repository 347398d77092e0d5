/** What a click on a map does with the member that it chose. */
import { page } from '../../../page';
import { clickCellFill } from '../../cells/clicks/clickCellFill';
import '../../cells/declaration/declaring';
import '../../cells/declaration/multiFilter';
import { GetElementWithId } from '../../common/elements';
import { stagePage } from '../../common/requests/stagePages';
import type { Key } from '../../data/catalogue/cubes';
import { getDimFName } from '../../data/filterText/dimensions';
import { applyClick } from '../../stage/choices/applyChoice';
import { isClickedChoice } from '../../stage/localRefill/clickedChoices';
import { fillBISyncTo } from '../../stage/localRefill/fillBISyncTo';
import { setMF } from '../../stage/masterFilter/selecting';
import { FilterStage } from '../../stage/opening/links';

declare module '../../../page' {
  interface PageState {
    /** While a click on a map runs, the member as a filter: "[Region].[RegionKey].[3]". The menu of the map's cell adds it. */
    sWhereMapClick: string;
  }
}
page.sWhereMapClick ??= '';

export const REMOVE = 'XWSREMOVE';

export interface ChosenMember {
  cube: Key;
  dimension: Key;
  /** Of the member, or `REMOVE`. */
  key: Key;
  name: string;
}

/** Filters the dashboard by the choice, or takes the map's filter back. Until the map has its data, nothing happens. */
export function filterByChoice(
  { cube, dimension, key, name }: ChosenMember,
  { mapId, cellId, tellsFollowers }: { mapId: string; cellId: string; tellsFollowers: boolean },
  filtered = () => {},
): void {
  const fullName = getDimFName(cube, dimension);
  const cell = page.aCells[page.aCellsIdsIndex[cellId] ?? -1];
  const data = cell && GetElementWithId(`frameAppCache${cell.compID}`);
  if (!data) return;
  const filter = key === REMOVE ? REMOVE : memberFilter(fullName, key);
  const filterOthers = () => {
    if (tellsFollowers) fillBISyncTo(mapId, filter, fullName, data, dimension, name);
    setMF(mapId, filter, fullName, data, String(dimension), [name], cube);
    showWhetherItFilters(mapId);
    filtered();
  };
  applyClick(mapId, filterOthers);
}

/** The page's icon that takes the filter of a map back stands out only while there is one. */
export function showWhetherItFilters(mapId: string): void {
  GetElementWithId(`${mapId}_imgClear`)?.classList.toggle('hasNoFilter', !isClickedChoice(mapId));
}

/** Opens another dashboard with the choice as its filter, here or in a window of that size. */
export function openDashboard(dashboard: string, { cube, dimension, key }: ChosenMember, windowSize?: string): void {
  const filter = [`${cube}_${dimension}`, key, key].join('_XWDim_');
  const address = stagePage(Number.parseInt(dashboard, 10));
  if (windowSize) FilterStage(address, filter, 1, windowSize);
  else FilterStage(address, filter);
}

/** Opens the menu of the map's value cell, for the chosen member alone. */
export function drillIntoChoice(
  position: Event | string | null,
  cell: number,
  { cube, dimension, key }: ChosenMember,
): void {
  page.sWhereMapClick = memberFilter(getDimFName(cube, dimension), key);
  try {
    clickCellFill(position, cell);
  } finally {
    page.sWhereMapClick = '';
  }
}

function memberFilter(fullName: string | null, key: Key): string {
  return `${fullName}.[${key}]`;
}
