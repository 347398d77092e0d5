/** Of several things that are opened one after the other, only the last one counts. */
import { space } from '../../foundation/space';
import { Latest } from '../../latest';
import { session } from '../../signIn/session';

const openings = new Latest();

/** Says whether a menu is still to show: not over something that was opened since, nor after the user has left. */
export function beginMenu(): () => boolean {
  return untilLeft(openings.watch());
}

/** Says, as long as it takes to open something, whether it is still what the user wants: not something else since, nor to leave. */
export function beginWanted(): () => boolean {
  space.isFull = false;
  return untilLeft(openings.begin());
}

function untilLeft(isLatest: () => boolean): () => boolean {
  const { signal } = session.start;
  return () => isLatest() && !signal.aborted;
}
