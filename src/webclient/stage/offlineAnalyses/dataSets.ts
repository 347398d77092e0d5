/** The list of data sets that the phone app keeps on the device. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { clearListEASOffline, fillEASOfflineList } from './analyses';
import { isMarked, showSelection } from './listItems';
import { closeAnalysis } from './opening';

declare module '../../../page' {
  interface PageState {
    /** The names of the data sets, by their ids. */
    aAppCacheDataNames: Record<string, string>;
    /** The list's own page adds an item to it. */
    appEAS_addCube?: (dataSet: string, name: string) => void;
  }
}
page.aAppCacheDataNames ??= {};

/** The picture behind the items. */
const LOOK = 'minicube_list';

export function fillMinicubeList(): void {
  for (const [dataSet, name] of Object.entries(page.aAppCacheDataNames)) page.appEAS_addCube?.(dataSet, name);
}

/** The list shows which one it is, also where the server's page has marked it. */
export function getMiniCubeSelected(): string | null {
  return Object.keys(page.aAppCacheDataNames).find((dataSet) => isMarked(GetElementWithId(dataSet), LOOK)) ?? null;
}

/** Lists the analyses of the data set, whose id its item has. Without an item, none is selected any more. */
export function setMiniCubeSel(item: HTMLElement | null | undefined): void {
  const selected = getMiniCubeSelected();
  if (item && item.id === selected) return;
  if (selected !== null) {
    markSelected(selected, false);
    clearListEASOffline(selected);
  }
  closeAnalysis();
  if (!item) return;
  markSelected(item.id, true);
  fillEASOfflineList(item.id);
}

/** The server is deleting the data set. */
export function forgetDataSet(dataSet: string): void {
  if (dataSet === getMiniCubeSelected()) setMiniCubeSel(null);
  delete page.aAppCacheDataNames[dataSet];
  GetElementWithId(dataSet)?.remove();
}

function markSelected(dataSet: string, isSelected: boolean): void {
  const icons = ['imgnew_', 'imgref_', 'imgdel_'].map((icon) => icon + dataSet);
  showSelection(GetElementWithId(dataSet), isSelected, LOOK, icons);
}
