/** What the values of a column are seen as, in a copy of the column or in itself. */

import { page } from '../../../page';
import { isSet } from '../../common/values/flags';
import { askForPeriods } from '../../menus/columnDialogs/previousPeriods';
import * as codes from '../../table/model/codes';
import type { ColumnId } from '../../table/model/ids';
import { analysisTable } from '../../table/model/tablesOfPage';
import '../page/sharedValues';
import { EASParams } from '../requests/sameWindow';
import { changeAnalysis } from './changeAnalysis';

/** The column stays with the question: until it is answered, another menu may have opened. */
type Kept = readonly [choice: string, column?: ColumnId];

const PREFIX_LENGTH = 4;

/**
 * The choice is "DUP," or "SEE,", a mask, and what else that needs. Returns it as it was sent. Nothing is sent while a
 * dialog asks for a number of periods, and without dimensions there is no regression.
 */
export function seeColumnAs(choice: string, id: ColumnId): string | undefined {
  const details = choice.slice(PREFIX_LENGTH);
  const mask = Number.parseInt(details, 10);
  if (codes.PERIOD_MASKS.includes(mask)) {
    if (mask === codes.NFM_Linear_Regresion && Number(page.nDims) === 0) return undefined;
    // Where the rows are periods, the table has what it needs. A moving average asks all the same.
    if (!isSet(page.bNFTPeriod) || mask === codes.NFM_Mobile_Average) {
      askForPeriods<Kept>(mask, [choice, id], dcb_colAction_tendency_eas);
      return undefined;
    }
    EASParams(wordOf(choice), `${id},${details},0`);
    return `${choice},0`;
  }
  const value = `${id},${details}`;
  if (details.startsWith(`${codes.NFM_Alarm},`)) analysisTable()?._easdrop(wordOf(choice), value);
  else if (codes.OWN_DATA_MASKS.includes(Number(details))) changeAnalysis(wordOf(choice), value);
  else EASParams(wordOf(choice), value);
  return choice;
}

export function dcb_colAction_tendency_eas(periods: string, [choice, id = page.nColAction]: Kept): void {
  EASParams(wordOf(choice), `${id},${choice.slice(PREFIX_LENGTH)},${periods}`);
}

function wordOf(choice: string): 'DuplicateAs' | 'SeeAs' {
  return choice.startsWith('DUP,') ? 'DuplicateAs' : 'SeeAs';
}
