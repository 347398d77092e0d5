/** What opens, lists or leaves dashboards takes turns, so that none of them meets the half-done work of another. */

const NEXT_TRY_MS = 500;

let XWqueueOnMutEx = false;

/** Waits for the turn of the caller, who must end it on every way out. */
export async function takeTurn(mayStart: () => boolean = () => true): Promise<void> {
  while (XWqueueOnMutEx || !mayStart()) await new Promise((resolve) => setTimeout(resolve, NEXT_TRY_MS));
  XWqueueOnMutEx = true;
}

export function endTurn(): void {
  XWqueueOnMutEx = false;
}
