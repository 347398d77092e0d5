/** Shows in the toolbar what can be done with the analysis as it is. */

import { page } from '../../../../page';
import { call } from '../../../common/attempt';
import { isSet } from '../../../common/values/flags';
import '../../../common/device/browser';
import { isInPhoneApp } from '../../../common/pageContext';
import '../../../common/texts/table';
import '../../../data/stageState/userValues';
import '../../../menus/rights';
import { isInEdition } from '../../../common/pageKind';
import { fSetValueItemTB, setDisabled, setSource } from './elements';
import { setPeriodButtons } from './periodButtons';
import { buttonWithId, enable, hasLargeButtons, type Pictures, pictureOf, toolbar } from './toolbarButtons';

const EDITION: Pictures = {
  large: ['lapiz.png', 'lapiz_0.png'],
  classic: ['mododeedicion.gif', 'mododeediciondisabled.gif'],
};
const EDITION_IS_ON: Pictures = { ...EDITION, large: ['lapiz_on.png', ''], classic: ['mododeedicionon.gif', ''] };
const TABLE_OR_CHART: Pictures = {
  large: ['tabla_grafica.png', 'tabla_grafica_0.png'],
  classic: ['tablechart.gif', 'tablechart_disabled.gif'],
};
const CELL_MENUS: Pictures = {
  large: ['tablacheck.png', 'tablacheck_0.png'],
  classic: ['celldrilldownon.gif', 'celldrilldownoff.gif'],
};
const CHART_PROPERTIES: Pictures = {
  large: ['propiedadesgrafica.png', 'propiedadesgrafica_transparente.png'],
  classic: ['graphproperties.gif', 'graphpropertiesoff.gif'],
};
const CHART_MENUS = { botchartseries: 'series', botchartaxis: 'axis', botchartgrid: 'grid' };

/** Also when the analysis changes between table and chart. */
export function DisBtPerTB(): void {
  if (isInPhoneApp() || !toolbar()) return;
  setPeriodButtons();
  showEditionButton(true);
  if (page.bGraphEASVisible) showThatChartShows();
  else showThatTableShows();
  setCellMenus();
  setChartProperties();
  withholdRights();
}

function showThatChartShows(): void {
  if (hasLargeButtons() && page.bNewEas) call(window, { setEditionModeSplit: [] });
  else showEditionButton(false);
  setChartMenus(true);
}

/** Only tables are edited. */
export function showEditionButton(isOn: boolean): void {
  enable('botmododeedicion', isOn, isOn && isInEdition() ? EDITION_IS_ON : EDITION);
}

function showThatTableShows(): void {
  setChartMenus(false);
  enable('botShowTable', !isInEdition(), TABLE_OR_CHART);
}

/** Only the large toolbar has them. */
function setChartMenus(isOn: boolean): void {
  if (!hasLargeButtons()) return;
  for (const [id, name] of Object.entries(CHART_MENUS))
    enable(id, isOn, { large: [`${name}.png`, `${name}_0.png`], classic: ['', ''] });
  // In the list of analyses without a connection the button says what it leads to.
  if (page.sLogginFrom === 'appEASOffline')
    fSetValueItemTB(toolbar()?.document, 'botShowTable', page.ML[isOn ? 'Table' : 'Chart']);
}

/** The picture tells whether clicks on values open their menu; the button turns that over. */
function setCellMenus(): void {
  const button = buttonWithId('botcelldrilldown');
  if (!button) return;
  if (page.IsReport) setDisabled(button, true);
  setSource(button, pictureOf(CELL_MENUS, !page.IsReport && Boolean(page.bMayCellDrillDown)));
}

function setChartProperties(): void {
  const button = buttonWithId('botChartProp');
  if (!button) return;
  const hasChart = Boolean(page.bGraphEASVisible);
  setDisabled(button, !hasChart);
  setSource(button, pictureOf(CHART_PROPERTIES, hasChart));
}

/** What the person may not do. Nothing is given here: other rules may have taken it away. */
function withholdRights(): void {
  const withhold = (id: string, large: string, classic: string) =>
    enable(id, false, { large: ['', large], classic: ['', classic] });
  if (!isSet(page.bMenuExplorer)) withhold('botNewOpenTree', 'ver_menu_0.PNG', 'eastreedisabled.gif');
  if (Number(page.bColaborativeAnalisis) !== 1 || page.bIsMobile)
    withhold('botanalisiscolaborativo', 'docuser_0.png', 'easmessage_off.gif');
  if (Number(page.bSeg_Excel) !== 1) {
    withhold('botExcel', 'exportar_0.png', 'exceldisabled.gif');
    withhold('botCSV', 'exportar_csv_0.png', 'exceldisabled.gif');
  }
  if (Number(page.bSep_Exp_Print) !== 1) withhold('botPrint', 'imprimir_0.png', 'printdisabled.gif');
}
