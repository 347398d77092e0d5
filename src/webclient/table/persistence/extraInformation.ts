import { page } from '../../../page';
import '../../data/stageState/components';
import { tableExtraFields } from '../definition/extraFields';
import { readFields, tableJoint } from '../definition/fields';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';
import { preparePivotClones } from './pivotClones';
import { hasAddedRows } from './restoring';
import { closedBy, sectionsBefore } from './sections';
import { addServerColumn, mergeColumn } from './sentColumns';
import { waitForVariable } from './stageVariables';

const TAGS = ['#TabMD#', '#ColsMD#', '#RowsMD#', '#PivsColsMD#'];

export const extraInformation = {
  /**
   * Takes in what the server worked out beside the definition: dates, names, masks, and columns that it made itself. The
   * table has just been restored.
   */
  _restoreMoreInfo(this: cJovrelTable, sMD: string): void {
    const [settings = '', columns = '', rows = '', serverColumns = ''] = sectionsBefore(sMD, TAGS);
    mergeSettings(this, settings);
    for (const text of closedBy('#ColMD#', columns)) mergeColumn(this, text);
    for (const text of closedBy('#RowMD#', rows)) mergeRow(this, text);
    for (const text of closedBy('#ColMD#', serverColumns)) if (text) addServerColumn(this, text);
    if (page.bOffline) {
      this.Table._set_cols(Math.max(this.Table.ncols, ...columnsOf(this).map(({ nColumn }) => nColumn + 1)));
      this._AddEscCols(0);
    }
    this._moveScenariesCols();
    this.bTDRowInd = hasAddedRows(this);
    preparePivotClones(this);
  },
};

function mergeSettings(table: cJovrelTable, saved: string): void {
  const { unusedDivisor: _, memberDates, ...settings } = readFields(tableExtraFields, tableJoint, saved);
  const { sMySyncFilter } = table;
  Object.assign(table, settings);
  // A page that was not renewed says again what people have ticked at first.
  if (table.sMySyncFilter !== sMySyncFilter) {
    const ticked = table.sMySyncFilter.split('_XWMul_').filter(Boolean);
    table.aMySyncFilter = Object.fromEntries(ticked.map((row, place) => [row, place]));
  }
  for (const variable of table.sVariablesCells.split('_XWSep_')) {
    if (variable) waitForVariable(table, variable.toLowerCase());
  }
  table.aDimDates = {};
  if (!table.bDimDates) return;
  for (const entry of memberDates.split('_XWSep_')) {
    const [member = '', date = ''] = entry.split('¬');
    if (entry) table.aDimDates[member] = date;
  }
}

function mergeRow(table: cJovrelTable, text: string): void {
  const row = table.aRows[Number.parseInt(text, 10)];
  if (!row) return;
  row._restoreMoreInfo(text);
  table.nTotGroupRows = Math.max(table.nTotGroupRows, row.nGroup);
}
