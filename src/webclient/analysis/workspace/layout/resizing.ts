/** What follows when cells have other sizes. Table and chart fit by themselves. */
import { page } from '../../../../page';
import '../../page/singlePageValues';

export const PROPERTIES_WIDTH = 400;

export function finishResizeLayout(): void {
  if (page.cellEasProps) page.cellEasProps.width = PROPERTIES_WIDTH;
}
