/** The toolbar of a chart, which comes when the pointer is in the chart's upper left corner. */
import { page } from '../../../page';
import { getObjectHaveGoParent, goToParentObject } from '../../common/components/componentElement';
import { LAST_PIVOT_TABLE } from '../../common/components/componentTypes';
import { getFT_Component } from '../../common/components/designedIds';
import { FINGER, isForFinger } from '../../common/device/fingerSize';
import { fieldWithId, GetElementWithId } from '../../common/elements';
import { logFailure } from '../../common/log';
import '../../common/texts/table';
import '../../data/stageState/charts';
import '../dashboards/keepSettings';
import type { ActionWord } from './actions/dispatcher';
import { addButtons, type Button } from './buttons';
import { getIDC, pointerIn } from './hovered';
import { keepToolbar, makeDivTB, mayShowToolbars, removeChild_oDivTB, SetTimerRemoveChild_oDivTB } from './toolbar';

declare module '../../../page' {
  interface PageState {
    /** The chart wizard is open, and the only one to change charts. */
    bChartWizardOpen?: boolean | 0 | 1;
    /** What is saved of the chart whose toolbar shows, where the server has drawn it. */
    SaveOption: string;
  }
}

page.SaveOption ??= '';

/** Where the toolbar comes, and how far from there it stays, in pixels. */
const CORNER = isForFinger ? { width: FINGER, height: FINGER } : { width: 40, height: 18 };
const REACH = { width: 284, height: 72 };

/** From the pointer to the toolbar: its buttons come right above. */
const OFFSET = { left: -15, top: -40 };

export function ShowTBGraph(event: MouseEvent): void {
  if (!mayShowToolbars() || !page.showChartMenu || page.bChartWizardOpen) return;
  try {
    const pointer = pointerIn(event);
    if (isWithin(pointer, CORNER)) showToolbar(event);
    else if (!isWithin(pointer, REACH)) removeChild_oDivTB();
    if (isForFinger && isWithin(pointer, REACH)) keepToolbar();
    const legend = GetElementWithId(`${page.ChartTableID ?? ''}_CHART_legendBox`);
    if (legend) legend.style.zIndex = String(page.zIndexTB + 1); // just below the toolbar
  } catch (error) {
    logFailure('ShowTBGraph', error);
  }
}

function isWithin({ x, y }: { x: number; y: number }, { width, height }: typeof CORNER): boolean {
  return x > 0 && x < width + 1 && y > 0 && y < height + 1;
}

function showToolbar(event: MouseEvent): void {
  const component = isTakenUp(event.target as Element) ? null : chartAround(event.target as Element);
  if (!component) return;
  const componentId = getIDC(component.id);
  const isOther = page.LastMenuShowed !== '' && page.LastMenuShowed !== componentId;
  if (page.oDivTB && !isOther) return;
  const buttons = buttonsOf(component, componentId);
  page.LastMenuShowed = componentId;
  removeChild_oDivTB();
  if (!buttons) return;
  const toolbar = makeDivTB();
  page.nSepTB = 0;
  toolbar.id = 'ChartToolBarMenu';
  toolbar.addEventListener('mouseover', keepToolbar); // the pointer may have crossed a table or period filter under it
  // Nothing moves over the chart once a finger has left it.
  if (isForFinger) toolbar.addEventListener('mouseout', SetTimerRemoveChild_oDivTB);
  toolbar.style.zIndex = String(page.zIndexTB + 2);
  toolbar.style.left = `${event.pageX + OFFSET.left}px`;
  toolbar.style.top = `${Math.max(event.pageY + OFFSET.top, window.scrollY)}px`;
  const chart = componentId.replace('CHART', '');
  page.oComponentMenu = GetElementWithId(page.bDesigner ? tableOf(chart) : chart) ?? page.oComponentMenu;
  addButtons(buttons, { folder: page.bDesigner ? '' : '../../' });
  if (toolbar.hasChildNodes()) document.body.append(toolbar);
}

