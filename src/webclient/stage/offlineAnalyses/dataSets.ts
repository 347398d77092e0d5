/** The list of data sets that the phone app keeps on the device. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { clearListEASOffline, fillEASOfflineList } from './analyses';
import { showSelection } from './listItems';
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

let selected: string | null = null;

export function fillMinicubeList(): void {
  for (const [dataSet, name] of Object.entries(page.aAppCacheDataNames)) page.appEAS_addCube?.(dataSet, name);
}

export function getMiniCubeSelected(): string | null {
  return selected;
}

/** Lists the analyses of the data set, whose id its item has. Without an item, none is selected any more. */
export function setMiniCubeSel(item: HTMLElement | null | undefined): void {
  if (item && item.id === selected) return;
  if (selected !== null) {
    markSelected(selected, false);
    clearListEASOffline(selected);
  }
  selected = item?.id ?? null;
  closeAnalysis();
  if (selected === null) return;
  markSelected(selected, true);
  fillEASOfflineList(selected);
}

/** The server is deleting the data set. */
export function forgetDataSet(dataSet: string): void {
  if (dataSet === selected) setMiniCubeSel(null);
  delete page.aAppCacheDataNames[dataSet];
  GetElementWithId(dataSet)?.remove();
}

function markSelected(dataSet: string, isSelected: boolean): void {
  const icons = ['imgnew_', 'imgref_', 'imgdel_'].map((icon) => icon + dataSet);
  showSelection(GetElementWithId(dataSet), isSelected, 'minicube_list', icons);
}
