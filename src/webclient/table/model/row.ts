import { addOperations } from '../../common/operations';
import { rowExtraFields } from '../definition/extraFields';
import { absentValues } from '../definition/fields';
import { rowFields } from '../definition/rowFields';
import { rowText } from '../persistence/rowText';
import { sentRow } from '../persistence/sentParts';
import { type Arrival, NOT_REQUESTED } from './arrival';
import type { Joined } from './joined';
import { JOVRELColor } from './rowColour';
import type { SavedRow, SentRow } from './savedFields';

/** What a row can do. */
const operations = [rowText, sentRow] as const;

/** What every new row starts with. */
const defaults = { ...absentValues(rowExtraFields), ...absentValues(rowFields) };

/**
 * A defined row: an indicator, a calculation or the members below an indicator in a chronological table, or a row added
 * to another. Its other fields, with their defaults, stand in `../definition/rowFields.ts` and `extraFields.ts`.
 */
export interface cJovrelTableRow extends SavedRow, SentRow, Joined<typeof operations> {}
export class cJovrelTableRow {
  cColor = new JOVRELColor(); // colours and font of its own
  aColFormulas: Partial<Record<number, string>> = {}; // for single columns, by their places (`numberedColumns`)
  aColFormats: Partial<Record<number, string>> = {}; // display masks; a column without one takes `sFormat`
  aColCalcBD: Partial<Record<number, boolean>> = {}; // the server computes it; without one `bCalcBD` holds
  aEASMD: Partial<Record<number, string>> = {}; // by level, what the drill menu offers
  nRow = -1; // grid row that shows it
  nPreLoadedLevel = -1; // of its members that were filled last, where these are on several levels
  bHiddenAtLast = false; // it has no data, and stands empty at the end of the table
  nDataFromGJD: Arrival = NOT_REQUESTED;

  constructor() {
    const { cColor: _, ...values } = defaults;
    Object.assign(this, values);
  }
}

addOperations(cJovrelTableRow, ...operations);
