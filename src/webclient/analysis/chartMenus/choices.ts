/** What is chosen in the menus of the chart. The chart changes on the page, from the data that the table has. */
import { page } from '../../../page';
import { chartProperties_EASChartInc } from '../../chart/requests/wizard';
import { stopAnimation } from '../../menus/chartMenus/animation';
import { type ChartChange, changeOf, changeOfKind, ownKind } from '../../menus/chartMenus/effectChanges';
import { setProperties } from '../properties/setProperties';
import { seriesKinds } from './shownSettings';

export function ChartMenu(choice: unknown): void {
  const key = String(choice);
  const [, percentage] = /^(Zoom|Expand)\d+$/.exec(key) ?? [];
  if (key === 'animateStop') stopAnimation();
  else if (key === 'efectos' || key === 'chartColors')
    chartProperties_EASChartInc(undefined, `?ShowWizardPart=${key}`, false);
  else if (percentage) apply({ word: percentage, value: key });
  else apply(changeOf(key, { series: seriesKinds(), lines: page.sParam }, gallery()));
}

/** Draws a series, counted from 0, as another kind. */
export function ChartMenuForGalley(series: number | string, kind: string): void {
  apply(changeOfKind(Number(series), kind, seriesKinds(), gallery()));
}

/** What a series is drawn as. */
export function getGalleryFor(series: number | string): string {
  return ownKind(seriesKinds()[Number(series)]?.kind ?? '', gallery());
}

/** Bars of an analysis always stand side by side. */
function gallery() {
  return { isWhole: page.bComplexChart, isStacked: false };
}

function apply(change: ChartChange | undefined): void {
  if (change) setProperties(`CHART${change.word}`, change.value);
}
