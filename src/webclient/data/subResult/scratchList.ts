/**
 * Room for a list that is needed during one question only. Dozens of components ask in a row, and making lists as long
 * as the page's rows anew each time would cost more than the work on them.
 */
export class ScratchList {
  private room = new Uint32Array(0);

  /** The list, with whatever it held before. */
  ofLength(length: number): Uint32Array {
    if (this.room.length < length) this.room = new Uint32Array(length);
    return this.room.subarray(0, length);
  }
}
