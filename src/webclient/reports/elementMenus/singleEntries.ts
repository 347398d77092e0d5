/** Entries that need no knowledge of the element. */
import { page } from '../../../page';
import type { MenuEntry } from '../../common/menus/entries';
import '../../common/texts/table';
import { entry } from '../../designer/menus/table/entries';

export const filterEntry = (): MenuEntry => entry('FILTER', page.ML[108], 'comp_filter.gif');
export const groupBreakEntry = (): MenuEntry => entry('CUT,ADD', page.ML[606], 'add_cut.gif');
export const linkEntry = (): MenuEntry => entry('LINKER_REP', page.ML[665], 'link_reports.gif');
export const copyEntry = (): MenuEntry => entry('COPYELEM', page.ML[529], 'copy.gif');
export const deleteEntry = (): MenuEntry => entry('DELELEM', page.ML[193], 'delete.gif');
