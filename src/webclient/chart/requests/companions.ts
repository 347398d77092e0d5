/** What lies hidden in a chart's element. Menus, toolbars and the chart wizard find it by its id. */
import { page, pageWith, type StagePage } from '../../../page';
import type { DrawnChart } from '../../../surroundings/drawing/surface';
import { GetPath } from '../../common/requests/addresses';
import { readablePage } from '../../common/windows/otherPages';
import '../../common/texts/table';
import { logFailure } from '../../common/log';
import { getChart_MetaDesignerToWizard } from '../definition/wizard/writing';
import '../model/drawingState';
import { isBeingEdited } from '../model/isBeingEdited';
import { type DrawingRequest, PREVIEW, SPARKLINE } from './drawingRequest';
import { offerWizard, set_ToolbarButton } from './wizard';

/** Trends in the cells of a table, drawn by the hundred, have none. Nobody opens the wizard for other charts in cells. */
export function addCompanions(chart: DrawnChart, { word, table }: DrawingRequest): void {
  const { element, container, spec } = chart;
  const { model, definition = '' } = spec;
  if (!model || model.sSparklingType === 'trend' || word === PREVIEW || isBeingEdited()) return;
  const source = getChart_MetaDesignerToWizard(definition, model) ?? '';
  if (word !== SPARKLINE) {
    container.append(menuImage(element.id, table?.bEAS));
    if (model.bPOINTS_Exceeded || model.bSERIES_Exceeded) container.append(excessNotice());
    offerWizard(source);
    set_ToolbarButton(element.id);
  }
  const holder = document.createElement('div');
  holder.id = `Meta_${element.id}`;
  holder.append(
    ...forWizard(element.id, source),
    hidden('span', { id: `CHART_${element.id}_MD`, textContent: `${definition}|INF||CHARTGUI|` }),
  );
  element.append(holder);
  copyToOpener(holder);
}

function forWizard(chartId: string, source: string): HTMLElement[] {
  return [hidden('span', { id: `CHART_${chartId}_MDWzd`, textContent: source }), animationImage(chartId)];
}

/** For pages that put a chart in its place themselves: the markup of what the wizard needs, which then opens for it. */
export function get_JS_EAS(srcChartGUI: string, chart: DrawnChart): string | undefined {
  try {
    const { id } = chart.element;
    const source = getChart_MetaDesignerToWizard(srcChartGUI, chart) ?? '';
    page.indexDIV = id;
    offerWizard(source);
    set_ToolbarButton(id);
    return forWizard(id, source)
      .map(({ outerHTML }) => outerHTML)
      .join('');
  } catch (error) {
    logFailure('get_JS_EAS', error);
    return undefined;
  }
}

function hidden<Name extends 'img' | 'span'>(name: Name, values: Partial<HTMLElementTagNameMap[Name]>) {
  const element = Object.assign(document.createElement(name), values);
  element.style.cssText = 'display:none;visibility:hidden';
  return element;
}

/** Shows the pictures of a moving chart, one after the other. */
function animationImage(id: string): HTMLElement {
  const image = hidden('img', { id: `CHART_${id}animation`, width: 640, height: 400 });
  image.setAttribute('interval', '-2');
  Object.assign(image.style, { position: 'absolute', left: '0', top: '0' });
  return image;
}

/** Opens the menu of an analysis' chart; the style sheet shows it. On a dashboard the toolbar has that menu. */
function menuImage(chartId: string, isAnalysis = false): HTMLElement {
  const image = hidden('img', { id: `CHART_Menu_${chartId}`, src: `${GetPath()}images/wizard.gif`, title: 'Menu' });
  image.className = 'chartMenu';
  if (!isAnalysis) return image;
  image.style.visibility = 'visible';
  Object.assign(image, { alt: image.title, role: 'button', tabIndex: 0 });
  image.addEventListener('click', (event) => pageWith<StagePage>(window, 'ShowChartMenu')?.ShowChartMenu?.(event));
  return image;
}

function excessNotice(): HTMLElement {
  const image = document.createElement('img');
  return Object.assign(image, {
    src: `${GetPath()}images/comment_red.gif`,
    title: page.ML.DatosExcMaxGraficar,
    className: 'chartExcess',
  });
}

/** An analysis that the main page's dashboard opened in a window keeps what that one knows of the chart up to date. */
function copyToOpener(holder: HTMLElement): void {
  const opener = readablePage(readablePage(parent)?.opener);
  if (opener?.name !== 'mainFrame') return;
  opener.document.getElementById(holder.id)?.replaceChildren(...holder.cloneNode(true).childNodes);
}
