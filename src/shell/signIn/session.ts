import { shareValues } from '../../page';
import { space } from '../foundation/space';
import type { SavedSignIn } from './savedSignIn';

/** The sign-in of this run of the app. */
export const session: {
  /** The one that the device keeps; there is none while nobody is signed in. */
  saved?: SavedSignIn;
  /** Whether the user is signed in as the one who is kept, not as the login page says. */
  autoLogin: boolean;
  /** Ends with the start that it belongs to: whatever still arrives for that one is nobody's business. */
  start: AbortController;
} = { autoLogin: false, start: new AbortController() };
shareValues(session, 'autoLogin');

/** A start takes the place of the one before. */
export function beginStart(): AbortSignal {
  session.start.abort();
  session.start = new AbortController();
  space.isFull = false;
  return session.start.signal;
}
