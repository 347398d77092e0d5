/** Alarms of a dimension's members that show already in the rows above them, for the indicator of a column. */
import { page } from '../../../../page';
import { isAnalysis } from '../../../common/pageKind';
import '../../../common/texts/table';
import type { Key } from '../../../data/catalogue/cubes';
import '../../../data/periods/settings';
import { isSet } from '../../../data/stageState/tableSettings';
import { targetTable } from '../../../stage/tableCommands/target';
import { NFT_Indicator } from '../../../table/model/codes';
import { keysIn } from '../../../table/model/keyList';
import { askForBubbleUp } from '../../columnDialogs/bubbleUp';
import { alarmsOfIndicator, dimensionsOfIndicator } from '../../columnDialogs/indicatorFacts';
import { sendCommand } from '../../columnDialogs/openDialog';
import '../../menuTarget';
import {
  type Drop,
  type DropColumn,
  type Phase,
  REFUSED,
  refused,
  send,
  showTitle,
  sourceId,
  UnCheckItems,
} from '../drop';
import type { DropEnd } from './periods';

const REMOVE = 9;
const ALARMS = 0;
const PREVIOUS = [2, 3];
const ALL_PERIODS = -99;
const NAMES: Readonly<Record<number, number>> = { 0: 424, 1: 129, 2: 346, 3: 347, 9: 193 };

type Kept = readonly [word: string, column: DropColumn, end: DropEnd | undefined];

/** The data is "2,7": what is compared and the dimension; "9" takes it away. */
export function bubbleUp(
  data: string,
  column: DropColumn,
  type: number,
  word: string,
  _title?: string,
  end?: DropEnd,
): Drop | undefined {
  const [kind = 0, dimension = -1] = data.split(',').map((part) => Number.parseInt(part, 10));
  const hasNoPrevious = isSet(page.bNFTPeriod) || Number(page.sTBPeriod_Key) === ALL_PERIODS;
  if (type !== NFT_Indicator || (PREVIOUS.includes(kind) && hasNoPrevious)) return { ...refused, keepsTicks: true };
  const title = titleOf(kind);
  if (kind === REMOVE) return { title, keepsTicks: true, carryOut: () => send(word, `${column}_XWS_`) };
  if (!isAnalysis()) return { title, keepsTicks: true, carryOut: () => ask(kind, [word, column, end]) };

  const target = { type, id: sourceId(column), tableId: '' };
  const alarms = alarmsOfIndicator(target) as readonly Key[] | undefined;
  return {
    title,
    refusal: refusalOf(dimension, dimensionsOfIndicator(target)),
    keepsTicks: true,
    carryOut: alarms && (() => send(word, `${column}_XWS_${settings(kind, dimension, alarms)}`)),
  };
}

/** A dimension in the table has rows of its own, and another cube's has nothing to show. */
function refusalOf(dimension: number, possible: readonly Key[] | undefined): Drop['refusal'] {
  if (keysIn(String(page.sDims)).includes(String(dimension))) return REFUSED;
  if (!possible) return {};
  return possible.some((key) => Number(key) === dimension) ? undefined : REFUSED;
}

export function titleOf(kind: number): string {
  const name = NAMES[kind];
  return name === undefined ? 'Bubble Up' : `Bubble Up - ${page.ML[name]}`;
}

function settings(kind: number, dimension: number, alarms: readonly Key[]): string {
  const chosen = kind === ALARMS ? alarms : [1, 2];
  return `${dimension},-1${chosen.map((key) => `%#AS#%${key};`).join('')}#tipo#${kind}`;
}

/** A dashboard asks which dimension and alarms. */
function ask(kind: number, kept: Kept): void {
  const target = { type: NFT_Indicator, id: sourceId(kept[1]), tableId: targetTable() };
  const asked = { type: kind, dimension: -1, alarms: [], isSet: false };
  askForBubbleUp(target, asked, { kept, onAnswer: dcb_mayBubbleUp_utils, onCancel: nix_mayBubbleUp_utils });
}

export function dcb_mayBubbleUp_utils(answer: string, kept: Kept): void {
  const [word, column, end] = kept;
  sendCommand(kept, word, `${column}_XWS_${answer}`);
  end?.[0](false, end);
}

export function nix_mayBubbleUp_utils([, , end]: Kept): void {
  showTitle(document.title);
  end?.[0](true, end);
}

/** The end of a drop whose dialog took its time. */
export function cb_hDD_easdragdrop(_isRefused: boolean, [, phase]: DropEnd): void {
  UnCheckItems(phase as Phase);
}
