import type { Paint } from '../paint';
import type { Paints } from '../painting/paints';
import type { Point, Series } from '../series';

/** How series of one kind are drawn. */
export interface Kind {
  /** Series of one family stack together. */
  readonly family: 'areas' | 'bars' | 'dots' | 'lines' | 'shares';
  /** The shapes reach to 0, or to the point that they stand on. */
  readonly standsOnZero?: boolean;
  readonly canStack?: boolean;
  /** Every point has a name, and stands in the legend. Such charts have no axes. */
  readonly hasNamedPoints?: boolean;
  /** Says from where to where the points reach, when that isn't from 0 to their value. */
  pile?(series: Series): void;
  /** Of a point that has none of its own; otherwise it has that of its series. */
  colorOf?(point: Point): Paint | undefined;
  /** Finds the spot and the outline of every point. */
  arrange(series: Series): void;
  paint(series: Series, paints: Paints): string;
}
