/** How high the rows of a long table are, in pixels. Those that were never displayed count as the first ones. */
export class RowHeights {
  private readonly heights: Float64Array;

  constructor(
    private readonly count: number,
    private readonly usual: number,
  ) {
    this.heights = new Float64Array(count).fill(usual);
  }

  at(place: number): number {
    return this.heights[place] ?? 0;
  }

  /** Of the rows from this one up to `end`, without it. */
  sum(from: number, end = this.count): number {
    let sum = 0;
    for (let place = from; place < end; place++) sum += this.at(place);
    return sum;
  }

  /** The row that many pixels below the top of the first; the last where the table ends before. */
  placeAt(distance: number): number {
    let left = distance;
    const place = this.heights.findIndex((height) => {
      left -= height;
      return left >= 0 ? false : height > 0;
    });
    return place < 0 ? this.count - 1 : place;
  }

  learn(place: number, height: number): void {
    this.heights[place] = height;
  }

  /** Rows that somebody hides have no height. What was hidden and isn't any more has the usual one again. */
  hide(hidden: ReadonlySet<number>): void {
    for (let place = 0; place < this.count; place++) {
      if (hidden.has(place)) this.heights[place] = 0;
      else this.heights[place] ||= this.usual;
    }
  }
}
