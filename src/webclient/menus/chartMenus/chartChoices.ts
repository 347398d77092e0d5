/** What is chosen in the menu of a chart on a dashboard. */

import { page } from '../../../page';
import { changeChartOfMenu } from '../../chart/requests/changeOfMenu';
import { formWithSettings } from '../../chart/requests/wizard';
import { call } from '../../common/attempt';
import { GetElementWithId } from '../../common/elements';
import { logCaught } from '../../common/log';
import { isDesigning } from '../../common/pageKind';
import '../../data/stageState/charts';
import '../../data/stageState/components';
import { postIntoUpdateFrame } from '../../stage/posts/updateFrame';
import { tableWithId } from '../../table/model/tablesOfPage';
import '../hoverToolbars/sharedValues';
import { TDEAS } from '../tableToolbar/tableToolbar';
import { askForAnimation, pauseAnimation, startAnimation, stopAnimation } from './animation';
import './chartOfMenu';

/** The wizard may open with one of its parts in front. */
const WIZARD = /^(?:-1|general|series|ejes|efectos|chartColors)$/;

const animation: Readonly<Record<string, () => void>> = {
  animateConfig: askForAnimation,
  animateStart: startAnimation,
  animatePause: pauseAnimation,
  animateStop: stopAnimation,
};

export function ChartMenu(choice: string | number): void {
  page.ShowWizardPart = '';
  const key = String(choice);
  try {
    if (WIZARD.test(key)) {
      if (key !== '-1') page.ShowWizardPart = `?ShowWizardPart=${key}`;
      chartPropertiesX();
    } else if (animation[key]) animation[key]();
    else if (key.includes('CHART')) applyChartChanges(key);
    else if (isDesigning()) showDesignedTable(key);
    else commandTable(key);
  } catch (error) {
    logCaught('Error, function:ChartMenu, ', error);
  }
}

/** Opens the wizard with the settings of the chart whose menu is open: the server's answer does it. */
export function chartPropertiesX(): void {
  const form = formWithSettings(page.ChartTableMD);
  if (form) postIntoUpdateFrame(form.getAttribute('action') ?? '', { expects: 'data' }, form);
}

/** Draws the chart as another kind: "CHART,pie". */
export function applyChartChanges(key: string): void {
  changeChartOfMenu('CHARTGalleryScs', key.split(',')[1] ?? '');
}

/** The table as an analysis, its saved version, or the explorer, whose buttons are for this table then. */
function commandTable(key: string): void {
  if ((page.bOffline || !page.bChartG8) && key.indexOf('_') > 0) {
    const [tableId = ''] = key.slice(key.indexOf(',') + 1).split('_', 1);
    tableWithId(tableId)?._updateInputMD();
  }
  if (Number(key) > 0) page.LastTableEASTree = page.ChartTableID ?? ''; // a cube
  TDEAS(key);
}

/** In the designer the chart may stand in the place of its table. */
function showDesignedTable(key: string): void {
  const component = `155_${key.replace('TD', '')}`;
  const element = GetElementWithId(component);
  if (element?.style.visibility === 'hidden') call(window, { StgParams: [component, 'ShowTable', '1', 1] });
  else if (element) TDEAS(key);
}
