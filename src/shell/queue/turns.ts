/** What opens, lists or leaves dashboards takes turns, so that none of them meets the half-done work of another. */
import { shareValues } from '../../page';

const NEXT_TRY_MS = 500;

const turn = { XWqueueOnMutEx: false };
shareValues(turn, 'XWqueueOnMutEx');

/** Waits for the turn of the caller, who must end it on every way out. */
export async function takeTurn(mayStart: () => boolean = () => true): Promise<void> {
  while (turn.XWqueueOnMutEx || !mayStart()) await new Promise((resolve) => setTimeout(resolve, NEXT_TRY_MS));
  turn.XWqueueOnMutEx = true;
}

export function endTurn(): void {
  turn.XWqueueOnMutEx = false;
}

/** Waits like `takeTurn`, but leaves the turn to the next. */
export async function letOthersGoFirst(mayStart: () => boolean): Promise<void> {
  await takeTurn(mayStart);
  endTurn();
}
