/** What follows when cells have other sizes. What is in them fits by itself. */
import { page } from '../../../../page';
import '../../page/singlePageValues';
import { keepSingleView } from './viewModes';

export const PROPERTIES_WIDTH = 400;

export function finishResizeLayout(_names?: unknown): void {
  if (page.cellEasProps) page.cellEasProps.width = PROPERTIES_WIDTH;
  keepSingleView();
  updateInputsSearchsEASExplorer();
}

/** Beside a search box stand the lines of the tree and the button. */
const BESIDE_SEARCH = 120;
const NARROWEST_SEARCH = 100;

export function updateInputsSearchsEASExplorer(): void {
  const { cellEasExplorer: explorer } = page;
  if (!explorer) return;
  const width = Math.max(NARROWEST_SEARCH, explorer.width - BESIDE_SEARCH);
  explorer.content.style.setProperty('--search-width', `${width}px`);
}
