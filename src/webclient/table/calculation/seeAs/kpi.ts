import { numberMarkup } from '../../../common/masks/numberMarkup';
import type { KpiPart } from '../../../data/resultSet/cell';
import * as codes from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { cellsOf, show } from './columnCells';
import { IMAGE_HEIGHT, imageMarkup } from './images';

const PARTS: Partial<Record<number, string>> = {
  [codes.NFM_KPI_Value]: 'Value',
  [codes.NFM_KPI_Goal]: 'Goal',
  [codes.NFM_KPI_Status]: 'Status',
  [codes.NFM_KPI_Trend]: 'Trend',
  [codes.NFM_KPI_Weight]: 'Weight',
};

export const kpi = {
  /**
   * Shows one part of what a value says as a key performance indicator: a number, or an image for status and trend.
   * While there are only subtotals to show, one level is left out.
   */
  _SeeAsKPI(
    this: cJovrelTable,
    column: cJovrelTableColumn,
    leftOutLevel = 0,
    _onlyTotals = false,
    onlySubtotals = false,
  ): void {
    const name = PARTS[column.nMask] ?? '';
    const isImage = column.nMask === codes.NFM_KPI_Status || column.nMask === codes.NFM_KPI_Trend;
    const write = isImage ? (part: number) => kpiImage(this, name, part) : numberMarkup(column.sFormat);
    for (const { row, cell } of cellsOf(this, column)) {
      if (onlySubtotals && row.nLevel === leftOutLevel) continue;
      const part = partOf(cell.aKPI, name);
      show(cell, part, part === null ? '' : write(part));
      if (isImage) cell.Alignment = 1;
    }
  },
};

/** Cells that the server fills may have the parts as a record. */
function partOf(kpi: readonly KpiPart[] | Readonly<Record<string, number>> | null, name: string): number | null {
  const part = Array.isArray(kpi) ? kpi.find(([itsName]) => itsName === name)?.[1] : Reflect.get(kpi ?? {}, name);
  return part ?? null;
}

/** Good, medium or bad. Several values together have the sum of what each has. */
function kpiImage({ JovrelImages }: cJovrelTable, name: string, part: number): string {
  const file = `KPI${name}${['_1', '0', '1'][Math.sign(part) + 1]}.gif`;
  return imageMarkup({ source: JovrelImages + file, title: String(part), height: IMAGE_HEIGHT });
}
