/** What was dropped on a table, and where, decides what happens to it. */
import { page } from '../../../page';
import type { PointerMove } from '../../common/dragging/pointer';
import { parentPage } from '../../common/windows/parentPage';
import '../../common/texts/table';
import '../../data/catalogue/cubes';
import * as codes from '../../table/model/codes';
import { seeAsFunction, showRows, showRowsOfPivot } from './askingFirst';
import { answer, type Drop, type DropColumn, type Phase, send, showTitle, UnCheckItems } from './drop';
import { addCalculatedColumn, addChosenIndicator, addDimension, addIndicator } from './rules/adding';
import { bubbleUp, cb_hDD_easdragdrop } from './rules/bubbleUp';
import { draw } from './rules/charts';
import { arrange, arrangeDimension, compare, remove, setTotal } from './rules/columns';
import { filter } from './rules/filters';
import { changePeriod } from './rules/periods';
import { changeProperty } from './rules/properties';
import { WHOLE_TABLE } from './targets';

/** Where on a table: a header above the names of its columns, its body, or else the header of a column. */
const PIVOT_HEADER = -1;
const BODY = 1;

const LET_GO = 1;

interface Dropped {
  /** What is dropped, whole and without the word in front of it. */
  value: string;
  data: string;
  column: DropColumn;
  /** The kind of column, or one of the places in `targets.ts`. */
  type: number;
}

/** What values that begin so do; the first rule that fits holds. */
type Rule = readonly [start: string, drop: (dropped: Dropped) => Drop | undefined, fits?: (type: number) => boolean];

const text = (key: number): string | undefined => page.ML[key];

const onPivotHeader: readonly Rule[] = [
  ['DEL', () => remove(WHOLE_TABLE, 0), (type) => type !== codes.NFT_Dimension],
  ['DIM,', ({ data }) => addDimension(data, WHOLE_TABLE, 'AddPiv', text(38))],
  ['IND,', ({ data }) => addIndicator(data, 0, 'AddInd', text(126))],
  ['ORDER,0,', ({ type, column, value }) => arrange(type, column, value)],
  ['VIS,', ({ value, column, type }) => showRowsOfPivot(value, column, type)],
];

const onBody: readonly Rule[] = [
  ['TEM,', ({ data }) => ({ keepsTicks: true, carryOut: () => send('Template', data) })],
  ['CHART,', ({ data }) => draw(data, 0, 'CHARTGallery', text(217)), hasCube],
  ['DIM,', ({ data }) => addDimension(data, 0, 'AddDim', text(39))],
  ['IND,', ({ data }) => addIndicator(data, 0, 'AddInd', text(126))],
  ['DimF_', ({ value }) => filter(value, WHOLE_TABLE, WHOLE_TABLE)],
  ['_XWSepMFilter_', ({ value }) => filter(value, WHOLE_TABLE, WHOLE_TABLE)],
  ['PER,', ({ data }) => changePeriod(data, 0, WHOLE_TABLE, 'DDColPer')],
  ['OPE,', ({ value }) => addIndicator(value, 0, 'OPE', text(541))],
  ['OPD,', ({ value }) => addIndicator(value, 0, 'OPD', text(542))],
  ['ADDCALCCOL', ({ value }) => addCalculatedColumn(value, 0, '', text(96))],
  ['ADDIND', ({ value }) => addChosenIndicator(value, 0, 'AddInd', text(126))],
];

const onColumn: readonly Rule[] = [
  ['IND,', ({ data }) => addIndicator(data, 0, 'AddInd', text(126))],
  ['DimF_', ({ value, column, type }) => filter(value, column, type)],
  ['DEL', ({ type, column }) => remove(type, column)],
  ['DIM,', ({ data, column }) => addDimension(data, column, 'ChangeDim', text(40)), isDimension],
  ['DIM,', ({ data, column }) => addDimension(data, column, 'AddPiv', text(41))],
  ['SEE,', ({ value, column, type }) => seeAsFunction(value, column, type, 'SeeAs', text(1095))],
  ['PER,', ({ data, column, type }) => changePeriod(data, column, type, 'DDColPer', text(109))],
  ['PED,', ({ data, column, type }) => changePeriod(data, column, type, 'DPColPer', text(232))],
  ['TOT,', ({ data, column, type }) => setTotal(data, column, type, 'ColTotal', text(106))],
  ['DUP,', ({ value, column, type }) => seeAsFunction(value, column, type, 'DuplicateAs', text(124))],
  ['VIS,', ({ value, column, type }) => showRows(value, column, type)],
  ['ORDER,0,', ({ type, column, value }) => arrange(type, column, value)],
  ['HIDE', ({ type, column, value }) => arrange(type, column, value)],
  ['MOVEC,', ({ type, column, value }) => arrange(type, column, value), isMovable],
  ['SHOWPIVDET', ({ type, column, value }) => arrange(type, column, value), hasPivots],
  ['ORDER,1,', ({ type, column, value }) => arrangeDimension(type, column, value)],
  ['SHOWKEYS', ({ type, column, value }) => arrangeDimension(type, column, value)],
  ['CMP,', ({ data, column, type }) => compare(data, column, type, 'CompPeriods', text(344))],
  [
    'BU_',
    ({ data, column, type }) => bubbleUp(data, column, type, 'BubbleUp', undefined, [cb_hDD_easdragdrop, LET_GO]),
  ],
  [
    'CHART,',
    ({ data, column }) => draw(data, column, 'CHARTCOLGallery', text(375)),
    (type) => hasCube() && !isDimension(type) && type !== codes.NFT_Ranges,
  ],
  ['PROP,', ({ data, column, type }) => changeProperty(column, type, data)],
];

