/** What the room around a plot is measured by, in pixels. */
import { GetElementWithId } from '../../common/elements';
import type { Construction } from '../construction/construction';
import type { oAxis } from '../model/axis';
import { heightOf, widthOf } from '../model/size';
import type { oTitle } from '../model/textLook';
import { FontWidthPixel } from '../model/textSizes';

/** Of the width or the height, for all but the plot. */
export const MOST_AROUND = 2 / 3;

/** How much may stand around the plot: two thirds, or more where somebody chose that, but never all. */
export function mostAround(chosen: number, size: number): number {
  return Math.min(Math.max(chosen, MOST_AROUND * size), 0.9 * size);
}

/** A chart without a size of its own fills its place. */
export function drawnWidth({ chart, indexDIV }: Construction): number {
  return chart.width || GetElementWithId(indexDIV)?.clientWidth || widthOf(chart);
}

export function drawnHeight({ chart, indexDIV }: Construction): number {
  return chart.height || GetElementWithId(indexDIV)?.clientHeight || heightOf(chart);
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
