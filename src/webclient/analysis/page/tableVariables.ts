/** What menus, drops and requests ask of the table, as values of the page. */
import { page } from '../../../page';
import { fieldWithId, setFieldValue } from '../../common/elements';
import { analysisData } from '../../data/dataPage/dataFrame';
import type { cJovrelTable } from '../../table/model/table';
import { analysisTable } from '../../table/model/tablesOfPage';
import './singlePageValues';
import './sharedValues';

const ALL_PERIODS = -99;

/** After the table was made, and after each change of its columns on the page. */
export function initializeEASVars(): void {
  // Without a table the page keeps its earlier values, but the steps below still run.
  const table = analysisTable();
  if (table) Object.assign(page, variablesOf(table));
  const sent = fieldWithId('EASMD');
  if (sent) setFieldValue('EASMDBack', sent.value);
  if (!page.aIndKeysMenu) offerIndicatorsOfData();
  // These menus list columns that may have changed. The indicator menu is not cleared, so once
  // filled it stays.
  Object.assign(page, { aDimDescMenu: null, aDimKeysMenu: null, aPivDimDescMenu: null, aPivDimKeysMenu: null });
}

/**
 * The keys are names of page values, which the caller overwrites with them. In the single-page
 * layout the chart counts as visible from lastSplitMode: 0 gives false, 1 and 2 give true; the
 * classic page goes by the table's bChart.
 */
function variablesOf(table: cJovrelTable) {
  // The key may come as text, and Number lets "-99" match too.
  const hasAllPeriods = Number(table.nPeriodKey) === ALL_PERIODS;
  const hasPeriodColumn = table._getInfoWindow('colperioddimtime');
  const { bDDSameTable, bShowHeaderComms, bF, bShowFilterDims, sShowHideCols, nShowHideCons, bEditionMode } = table;
  return {
    nCube: table.nCubeKey,
    nCubeType: table.nCubeType,
    sDims: table._getInfoWindow('sDims'),
    nDims: table._getInfoWindow('nDims'),
    nInds: table._getInfoWindow('nInds'),
    nPivots: table.nPivots,
    bDDSameTable,
    bShowHeaderComms,
    bF,
    bShowFilterDims,
    sShowHideCols,
    nShowHideCons,
    bEditionMode,
    bHaveColWithPeriod: hasAllPeriods || table._getInfoWindow('colwithperiod'),
    bNFTPeriodInTable: hasPeriodColumn,
    bNFTPeriod: hasPeriodColumn,
    bPivoteDates: table.sPivotDates !== '',
    bCellDrillDown: table.bCellDrillDown,
    bMayCellDrillDown: table.bMayCellDrillDown,
    sTBPeriod_Key: table.nPeriodKey,
    sTBPeriod_Format: table.sPerFormat,
    bAllPeriod: hasAllPeriods,
    bGraphEASVisible: page.bNewEas ? page.lastSplitMode > 0 : table.bChart,
  };
}

/** Without the server's menu, those of the data that the phone app holds. */
function offerIndicatorsOfData(): void {
  // With no data the menu stays unset, so the next call tries again. Otherwise the cube's name
  // heads the labels, which makes them one longer than the keys: for two keys there are three
  // labels, and key 0 belongs to label 1. A cube without a known name gets an empty heading.
  const data = analysisData();
  if (!data) return;
  const { aIndKeys = [], aIndNames = [], nCube = -1 } = data;
  page.aIndKeysMenu = [[...aIndKeys]];
  page.aIndNamsMenu = [0, [page.aCubeNames[nCube] ?? '', ...aIndNames]];
}
