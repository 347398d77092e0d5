/** What follows a dialog: the function to call with the answer and this very list, and what it needs besides. */
export type Continuation = readonly [next: (answer: never, continuation: never) => void, ...values: unknown[]];
type Next = (answer: string | null, continuation: Continuation) => void;

/** Some dialogs also tell when there is no answer: then it is null. */
export function goOn(continuation: Continuation, answer: string | null): void {
  (continuation[0] as Next)(answer, continuation);
}
