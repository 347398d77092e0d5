/** Value cells and what is made of them: gauges, maps, bars, banners and links with values. */
import { page } from '../../../page';
import type { cCellFill } from '../../cells/declaration/cell';
import '../../cells/declaration/declaring';
import { get_CalCellForID, isOutOfDate, shownCell } from '../../cells/lookups';
import { setCellFill } from '../../cells/painting/setCellFill';
import { expectAllValues } from '../../cells/richTexts/richTexts';
import { componentOf } from '../../common/components/componentIds';
import '../../data/stageState/components';
import { LOADED } from '../../table/model/arrival';
import { isOfStep, type Propagation } from './change';
import { choiceIn, merge } from './choiceInFilters';
import { noteRemoval } from './masterFilterRemoval';

/** The cells of each component, of all steps of its period control. */
export type CellsByComponent = ReadonlyMap<string, readonly cCellFill[]>;

export function cellsByComponent(): CellsByComponent {
  const cells = new Map<string, cCellFill[]>();
  for (const cell of page.aCells) {
    const component = componentOf(cell.sId);
    const known = cells.get(component);
    if (known) known.push(cell);
    else cells.set(component, [cell]);
  }
  return cells;
}

/** Whether all values of the component could follow with the data that the page holds. */
export function refillValues(component: string, cells: readonly cCellFill[], propagation: Propagation): boolean {
  const { change, isShown } = propagation;
  // Offline, no server could bring a component up to date whose values the page lacks.
  if (cells.length === 0) return isCalculated(component) || (change.kind === 'choice' && page.bOffline);
  const loaded = cells.filter(({ nDataFromGJD }) => nDataFromGJD === LOADED);
  const changed = new Set(loaded.filter((cell) => takeOver(cell, propagation)));
  // Cells of other steps may be left from an earlier declaration.
  const current = new Set(loaded.filter(({ sId }) => isOfStep(sId, '')).map(shownCell));
  // An element may gather what it shows from several cells: one new value renews them all.
  const shown = [...current].some((cell) => changed.has(cell)) ? [...current] : [];
  if (shown.length > 0) expectNewValues(component);
  for (const cell of shown) {
    if (isShown) setCellFill(page.aCellsIdsIndex[cell.sId] ?? -1);
    else cell.bFilled = false;
  }
  const areLoaded = cells.every(({ nDataFromGJD }) => nDataFromGJD === LOADED);
  return areLoaded && (change.kind === 'choice' || shown.length > 0);
}

/** Whether the cell's value may be another one now. */
function takeOver(cell: cCellFill, { change, isMasterFilter, ownSteps }: Propagation): boolean {
  if (change.kind === 'divisor') {
    cell.Divisor = change.divisor;
    return true;
  }
  if (change.kind === 'period') {
    cell.sCurrentParamDate = ownSteps.get(componentOf(cell.sId)) ?? '';
    return true;
  }
  const choice = choiceIn(cell.nCube, change.choice);
  if (!choice || (choice.filter === cell.sFilter && !isMasterFilter)) return !cell.bFilled;
  const { filter, levels } = merge({ filter: cell.sFilter, levels: cell.LevelsF }, choice);
  cell.sFilter = filter;
  cell.LevelsF = levels;
  if (isMasterFilter) noteRemoval(cell.sId, cell.nCube, choice);
  return true;
}

/** What the element gathers from several cells starts anew. */
function expectNewValues(elementId: string): void {
  const text = get_CalCellForID(elementId);
  if (text) expectAllValues(text);
  const options = page.aCellCol[elementId];
  if (!options) return;
  options.bFilled = false;
  options.nAdvValue = undefined;
  options.aTrendValues = [];
  options.aTrendValuesFmt = [];
  options.aTrendDates = [];
  options.aTrendDatesFmt = [];
}

/** Such a value follows by itself, once the values that it is calculated from are there. */
export function isCalculated(component: string): boolean {
  return Object.keys(page.aCalcCellsIdsIndex).some((id) => componentOf(id) === component && !isOutOfDate(id));
}