/** The phase, and where the drop is. */
type DropPlace = readonly [phase: Phase, place: number, type: number, column: DropColumn];
/** The drop zones of tables give the event in front. */
type FromZone = readonly [event: Event, place: DropPlace, value: unknown, ...unused: unknown[]];
/** Handlers in a page give the place alone; a last true keeps the event from whatever else is around the table. */
type FromHandler = readonly [...place: DropPlace, isOnlyForTable?: boolean];

/** Handlers in a page are told what `answer` tells: false takes the drop. */
export function hDD(...given: FromZone | FromHandler): boolean | undefined {
  if (isFromHandler(given)) return dropOfBrowser(given);
  const [event, [phase, place, type, column], value] = given;
  if (typeof value === 'string') dropOnZone(event, [Number(phase), Number(place), Number(type), column], value);
  return undefined;
}

/** The same for the table of an analysis that has a page of its own around it. */
export function hDDTDN0(...given: FromZone | DropPlace): boolean | undefined {
  return hDD(...given);
}

function isFromHandler(given: FromZone | FromHandler): given is FromHandler {
  return typeof given[0] !== 'object';
}

/**
 * While something is only over the zone, the event stands for the drop to come: it is prevented when that would do
 * nothing.
 */
function dropOnZone(event: Event, place: DropPlace, value: string): void {
  const [phase] = place;
  const { isKnown, drop } = dropFor(place, value);
  if (phase === LET_GO) drop?.carryOut?.(event as PointerMove);
  else if (!drop?.carryOut) event.preventDefault();
  else if (drop.title) showTitle(drop.title);
  finish(phase, isKnown, drop);
}

/** The browser itself does the dragging: what is dragged comes with its event, or from the page around. */
function dropOfBrowser([phase, place, type, column, isOnlyForTable]: FromHandler): boolean | undefined {
  const event = window.event as DragEvent | undefined;
  if (isOnlyForTable) {
    event?.stopPropagation();
    event?.preventDefault();
  }
  const around = parentPage();
  const value = around?.sDragText || event?.dataTransfer?.getData('text') || '';
  if (around?.sDragText && Number(phase) === LET_GO) around.sDragText = '';
  const { isKnown, drop } = dropFor([phase, Number(place), Number(type), column], value);
  const refuses = answer(Number(phase), drop);
  if (refuses === false) event?.preventDefault(); // which is how a browser learns that it may be dropped here
  finish(Number(phase), isKnown, drop);
  return refuses;
}

function dropFor([, place, type, column]: DropPlace, value: string): { isKnown: boolean; drop: Drop | undefined } {
  const rule = rulesOf(place).find(([start, , fits]) => value.startsWith(start) && (fits?.(type) ?? true));
  const [start = '', dropOf] = rule ?? [];
  return { isKnown: rule !== undefined, drop: dropOf?.({ value, data: value.slice(start.length), column, type }) };
}

function finish(phase: Phase, isKnown: boolean, drop: Drop | undefined): void {
  if (!isKnown) showTitle(document.title);
  else if (!drop?.keepsTicks) UnCheckItems(phase);
}

function rulesOf(place: number): readonly Rule[] {
  if (place === PIVOT_HEADER) return onPivotHeader;
  return place === BODY ? onBody : onColumn;
}

function hasCube(): boolean {
  return Number(page.nCube) !== -1;
}

function isDimension(type: number): boolean {
  return type === codes.NFT_Dimension;
}

function isMovable(type: number): boolean {
  return type !== codes.NFT_Row_Indicator && type !== codes.NFT_Indicator_Column;
}

function hasPivots(type: number): boolean {
  return [codes.NFT_Indicator, codes.NFT_Compound, codes.NFT_Calculated, codes.NFT_Indicator_Column].includes(type);
}
