import type { ColumnInfo } from '../../data/dataPage/componentColumns';
import type { oJovrelData } from '../../data/resultSet/cell';
import type { JovrelResult } from '../../data/resultSet/result';
import type { cCellFill } from '../declaration/cell';
import type { cCellCol } from '../declaration/elementOptions';

/** A value on its way into the page. */
export interface Painting {
  cell: cCellFill;
  /** The cell's place among `aCells`. */
  place: number;
  elementId: string;
  /** None when the page declares no options for the element. */
  options: cCellCol | undefined;
  /** One row with the value; maps and rich texts get a row for each combination of members. */
  data: { result: JovrelResult; columns: readonly ColumnInfo[] };
  /** None when no row passes the cell's filter. */
  value: oJovrelData | undefined;
  /** The number in it; none when the data don't hold it. */
  number: number | undefined;
  /** How the value is shown where the cell gives no mask of its own. */
  format: string;
  indicatorName: string;
  /** The period in words. */
  periodText: string;
}

/** False: the value can't be shown yet. */
export type Painter = (painting: Painting) => unknown;
