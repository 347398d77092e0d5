/** What the values of a column are seen as, in the column itself or in a copy of it. */
import { page } from '../../../page';
import { tableSetting } from '../../data/stageState/tableSettings';
import { changeTable } from '../../stage/tableCommands/changeTable';
import { commandTable } from '../../stage/tableCommands/commandsForServer';
import * as codes from '../../table/model/codes';
import { tableWithId } from '../../table/model/tablesOfPage';
import { rememberSubject, sendCommand, subjectOf } from '../columnDialogs/openDialog';
import { askForPeriods } from '../columnDialogs/previousPeriods';
import type { MenuTarget } from '../menuTarget';
import '../menuTarget';

type Word = 'SeeAs' | 'DuplicateAs';

/** What the choices begin with. */
const CHOICES = { SeeAs: 'SEE,', DuplicateAs: 'DUP,' } as const;

/** Behind the mask may stand what it is set against: "11,999". */
export function seeColumnAs(target: MenuTarget, word: Word, maskText: string): void {
  const { id, tableId } = target;
  const mask = Number.parseInt(maskText, 10);
  if (!codes.PERIOD_MASKS.includes(mask)) {
    const send = codes.OWN_DATA_MASKS.includes(mask) ? changeTable : commandTable;
    send(tableId, word, `${id},${maskText}`);
    return;
  }
  if (mask === codes.NFM_Linear_Regresion && dimensionCount(tableId) === 0) return;
  // Where the rows are periods, the table has what it needs. A moving average asks all the same.
  if (page.bNFTPeriod && mask !== codes.NFM_Mobile_Average) commandTable(tableId, word, `${id},${mask},0`);
  else ask(word, mask);
}

/** How many periods the small charts of a column go back. */
export function configureTrend(): void {
  ask('SeeAs', codes.NFM_GraphTrend);
}

function ask(word: Word, mask: number): void {
  const kept = [CHOICES[word] + mask] as const;
  rememberSubject(kept);
  askForPeriods(mask, kept, dcb_colAction_stage);
}

/** The answer is for what was chosen, "SEE,23". */
export function dcb_colAction_stage(periods: string, kept: readonly [choice: string]): void {
  const [choice] = kept;
  const word: Word = choice.startsWith(CHOICES.DuplicateAs) ? 'DuplicateAs' : 'SeeAs';
  sendCommand(kept, word, `${subjectOf(kept).id},${choice.slice(CHOICES[word].length)},${periods}`);
}

function dimensionCount(tableId: string): number {
  return tableWithId(tableId)?._getInfoWindow('nDims') ?? Number(tableSetting(tableId, 'dimensionCount') ?? 0);
}
