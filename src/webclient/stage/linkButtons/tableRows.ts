/** Rows, filter panels and filter lists of tables that come and go. */
import { addActions } from '../../common/actions/table';
import { GetElementWithId } from '../../common/elements';
import { tableSetting } from '../../data/stageState/tableSettings';

addActions({ SHTFShowZ });

/** Leaves the rows with these numbers in the table: its chart shows no others. */
export function SHTableSlider(tableId: string, first: number | string, last: number | string): void {
  for (const row of GetElementWithId(`VQ${tableId}`)?.querySelectorAll<HTMLElement>('[trNoF]') ?? []) {
    const number = Number(row.getAttribute('trNoF'));
    row.style.display = Number(first) <= number && number <= Number(last) ? '' : 'none';
  }
}

/** Shows the filter panel that belongs to what the table shows now. */
export function showHideEnlTableFilter(tableId: string, shownVariant: string): void {
  const [panel] = String(tableSetting(tableId, 'rowPanel') ?? '').split(',');
  if (!panel) return;
  const isOwn = String(tableSetting(tableId, 'ownVariant')) === shownVariant;
  show(panel, isOwn);
  for (const key of String(tableSetting(tableId, 'variants') ?? '').split(',')) {
    if (key) show(`${panel}_${tableId}_${key}`, !isOwn && key === shownVariant);
  }
}

/** The last item of a list of members, "...", shows those that it left out. */
export function SHTFShowZ(dimension: string, item: HTMLElement, tableId: string): void {
  for (const each of GetElementWithId(`litf_${tableId}_${dimension}`)?.querySelectorAll('li') ?? []) {
    each.style.display = 'block';
  }
  item.style.display = 'none';
}

function show(id: string, isShown: boolean): void {
  const element = GetElementWithId(id);
  if (element) element.style.display = isShown ? 'inline' : 'none';
}
