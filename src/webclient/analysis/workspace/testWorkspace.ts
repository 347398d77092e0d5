/** For tests: the single page with a table, its chart's place and the frames' toolbar beside it. */
import { page } from '../../../page';
import { english } from '../../common/texts/english';
import { NFT_Dimension, NFT_Indicator } from '../../table/model/codes';
import type { cJovrelTable } from '../../table/model/table';
import { addRow, tableOf } from '../../table/model/testTable';
import { initLayout } from './layout/building';
import { setEasLayout } from './layout/filling';

export const REGION = 1;
export const SALES = 2;

/** As it was left: `nEASView` and other settings of the table. */
export function openWorkspace(settings: Partial<cJovrelTable> = {}, bMenuExplorer = true): cJovrelTable {
  document.body.innerHTML = `<div id="backtool"></div><div id="DivFilter"></div><div id="paramDate_1"></div>
    <div id="divNewEASLay"></div><div id="TDN0_CHART"></div><input id="EASMDBack"><input id="ckid" value="9">`;
  Object.assign(page, { ML: english, bNewEas: true, bLoading: 1, bMenuExplorer, nCube: 3, jovrelTrees: [] });
  Object.assign(page, {
    lastSplitMode: 0,
    bChartPlotted: false,
    nFromOpened: -5,
    lastWinViewId: '',
    isPropsOpened: false,
  });
  Object.assign(page, { aWinsIdLoaded: {}, aNoDragElements: {}, tree: null, oEASJovrelTable: null });
  initLayout();
  const table = tableOf(
    { nType: NFT_Dimension, nKey: 4, sName: 'Region' },
    { nType: NFT_Indicator, nKey: 11, sName: 'Sales' },
  );
  addRow(table, { nLevel: 1 }, 'North', 1200);
  page.oEASJovrelTable = Object.assign(table, { EscId: 'TDN0', bEAS: true, ...settings });
  page.lastSplitMode = table.nEASView;
  setEasLayout();
  return table;
}
