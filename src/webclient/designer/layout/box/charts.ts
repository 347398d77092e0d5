import { EASParamsJS } from '../../../chart/requests/requests';
import { FT_CHART } from '../../../common/components/componentTypes';
import { tableWithId } from '../../../table/model/tablesOfPage';
import { wholePixels } from '../committing/boxes';
import { numberIn, typeIn } from '../components';

/** At its new size. */
export function drawChartAgain(chart: string): void {
  const table = tableWithId(`TD${numberIn(chart)}`);
  if (table) EASParamsJS('ShowChart', 'NoMatter', table);
}

/** The bar that narrows the periods of a chart lies on its lower edge. */
export function moveSlider(component: string, { style }: HTMLElement): void {
  const slider = typeIn(component) === FT_CHART && document.getElementById(`div_graphicsTD${numberIn(component)}`);
  if (!slider) return;
  slider.style.left = style.left;
  slider.style.top = `${wholePixels(style.top) + wholePixels(style.height) - 8}px`;
}
