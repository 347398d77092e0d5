/**
 * One component in full screen, at the device's own size: a chart drawn again, a copy of a table, or an analysis of the
 * user's favourites. The phone app has the button that closes it.
 */
import { pageWith, type ShellPage } from '../../../page';
import { call } from '../../common/attempt';
import { FT_ANF, FT_CHART, FT_PHYS_TABLE } from '../../common/components/componentTypes';
import { GetElementWithId } from '../../common/elements';
import { appPage } from '../../common/windows/appPage';
import { refreshRowsInView } from '../../table/body/longTables/longTables';
import { endCovering, startCovering } from '../fitting/scale';
import { getParentDeviceScreen } from '../fitting/sizes';
import { isAppOnline } from '../insideApp/connection';
import { copyOfTable } from './tableCopy';

/** The type of a component, or "FAVEAS" for an analysis. */
export type ViewedType = number | 'FAVEAS';

export interface Favourite {
  key: string | number;
  FILTERS: string;
  /** Has the app fetch the analysis and answers later, with its address on the device. */
  requestEasFile(asked: Pick<Favourite, 'key' | 'FILTERS'>, show: (address: string) => void): void;
}

interface View {
  element: HTMLElement;
  type: ViewedType;
  componentId: string;
  favourite: Favourite | undefined;
}

const VIEW = 'contfs_';

/** There is one at a time, and it ends when it closes: the next one shows its component as it is then. */
let shown: View | undefined;

/** Nothing opens where nothing could close it. */
export function viewComponentInFullScreen(
  type: ViewedType,
  [componentId, favourite]: readonly [componentId: string, favourite?: Favourite],
): void {
  const app = pageWith<ShellPage>(appPage(), 'showCloseFSToolbar');
  if (!app || !getParentDeviceScreen() || (type === 'FAVEAS' && !isAppOnline().is_online)) return;
  GetElementWithId('close_btn_tooltip')?.click(); // of a table's row
  closeView();
  for (const floating of document.querySelectorAll<HTMLElement>(':popover-open')) floating.hidePopover(); // a chart's tooltip
  const element = document.createElement('div');
  element.id = VIEW + componentId;
  element.className = 'fullScreenView';
  const background = GetElementWithId('backimgstg');
  if (background) {
    const { backgroundImage, backgroundRepeat, backgroundColor } = getComputedStyle(background);
    Object.assign(element.style, { backgroundImage, backgroundRepeat, backgroundColor });
  }
  document.body.append(element);
  startCovering(element);
  shown = { element, type, componentId, favourite };
  fill(shown);
  app.close_fs_functions = { ...app.close_fs_functions, [element.id]: closeView };
  app.showCloseFSToolbar?.(element.id);
}

/** The component was painted again: what is shown of it follows. */
export function renewView(componentId: string): void {
  if (shown?.componentId === componentId) fill(shown);
}

/** A chart is drawn for the size that it shows in. */
export function renewChart(): void {
  if (shown?.type === FT_CHART) fill(shown);
}

/** Ends what a dashboard shows in full screen: a reply brings it up to date. */
export function deleteFullScreenContainers(stage: Window | null | undefined): void {
  const views = stage?.document.querySelectorAll(`[id^="${VIEW}"]`);
  if (!views?.length) return;
  pageWith<ShellPage>(stage?.parent.parent, 'closeCurrentFS')?.closeCurrentFS?.();
  for (const view of views) view.remove();
}

function closeView(): void {
  if (!shown) return;
  shown.element.remove();
  endCovering(shown.element);
  shown = undefined;
}

function fill(view: View): void {
  const { element, type, componentId, favourite } = view;
  if (type === FT_ANF || type === FT_PHYS_TABLE) {
    element.replaceChildren(copyOfTable(componentId) ?? '');
    refreshRowsInView([`Table${componentId}_fs`]);
  }
  if (type === FT_CHART) drawChart(element, componentId);
  if (favourite) showFavourite(view, favourite);
}

function drawChart(element: HTMLElement, chartId: string): void {
  const area = document.createElement('div');
  area.id = `graphCont_${chartId}`;
  element.replaceChildren(area);
  call(window, { EASParamsJS: ['ShowChart', '', null, { indexDIV: area.id, indexCHART: chartId }] });
}

function showFavourite(view: View, { key, FILTERS, requestEasFile }: Favourite): void {
  requestEasFile({ key, FILTERS }, (address) => {
    if (shown !== view) return;
    const frame = document.createElement('iframe');
    frame.id = frame.name = 'framefav';
    frame.src = address;
    const area = document.createElement('div');
    area.id = `favCont_${view.componentId}`;
    area.append(frame);
    view.element.replaceChildren(area);
  });
}
