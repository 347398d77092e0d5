/** Rows, filter panels and filter lists of tables that come and go. */
import { page } from '../../../page';
import { addActions } from '../../common/actions/table';
import { GetElementWithId } from '../../common/elements';
import '../../data/stageState/tables';

/** Where `aMetaTD` has the table's filter panel, what the table can show instead, and what it was defined with. */
const FILTER_PANEL = 65;
const VARIANTS = 68;
const OWN_VARIANT = 77;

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
  const settings = page.aMetaTD[tableId] ?? [];
  const [panel] = String(settings[FILTER_PANEL] ?? '').split(',');
  if (!panel) return;
  const isOwn = String(settings[OWN_VARIANT]) === shownVariant;
  show(panel, isOwn);
  for (const key of String(settings[VARIANTS] ?? '').split(',')) {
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