/** What the server has drawn may stand in a block of its own. */
function chartAround(element: Element): Element | null {
  const part = getObjectHaveGoParent(element);
  const block = part?.parentElement;
  return goToParentObject(block?.localName === 'div' && block.id.includes('CHART') ? block : part);
}

/** The corner may hold the notice that the chart leaves something out, or the list of series. */
function isTakenUp(element: Element): boolean {
  if (element.id.indexOf('DataExc') > 0) return true;
  if (element instanceof HTMLImageElement && element.src.includes('comment_red.gif')) return true;
  const holder = element.closest('#chartLegendBox')?.parentElement;
  return holder ? Number.parseInt(holder.style.top, 10) > CORNER.height : false;
}

/** None for charts of single values, empty ones, and those that move just now. */
function buttonsOf(component: Element, componentId: string): Button[] | undefined {
  const chart = componentId.replace('CHART', '');
  const number = Number(/TD(\d+)/.exec(chart)?.[1] ?? 0);
  const isChronological = number > LAST_PIVOT_TABLE;
  const isOfValue = chart.includes('CELL');
  const element = GetElementWithId(`CHART_${chart}`);
  const animation = GetElementWithId(`CHART_${chart}animation`);
  const isMoving = !isChronological && animation !== null && animation.style.visibility !== 'hidden';
  if ((isOfValue && page.sWhatOpt === 'stage') || isMoving || element?.getAttribute('empty') === '1') return undefined;

  const isPivot = !isChronological && !isOfValue;
  const isDrawnHere = page.aChartsHC[component.id] !== undefined;
  page.SaveOption = page.bCompServer ? '' : (fieldWithId(`${chart}Menu`)?.value ?? '');
  const savedState = isDrawnHere ? fieldWithId(`TD${number}Menu`)?.value : page.SaveOption;
  const moves =
    element?.getAttribute('animateChart') !== '0' && Reflect.get(page, `${component.id}_animateAllow`) !== false;
  const { 40: attribute, 49: analysis, 90: save, 100: properties, 101: tableProperties, 122: indicators } = page.ML;
  const { 260: gallery, 339: effects, 441: animate } = page.ML;
  const button = (click: ActionWord, text: string, ...pictures: Button['pictures']): Button => {
    return { click, parameter: chart, pictures, text };
  };
  const when = (condition: boolean, one: Button) => (condition ? [one] : []);
  return [
    ...when(isPivot, button('ChartMenu_ShowTable', analysis, 'toolbar_new_eas_0.png', 'toolbar_new_eas.png')),
    ...when(
      Boolean(savedState),
      button('ChartMenu_Save', save, 'toolbar_char_save_disable.png', 'toolbar_char_save.png'),
    ),
    button(
      'ChartMenu_ShowWizard',
      properties,
      'toolbar_propiedadesgrafica_transparente.png',
      'toolbar_propiedadesgrafica.png',
    ),
    button('ChartMenu_ShowEffects', effects, 'toolbar_char_effects_disable.png', 'toolbar_char_effects.png'),
    button('ChartMenu_Gallery', gallery, 'toolbar_char_gallery_disable.png', 'toolbar_char_gallery.png'),
    ...when(
      isPivot && !isDrawnHere && moves && !page.bCompServer,
      button('ChartMenu_Animation', animate, 'toolbar_animacion_disable.png', 'toolbar_animacion.png'),
    ),
    ...when(
      isPivot,
      button('ChartMenu_ChangeDim', attribute, 'toolbar_change_dimension_0.png', 'toolbar_change_dimension.png'),
    ),
    ...when(isPivot, button('ChartMenu_Inds', indicators, 'toolbar_graficabarras_0.png', 'toolbar_graficabarras.png')),
    ...when(isPivot && !isDrawnHere, {
      ...button('MenuTablePropsGrp', tableProperties, 'toolbar_doctabla_0.PNG', 'toolbar_doctabla.png'),
      parameter: tableOf(chart),
    }),
  ];
}

/** What the designer calls the table of a chart. */
function tableOf(chart: string): string {
  return getFT_Component(chart.replace(/^TD/, 'DTD'));
}
