/**
 * Automatic cells follow the row that the user clicks in a table, without asking the server: when the page loads, it
 * gets the value of each cell for every member.
 */
import { page } from '../../../page';

declare module '../../../page' {
  interface PageState {
    /** The automatic cells by id. */
    aCellsAutomatic: Record<string, AutomaticCell>;
    /** By cell id, what it shows for each member: "_" and the member's key, as `getFilterKey` writes it. */
    aCellsDataDim: Record<string, Record<string, MemberValue>>;
    /** By cell id, what it shows for all members together: the drill text, the style and the text, from place 1 on. */
    aCellsTotalDataDim: Record<string, [unknown, EAS: string, STYLE: string, Text: string]>;
  }
}
page.aCellsAutomatic ??= {};
page.aCellsDataDim ??= {};
page.aCellsTotalDataDim ??= {};

/** What the server wants to know about a cell, in this order. */
export const CELL_FIELDS = [
  'id',
  'cube',
  'indi',
  'fini',
  'ffin',
  'perk',
  'allp',
  'oper',
  'divi',
  'filt',
  'leve',
  'alar',
  'dime',
  'styl',
] as const;

/** `dime` names the dimensions whose members the cell follows. */
export type AutomaticCell = Record<(typeof CELL_FIELDS)[number], string | number | boolean>;

export interface MemberValue {
  Text: string;
  /** What a click does, as the server writes it into cells: ` onclick="EASMenu(…)" `. */
  EAS: string;
  STYLE: string;
}
