/** Makes the table of an analysis from what the server's page, or the phone app, holds of it. */

import { page } from '../../../page';
import { callOwn } from '../../common/components/ownFunctions';
import { fieldWithId, GetElementWithId } from '../../common/elements';
import { isSet } from '../../common/values/flags';
import { deviceData } from '../../data/dataPage/dataFrame';
import { LOADED, NOT_REQUESTED } from '../../table/model/arrival';
import { cJovrelTable } from '../../table/model/table';
import { sentInformation } from '../../table/persistence/sentInformation';
import { frameSet } from '../page/frameSet';
import '../../table/painting/tableOrChart';
import '../page/singlePageValues';
import { initializeEASVars } from '../page/tableVariables';
import { restoreOfflineAnalysis } from './offlineAnalysis';

/** The table's id in the single-page layout. In the classic one it has none. */
export const SINGLE_PAGE_TABLE = 'TDN0';

export function FillJovrelTable(): void {
  const table = newAnalysisTable(page.bNewEas ? SINGLE_PAGE_TABLE : '');
  table._restore(fieldWithId('EASMD')?.value ?? '');
  if (page.bNewEas) page.lastSplitMode = table.nEASView || page.lastSplitMode;
  if (page.sLogginFrom !== 'appDashboards' && isSet(frameSet()?.bUploadData)) restoreOfflineAnalysis(table);
  const sent = sentInformation('');
  if (sent) table._restoreMoreInfo(sent);
  table._moveScenariesCols();
  page.bGraphEASVisible = table.bChart && !page.bNewEas; // painting then draws the chart in the table's place

  const isFilled = table.sRanges === '' && (callOwn('StartSetCells') || fillFromDevice(table));
  if (isFilled) table._setColsWidth();
  const hasArrangedCards = table.nTableVC > 0 && table.sTableVCMD !== '';
  const isPainted = table.nDataFromGJD === LOADED || hasArrangedCards;
  if (isPainted) {
    table._paintTable();
    table._setJSMenuLinks();
    drawCellCharts(table);
  }
  if (isFilled) {
    if (table.nDataFromGJD === NOT_REQUESTED) completeServerTable(table, isPainted);
    table.nDataFromGJD = LOADED; // from here on it carries out commands itself
  }
  initializeEASVars();
}

/** Without the server. False: the device has no data for it. */
function fillFromDevice(table: cJovrelTable): boolean {
  if (!deviceData()) return false;
  Object.assign(table, { bEditionMode: false, nDataFromGJD: LOADED });
  table._setcellsoffline();
  table._refresh();
  return true;
}

export function newAnalysisTable(id: string): cJovrelTable {
  const table = new cJovrelTable();
  page.oEASJovrelTable = table;
  return Object.assign(table, { EscId: id, bEAS: true, bCk: true });
}

export function drawCellCharts(table: cJovrelTable): void {
  if (table.bHaveGraphTrend || table.bHaveGraphGauge || table.bHaveGraphBullet) table._SparklingCols();
}

/** The server has painted it. */
function completeServerTable(table: cJovrelTable, hasCellCharts: boolean): void {
  table.bShowFilter = true;
  if (GetElementWithId('DivFilter')?.style.display !== 'inline') table._showFilterDesc();
  if (!table.bEditionMode) table._setShowZeros(false, true);
  if (!hasCellCharts) drawCellCharts(table);
}
