import { GetElementWithId } from '../../common/elements';

/** Leaves the rows with these numbers in the table: its chart shows no others. */
export function SHTableSlider(tableId: string, first: number | string, last: number | string): void {
  for (const row of GetElementWithId(`VQ${tableId}`)?.querySelectorAll<HTMLElement>('[trNoF]') ?? []) {
    const number = Number(row.getAttribute('trNoF'));
    row.style.display = Number(first) <= number && number <= Number(last) ? '' : 'none';
  }
}
