import type { Key } from '../../data/catalogue/cubes';
import type { ColumnInfo } from '../../data/dataPage/componentColumns';
import { dataFrame } from '../../data/dataPage/dataFrame';
import type { JovrelResult } from '../../data/resultSet/result';
import type { cCellFill } from '../declaration/cell';

/** What the data frame of a cell holds for it. */
export type CellData = [
  /** One row with the value; maps and rich texts get a row for each combination of members. */
  result: JovrelResult,
  columns: ColumnInfo[],
  /** The indicators of the frame. */
  indicatorNames: string[],
  indicatorKeys: Key[],
];

/** Reads the cell's own value out of the data that it shares with others. False when its frame is not there. */
export function getResulset_fromCell(cell: cCellFill): CellData | false {
  const frame = dataFrame(cell.compID);
  if (!frame) return false;
  const combination = cell.bMustCalcSubs ? cell._getLevelsF() : '';
  const hasRows = /^(?:MAP|ENL)/.test(cell._getHTMLCellId());
  const dimensions = hasRows ? cell.sDims.split(',').filter((key) => key !== '0') : [];
  const dates = cell.bMayPeriods ? { [`Ind_${cell.nIndicator}`]: [cell.InitialDate] } : {};
  const found = frame.getColsInfoGJD(
    dimensions.join(),
    `,${cell.nIndicator},`,
    [{}, {}, dates],
    cell.nCube,
    combination,
  );
  const [, , , dimensionColumns, , columns, valueColumns, fullNames, , valueDates] = found;
  const result = frame.getsubData(
    frame.oResult,
    dimensionColumns.join(),
    valueColumns.join(),
    cell.sFilter,
    fullNames,
    valueDates,
    combination,
  );
  if (cell.is_divisor) applyResDivisor(result, Number(cell.Divisor));
  return [result, columns, frame.aIndNames ?? [], frame.aIndKeys ?? []];
}

/** Divides the values and the targets of their alarms. */
export function applyResDivisor(result: JovrelResult, divisor: number): JovrelResult {
  if (divisor <= 1) return result;
  for (const cell of result.Rows.flatMap((row) => (row?.bData ? row.Data : []))) {
    if (cell.Type !== 0) continue;
    cell.Value /= divisor;
    for (const alarm of cell.aAlarms ?? []) if (alarm[1] !== null) alarm[1] /= divisor;
  }
  return result;
}
