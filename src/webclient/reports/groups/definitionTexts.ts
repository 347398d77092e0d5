/** The texts in which the layout is told of new elements. */
import { reportPage } from '../reportPage';

type Fields = readonly (string | number)[];

/** What the element shows, and where it lies and what it looks like. */
export function elementText(fields: Fields, look: Fields): string {
  return fieldsText(fields) + reportPage.XWProps + fieldsText(look);
}

export function fieldsText(fields: Fields): string {
  return fields.map((field) => String(field).replaceAll(',', '_#XWComa#_')).join();
}
