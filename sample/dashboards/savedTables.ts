import { PutHtmlNonChar } from '../../src/webclient/common/requests/escapeCodes';

/** Tables that somebody has saved as they changed them, by the names of their fields: "TD1_12". */
export const savedTables = new Map<string, string>();

/** A table as the client sends it in this field. It writes blanks and other characters as codes. */
export function sentTable(form: URLSearchParams, field: string): string {
  return PutHtmlNonChar(form.get(field) ?? '');
}

/** Whether the person has changed a table since it was saved. The client also sends what only follows a filter. */
export function isChanged(form: URLSearchParams, tableId: string, dashboard: number): boolean {
  return Boolean(form.get(`${tableId}_${dashboard}`)) && Boolean(form.get(`${tableId}Menu`)?.endsWith('RS'));
}
