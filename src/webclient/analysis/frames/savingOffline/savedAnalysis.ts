/*
 * Brings the list up to date after a save: a new name is entered with its definition, a known one
 * is only selected, and in both cases the list is submitted last, once its selection is set.
 */
import type { AnalysisPage, StagePage } from '../../../../page';
import { definitionKeyOf, idOf, itemIdOf } from '../../../stage/offlineAnalyses/analysisIds';
import type { cJovrelTable } from '../../../table/model/table';

/** The list of the device's analyses shows the one that was saved, and loads again to have its data. */
export function addToList(analysis: AnalysisPage, list: StagePage): void {
  const name = analysis.getEASName();
  const dataSet = list.getMiniCubeSelected();
  if (!dataSet) return;
  const itemId = itemIdOf(dataSet, name);
  if (name !== list.getTitleEAS()) {
    list.addNewEAS?.(itemId, name, dataSet);
    const table = analysis.oEASJovrelTable as cJovrelTable;
    // The definition is taken from the table as it stands now, so the list needs no request for
    // it.
    if (list.aAppCacheDataMD) list.aAppCacheDataMD[definitionKeyOf(itemId)] = table._Save();
    const names = list.aAppCacheDataMDTmp;
    // Copying keeps the names of other data sets, and works while there are none yet.
    list.aAppCacheDataMDTmp = { ...names, [dataSet]: { ...names?.[dataSet], [idOf(name)]: name } };
    list.setEASSel(dataSet, itemId, false);
  }
  analysis.setTitleDoc();
  list.setEASAppInfo({ minicube: dataSet, easid: itemId });
  list.StageSubmit();
}
