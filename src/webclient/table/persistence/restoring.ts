import { PutHtmlNonChar } from '../../common/requests/escapeCodes';
import { readFields, tableJoint, unescaped } from '../definition/fields';
import { tableFields } from '../definition/tableFields';
import { NFT_Calculated, NFT_Edit } from '../model/codes';
import { cJovrelTableRow } from '../model/row';
import type { cJovrelTable } from '../model/table';
import { isVarKeyValid } from '../model/variables/keys';
import { setFormats } from './formats';
import { restoreColumns } from './restoredColumns';
import { closedBy, sectionsBefore } from './sections';
import { followVariablesIn, mayNameVariables, waitForVariablesIn } from './stageVariables';

const TAGS = ['#TabMD#', '#ColsMD#', '#RowsMD#', '#VarsMD#', '#CommMD#', '#TCDimFilter#'];

export const restoring = {
  /** Becomes the table that was saved. What isn't saved stays as it is: data are filled again right after it. */
  _restore(this: cJovrelTable, sMD: string): void {
    const [settings = '', columns = '', rows = '', variables = '', comments = '', filters = '', chart = ''] =
      sectionsBefore(PutHtmlNonChar(sMD), TAGS);
    restoreSettings(this, settings);
    restoreColumns(this, columns);
    this.GraphMD = chart;
    followVariablesIn(this, chart);
    const [, axes = ''] = chart.split(/\|STRIPES\||\|AXIS\|/);
    followVariablesIn(this, axes.replaceAll(/[^|@]+/g, '[$&]')); // these name the variables of their bounds alone
    restoreRows(this, rows);
    this.aVariables = Object.fromEntries(restoredVariables(variables));
    this.aCommentary = Object.fromEntries(restoredEntries(comments));
    this.sTCDimFilters = Object.fromEntries(restoredEntries(filters));
    restoreValueRanges(this);
    this.bMayCellDrillDown = mayCellDrillDown(this);
    this.aColsIdsOriginal = [...this.aCoslIDs];
    this.bTDRowInd = hasAddedRows(this);
  },
};

/** Whether it has defined rows without being a chronological table. */
export function hasAddedRows({ aRowsIDs, bIndRows, bDDSameTable }: cJovrelTable): boolean {
  return aRowsIDs.length > 0 && !bIndRows && !bDDSameTable;
}

function restoreSettings(table: cJovrelTable, saved: string): void {
  const settings = readFields(tableFields, tableJoint, saved);
  Object.assign(table, Object.fromEntries(Object.entries(settings).filter(([name]) => !name.includes('.'))));
  setFormats(table, settings);
  table.sLevels = table.sLevels.replace(/^0(,|$)/, ''); // 0 is no dimension
  table.sLevelsF = distinctLevels(table.sLevels);
  table.nDivisor ||= 1;
  if (table.sHierarchyDesc.trim() === '') table.nHierarchyDims = '';
  if (table.bEAS && !table.bIndRows) table.bCk = true;
  if (table.bEAS) table.JovrelImages = 'images/';
  table.aPivots = table.sPivots ? table.sPivots.split(',') : [];
  table.nPivots = table.aPivots.length;
}

function distinctLevels(levels: string): string {
  const distinct = new Set(levels.split(',').filter(Boolean));
  return [...distinct].sort((one, other) => Number(one) - Number(other)).join();
}

function restoreRows(table: cJovrelTable, saved: string): void {
  table.aRows = {};
  table.aRowsIDs = [];
  for (const text of closedBy('#RowMD#', saved).filter(Boolean)) {
    const row = new cJovrelTableRow();
    row._restore(text);
    for (const formula of clientFormulas(row)) waitForVariablesIn(table, formula);
    if (row.bPreLoaded) {
      table.bPreloadedRows = true;
      table.Table.bPreloadedRows = true;
    }
    table.aRows[row.nId] = row;
    table.aRowsIDs.push(row.nId);
  }
  if (table.bDDSameTable && table.aRowsIDs.length > 0) table.bCk = false;
}

/** Those that the server doesn't compute, and that may name variables. */
function clientFormulas(row: cJovrelTableRow): string[] {
  const formulas =
    row.nType === NFT_Edit
      ? Object.entries(row.aColFormulas).flatMap(([place, formula]) =>
          row.aColCalcBD[Number(place)] === false ? (formula ?? []) : [],
        )
      : [];
  if (row.nType === NFT_Calculated && !row.bCalcBD) formulas.push(row.sFormula);
  return formulas.filter(mayNameVariables);
}

/** Names and values in turn. */
function restoredVariables(saved: string): Map<string, string> {
  const texts = closedBy(tableJoint.separator, saved).map((text) => unescaped(text, tableJoint));
  const names = texts.filter((_, place) => place % 2 === 0);
  return new Map(
    names.map((name, index) => [name, texts[2 * index + 1] ?? ''] as const).filter(([name]) => isVarKeyValid(name)),
  );
}

/** A text may hold the separator that stands behind its key. */
function restoredEntries(saved: string): Map<string, string> {
  return new Map(
    closedBy('_XWSep_', saved)
      .filter(Boolean)
      .map((entry) => {
        const [key = '', ...text] = entry.split(tableJoint.separator);
        return [key, unescaped(text.join(tableJoint.separator), tableJoint)];
      }),
  );
}

/** Value ranges were once saved as "1@XylarIC@5@XylarIC@@XylarIC@10_a,20_b": kind, id, name and cuts. */
function restoreValueRanges(table: cJovrelTable): void {
  if (table.sCutRanges === '' || table.sRanges !== '') return;
  const [kind = '', id = '', name = '', intervals = ''] = table.sCutRanges.split('@XylarIC@');
  const cuts = intervals.split(',').map((interval) => interval.split('_', 1)[0]);
  const title = name.trim() ? `\t${name.trim()}\t` : '';
  table.sRanges = [id + title, cuts.filter((cut) => cut !== 'TOTAL').join('_'), kind, '', ''].join('_XWSep_');
  table.bShowColRanges = false;
}

function mayCellDrillDown({ bCapturable, bEAS, bIndRows, bWDEdition, bCellDrillDown }: cJovrelTable): boolean {
  return !bCapturable && (bEAS || (Boolean(bIndRows) && !bWDEdition) || bCellDrillDown);
}
