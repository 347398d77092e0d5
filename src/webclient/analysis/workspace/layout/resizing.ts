/** What follows when cells have other sizes. Table and chart fit by themselves. */
import { page } from '../../../../page';
import '../../page/singlePageValues';

export const PROPERTIES_WIDTH = 400;

/** Beside a search box stand the lines of the tree and the button. */
const BESIDE_SEARCH = 120;
const LEAST_SEARCH = 100;

export function finishResizeLayout(): void {
  if (page.cellEasProps) page.cellEasProps.width = PROPERTIES_WIDTH;
  updateInputsSearchsEASExplorer();
}

export function updateInputsSearchsEASExplorer(): void {
  const explorer = page.cellEasExplorer;
  if (!explorer) return;
  const width = `${Math.max(explorer.width - BESIDE_SEARCH, LEAST_SEARCH)}px`;
  for (const field of explorer.content.querySelectorAll<HTMLElement>('input[type=search]')) field.style.width = width;
}
