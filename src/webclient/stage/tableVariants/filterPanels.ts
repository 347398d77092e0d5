/** The filter panels beside a table, one for each thing that it can show. */
import { GetElementWithId } from '../../common/elements';
import { tableSetting } from '../../data/stageState/tableSettings';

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

function show(id: string, isShown: boolean): void {
  const element = GetElementWithId(id);
  if (element) element.style.display = isShown ? 'inline' : 'none';
}
