/**
 * The components of a slide show take turns. For people who read a dashboard they stand on the slides, which move; in the
 * designer they lie over the slide show.
 */
import { page } from '../../../page';
import { componentOf } from '../../common/components/componentIds';
import { isDesigning } from '../../common/pageKind';
import { parentPage } from '../../common/windows/parentPage';
import '../../data/stageState/charts';
import '../../stage/lifeCycle/slideShows';
import { isHiddenByLink } from '../../stage/linkButtons/visibility';
import { chartOf, replacedCharts } from '../../stage/tableVariants/charts';
import '../../stage/tableVariants/switching';

/** Shows what belongs to a slide, and moves the slide show there unless it is to stay. */
export function shSlideComps(slideShowId: string, slide: string, visibility?: string, staysInPlace?: boolean): void {
  const components = componentsOf(slideShowId);
  const replaced = replacedCharts();
  const isAway = (each: HTMLElement) => replaced.has(each) || (!isDesigning() && isHiddenByLink(each));
  const shown = components.filter((each) => each.dataset.activeslide === String(slide) && !isAway(each));
  if (parentPage()?.bDashEditionMode) for (const { style } of components) style.visibility = 'hidden';
  if (!visibility || visibility === 'visible') for (const { style } of shown) style.visibility = 'visible';
  if (!isDesigning() && !staysInPlace) moveTo(slideShowId, slide);
  if (page.lastChangeIndDim) showChosenCharts(shown);
}

/** Whether the table of a drawn chart has others besides, such as one for each indicator. */
export function ChartHasChangeIndDim(chartId: string): boolean {
  const ofTable = `${chartId.split('_', 1)[0]}_`;
  return Object.keys(page.aChartsHC).filter((id) => id.startsWith(ofTable)).length > 1;
}

function componentsOf(slideShowId: string): HTMLElement[] {
  const id = CSS.escape(slideShowId);
  return [...document.querySelectorAll<HTMLElement>(`:is(div, img)[data-slide="${id}"]`)];
}

function moveTo(slideShowId: string, slide: string): void {
  const index = document.getElementById(slideShowId)?.getAttribute(`data-indexslide-${slide}`);
  if (index) page.aSwipers[slideShowId]?.slideTo(Number(index));
}

/** Of a table with several charts only the one of what the table shows now. */
function showChosenCharts(shown: readonly HTMLElement[]): void {
  for (const id of Object.keys(page.aChartsHC)) {
    const chart = document.getElementById(id);
    if (!chart || !shown.some((component) => component.contains(chart)) || !ChartHasChangeIndDim(id)) continue;
    if (!isChosen(id)) chart.style.visibility = 'hidden';
    else if (!shown.includes(chart)) chart.style.visibility = ''; // as what it stands in
  }
}

/** What was chosen last may have been for another table. */
function isChosen(chartId: string): boolean {
  const tableId = componentOf(chartId.replace(/^D/, ''));
  const chart = chartOf(String(page.aChartActive[tableId] ?? tableId));
  return chart ? chart.id === chartId : chartId.includes(page.lastChangeIndDim);
}
