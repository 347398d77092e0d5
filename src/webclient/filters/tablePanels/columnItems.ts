/** What a panel offers to choose columns by. */
import { page } from '../../../page';
import { quoted } from '../../common/actions/callText';
import { escapeMarkup } from '../../common/markup';
import '../../common/texts/table';
import { measureColumns } from '../../stage/columnChoice/measureColumns';
import { itemList, tickBox } from './listItems';

/** In the ids of the elements. */
export const COLUMNS = 'TBCols';

/** The markup of the items. */
export function getTableColFilterInfo(tableId: string): string {
  const box = { list: COLUMNS, action: `SHTColF(${quoted(tableId)},this)` };
  const all = { ...box, id: `tf_all_${tableId}_${COLUMNS}`, isTicked: false, isCommand: true };
  const items = measureColumns(tableId).map(({ id, name, isVisible }) => {
    const label = escapeMarkup(name);
    return `<li>${tickBox({ ...box, id: `tf_${tableId}_${id}_${COLUMNS}`, isTicked: isVisible, label })}</li>`;
  });
  if (items.length === 0) return '';
  const first = `<li>${tickBox({ ...all, label: `${page.ML[333]} ${page.ML[398]}` })}</li>`;
  const list = itemList({ owner: tableId, id: COLUMNS, title: page.ML[398], items: [first, ...items] });
  return `<ul class="list-filter">${list}</ul>`;
}
