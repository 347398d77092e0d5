/** Opens the dialogs that edit a column or a row, with what they need to know of it. */

import { page, type StagePage } from '../../../page';
import { FT_ANF, FT_PHYS_TABLE } from '../../common/components/componentTypes';
import { replaceTextForFilter } from '../../common/forServerPages/filterText';
import { hasDesignerScripts, isDesigning } from '../../common/pageKind';
import { getBoolStr } from '../../common/values/storedValues';
import type { Key } from '../../data/catalogue/cubes';
import { getPeriodName } from '../../data/catalogue/periods';
import { columnSetting, isSet, tableSetting } from '../../data/stageState/tableSettings';
import { NFT_Calculated } from '../../table/model/codes';
import type { cJovrelTableColumn } from '../../table/model/column';
import { splitByPeriod } from '../../table/model/column/periods';
import { Is_TD } from '../../table/model/ids';
import { tableWithId } from '../../table/model/tablesOfPage';
import { clickedTable } from '../clickedTable';
import { EditColFormat, SetColMinWidth } from '../columnDialogs/askedSettings';
import { BubbleUp } from '../columnDialogs/bubbleUp';
import { EditColorCol } from '../columnDialogs/colours';
import { coloursText } from '../columnDialogs/coloursText';
import { addDynProp } from '../columnDialogs/conditionalFormats';
import { SetFilter } from '../columnDialogs/filter';
import { addCalColumn } from '../columnDialogs/formula';
import { editInd } from '../columnDialogs/indicator';
import { ColPerDialog } from '../columnDialogs/period';
import { SetConfigAdvance } from '../columnDialogs/progressBars';
import { ColFilter } from '../columnDialogs/unfilteredDimensions';
import type { MenuTarget } from '../menuTarget';
import { cubeOf } from '../tableContents';

const stage = window as unknown as StagePage;

/** What kind of formula the dialog shows: one that refers to other columns by their distance, or a plain one. */
const RELATIVE = 3;
const PLAIN = 1;

/** Where the page's list for editing has these. */
const COLUMN = { name: 1, filter: 6 };
const ROW = { name: 2, formula: 3, format: 4 };

export const editing = {
  Edit(target: MenuTarget): void {
    const column = columnOf(target);
    if (column?.nType === NFT_Calculated || (!column && target.type === NFT_Calculated)) {
      editFormula(target);
    } else if (column) {
      const { nId, sName, sFormat, bShowPeriodTitle, bUseOriginalFormat, sGroup } = column;
      editInd(nId, sName, sFormat, getBoolStr(bShowPeriodTitle), getBoolStr(bUseOriginalFormat), sGroup);
    } else {
      const record = page.aColsEdit[target.tableId]?.[target.id];
      if (!record) return;
      const [, name, format, showsPeriodTitle, usesOwnFormat, group] = record.map(String);
      editInd(target.id, name ?? '', format ?? '', showsPeriodTitle ?? '', usesOwnFormat ?? '', group ?? '');
    }
  },

  CalcCol: editFormula,

  CalcRow(target: MenuTarget): void {
    const { id, tableId } = target;
    const row = clickedTable(tableId)?.aRows[Number(id)];
    const record = page.aColsEdit[tableId]?.[`R${id}`];
    if (!row && !record) return;
    offerOperands(page.aTDOperators[`${tableId}_Rows`] ?? page.aTDOperators[tableId]);
    // The page's list has what the row came with, which may have changed since.
    const name = row?.sName ?? record?.[ROW.name];
    const formula = row?.sFormula ?? record?.[ROW.formula];
    const format = row?.sFormat ?? record?.[ROW.format];
    addCalColumn(id, String(name), PLAIN, String(formula), String(format), false, 'CalcRow');
  },

  /** Of a column, or of the table as a whole. The server's page tells those of the columns that it knows. */
  Colors({ type, id, tableId }: MenuTarget): void {
    const table = clickedTable(tableId);
    const column = table?.aColumns[id];
    const colours = page.aStyle_Col[tableId]?.[id] ?? (column && coloursText(table, column));
    if (colours) EditColorCol(id, type, colours, Is_TD(tableId) ? FT_ANF : FT_PHYS_TABLE);
  },

  ColumnFilter(target: MenuTarget): void {
    const { id, tableId } = target;
    const cube = cubeOf(tableId);
    const column = columnOf(target);
    const record = page.aColsEdit[tableId]?.[id];
    const filter = record ? record[COLUMN.filter] : column && filterOfColumn(column, cube);
    if (filter !== undefined) SetFilter(id, String(filter), 'ColumnFilter', cube);
  },

  DynProp({ id, tableId }: MenuTarget): void {
    const table = clickedTable(tableId);
    if (!table) return;
    const variables = isDesigned() ? designedVariables() : table._getVariables();
    addDynProp(id, FT_ANF, table._getInfoWindow('dynprop'), variables);
  },

  ColPer(target: MenuTarget): void {
    const { id, tableId } = target;
    const column = columnOf(target);
    const cube = cubeOf(tableId);
    const types = stage.aGbPerTypes?.[cube];
    if (!column || !types) return;
    const period = tableSetting(tableId, 'periodKey') as Key;
    Object.assign(page, {
      sTBPeriod_Key: period,
      bNFTPeriod: isSet(tableSetting(tableId, 'hasPeriodColumn')),
      sTBPeriod_Format: tableSetting(tableId, 'periodFormat') ?? 'yyyy-mm-dd',
      sTBPeriod_Name: getPeriodName(period),
    });
    const descriptions = page.aPeriodDescs[cube] ?? [];
    const keys = page.aPeriodKeys[cube] ?? [];
    const formats = page.aPeriodFormats[cube] ?? [];
    const haveRanges = page.aPeriodCatVars[cube] ?? [];
    const { indicatorCubeKey, nPerWiz, bUseOnlyIniDate } = column;
    const lists = [descriptions, keys, formats, haveRanges] as const;
    const text = periodText(target, column);
    ColPerDialog(id, text, ...lists, indicatorCubeKey, nPerWiz, types, '', false, false, bUseOnlyIniDate);
  },

  /** Of a chronological table. */
  ColPeriod(target: MenuTarget): void {
    const column = columnOf(target);
    if (!column) return;
    const { nPerWiz } = column;
    const { bPivoteDate } = splitByPeriod(column);
    const text = periodText(target, column);
    ColPerDialog(target.id, text, [], [], [], [], -1, nPerWiz, [], '_TCPeriod_', bPivoteDate, true, false);
  },

  BubbleUp: ({ id }: MenuTarget): void => BubbleUp(id),
  ColFilter: ({ id }: MenuTarget): void => ColFilter(id),
  SetColFormat: ({ id }: MenuTarget): void => EditColFormat(id),
  SetColMinWidth: (): void => SetColMinWidth(),
  CONFIGADVANCEPOS: (): void => SetConfigAdvance('CONFIGADVANCEPOS'),
  CONFIGADVANCENEG: (): void => SetConfigAdvance('CONFIGADVANCENEG'),
};

