/** What the values of a column are seen as, in the column itself or in a copy of it. */
import { tableSetting } from '../../data/stageState/tableSettings';
import { changeTable } from '../../stage/tableCommands/changes';
import { commandTable } from '../../stage/tableCommands/commands';
import * as codes from '../../table/model/codes';
import { tableWithId } from '../../table/model/tablesOfPage';
import { askForPeriods } from '../columnDialogs/previousPeriods';
import type { MenuTarget } from '../menuTarget';
import { hasPeriodColumn } from '../tableContents';

type Word = 'SeeAs' | 'DuplicateAs';

interface Question {
  target: MenuTarget;
  word: Word;
  mask: number;
}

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
  if (hasPeriodColumn(tableId) && mask !== codes.NFM_Mobile_Average) commandTable(tableId, word, `${id},${mask},0`);
  else askForPeriods(mask, { target, word, mask }, dcb_colAction_stage);
}

/** How many periods the small charts of a column go back. */
export function configureTrend(target: MenuTarget): void {
  askForPeriods(codes.NFM_GraphTrend, { target, word: 'SeeAs', mask: codes.NFM_GraphTrend }, dcb_colAction_stage);
}

function dcb_colAction_stage(periods: string, { target, word, mask }: Question): void {
  commandTable(target.tableId, word, `${target.id},${mask},${periods}`);
}

function dimensionCount(tableId: string): number {
  return tableWithId(tableId)?._getInfoWindow('nDims') ?? Number(tableSetting(tableId, 'dimensionCount') ?? 0);
}
