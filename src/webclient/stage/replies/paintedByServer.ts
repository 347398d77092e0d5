/**
 * Tables and values that had their data here, until a reply of the server brought them painted: the data of this page are
 * older than what they show. Until they are declared anew, commands, months and choices are the server's, or they would
 * bring the old figures back.
 */
import { page } from '../../../page';
import '../../cells/declaration/declaring';
import { takeOffLooks } from '../../cells/painting/passingLooks';
import { componentOf, componentShownIn } from '../../common/components/componentIds';
import { GetElementWithId } from '../../common/elements';
import { LOADED, NOT_REQUESTED } from '../../table/model/arrival';
import { tableWithId } from '../../table/model/tablesOfPage';
import '../automaticCells/values';

const tableIds = new Set<string>();

/** A reply has written into this element. */
export function leaveToServer(elementId: string): void {
  const component = componentShownIn(elementId);
  if (!component.startsWith('TD')) leaveValue(component);
  else if (elementId !== component) leaveTable(component); // its own element holds the definition
}

function leaveTable(tableId: string): void {
  const table = tableWithId(tableId);
  if (table?.nDataFromGJD !== LOADED) return;
  table.nDataFromGJD = NOT_REQUESTED;
  table.nFillings++; // rows that are still being painted are older, too
  tableIds.add(tableId);
}

/** What is calculated from others doesn't wait for a painted value, and one that is painted itself stays as it is. */
function leaveValue(component: string): void {
  for (const cell of page.aCells) {
    if (cell.nDataFromGJD !== LOADED || componentOf(cell.sId) !== component) continue;
    Object.assign(cell, { nDataFromGJD: NOT_REQUESTED, bFilled: true, isPainted: true });
  }
  const calculated = page.aCalcCells[page.aCalcCellsIdsIndex[component] ?? -1];
  if (calculated?.bLoadedData) calculated.isPainted = true; // unless the reply has just declared it anew
  // What is known of each member is of the old period, too: from now on the server answers clicks on rows.
  delete page.aCellsAutomatic[component];
  delete page.aCellsDataDim[component];
  const element = GetElementWithId(component);
  if (element) takeOffLooks(element); // they told of the old figure
}

/** Whether the component is a table that shows what the server has painted. Many have no object here. */
export function isPaintedTable(id: string): boolean {
  const table = tableWithId(componentOf(id));
  if (table) return table.nDataFromGJD === NOT_REQUESTED;
  return id.startsWith('TD') && Boolean(GetElementWithId(`D${componentOf(id)}`)?.hasChildNodes());
}

/** Whether the rows of this page's table are older than those that it shows. */
export function hasOlderRows(tableId: string): boolean {
  return tableIds.has(tableId) && tableWithId(tableId)?.nDataFromGJD === NOT_REQUESTED;
}

/** Whether a table can take new rows, as it has or had its data here. */
export function takesNewRows(tableId: string): boolean {
  return tableWithId(tableId)?.nDataFromGJD === LOADED || hasOlderRows(tableId);
}
