/** Makes the tables of a dashboard from what the server's page says of them. */
import { page } from '../../../page';
import { awaitsValues } from '../../cells/requests/tablesFedByCells';
import { attempt } from '../../common/attempt';
import { callOwn } from '../../common/components/ownFunctions';
import { fieldWithId, GetElementWithId } from '../../common/elements';
import { isInPhoneApp } from '../../common/pageContext';
import { isDesigning } from '../../common/pageKind';
import '../../data/stageState/components';
import '../../data/stageState/tables';
import { LOADING } from '../../table/model/arrival';
import { Is_TD } from '../../table/model/ids';
import { cJovrelTable } from '../../table/model/table';
import { setTableWithId, tableWithId } from '../../table/model/tablesOfPage';
import { sentInformation } from '../../table/persistence/sentInformation';
import { chosenMembers, takeOverChosenRows } from '../../table/rowActions/chosenRows';
import '../lifeCycle/thisStage';
import { isClickedChoice } from '../localRefill/clickedChoices';
import { endUnseenChoice } from '../masterFilter/selecting';
import { takesNewRows } from '../replies/paintedByServer';
import { setJovrelTable2 } from './dataArrival';
import { keepInSight } from './rowsInSight';

/** The tables that an answer of the server's has changed since the page opened. */
const answered = new Set<string>();

/** Whether the table still shows what its page came with, so that the next page has the data for it, too. */
export function hasFirstData(tableId: string): boolean {
  return !answered.has(tableId);
}

/** All tables of the page, or one. The page's own functions for a table may stand in another frame. */
export function initializeJovrelTable(tableId?: string, frame?: string): void {
  const owner = isInPhoneApp() || page.sLogginFromForApp === 'appDashboards' ? undefined : frame;
  for (const id of tableId ? [tableId] : Object.keys(page.aMetaTD)) {
    attempt({ initializeJovrelTable: () => generatingJovrelTable(id, owner) });
  }
}

/** The server hands over new rows for a table that has its data: it waits for all of them again. */
export function reStartSetTableCells(tableId: string, frame?: string): void {
  const table = tableWithId(tableId);
  if (!table || !takesNewRows(tableId)) return;
  answered.add(tableId);
  Object.assign(table, { sCurrentParamDate: '', datekey: '', datedesc: '' }); // the rows are of the period that shows now
  const sent = sentInformation(tableId);
  if (sent !== undefined) table._restoreMoreInfo(sent);
  callOwn(`StartSetCells${tableId}`, functionsOf(frame));
  table._resetDataFromGJD(LOADING);
}

/** Makes one table, and the copies of it that its definition asks for. */
export function generatingJovrelTable(tableId: string, frame?: string): void {
  const definition = definitionOf(tableId);
  if (definition === undefined) return;
  const table = setJovrelTable(frame, tableId, tableId, '', definition);
  if (!Is_TD(tableId)) return;
  for (let copy = 1; copy <= table.nRowsTDParent; copy++) {
    const id = `${tableId}_R${copy}`;
    setJovrelTable(frame, id, tableId, id, definition);
  }
}

/**
 * Makes the object that the page keeps under `id`; a copy has `copyId` besides. One whose data come with a frame of their
 * own is filled once that frame answers.
 */
export function setJovrelTable(
  frame: string | undefined,
  id: string,
  tableId: string,
  copyId: string,
  definition: string,
): cJovrelTable {
  const owner = functionsOf(frame);
  const known = tableWithId(id);
  const table = new cJovrelTable();
  setTableWithId(id, table);
  table.EscId = tableId;
  table.EscId2 = copyId;
  const keepsData = page.bOffline && Is_TD(tableId) && !awaitsValues(tableId); // else the old rows stay until new ones come
  if (known && keepsData) table.nDataFromGJD = known.nDataFromGJD;
  if (known) answered.add(tableId);
  table._restore(definition);
  if (known) takeOverTicks(table, known);
  if (known) keepInSight(known, table);
  const sent = sentInformation(id);
  if (sent !== undefined) table._restoreMoreInfo(sent);
  else if (table.bIndRows) table._moveScenariesCols();
  callOwn(`StartSetCells${id}`, owner);
  if (Is_TD(tableId)) callOwn(`resetFilterID${id}`, owner);
  if (known) takeOverChoice(tableId, table, known);
  if (!GetElementWithId(`frameAppCache${id}`)) setJovrelTable2(id);
  return table;
}

/** Ticked rows still filter, or wait to be applied. The server may name others. */
function takeOverTicks(table: cJovrelTable, { aMySyncFilter, sMySyncFilter }: cJovrelTable): void {
  Object.assign(table, { aMySyncFilter, sMySyncFilter });
}

function takeOverChoice(tableId: string, table: cJovrelTable, former: cJovrelTable): void {
  endUnseenChoice(tableId, table._getInfoWindow('aDims'));
  if (isClickedChoice(tableId)) takeOverChosenRows(table, chosenMembers(former));
}

/** In the designer other texts may stand around it. */
function definitionOf(tableId: string): string | undefined {
  const field = fieldWithId(`${tableId}Solo_${page.nAuxStage}`) ?? fieldWithId(`${tableId}Solo_`);
  if (!field) return undefined;
  const designed = isDesigning() ? field.value.split('_XWTDMD_')[1] : undefined;
  return designed || field.value;
}

/** The window with the functions that the server wrote for single tables. */
export function functionsOf(frame: string | undefined): object {
  const name = frame?.replace(/\.$/, '');
  return (name && window.frames[name as never]) || window;
}
