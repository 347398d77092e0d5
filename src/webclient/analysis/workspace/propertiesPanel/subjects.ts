/** Whose properties the panel shows: those of the table, of one of its columns, or of the chart. Each has a server page. */
import { page } from '../../../../page';
import { getMultLanFrase } from '../../../common/values/translatedNames';
import '../../../common/texts/table';
import * as codes from '../../../table/model/codes';
import type { ColumnId } from '../../../table/model/ids';
import { analysisTable } from '../../../table/model/tablesOfPage';
import '../../page/sharedValues';

/** Their windows; that of a column has its id behind the table's: "155_4". */
export const TABLE = '155';
export const CHART = '170';

/** What `nFromOpened` says of them. */
const FROM_TABLE = -1;
const FROM_CHART = -2;

export interface Subject {
  kind: string;
  column?: { type: number; id: ColumnId };
}

/** The head of the tick boxes, column -1, stands for the table. */
export function subjectFor(kind: string, type: number | string, id: ColumnId): Subject {
  const isColumn = kind !== CHART && id !== '' && Number(id) !== FROM_TABLE;
  return { kind: kind || TABLE, ...(isColumn && { column: { type: Number(type), id } }) };
}

export function windowIdOf({ kind, column }: Subject): string {
  return column ? `${kind}_${column.id}` : kind;
}

export function originOf({ kind, column }: Subject): ColumnId {
  if (kind === CHART) return FROM_CHART;
  return column?.id ?? FROM_TABLE;
}

const COLUMN_PAGES: Readonly<Partial<Record<number, string>>> = {
  [codes.NFT_Indicator]: 'edittdcolwiz.php',
  [codes.NFT_Indicator_Column]: 'edittdcolwiz.php',
  [codes.NFT_Dimension]: 'edittdcolDwiz.php',
  [codes.NFT_Calculated]: 'edittdcolCwiz.php',
};

export function addressOf({ kind, column }: Subject): string {
  const cube = `?eas=1&Cube=${page.nCube}`;
  if (kind === CHART) return `editchartwiz.php${cube}`;
  if (!column) return `edittdwiz.php${cube}`;
  const address = (COLUMN_PAGES[column.type] ?? 'edittdwiz.php') + cube;
  const place = `&nCol=${encodeURIComponent(column.id)}`;
  const table = analysisTable();
  if (column.type !== codes.NFT_Indicator || !table) return address + place;
  const levels = table._getInfoWindow('getLevels').join();
  return `${address}&nInd=${table.aColumns[column.id]?.nKey ?? ''}${place}&lvls=${levels}`;
}

export function titleOf({ kind, column }: Subject): string {
  const { ML } = page;
  if (kind === CHART) return ML.Chart;
  const known = column && COLUMN_PAGES[column.type] ? analysisTable()?.aColumns[column.id] : undefined;
  return known ? `${ML[276]} - ${getMultLanFrase(known.sName)}` : ML.Dynamic_Table;
}
