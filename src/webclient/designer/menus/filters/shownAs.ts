/** Filters show as such, as a table or as a value. */
import { page } from '../../../../page';
import { type MenuEntry, numberedChoices } from '../../../common/menus/entries';
import '../../../common/texts/table';

/** Only then do they have a border, and entries of their own. */
export const AS_FILTER = 0;
export const AS_TABLE = 1;

export function shownAsMenu(chosen: number): MenuEntry {
  const { ML } = page;
  return { title: ML[123], entries: numberedChoices('ShowAsTable_', [ML[127], ML.Table, ML.Cell], chosen) };
}
