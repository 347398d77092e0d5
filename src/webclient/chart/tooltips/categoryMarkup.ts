import type { DrawnPoint } from '../../../surroundings/drawing/surface';
import { descriptionMarkup } from '../../common/markup';
import type { oChart } from '../model/chart';

/** The whole name of a point's category, which may be shortened along the axis. */
export function categoryMarkup({ name, x }: DrawnPoint, { AxisX }: oChart): string {
  const shown = name.replace(/<br *\/?>/gi, '').trim();
  const whole = AxisX.categoriesLng[x]?.trim() ?? '';
  const isShortened = whole.startsWith(shown.replace(/\.\.\.$/, ''));
  return descriptionMarkup(isShortened ? whole.replace(/(<br *\/?>){2,}/gi, '<br>') : shown);
}
