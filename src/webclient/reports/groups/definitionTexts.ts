/** The texts in which the layout is told of new elements. */
import { fieldsText as joinFields } from '../../../surroundings/reportLayout/definition/marks';
import { reportPage } from '../reportPage';

type Fields = readonly (string | number)[];

/** What the element shows, and where it lies and what it looks like. */
export function elementText(fields: Fields, look: Fields): string {
  return fieldsText(fields) + reportPage.XWProps + fieldsText(look);
}

export function fieldsText(fields: Fields): string {
  return joinFields(Array.from(fields, (field) => String(field ?? '')));
}
