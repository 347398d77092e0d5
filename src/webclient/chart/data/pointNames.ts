/** What the points of a chart are called, and what they are known by. */
import { page } from '../../../page';
import { plainText } from '../../common/markup';
import '../../common/texts/table';
import { RANGE_LEVEL } from '../../table/grid/row';
import type { cJovrelTable } from '../../table/model/table';
import type { ChartedRow } from './chartedRows';
import type { ChartSetting } from './chartSetting';

/** By row, what the column at that place in the grid says of it. */
export function pointNames(
  rows: readonly ChartedRow[],
  column: number,
  isFirst: boolean,
  setting: ChartSetting,
): string[] {
  const { table, detailLevel } = setting;
  const texts = rows.map(({ at, line }) => {
    if (line.nLevel === RANGE_LEVEL && !isFirst) return '';
    return plainText(table.Table._get_Textmatrix(at, column).replaceAll('&nbsp;', '')).trim();
  });
  if (isFirst) {
    const total = table.bShowTotal ? rows.findIndex(({ isTotal }) => isTotal) : -1;
    const others = detailLevel <= 1 ? rows.findIndex(({ line }) => line.bOthers) : -1;
    if (total >= 0) texts[total] ||= table.sTotalTitle || page.ML[106];
    if (others >= 0) texts[others] ||= page.ML[848];
  }
  return texts.map((text) => text || ' ');
}

/** The members' keys. A row without one is known by its place. */
export function pointKeys(rows: readonly ChartedRow[], column: number, table: cJovrelTable): string[] {
  const standIn = table.bIndRows ? 'KeyDimDefault' : 'KeyEmpty';
  return rows.map(({ at }) => String(table.Table._get_KeyValue(at, column, standIn + at)));
}

/** All members that a row stands for, with their dimensions. */
export function rowKeys(rows: readonly ChartedRow[], { bIndRows }: cJovrelTable): string[] {
  const standIn = bIndRows ? 'KeyRowDefault' : 'KeyEmpty';
  return rows.map(({ at, line }) => line.sDimData || standIn + at);
}
