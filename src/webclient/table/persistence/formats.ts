/** The looks of header, body, subtotals and total are saved with the table, but live in the grid's format cells. */
import type { FieldValues } from '../definition/fields';
import { tableFields } from '../definition/tableFields';
import type { cJovrelTable } from '../model/table';

type Settings = FieldValues<typeof tableFields>;
type FormatField = Extract<keyof Settings, `${string}.${string}`>;
export type Formats = Pick<Settings, FormatField>;

const formatFields = Object.keys(tableFields).filter((name) => name.includes('.')) as FormatField[];

export function formatValues({ Table }: cJovrelTable): Formats {
  return Object.fromEntries(
    formatFields.map((name) => {
      const [cell, field] = parts(name);
      return [name, Reflect.get(Table[cell], field)];
    }),
  ) as Formats;
}

export function setFormats({ Table }: cJovrelTable, values: Formats): void {
  for (const name of formatFields) {
    const [cell, field] = parts(name);
    Reflect.set(Table[cell], field, values[name]);
  }
}

/** "Header.BackColor" */
function parts(name: FormatField) {
  return name.split('.') as [cell: 'Header' | 'Body' | 'Subtotal' | 'Total', field: string];
}
