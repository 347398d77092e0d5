/** What a dimension lists: a search box, "All", "Except" and its values. */
import { page } from '../../../page';
import { actionAttributes } from '../../common/actions/painted';
import { escapeMarkup } from '../../common/markup';
import { SEPARATOR } from '../../mainframe/tree/node/nodeRow';
import type { ExplorerItem } from '../workspace/explorerTree/explorerTree';
import { COMMA, listedItem } from './items';

/** Begins the id of a search box. */
export const SEARCH_BOX = 'DimFSearch_';

/** The id of the search box in a dimension's list. */
export function searchBoxOf(itemId: string): string {
  return SEARCH_BOX + dimensionOf(itemId).both;
}

/** The id of its field. */
export function searchFieldOf(boxId: string): string {
  return boxId.replace(SEARCH_BOX, 'search_');
}

/** The cube and the dimension that an item stands for, as the ids of what it lists name them. */
export function dimensionOf(itemId: string): { cube: string; dimension: string; both: string } {
  const [, cube = '', dimension = ''] = itemId.split(COMMA);
  return { cube, dimension, both: `${cube}_${dimension}` };
}

/** The same for the dimension without a filter. */
export function allItem(itemId: string): ExplorerItem {
  return valueItem(itemId, 'XWSREMOVE', page.ML[333]);
}

/** All values but those that are ticked with it. */
export function exceptItem(itemId: string): ExplorerItem {
  return valueItem(itemId, '[EXCEPT]', page.ML[686]);
}

export function valueItem(itemId: string, value: string, text: string): ExplorerItem {
  return listedItem(`DimF_${dimensionOf(itemId).both}${SEPARATOR}${value}`, text, { hasBox: true });
}

export function searchBoxItem(itemId: string, searched: string): ExplorerItem {
  const boxId = searchBoxOf(itemId);
  const fieldId = searchFieldOf(boxId);
  page.aNoDragElements[boxId] = boxId;
  const given = `(event,'${itemId}','${boxId}','${fieldId}')`;
  const label = escapeMarkup(page.ML[233]);
  const typing = actionAttributes(`keyupDimSearch${given}`, 'keyup') + actionAttributes(`SearchDim${given}`, 'search');
  const field = `<input type="search" id="${fieldId}" name="${fieldId}" value="${escapeMarkup(searched)}" placeholder="${label}" aria-label="${label}"${typing}>`;
  const button = `<button type="button" title="${label}"${actionAttributes(`FillDimLikeDataTree${given}`)}><img src="images/sub_filtro_areas.gif" alt="${label}"></button>`;
  return listedItem(boxId, `<span id="div${fieldId}" class="valueSearch">${field}${button}</span>`);
}
