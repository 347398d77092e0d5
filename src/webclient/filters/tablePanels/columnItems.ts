/** What a panel offers to choose columns by. */
import { page } from '../../../page';
import { quoted } from '../../common/actions/callText';
import { escapeMarkup } from '../../common/markup';
import '../../common/texts/table';
import { MEASURES } from '../../stage/columnChoice/choice';
import { tableWithId } from '../../table/model/tablesOfPage';
import { itemList, tickBox } from './listItems';

/** In the ids of the elements. */
export const COLUMNS = 'TBCols';

/** Where `aMetaTD` has the ids of the columns, and the entry of a column its name and kind. */
const COLUMN_IDS = 37;
const [NAME, KIND] = [2, 3];

export interface OfferedColumn {
  id: string;
  name: string;
  isVisible: boolean;
}

/** The columns with values, as they are defined. A table that the server has painted is described by its page. */
export function offeredColumns(tableId: string): OfferedColumn[] {
  const table = tableWithId(tableId);
  if (table) {
    const columns = table._getInfoWindow('arrColsIdsInd', -1).flatMap((id) => table.aColumns[id] ?? []);
    return columns
      .filter(({ nType }) => MEASURES.includes(nType))
      .map((column) => ({
        id: String(column.nId),
        name: column._getName(false, false, '', -1),
        isVisible: column.bVisible,
      }));
  }
  const settings = (page.aMetaTD[tableId] ?? []) as unknown as Record<string, unknown[] | undefined>;
  return (settings[COLUMN_IDS] ?? []).flatMap((id) => {
    const column = settings[`C${id}`] ?? [];
    const offered = { id: String(id), name: String(column[NAME] ?? ''), isVisible: true };
    return MEASURES.includes(Number(column[KIND])) ? offered : [];
  });
}

/** The markup of the items. */
export function getTableColFilterInfo(tableId: string): string {
  const box = { list: COLUMNS, action: `SHTColF(${quoted(tableId)},this)` };
  const all = { ...box, id: `tf_all_${tableId}_${COLUMNS}`, isTicked: false };
  const items = offeredColumns(tableId).map(({ id, name, isVisible }) => {
    const label = escapeMarkup(name);
    return `<li>${tickBox({ ...box, id: `tf_${tableId}_${id}_${COLUMNS}`, isTicked: isVisible, label })}</li>`;
  });
  if (items.length === 0) return '';
  const first = `<li>${tickBox({ ...all, label: `${page.ML[333]} ${page.ML[398]}` })}</li>`;
  return itemList({ owner: tableId, id: COLUMNS, title: page.ML[398], items: [first, ...items] });
}
