/** The analyses that were saved over a data set on the device. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { setTitleEAS } from '../../common/windows/analysisTitle';
import { definitionKeyOf, idOf, itemIdOf, readItemId } from './analysisIds';
import { showSelection } from './listItems';

declare module '../../../page' {
  interface PageState {
    /** The definitions of saved analyses, by data set and name: "7_XWSepEAS_Sales by region". */
    aAppCacheDataMD: Record<string, string>;
    /** The names of these analyses by data set and id, for the list's own page. */
    aAppCacheDataMDTmp: Record<string, Record<string, string>>;
    /** The item of the open analysis. */
    EASAnterior: string | null;
    /** The list's own page adds an item to it. */
    addNewEAS?: (itemId: string, name: string, dataSet: string) => void;
  }
}
page.aAppCacheDataMD ??= {};
page.aAppCacheDataMDTmp ??= {};
page.EASAnterior ??= null;

export const NOTHING_OPEN = 'EAS Title';

/** Names the analyses anew, after their saved definitions. */
export function setListEASTmp(): void {
  page.aAppCacheDataMDTmp = {};
  for (const { dataSet, name } of Object.keys(page.aAppCacheDataMD).map(readItemId)) {
    if (!name) continue;
    page.aAppCacheDataMDTmp[dataSet] ??= {};
    page.aAppCacheDataMDTmp[dataSet][idOf(name)] = name;
  }
}

export function getEASOfflineSelected(): string | null {
  return page.EASAnterior;
}

export function getMDEASOffline(itemId: string): string {
  return page.aAppCacheDataMD[definitionKeyOf(itemId)] ?? '';
}

export function fillEASOfflineList(dataSet: string): void {
  for (const name of analysesOf(dataSet)) page.addNewEAS?.(itemIdOf(dataSet, name), name, dataSet);
}

export function clearListEASOffline(dataSet: string): void {
  page.EASAnterior = null;
  setTitleEAS(NOTHING_OPEN);
  for (const name of analysesOf(dataSet)) deleteEASItemList(itemIdOf(dataSet, name));
}

export function deleteEASItemList(itemId: string): void {
  GetElementWithId(itemId)?.remove();
}

/** Marks the item, or none, as the open one. False: it was that already. */
export function markOpen(itemId: string | null): boolean {
  if (itemId === page.EASAnterior) return false;
  if (page.EASAnterior !== null) markSelected(page.EASAnterior, false);
  page.EASAnterior = itemId;
  if (itemId !== null) markSelected(itemId, true);
  return true;
}

function markSelected(itemId: string, isSelected: boolean): void {
  showSelection(GetElementWithId(itemId), isSelected, 'eas_listgray', [`imgdeleas_${itemId}`]);
}

function analysesOf(dataSet: string): string[] {
  return Object.values(page.aAppCacheDataMDTmp[dataSet] ?? {});
}
