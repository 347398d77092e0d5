/** What the menu of a period filter was opened for. Its choices come later, and the calendar's answer later still. */
import { page } from '../../../page';
import type { Key } from '../../data/catalogue/cubes';

declare module '../../../page' {
  interface PageState {
    /** The field of the filter whose menu is open. The designer sets it too. */
    DFn: string;
    /** The press that opened it. */
    DFe: MouseEvent | null;
    /** The filter's date, and its type of period: months, years. */
    DFd: string;
    DFpk: Key;
    /** Where the calendar opens; without them at the press. */
    DFx: number | null;
    DFy: number | null;
    /** By field, the date and the type of period that count instead of what the control says. The server fills them. */
    aDFDate: Record<string, string | undefined>;
    aDFPk: Record<string, Key | undefined>;
  }
}
page.DFn ??= '';
page.DFe ??= null;
page.DFd ??= '';
page.DFpk ??= -1;
page.DFx ??= 0;
page.DFy ??= 0;
page.aDFDate ??= {};
page.aDFPk ??= {};

export function DFSetValues(press: MouseEvent | null, date: string, field: string, type: Key): void {
  const ownDate = page.aDFDate[field];
  const ownType = page.aDFPk[field];
  Object.assign(page, { DFn: field, DFe: press, DFd: ownDate || date, DFpk: ownType || type, DFx: null, DFy: null });
}
