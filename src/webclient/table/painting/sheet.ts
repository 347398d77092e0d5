/** Some style templates make a table look like a sheet of paper, with a column at its edge. */
import type { cJovrelTable } from '../model/table';

/** The last of these templates: it has narrow edges at both sides, and no line below its header. */
export const FRAMED_SHEET = 5;

export function isSheet({ nKeyTableTemplate }: cJovrelTable): boolean {
  return nKeyTableTemplate >= 1 && nKeyTableTemplate <= FRAMED_SHEET;
}

/** Sheets have lines of their own. */
export function hasGridLines(table: cJovrelTable): boolean {
  return table.bShowGrid && !isSheet(table);
}

/** Class of the cells at the edge. */
export function edgeClass({ nKeyTableTemplate }: cJovrelTable): string {
  return ['', 'cssSheet', 'cssSheet', 'cssRLSheet', 'cssRLSheet'][nKeyTableTemplate] ?? '';
}
