/** The window has another size, or what stands above the table does. */

import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { isSet } from '../../common/values/flags';
import { setTableHeaderHeightResize } from '../../table/frozen/zoom';
import { frameSet } from '../page/frameSet';
import '../page/sharedValues';
import { fitDrawnChart } from '../workspace/layout/chartSize';
import { frozenBox, tableBox } from './tableParts';

/** Several steps of the zoom have the heads made once. */
const ZOOM_SETTLES = 250;

export function window_resize(): void {
  if (!page.bLoading || !(page.bF || page.bGraphEASVisible)) return;
  if (page.bGraphEASVisible) fitDrawnChart();
  const box = tableBox();
  const frozen = frozenBox();
  const heads = [box, frozen].map((copied) => GetElementWithId(`jovrelTable_${copied?.id}_mainDiv`));
  if (page.bShowFilterDims) stackBars([page.bGraphEASVisible ? chartArea() : box, frozen, ...heads]);
  if (frozen && box) frozen.style.height = `${box.clientHeight}px`;
  for (const head of heads) if (head) head.style.height = '100%';
  if (heads[0] && box) heads[0].style.width = `${box.clientWidth}px`;
  if (!isSet(frameSet()?.bAsReport)) followZoom();
}

function chartArea(): HTMLElement | null {
  return GetElementWithId('TDN0_CHART') ?? GetElementWithId('CHART');
}

/** The path, what the analysis is filtered by, the bars of the page, and below them the table. */
function stackBars(below: readonly (HTMLElement | null)[]): void {
  const path = GetElementWithId('backtool');
  let top = (path?.offsetTop ?? 0) + (path?.offsetHeight ?? 0);
  const filter = GetElementWithId('DivFilter');
  const [table] = below;
  const isLaidOutByPage = table && getComputedStyle(table).position === 'static';
  if (filter && isLaidOutByPage) filter.style.position = 'static'; // or the table would begin below it
  moveTo(filter, top);
  top += filter?.offsetHeight ?? 0;
  const first = GetElementWithId('navtoolIni');
  const last = GetElementWithId('navtoolEnd');
  for (const bar of [first, last]) moveTo(bar, top);
  top += (last ?? first)?.offsetHeight ?? 0;
  for (const element of below) moveTo(element, top);
  page.nTableTop = top;
}

function moveTo(element: HTMLElement | null, top: number): void {
  if (element) element.style.top = `${top}px`;
}

function followZoom(): void {
  const zoom = Math.round((window.devicePixelRatio || page.nLastZoom / 100) * 100);
  if (zoom === page.nLastZoom) return;
  page.nLastZoom = zoom;
  if (page.bZoomStarted) return;
  page.bZoomStarted = true;
  setTimeout(() => {
    setTableHeaderHeightResize(tableBox()?.id ?? 'TDN0');
    page.bZoomStarted = false;
  }, ZOOM_SETTLES);
}
