/** The values of a chart's points, with the texts and masks that they have in the table. */
import { plainText } from '../../common/markup';
import { formatNumber } from '../../common/masks/formatNumber';
import type { cBIFLXCell } from '../../table/grid/cell';
import * as codes from '../../table/model/codes';
import type { cJovrelTableColumn } from '../../table/model/column';
import type { ChartedRow } from './chartedRows';
import type { ChartSetting } from './chartSetting';
import { pointMasks, seenAs, shareFactor } from './pointMasks';

export interface PointValue {
  readonly value: string; // a plain number, or nothing
  readonly shown: string;
  readonly mask: string;
}

/** Their cells show a small chart, so the text is made from the value. */
const CHARTS: readonly number[] = [codes.NFM_Gauge, codes.NFM_GraphTrend, codes.NFM_Bullet];
/** They show the value as it is stored. */
const PLAIN: readonly number[] = [codes.NFM_None, ...CHARTS, codes.NFM_Icon, codes.NFM_Ulvren_Comms];
/** In chronological tables every row has its share, the topmost too. */
const SHARES_OF_ROWS: readonly number[] = [codes.NFM_Porcentage, codes.NFM_PorcentageSup, codes.NFM_Row_Porcentage];
/** What they are seen as is worked out anew for charts. */
const CHARTED: readonly number[] = [codes.NFM_Comparative, codes.NFM_AcumulatedPorc, codes.NFM_AcumulatedPorcSup];
const OVER_PERIODS = codes.PERIOD_MASKS.filter((mask) => mask !== codes.NFM_GraphTrend);

export function pointValues(
  rows: readonly ChartedRow[],
  column: cJovrelTableColumn,
  setting: ChartSetting,
): PointValue[] {
  const { table, isHierarchy } = setting;
  const readValue = valueReader(column, setting);
  const masks = pointMasks(rows, column, table);
  const factor = shareFactor(table);
  return rows.map((row, at) => {
    const cell = row.line.Col[column.nColumn];
    const mask = masks[at] ?? '';
    if (!cell) return { value: '', shown: '', mask };
    const text = CHARTS.includes(column.nMask)
      ? formatNumber(cell.MaskValue || cell.KeyValue, mask)
      : plainText(cell.Text).trim();
    const hasData = table._HaveDataCell(table.Table, column, row.at);
    return {
      value: hasData ? plainNumber(readValue(row, cell), factor) : '',
      shown: isHierarchy && row.isSubtotal ? `subtotal_${row.line.nLevel}*${text}` : text,
      mask,
    };
  });
}

function plainNumber(value: number | string | null, factor: number): string {
  const number = typeof value === 'string' ? Number.parseFloat(value) : (value ?? Number.NaN);
  return Number.isFinite(number) ? String(number * factor) : '';
}

/** Gives the stored value of a cell, or what it is seen as. */
function valueReader(
  column: cJovrelTableColumn,
  { table, detailLevel, showsSubtotals }: ChartSetting,
): (row: ChartedRow, cell: cBIFLXCell) => number | string | null {
  const { nTotalType } = column;
  const nMask = seenAs(column, table);
  if (CHARTED.includes(nMask)) return (_, { MaskValueToChart }) => MaskValueToChart;
  const isChronological = Boolean(table.bIndRows);
  const isShareOfRow = table.TCSeeAs !== 0 || (isChronological && SHARES_OF_ROWS.includes(nMask));
  if (nMask === codes.NFM_Alarm || isShareOfRow) return (_, { MaskValue }) => MaskValue;
  if (PLAIN.includes(nMask)) {
    const isByServer = table.Table.cells.some(({ bSubtotalDown }) => bSubtotalDown);
    return ({ isTotal, isSubtotal }, { KeyValue, MaskValue, bMaskValue }) => {
      // In chronological tables all rows may be topmost, and nothing was worked out for them.
      const hasOwnTotal = isTotal && nTotalType !== codes.NFA_Sum && (!isChronological || MaskValue !== 0);
      const isWorkedOut = (isTotal || isSubtotal) && nMask === codes.NFM_None && bMaskValue;
      return !isByServer && (hasOwnTotal || isWorkedOut) ? MaskValue : KeyValue;
    };
  }
  return ({ line, isTotal }, cell) => {
    const isAboveDetails = line.nLevel < detailLevel && !line.bOthers;
    const isSum = isTotal || isAboveDetails || (line.bOthers && OVER_PERIODS.includes(nMask));
    if (isSum && isChronological) return cell.KeyValue;
    // Subtotals may be filled without being seen as anything.
    const isUnseen = !cell.MaskValue && isAboveDetails && showsSubtotals && !showsZero(cell);
    return isUnseen ? cell.KeyValue : cell.MaskValue;
  };
}

function showsZero({ Text }: cBIFLXCell): boolean {
  return Number.parseInt(plainText(Text).replace(/\D/g, ''), 10) === 0;
}
