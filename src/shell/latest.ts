/** Things that take the place of one another: only the latest counts. */
export class Latest {
  private count = 0;

  /** Another one begins. Says whether it still is the latest. */
  begin(): () => boolean {
    this.count += 1;
    return this.watch();
  }

  /** Says whether no other one has begun since. */
  watch(): () => boolean {
    const { count } = this;
    return () => count === this.count;
  }
}
