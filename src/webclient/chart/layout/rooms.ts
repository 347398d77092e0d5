/** The room that the texts around a plot need, in pixels. */
import type { Construction } from '../construction/construction';
import type { oAxis } from '../model/axis';
import type { oTitle } from '../model/labels';
import { FontWidthPixel } from '../model/textSizes';

export interface Rooms {
  title: number;
  categoryTitle: number;
  /** The labels below the plot, and those on its left. */
  lowerAxis: number;
  leftAxis: number;
}

export function measureRooms(construction: Construction): Rooms {
  const { chart, bHasGantt } = construction;
  const { AxisX, AxisY, Title } = chart;
  const title = Title.enabled ? letterWidth(Title) * 1.3 + 10 + (isSliced(construction) ? 10 : 0) : 10;
  const lyingAxis = letterWidth(AxisY.labels) * (AxisY.enabled ? 4 : 1);
  const uprightAxis = letterHeight(AxisX.labels) * (showsCategories(construction) ? 1.5 : 0.5);
  return {
    title,
    categoryTitle: hasText(AxisX.title) ? letterWidth(AxisX.title) * 1.2 + 5 : 0,
    lowerAxis: bHasGantt ? lyingAxis : uprightAxis,
    leftAxis: AxisY.enabled ? widestLabel(AxisY) : 0,
  };
}

/** Charts of slices have no axes. */
export function isSliced({ chart }: Construction): boolean {
  return /^(pie|funnel|pyramid)$/.test(chart.type);
}

/** Above a smaller chart that selects what is shown, the names of the categories come and go. */
export function showsCategories({ chart, oPyramid }: Construction): boolean {
  return chart.AxisX.enabled && oPyramid.masterDetail === 0;
}

export function widestLabel({ maxData = 5 }: oAxis): number {
  return maxData;
}

export function hasText({ text }: oTitle): boolean {
  return text.trim() !== '';
}

type Lettering = Pick<oTitle, 'common'>;

export function letterWidth({ common }: Lettering): number {
  return FontWidthPixel('A', common.style);
}

export function letterHeight({ common }: Lettering): number {
  return FontWidthPixel('A', common.style, true);
}
