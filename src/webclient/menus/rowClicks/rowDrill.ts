/** Drills into clicked rows: the menu of the row offers the dimensions that are left, and the table shows one of them. */
import { page } from '../../../page';
import type { Key } from '../../data/catalogue/cubes';
import type { cBIFLXRow } from '../../table/grid/row';
import { NFT_Dimension } from '../../table/model/codes';
import type { ColumnId } from '../../table/model/ids';
import { keysIn } from '../../table/model/keyList';
import type { cJovrelTable } from '../../table/model/table';
import { columnsOf, detailLevel } from '../../table/model/table/columns';
import { drillIntoDefinedRow } from './definedRows';
import type { RowLevels } from './levelMenu';
import { TDRow } from './rowMenu';

export interface RowClick {
  event: Event | null;
  table: cJovrelTable;
  tableId: string;
  rows: readonly cBIFLXRow[];
  columnId?: ColumnId | undefined;
}

/** A row as far as it was clicked: up to the member under the pointer. */
interface RowPath {
  used: number[];
  /** The members in the form in which the server knows them, and as the cells have them. */
  keys: string[];
  values: Key[];
}

export function drillIntoRows(click: RowClick): void {
  const { event, table, tableId, rows, columnId } = click;
  if (table.bIndRows) {
    drillIntoDefinedRow(click);
    return;
  }
  const paths = rows
    .filter(({ sMD }) => sMD)
    .map((row) => pathOf(table, row, rows.length === 1 ? columnId : undefined));
  const depth = paths.at(-1)?.keys.length;
  if (depth === undefined) return;
  const used = [...new Set(paths.flatMap((path) => path.used))];
  const rowText = [depth, paths.map(({ keys }) => keys.join('_XWSep_')).join('_XWDim_')].join('_XWSep_');
  const members = paths.flatMap(({ values }) => values).join(' ');
  // A table that drills in a fixed order goes on with the next dimension at once.
  const next = table.sDrilldownOrder.split('-').find((key) => key && !used.includes(Number(key)));
  const levels: RowLevels = next ? [[next], used] : offeredLevels(table, tableId, used, depth);
  TDRow(event, table.nCubeKey, levels, tableId, rowText, members, Number(!!next));
}

function pathOf(table: cJovrelTable, { sMD, Col }: cBIFLXRow, clicked?: ColumnId): RowPath {
  const path: RowPath = { used: [], keys: [], values: [] };
  const [, ...members] = sMD.split('_XWSep_');
  for (const { nType, nKey, nColumn, nId } of columnsOf(table)) {
    if (nType !== NFT_Dimension) continue;
    path.used.push(nKey);
    const member = members[path.keys.length];
    if (!member) break;
    path.keys.push(member);
    path.values.push(Col[nColumn]?.KeyValue ?? '');
    if (String(nId) === String(clicked)) break;
  }
  return path;
}

function offeredLevels(table: cJovrelTable, tableId: string, used: readonly number[], depth: number): RowLevels {
  if (table.bEAS) return levelsOfAnalysis(table, tableId, depth) ?? [[], used];
  return [keysIn(table.sMenuKeys).filter((key) => !used.includes(Number(key))), used];
}

/** The page of an analysis has a list for each depth, another one for rows that could be opened further. */
function levelsOfAnalysis(table: cJovrelTable, tableId: string, depth: number): RowLevels | undefined {
  const isDetail = detailLevel(table) === depth;
  const prefix = tableId === 'TDN0' ? '' : tableId;
  return Reflect.get(page, `${prefix}${isDetail ? 'LMK' : 'LPMK'}${depth}`) as RowLevels | undefined;
}
