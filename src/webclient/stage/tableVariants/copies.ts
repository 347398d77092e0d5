/**
 * What the server paints for a table when it shows another indicator or dimension: a copy of the table, with a chart and
 * frozen columns of its own. It takes the table's place.
 */
import { page } from '../../../page';
import { create } from '../../../surroundings/ui/create';
import { GetElementWithId } from '../../common/elements';
import { hasDesignerScripts } from '../../common/pageKind';
import { tableWithId } from '../../table/model/tablesOfPage';
import '../lifeCycle/thisStage';
import { ShowHideEnlTable } from '../linkButtons/tablesAndCharts';
import { ChartActivate, chartOf, hideChartByLink } from './charts';
import { variantsOf } from './variants';

/**
 * Shows one of the copies, as far as the table or its chart showed before: on a tab that isn't open they stay hidden. The
 * page sees by itself what has shown until now.
 */
export function onclickTable_CI(tableId: string, _shownBefore: string, variant: string): void {
  if (tableWithId(tableId)) showCopy(tableId, `${tableId}_${variant}`);
}

/** The copy with this id, or with that of the table its own block. */
export function showCopy(tableId: string, chosen: string): void {
  const listed = variantsOf(tableId).map((each) => `${tableId}_${each}`);
  const asked = Object.keys(page.aDimsChangeLoaded).filter((id) => id.startsWith(`${tableId}_`));
  const all = [...new Set([tableId, ...listed, ...asked, chosen])];
  const isTableShown = all.some((id) => isShown(GetElementWithId(`D${id}`)));
  const isChartShown = all.some((id) => isShown(chartOf(id)));
  // The server's answer fills them. Until then they say that something is on its way.
  if (isTableShown) checkTableCreated(`D${chosen}`, `D${tableId}`);
  if (isChartShown && !chartOf(chosen)) checkChartCreated(chartOf(tableId)?.id.replace(tableId, chosen) ?? '');
  for (const id of all) {
    ShowHideEnlTable(`D${id}`, id === chosen && isTableShown ? 'visible' : 'hidden');
    if (id === chosen && isChartShown) ChartActivate(id);
    else hideChartByLink(id);
  }
}

/** What stands on a slide is also hidden until that comes. */
function isShown(element: HTMLElement | null): boolean {
  if (!element || element.style.display === 'none') return false;
  return element.style.visibility !== 'hidden' || element.hasAttribute('data-slide');
}

/** Makes room for a copy, in the place of the table's own box. */
export function checkTableCreated(id: string, ownId: string): void {
  if (GetElementWithId(id)) return;
  const own = GetElementWithId(ownId);
  const box = create('div', '');
  box.id = id;
  const { left = '', top = '', overflowX = '', overflowY = '', paddingBottom = '' } = own?.style ?? {};
  const place = { left, top, overflowX, overflowY, paddingBottom };
  Object.assign(box.style, place, { position: 'absolute', visibility: 'hidden', display: own ? '' : 'none' });
  if (own) own.after(box);
  else document.body.append(box);
}

/** Makes room for the chart of a copy, beside the table's own: that may stand on a slide. */
export function checkChartCreated(id: string): void {
  if (!id || GetElementWithId(id)) return;
  const chart = create('span', '');
  chart.id = id;
  Object.assign(chart.style, { position: 'absolute', display: 'none' });
  const own = chartOf(/TD\d+/.exec(id)?.[0] ?? '');
  if (own) own.after(chart);
  else (hasDesignerScripts() ? GetElementWithId('DivDash') : document.body)?.append(chart);
}
