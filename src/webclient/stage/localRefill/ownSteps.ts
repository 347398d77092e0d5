/**
 * A period control counts its steps from the period that it was declared for, a component from the one that showed when
 * its own data were declared: an answer to a table's command brings new data for the period that shows by then.
 */
import { page } from '../../../page';
import type { cCellFill } from '../../cells/declaration/cell';
import '../../cells/periodControl/periodControl';
import type { cParamDate } from '../../cells/periodControl/periodControl';
import { agree, REQUEST } from '../../cells/sharedRequests/sharing';
import { componentOf } from '../../common/components/componentIds';
import { LOADED } from '../../table/model/arrival';
import { NFT_Period } from '../../table/model/codes';
import type { cJovrelTableColumn } from '../../table/model/column';
import type { cJovrelTable } from '../../table/model/table';
import { columnsOf } from '../../table/model/table/columns';
import { tableWithId } from '../../table/model/tablesOfPage';
import { hasComparedPeriods } from '../../table/queries/comparedPeriods';
import { isIndicator } from '../../table/queries/valuedColumns';
import { isPaintedTable } from '../replies/paintedByServer';
import { followersOf } from '../synchronisation/followers';
import { isOfStep, type OwnSteps } from './change';
import { type CellsByComponent, cellsByComponent, isCalculated } from './refillValueCells';

/** What a value has in common with its steps, unless an answer has declared it anew, and not them. */
const CONTENT = [...REQUEST, 'nIndicator', 'sFormula', 'sFilter', 'declaredFor'] as const;

/** To be called before the control goes on: what was declared since it last did is of the period that the figures show. */
export function notePeriodOfNewData(control: cParamDate, date: string): void {
  const cells = cellsByComponent();
  for (const follower of followersOf(control.sId))
    for (const cell of cells.get(componentOf(follower)) ?? []) cell.declaredFor ??= date;
}

/**
 * Where each follower has the data for this step of the control. Nothing when one of them lacks any: then none may move,
 * for the server may not answer, and the old period stay.
 */
export function ownStepsAt(
  step: string,
  source: string,
  followers: readonly string[],
  cells: CellsByComponent,
): OwnSteps | undefined {
  const control = page.aParamDates[source.replace('paramDate_', '')];
  if (!control) return undefined;
  const steps = new Map<string, string>();
  for (const follower of followers) {
    const component = componentOf(follower);
    const table = tableWithId(component);
    const own = cells.get(component) ?? [];
    if (isPaintedTable(follower)) return undefined;
    if (!table && own.length === 0 && followsWithoutData(follower)) continue;
    if (!table && own.some(({ nDataFromGJD }) => nDataFromGJD !== LOADED)) return undefined;
    const ownStep = table ? stepOfTable(table, follower, own, control, step) : stepOf(own, control, step);
    if (ownStep === undefined) return undefined;
    steps.set(component, ownStep);
  }
  return steps;
}

function followsWithoutData(follower: string): boolean {
  return /^(?:TD|DIM|TXT|ENL)/.test(follower) || isCalculated(componentOf(follower));
}

/** Those whose values people type go to the server: it says for which day these are stored. */
function stepOfTable(
  table: cJovrelTable,
  follower: string,
  cells: readonly cCellFill[],
  control: cParamDate,
  step: string,
): string | undefined {
  if (table.nDataFromGJD !== LOADED || table.bCapturable) return undefined;
  const feeding = cells.filter((cell) => feeds(cell, table));
  if (table.bIndRows) return isOfCurrentPeriod(table) ? stepOf(feeding, control, step) : undefined;
  const isColumn = follower.includes('Col'); // its data come with those of the table
  return isColumn || showsSeveralPeriods(table) ? undefined : stepOf(feeding, control, step, true);
}

/** There are cells for what the table can show instead, too, and still those of columns that are gone. */
function feeds({ sId }: cCellFill, table: cJovrelTable): boolean {
  const [, tableId, column = ''] = /^(.*?)Col(\d+)/.exec(sId) ?? [];
  if (tableId === undefined) return true;
  return table.aColumns[column] !== undefined && (Boolean(table.bIndRows) || tableId === table._getindexTableID());
}

/** The columns of a chronological table have periods of their own: only "Actual, 0" goes along, and takes no shift with it. */
function isOfCurrentPeriod(table: cJovrelTable): boolean {
  const isCurrent = ({ oFI, nMovePeriods }: cJovrelTableColumn) => /^Act\w+(?:, ?0)?$/.test(oFI) && nMovePeriods === 0;
  const hasShifts = table.aRowsIDs.some((id) => table.aRows[id]?.sMovePeriods);
  return !hasShifts && columnsOf(table).filter(isIndicator).every(isCurrent);
}

function showsSeveralPeriods(table: cJovrelTable): boolean {
  const hasOthers = columnsOf(table).some((column) => column.nType === NFT_Period || hasComparedPeriods(column));
  return hasOthers || table.PivAllPeriods !== '';
}

/** `isDashboards`: all values have to be of the dashboard's period, not of one before it. */
function stepOf(
  cells: readonly cCellFill[],
  control: cParamDate,
  step: string,
  isDashboards = false,
): string | undefined {
  const target = step === '' ? 0 : Number(step.replace(`_${control.sId}_`, ''));
  const known = new Map(cells.map((cell) => [cell.sId, cell]));
  const steps = cells.flatMap((cell) => {
    if (!isOfStep(cell.sId, '')) return [];
    const distance = target - (cell.declaredFor === undefined ? 0 : control.numberOf(cell.declaredFor));
    if (distance === 0) return '';
    const own = `_${control.sId}_${distance}`;
    const moved = known.get(cell.sId + own);
    if (moved?.nDataFromGJD !== LOADED || !isMoved(cell, moved, distance, control)) return undefined;
    return isDashboards && control.numberOf(moved.InitialDate) !== target ? undefined : own;
  });
  return new Set(steps).size === 1 ? steps[0] : undefined;
}

/**
 * Whether both show the same for periods at this distance. The server may leave values in their period, such as those that
 * a column sets the month against. Of a date that the control doesn't know it is enough that it has changed.
 */
function isMoved(from: cCellFill, to: cCellFill, distance: number, control: cParamDate): boolean {
  const [before, after] = [from, to].map(datesOf) as [string[], string[]];
  const areMoved = before.every((date, place) => {
    const moved = after[place] ?? '';
    const steps = control.numberOf(moved) - control.numberOf(date);
    return Number.isNaN(steps) ? moved !== date : steps === distance;
  });
  return areMoved && before.length === after.length && agree(from, to, CONTENT);
}

function datesOf({ InitialDate, FinalDate, AllPeriods }: cCellFill): string[] {
  return [InitialDate, FinalDate, ...AllPeriods.split(',').filter(Boolean)];
}
