/** Which table the next command is for: whoever sends one says so just before. */
import { page } from '../../../page';

declare module '../../../page' {
  interface PageState {
    /** The ids of that table's fields in the form: "TD1Option" takes the command, "TD1Value" what it works with. */
    TDOption: string;
    TDValue: string;
  }
}
page.TDOption ??= '';
page.TDValue ??= '';

export function aimAt(tableId: string): void {
  page.TDOption = `${tableId}Option`;
  page.TDValue = `${tableId}Value`;
}

export function targetTable(): string {
  return page.TDOption.split('Option', 1)[0] ?? '';
}
