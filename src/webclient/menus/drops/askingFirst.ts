/** Drops that need an answer before they mean anything: how many periods, or which rows. */
import { page } from '../../../page';
import '../../common/texts/table';
import { isSet } from '../../data/stageState/tableSettings';
import { targetTable } from '../../stage/tableCommands/target';
import * as codes from '../../table/model/codes';
import { aimAgain, rememberSubject } from '../columnDialogs/openDialog';
import { askForPeriods } from '../columnDialogs/previousPeriods';
import { askForFilterOf } from '../columnDialogs/rowFilter';
import '../menuTarget';
import { answer, type Drop, type DropColumn, type Phase, sourceId, UnCheckItems } from './drop';
import { see } from './rules/seeAs';
import { CHRONOLOGICAL_COLUMN, CHRONOLOGICAL_ROW } from './targets';

const LET_GO = 1;
const WORD_LENGTH = 'SEE,'.length;

type FunctionKept = readonly [value: string, phase: Phase, column: DropColumn, type: number, word: string, true];
type ColumnKept = readonly [value: string, type: number, phase: Phase, column: DropColumn, true];
type PivotKept = readonly [value: string, phase: Phase, column: DropColumn, type: number, true];

/** The value is "SEE," or "DUP," with a function. Moving values need to know over how many periods they run. */
export function seeAsFunction(value: string, column: DropColumn, type: number, word: string, title?: string): Drop {
  const data = value.slice(WORD_LENGTH);
  const needs = periodsFor(data);
  if (needs === 'none') return see(data, column, type, word, title);
  const { refusal } = see(data, column, type, word); // until the periods are known
  const drop = { ...see(`${data},0`, column, type, word, title), refusal };
  if (needs === 'given' || !drop.carryOut) return drop;
  const kept: FunctionKept = [value, LET_GO, column, type, word, true];
  return {
    ...drop,
    keepsTicks: true,
    carryOut: () => ask(kept, () => askForPeriods(data, kept, dcb_hDD_tendency_easdragdrop)),
  };
}

/** Where the rows are periods, the table has what it needs. A moving average asks all the same. */
function periodsFor(data: string): 'none' | 'given' | 'asked' {
  if (!codes.PERIOD_MASKS.map(String).includes(data)) return 'none';
  if (data === String(codes.NFM_Linear_Regresion) && Number(page.nDims) === 0) return 'none';
  return isSet(page.bNFTPeriod) && data !== String(codes.NFM_Mobile_Average) ? 'given' : 'asked';
}

export function dcb_hDD_tendency_easdragdrop(periods: string, kept: FunctionKept): void {
  const [value, phase, column, type, word] = kept;
  finish(kept, phase, see(`${value.slice(WORD_LENGTH)},${periods}`, column, type, word, page.ML[1095]));
}

/** The value is "VIS," with a rule; 3 stands for one that the person puts together. */
export function showRows(value: string, column: DropColumn, type: number): Drop {
  const isOfChronological = type === CHRONOLOGICAL_COLUMN;
  const [word, title] = isOfChronological ? ['Properties', page.ML[101]] : ['Visibility', page.ML[125]];
  const drop = see(value.slice(WORD_LENGTH), column, type, word, title);
  if (!isPutTogether(value) || isOfChronological || type === CHRONOLOGICAL_ROW || !drop.carryOut) return drop;
  const kept: ColumnKept = [value, type, LET_GO, column, true];
  const target = { type, id: sourceId(column), tableId: targetTable() };
  const open = () => askForFilterOf(target, { kept, onAnswer: dcb_visCol_easdragdrop });
  return { ...drop, keepsTicks: true, carryOut: () => ask(kept, open) };
}

/** The same by the values of one pivot member. */
export function showRowsOfPivot(value: string, column: DropColumn, type: number): Drop {
  const drop = see(value.slice(WORD_LENGTH), column, type, 'Visibility', page.ML[125]);
  if (!isPutTogether(value) || !drop.carryOut) return drop;
  const kept: PivotKept = [value, LET_GO, column, type, true];
  const target = { type, id: sourceId(column), tableId: targetTable() };
  const open = () => askForFilterOf(target, { kept, onAnswer: dcb_visCol_pivot_easdragdrop, clone: String(column) });
  return { ...drop, keepsTicks: true, carryOut: () => ask(kept, open) };
}

export function dcb_visCol_easdragdrop(filter: string, kept: ColumnKept): void {
  const [value, type, phase, column] = kept;
  finish(kept, phase, see(`${value.slice(WORD_LENGTH)},${filter}`, column, type, 'Visibility', page.ML[125]));
}

export function dcb_visCol_pivot_easdragdrop(filter: string, kept: PivotKept): void {
  const [value, phase, column, type] = kept;
  finish(kept, phase, see(`${value.slice(WORD_LENGTH)}, ${filter}`, column, type, 'Visibility', page.ML[125]));
}

function isPutTogether(value: string): boolean {
  return value === `VIS,${codes.NFV_Customized}`;
}

/** Until the answer comes, something may be dropped on another table. */
function ask(kept: readonly unknown[], open: () => void): void {
  rememberSubject(kept);
  open();
}

function finish(kept: readonly unknown[], phase: Phase, drop: Drop): void {
  aimAgain(kept);
  answer(phase, drop);
  UnCheckItems(phase);
}
