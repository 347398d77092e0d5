import { chartClasses } from '../../../surroundings/drawing/surface';
import { attempt } from '../../common/attempt';
import { isBeingEdited } from '../model/isBeingEdited';

const { labels, series } = chartClasses;
const PARTS = `.${labels}, .${series} > *`;
const WITHIN = `.${labels} > *, .${series} > [stroke][stroke-width][stroke-linejoin] > :first-child`;

/** In the designer, what charts draw and write hides together with their component. */
export function checkHideLabels(): void {
  attempt({
    checkHideLabels() {
      if (!isBeingEdited()) return;
      for (const { style } of document.querySelectorAll<SVGElement>(PARTS)) style.visibility = 'inherit';
      for (const part of document.querySelectorAll<SVGElement>(WITHIN))
        if (getComputedStyle(part).visibility === 'visible') part.style.visibility = 'inherit';
    },
  });
}
