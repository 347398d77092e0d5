/** Tables, and single columns of them. */
import { page } from '../../../page';
import type { cCellFill } from '../../cells/declaration/cell';
import { GetElementWithId } from '../../common/elements';
import { keepTableSetting, tableSetting } from '../../data/stageState/tableSettings';
import { changeDivisor as divideBy } from '../../table/calculation/typedNumbers';
import { LOADED } from '../../table/model/arrival';
import type { cJovrelTableColumn } from '../../table/model/column';
import type { cJovrelTable } from '../../table/model/table';
import { columnsById } from '../../table/model/table/columns';
import { tableWithId } from '../../table/model/tablesOfPage';
import { goToPeriod } from '../../table/persistence/shownPeriod';
import type { Change, Propagation } from './change';
import { type Choice, choiceIn, isOfCube, merge } from './choiceInFilters';
import { filterRows } from './chronologicalRows';
import { noteRemoval } from './masterFilterRemoval';

/** What became of a change in a table: the server has to help where it is impossible. */
type Outcome = 'changed' | 'unchanged' | 'impossible';

/**
 * Whether the table, "TD1", or the column, "TD1Col3", could follow with the data that the page holds. The cells are those
 * that bring the table's data.
 */
export function refillTable(follower: string, cells: readonly cCellFill[], propagation: Propagation): boolean {
  const [tableId = '', columnId = ''] = follower.split('Col');
  const table = tableWithId(tableId);
  if (!table) return true;
  if (table.nDataFromGJD !== LOADED) return false;
  const { change, isShown, tables } = propagation;
  const outcome = hasOwnFilter(follower, propagation)
    ? changeColumn(table, table.aColumns[columnId], change)
    : changeTable(tableId, table, cells, propagation);
  if (outcome !== 'changed') return outcome === 'unchanged';
  table._updateInputMD();
  // A chronological table never takes a choice without showing it.
  if (isShown || (table.bIndRows && change.kind === 'choice')) tables.add(tableId);
  return true;
}

/** A column, "TD1Col3", has one beside its table's. Master filters and chronological tables know only whole tables. */
export function hasOwnFilter(follower: string, { isMasterFilter }: Propagation): boolean {
  const [tableId = '', columnId = ''] = follower.split('Col');
  return columnId !== '' && !isMasterFilter && !tableWithId(tableId)?.bIndRows;
}

function changeColumn(table: cJovrelTable, column: cJovrelTableColumn | undefined, change: Change): Outcome {
  if (change.kind === 'divisor') return changeDivisor(table, change.divisor);
  if (change.kind === 'period') return 'impossible'; // its data come with those of the table
  if (!column || column.sFilter === change.choice.filter) return 'unchanged';
  if (!isOfCube(column.indicatorCubeKey, change.choice)) return 'impossible';
  const { filter, levels } = merge({ filter: column.sFilter, levels: column.sLevels }, change.choice);
  Object.assign(column, { sFilter: filter, sLevels: levels });
  return 'changed';
}

function changeTable(
  tableId: string,
  table: cJovrelTable,
  cells: readonly cCellFill[],
  { change, isMasterFilter, ownSteps }: Propagation,
): Outcome {
  if (change.kind === 'divisor') return changeDivisor(table, change.divisor);
  if (change.kind === 'period') return changePeriod(tableId, table, cells, change, ownSteps.get(tableId) ?? '');
  const { choice } = change;
  const own = choiceIn(table.nCubeKey, choice);
  if (table.bIndRows) {
    if (own && table.sFilter) filterTable(tableId, table, own); // its rows follow that, too
    return filterRows(table, choice) ? 'changed' : 'unchanged';
  }
  // The table's filter can't name dimensions of another cube that some of its columns are from.
  const isOfChoice = ({ indicatorCubeKey }: cJovrelTableColumn) => isOfCube(indicatorCubeKey, choice);
  if (!own && !page.bOffline && columnsById(table).some(isOfChoice)) return 'impossible';
  if (table.sFilter === choice.filter && !isMasterFilter) return 'unchanged';
  if (own) filterTable(tableId, table, own);
  if (own && isMasterFilter) noteRemoval(tableId, table.nCubeKey, own);
  return own ? 'changed' : 'unchanged';
}

/** Before the server brings new values, people are asked about those that they typed and haven't saved. */
function changeDivisor(table: cJovrelTable, divisor: string): Outcome {
  if (table.bCapturable && !page.bOffline) return 'impossible';
  divideBy(table, Number(divisor));
  return 'changed';
}

function changePeriod(
  tableId: string,
  table: cJovrelTable,
  cells: readonly cCellFill[],
  { date, description }: Change & { kind: 'period' },
  ownStep: string,
): Outcome {
  for (const cell of cells) if (cell.nDataFromGJD === LOADED) cell.sCurrentParamDate = ownStep;
  goToPeriod(table, ownStep, date, description);
  if (!table.bIndRows) for (const name of ['periodEnd', 'pivotDates'] as const) keepTableSetting(tableId, name, date);
  return 'changed';
}

/** Columns have filters of their own beside the table's: those stay as their author has them. */
function filterTable(tableId: string, table: cJovrelTable, choice: Choice): void {
  const { filter, levels } = merge({ filter: table.sFilter, levels: table.sLevelsF }, choice);
  table.sFilter = filter;
  table.sLevelsF = levels;
  const shown = GetElementWithId(`${tableId}_Filter`);
  if (shown) shown.textContent = filter;
  if (table.bCapturable) storeTypedFor(tableId, filter);
}

/** What people type into the table is stored for the members that it shows. */
function storeTypedFor(tableId: string, filter: string): void {
  const saved = String(tableSetting(tableId, 'filters') ?? '').split('|');
  const [first = '', second = '', third = '', , ...others] = saved;
  const filters = [first, second, third, filter.replaceAll('|', '_XWSPipe_'), ...others];
  keepTableSetting(tableId, 'filters', filters.join('|'));
}
