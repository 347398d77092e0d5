/** What can be done with data sets: make, update, load and delete them. Without the server they can only be loaded. */
import { page } from '../../../page';
import { askToDelete } from '../../common/dialogs/askToDelete';
import { choice, openMenu, when } from '../../common/menus/entries';
import { isOnlineSubmit } from '../../common/requests/addresses';
import { setTitleEAS } from '../../common/windows/analysisTitle';
import '../../common/texts/table';
import { hidePageConfigMM } from '../menusInView/hidingIconMenu';
import { StageNW } from '../posts/newWindows';
import { markOpen, NOTHING_OPEN } from './analyses';
import { forgetDataSet, setMiniCubeSel } from './dataSets';
import { loadDataSet } from './opening';

export function showMenuGenData(event: MouseEvent): void {
  const dataSets = Object.entries(page.aAppCacheDataNames);
  const entriesFor = (action: string) => dataSets.map(([dataSet, name]) => choice(`${action}_${dataSet}`, name));
  const { 50: add, 456: update, 631: load, 193: remove } = page.ML;
  const atServer = [
    choice('NEW', add),
    ...when(
      dataSets.length > 0,
      { title: update, entries: entriesFor('upd') },
      { title: load, entries: entriesFor('opn') },
      { title: remove, entries: entriesFor('del') },
    ),
  ];
  openMenu(event, isOnlineSubmit() ? atServer : entriesFor('opn'), (key: string) => goMenuGenData(null, key));
}

/** Runs a choice of the menu: "NEW", or "upd_", "opn_" or "del_" and the id of a data set. */
export function goMenuGenData(event: Event | null | undefined, key: string, analysisItem?: string): void {
  event?.preventDefault();
  event?.stopPropagation();
  const dataSet = key.slice(4);
  const parameter = `paramName=${encodeURIComponent(dataSet)}`;
  if (key === 'NEW') {
    markOpen(null);
    hidePageConfigMM();
    openPage('new_ent_ana_1.php?bGenData=1');
  } else if (key.startsWith('upd_')) {
    markOpen(null);
    openPage(`gen_data_appdash.php?update=1&${parameter}`);
  } else if (key.startsWith('del_')) {
    const name = page.aAppCacheDataNames[dataSet];
    if (name === undefined) return;
    askToDelete(name, () => {
      openPage(`del_data_appdash.php?${parameter}`);
      markOpen(null);
      forgetDataSet(dataSet);
    });
  } else if (key.startsWith('opn_')) {
    if (!analysisItem) {
      markOpen(null);
      setTitleEAS(NOTHING_OPEN);
    }
    loadDataSet(dataSet);
  }
}

export function appEAS_WaddCube(): void {
  setMiniCubeSel(null);
  goMenuGenData(null, 'NEW');
}

/** A list without data sets begins with making one. */
export function checkHaveMiniCubes(): void {
  const isEmpty = Object.keys(page.aAppCacheDataNames).length === 0;
  if (isEmpty && navigator.onLine && location.href.includes('appeasoffline.php')) appEAS_WaddCube();
}

function openPage(address: string): void {
  StageNW(page.jsDir + address);
}
