import { page } from '../../../page';
import { attempt } from '../../common/attempt';
import { GetElementWithId } from '../../common/elements';

declare module '../../../page' {
  interface PageState {
    /** How far above the page the next tooltip box lies. */
    iShowOnTopChartTooltipBox: number;
    /** Selectors of what was raised last beside the box. */
    tooltipsShowed: string[];
  }
}
page.iShowOnTopChartTooltipBox ??= 0;
page.tooltipsShowed ??= [];

/** Above every box that was raised before. */
const BOX = 9998;
const AROUND_BOX = 9999;

/** For pages with a tooltip box of their own: lifts it, and the chart it is about, over the other charts. Ours lie on top anyway. */
export function showOnTopChartTooltipBox(renderTo?: string): void {
  attempt({
    showOnTopChartTooltipBox: () => {
      const box = GetElementWithId('chartTooltipBox');
      const [, second, third] = divsAround(box);
      stack(box, BOX + page.iShowOnTopChartTooltipBox++);
      stack(second, AROUND_BOX + page.iShowOnTopChartTooltipBox++);
      stack(third, 2);
      if (!renderTo) return;
      for (const raised of page.tooltipsShowed) stack(document.querySelector<HTMLElement>(raised), 0);
      const chart = `#${CSS.escape(renderTo)} > :first-child`;
      stack(document.querySelector<HTMLElement>(chart), 1);
      page.tooltipsShowed = [chart];
    },
  });
}

/** For the same pages: a chart that let its tooltip box reach over its edges cuts off there again, as do small ones in cells. */
export function showChartTooltipBox(renderTo = ''): void {
  const [start = ''] = renderTo.split('_', 1);
  const ofValue = /_Trend/.test(renderTo) ? /CELL.*/.exec(start) : null;
  const cells = Array.from(document.querySelectorAll('td[data-values]'), ({ id }) => id.split('_', 1).join());
  for (const id of [renderTo, ...(ofValue ?? []), ...cells]) {
    const element = GetElementWithId(id);
    if (element) element.style.overflow = 'hidden';
  }
}

/** From the nearest outwards. */
function divsAround(element: HTMLElement | null): HTMLElement[] {
  const div = element?.parentElement?.closest('div');
  return div ? [div, ...divsAround(div)] : [];
}

function stack(element: HTMLElement | null | undefined, order: number): void {
  if (element) element.style.zIndex = String(order);
}
