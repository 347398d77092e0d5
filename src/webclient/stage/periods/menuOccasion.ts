/** What the menu of a period filter was opened for. Its choices come later, and the calendar's answer later still. */
import { page } from '../../../page';
import type { Key } from '../../data/catalogue/cubes';

declare module '../../../page' {
  interface PageState {
    /** The field of the filter whose menu is open. The designer sets it too. */
    DFn: string;
    /** By field, the date and the type of period that count instead of what the control says. The server fills them. */
    aDFDate: Record<string, string | undefined>;
    aDFPk: Record<string, Key | undefined>;
  }
}
page.DFn ??= '';
page.aDFDate ??= {};
page.aDFPk ??= {};

export interface Occasion {
  press: MouseEvent | null;
  date: string;
  /** The filter's type of period: months, years. */
  type: Key;
  /** Where the calendar opens; without them at the press. */
  x: number | null;
  y: number | null;
}

export let occasion: Occasion = { press: null, date: '', type: -1, x: 0, y: 0 };

export function beginOccasion(field: string, begun: Occasion): void {
  page.DFn = field;
  occasion = begun;
}

export function DFSetValues(press: MouseEvent | null, date: string, field: string, type: Key): void {
  const [ownDate, ownType] = [page.aDFDate[field], page.aDFPk[field]];
  beginOccasion(field, { press, date: ownDate || date, type: ownType || type, x: null, y: null });
}
