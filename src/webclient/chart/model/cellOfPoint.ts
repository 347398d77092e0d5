import type { DrawnPoint } from '../../../surroundings/drawing/surface';
import type { oChart } from './chart';

/** The table cell that a drawn point shows. There is none for totals, nor for data that came without a table. */
export function cellOfPoint(
  { type, Series }: oChart,
  { series, index, x }: DrawnPoint,
): { row: number; column: number } | undefined {
  const isPart = type === 'pie' || type === 'waterfall'; // each is an entry of its own
  const cells = Series.oData[isPart ? index : series.index]?.dataRC;
  const isSingle = isPart || type === 'scatter' || type === 'bubble';
  const [row, column] = cells?.[isSingle ? 0 : x]?.split(',').map(Number) ?? [];
  return row && column !== undefined ? { row, column } : undefined;
}
