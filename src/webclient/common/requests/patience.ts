/** How long an answer is waited for: as long as something of it may still come. */

/** A server may calculate for minutes. Only when nothing at all has come for this long, nothing will. */
export const LONGEST_SILENCE = 300_000;
/** After this, who only waits for figures doesn't hold up what people choose next. */
export const LONG_SILENCE = 5_000;

export class Patience {
  /** Nothing has come for some seconds. */
  isStrained = false;
  private readonly controller = new AbortController();
  private timers: number[] = [];

  /** `strained`: called when nothing has come for some seconds. */
  constructor(private readonly strained: () => void = () => {}) {
    this.renew();
  }

  /** Ends the waiting. */
  get signal(): AbortSignal {
    return this.controller.signal;
  }

  /** Something has come. */
  renew(): void {
    this.becomeCalm();
    this.timers.push(
      window.setTimeout(() => {
        this.isStrained = true;
        this.strained();
      }, LONG_SILENCE),
    );
  }

  /** All of the answer has come, and may take its time to show. */
  becomeCalm(): void {
    this.end();
    this.isStrained = false;
    this.timers = [window.setTimeout(() => this.giveUp(), LONGEST_SILENCE)];
  }

  end(): void {
    for (const timer of this.timers) clearTimeout(timer);
  }

  /** Nobody wants the answer any more, or none will come. */
  giveUp(): void {
    this.end();
    this.controller.abort();
  }
}
