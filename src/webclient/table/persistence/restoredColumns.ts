/** The columns of a saved table. */
import { page, type StagePage } from '../../../page';
import { isAnalysis } from '../../common/pageKind';
import '../../common/texts/table';
import { hasRowRule } from '../calculation/rowRule';
import { hasMemberRules } from '../calculation/visibility/pivotRules';
import * as codes from '../model/codes';
import { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';
import { closedBy } from './sections';
import { mayNameVariables, waitForVariablesIn } from './stageVariables';

export function restoreColumns(table: cJovrelTable, saved: string): void {
  table.aColumns = {};
  table.aCoslIDs = [];
  let dimensions = 0;
  const texts = closedBy('#ColMD#', saved);
  for (const [place, text] of texts.entries()) {
    if (!text) continue;
    const column = restoredColumn(table, text);
    column.nColumn = place;
    if (column.nType === codes.NFT_Dimension) column.nLevel = ++dimensions;
    if (column.nType === codes.NFT_Calculated && mayNameVariables(column.sFormula)) {
      waitForVariablesIn(table, column.sFormula);
    }
    rememberVisibility(table, column);
    noteCharts(table, column);
    noteOthers(table, column);
    followStageFilter(table, column);
  }
  table.Table._set_cols(texts.length);
}

/** Makes the column that was saved, and puts it behind the others. */
export function restoredColumn(table: cJovrelTable, saved: string): cJovrelTableColumn {
  const column = new cJovrelTableColumn();
  column._restore(saved);
  column.sName ||= unnamed(table, column);
  if (column.nType === codes.NFT_Period || column.nType === codes.NFT_None) table.bCk = false;
  if (column.nType === codes.NFT_Period) table.bPeriodDim = true;
  if (column.nType === codes.NFT_Dimension && column.sAtributes) showAttributes(table, column);
  if (!table.aColumns[column.nId]) table.aCoslIDs.push(column.nId);
  table.aColumns[column.nId] = column;
  return column;
}

function unnamed({ bIndRows }: cJovrelTable, { nType, bShowPeriodTitle }: cJovrelTableColumn): string {
  if (nType === codes.NFT_Indicator_Column) return page.ML[106];
  return nType === codes.NFT_Row_Indicator && !(bShowPeriodTitle && bIndRows) ? page.ML[122] : '';
}

/** Where dimensions open in place or share a column, there is no room for them. */
function showAttributes({ bDDSameTable, bIndent }: cJovrelTable, column: cJovrelTableColumn): void {
  column.bAtributes = !bDDSameTable && !bIndent;
  if (column.bAtributes) return;
  column.Atribs = [];
  column.WAtribs = {};
}

/** Indented dimensions are all shown, in one column; a column filter shows and hides columns for the moment. */
function rememberVisibility({ bIndent, sTableColFilterMD }: cJovrelTable, column: cJovrelTableColumn): void {
  const isIndented = bIndent && column.nType === codes.NFT_Dimension;
  if (isIndented || sTableColFilterMD !== '') column.bOrigVisible = column.bVisible;
  if (isIndented) column.bVisible = true;
}

function noteCharts(table: cJovrelTable, { nMask }: cJovrelTableColumn): void {
  if (nMask === codes.NFM_GraphTrend) table.bHaveGraphTrend = true;
  if (nMask === codes.NFM_Gauge) table.bHaveGraphGauge = true;
  if (nMask === codes.NFM_Bullet) table.bHaveGraphBullet = true;
}

/** A row gathers what the column's rule hides. */
function noteOthers(table: cJovrelTable, column: cJovrelTableColumn): void {
  if (!column.bShowOthers) return;
  if (hasRowRule(column) || (table.nPivots > 0 && hasMemberRules(column))) table.bShowOthers = true;
}

/** On a stage a column may have a filter of its own. */
function followStageFilter({ EscId }: cJovrelTable, { nId, sStageDimFilters }: cJovrelTableColumn): void {
  const { aBISyncTo } = window as unknown as StagePage;
  if (isAnalysis() || !sStageDimFilters || !aBISyncTo) return;
  const followers = aBISyncTo[sStageDimFilters]?.split(',') ?? [];
  aBISyncTo[sStageDimFilters] = [...new Set([...followers, `${EscId}Col${nId}`])].filter(Boolean).join();
}