/** Of the filters that a column of a chronological table has, those with this key. */
export function editColumnFilter({ id, tableId }: MenuTarget, key: string): void {
  for (const [filterKey, , text] of columnFilters(tableId, id)) {
    if (String(filterKey) === key) SetFilter(id, text, `ColTCFilter${key}`, cubeOf(tableId));
  }
}

export function columnFilters(
  tableId: string,
  id: MenuTarget['id'],
): readonly [key: Key, label: string, text: string][] {
  return (page.aColsEdit[tableId]?.[`F${id}`] ?? []) as readonly [Key, string, string][];
}

/** As the table has it, or else the page's list for editing. It may be empty. */
export function titleOf({ id, tableId }: MenuTarget, isRow: boolean): string | undefined {
  const record = page.aColsEdit[tableId]?.[isRow ? `R${id}` : id];
  const table = tableWithId(tableId);
  const { sName } = (isRow ? table?.aRows[Number(id)] : table?.aColumns[id]) ?? {};
  const title = sName ?? record?.[isRow ? ROW.name : COLUMN.name];
  return title === undefined ? undefined : String(title);
}

/** As the dialog for filters reads it. The server's page tells it of the columns that it knows. */
export function filterOfColumn({ nKey, sLevels, sFilter }: cJovrelTableColumn, cube: Key): string {
  return [`XWMULT,${cube},${nKey},`, '', sLevels, replaceTextForFilter(sFilter, false)].join('|');
}

function columnOf({ id, tableId }: MenuTarget): cJovrelTableColumn | undefined {
  return clickedTable(tableId)?.aColumns[id];
}

function periodText({ id, tableId }: MenuTarget, column: cJovrelTableColumn): string {
  return String(columnSetting(tableId, id, 'period') ?? column._arrPeriods());
}

function editFormula(target: MenuTarget): void {
  const { id, tableId } = target;
  offerOperands(page.aTDOperators[tableId]);
  const column = columnOf(target);
  if (column) {
    const { nId, sName, sFormula, sFormat, bCalcPiv } = column;
    const kind = sFormula.includes('{(R') ? RELATIVE : PLAIN;
    addCalColumn(nId, sName, kind, sFormula, sFormat, bCalcPiv);
    return;
  }
  // A table that the server paints.
  const record = page.aColsEdit[tableId]?.[id];
  if (!record) return;
  const [, name, kind, formula, format, worksAcrossPivots] = record;
  addCalColumn(id, String(name), Number(kind), String(formula), String(format), isSet(worksAcrossPivots));
}

/** The dialogs read them from the page. */
function offerOperands(operands: unknown[] | undefined): void {
  page.ccOperators = operands ?? [];
  if (isDesigned()) page.ccVariables = designedVariables();
}

function isDesigned(): boolean {
  return isDesigning() || hasDesignerScripts();
}

function designedVariables(): string[] {
  return stage.aCompsInfo?.SYNC?.Variables ?? [];
}
