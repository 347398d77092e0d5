import { session } from '../../signIn/session';

let last = 0;

/** Says, as long as it takes to open something, whether it is still what the user wants: not something else since, nor to leave. */
export function beginWanted(): () => boolean {
  const { signal } = session.start;
  last += 1;
  const own = last;
  return () => own === last && !signal.aborted;
}
