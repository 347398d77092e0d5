/** Table, chart, explorer and period come into their cells. */
import { page } from '../../../../page';
import { call } from '../../../common/attempt';
import { GetElementWithId } from '../../../common/elements';
import { analysisTable } from '../../../table/model/tablesOfPage';
import { chart_click, setEASView } from '../../page/singlePageLayout';
import '../../page/singlePageValues';
import { attachExplorerTree } from '../explorerTree/attaching';
import { restorePanel } from '../propertiesPanel/asItWas';
import { showEasPropsLayout } from '../propertiesPanel/showing';
import { setEasPeriodo } from './periodBar';

/** The table is there. */
export function setEasLayout(): void {
  const table = analysisTable();
  if (table) {
    placeTableAndChart(`${table.EscId}_CHART`);
    setEASView();
    if (page.cellEasExplorer) attachExplorerTree(page.cellEasExplorer);
    call(window, { registerEASDndElements: [] });
    showEasPropsLayout(page.lastSplitMode === 1 ? '170' : '155', '', '');
    restorePanel();
  }
  setEasPeriodo();
}

function placeTableAndChart(chartId: string): void {
  const table = GetElementWithId('divNewEASLay');
  const chart = GetElementWithId(chartId) ?? Object.assign(document.createElement('div'), { id: chartId });
  const menu = GetElementWithId(`CHART_Menu_${chartId}`);
  if (menu) menu.style.display = 'none'; // the panel for properties has what it offers
  if (table) page.cellEasWorkSpaceTabla?.mount(table);
  page.cellEasWorkSpaceGrafica?.mount(chart);
  if (page.cellEasExplorer) chart.addEventListener('click', chart_click);
}
