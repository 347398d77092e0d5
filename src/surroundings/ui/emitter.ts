/** The events of a control, each with the kind of function that listens to it. */
export type Listeners<Events> = { [Name in keyof Events]: (...values: never[]) => unknown };

/** What a control tells others. */
export class Emitter<Events extends Listeners<Events>> {
  private readonly listeners = new Map<keyof Events, Set<Events[keyof Events]>>();

  /** Gives back what ends the listening. */
  on<Name extends keyof Events>(event: Name, listener: Events[Name]): () => void {
    const listeners = this.listeners.get(event) ?? new Set();
    this.listeners.set(event, listeners.add(listener));
    return () => listeners.delete(listener);
  }

  /** Whether nobody objected; a listener objects by answering `false`. */
  protected emit<Name extends keyof Events>(event: Name, ...values: Parameters<Events[Name]>): boolean {
    const answers = Array.from(this.listeners.get(event) ?? [], (listener) => listener(...values));
    return !answers.includes(false);
  }
}
