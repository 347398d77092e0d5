/** Data of a dashboard's tables come one by one. */
import { FT_ANF } from '../../common/components/componentTypes';
import { isInPhoneApp } from '../../common/pageContext';
import { setStageTableScroll } from '../../table/frozen/scrolling';
import { LOADED, LOADING } from '../../table/model/arrival';
import { tableWithId } from '../../table/model/tablesOfPage';
import { updateLoadingComponent } from '../dataFrames/awaitedData';
import { addFullScreenDiv } from '../fullScreen/waysIn';
import { isFirstPicture } from '../lifeCycle/thisStage';
import { fillCompsInfo } from '../replies/valueComponents';
import { refreshTableChartsNext } from './charts';
import { fillAndPaint, readGroups, type VisibleColumns } from './fillAndPaint';
import { forgetFormerTable } from './rowsInSight';

/**
 * Data of a table have come, or a choice changed them. Once all are there, the table is filled and painted. One that has
 * asked for no data is left alone: the server has painted it.
 */
export function setJovrelTable2(id: string, fillsCells = false, visibleColumns?: VisibleColumns): void {
  updateLoadingComponent(false, id);
  const { tableId, columnGroup, rowGroup } = readGroups(id);
  const table = tableWithId(tableId);
  if (!table) return;
  if (table.nDataFromGJD === LOADING) {
    table._setNDataFromGJD(LOADED, columnGroup, rowGroup);
    table._checkAllDataFromGJD();
  }
  if (table.nDataFromGJD === LOADED) {
    forgetFormerTable(table);
    const keepHeadInView = () => setStageTableScroll(tableId);
    fillAndPaint({ table, tableId, visibleColumns, keepHeadInView }, (isPainted) => {
      if (isPainted) refreshTableChartsNext(tableId);
      if (fillsCells) fillCompsInfo(table.aGJDCompsId);
    });
  }
  if (isInPhoneApp() && !isFirstPicture()) addFullScreenDiv(FT_ANF, tableId);
}

export function isTableFillWithGJD(tableId: string): boolean {
  return tableWithId(tableId)?.nDataFromGJD === LOADED;
}
