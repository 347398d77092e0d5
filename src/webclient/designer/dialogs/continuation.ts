/** What follows a dialog: the function to call with the answer and this very list, and what it needs besides. */
export type Continuation = readonly [next: (answer: string, continuation: Continuation) => void, ...values: unknown[]];

export function goOn(continuation: Continuation, answer: string): void {
  continuation[0](answer, continuation);
}
