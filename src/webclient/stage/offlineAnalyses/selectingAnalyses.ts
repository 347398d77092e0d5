/** Choosing an analysis in the list opens it. */
import { type MainPage, page, pageWith } from '../../../page';
import { askToDelete } from '../../common/dialogs/askToDelete';
import { GetElementWithId } from '../../common/elements';
import { setTitleEAS } from '../../common/windows/analysisTitle';
import { StageNW } from '../posts/newWindows';
import { deleteEASItemList, markOpen, setListEASTmp } from './analyses';
import { definitionKeyOf, readItemId } from './analysisIds';
import { goMenuGenData } from './dataMenu';
import { setMiniCubeSel } from './dataSets';

/** What is to be selected after the list has loaded again. Null forgets it. */
interface Remembered {
  minicube: string | null;
  easid: string | null;
}

/** Marks the item, or none, and opens it unless told otherwise. */
export function setEASSel(dataSet?: string | null, itemId?: string | null, isOpened = true): void {
  if (!markOpen(itemId ?? null) || !itemId || !isOpened || !dataSet) return;
  goMenuGenData(null, `opn_${dataSet}`, itemId);
  setTitleEAS(readItemId(itemId).name);
}

export function confirmDeleteEASItem(event: Event | undefined, itemId: string): void {
  event?.preventDefault();
  event?.stopPropagation();
  askToDelete(readItemId(itemId).name, () => {
    StageNW(`${page.jsDir}del_easoffline.php?easid=${encodeURIComponent(itemId)}`);
    markOpen(null);
    deleteEASItemList(itemId);
    delete page.aAppCacheDataMD[definitionKeyOf(itemId)];
    setListEASTmp();
  });
}

/** The list has loaded again, perhaps after an analysis was saved: selects what was selected before. */
export function setNewMiniCubeSel(): void {
  const { sMiniCubeIdActual: dataSet, sEASIdActual: itemId } = pageWith<MainPage>(parent, 'setXylarMainAppInfo') ?? {};
  if (!dataSet) return;
  const item = GetElementWithId(dataSet);
  if (item) {
    setMiniCubeSel(item);
    if (itemId) setEASSel(dataSet, itemId);
    else goMenuGenData(null, `opn_${dataSet}`);
  }
  setEASAppInfo({ minicube: null, easid: null });
}

export function setEASAppInfo(remembered: Remembered): void {
  pageWith<MainPage>(parent, 'setXylarMainAppInfo')?.setXylarMainAppInfo(remembered);
}
