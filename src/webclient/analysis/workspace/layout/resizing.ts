/** What follows when cells have other sizes. Table and chart fit by themselves. */
import { page } from '../../../../page';
import '../../page/singlePageValues';

export const PROPERTIES_WIDTH = 400;

export function finishResizeLayout(): void {
  if (page.cellEasProps) page.cellEasProps.width = PROPERTIES_WIDTH;
}

/** The style sheet keeps the explorer's search boxes as wide as they can be. Server pages that add some still ask. */
export function updateInputsSearchsEASExplorer(): void {}
