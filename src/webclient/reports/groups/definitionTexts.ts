/** The texts in which the layout editor is told of new elements. */

export function fieldsText(fields: readonly (string | number)[]): string {
  return fields.map((field) => String(field).replaceAll(',', '_#XWComa#_')).join();
}
