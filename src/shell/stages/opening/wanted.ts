import { space } from '../../foundation/space';
import { session } from '../../signIn/session';

let last = 0;

/** Says whether a menu is still to show: not over something that was opened since, nor after the user has left. */
export function beginMenu(): () => boolean {
  const { signal } = session.start;
  const seen = last;
  return () => seen === last && !signal.aborted;
}

/** Says, as long as it takes to open something, whether it is still what the user wants: not something else since, nor to leave. */
export function beginWanted(): () => boolean {
  const { signal } = session.start;
  last += 1;
  space.isFull = false;
  const own = last;
  return () => own === last && !signal.aborted;
}
