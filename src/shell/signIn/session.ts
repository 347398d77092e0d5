import type { SavedSignIn } from './savedSignIn';

/** The sign-in of this run of the app. */
export const session: {
  /** The one that the device keeps; there is none while nobody is signed in. */
  saved?: SavedSignIn;
  /** Ends with the start that it belongs to: whatever still arrives for that one is nobody's business. */
  start: AbortController;
} = { start: new AbortController() };

/** A start takes the place of the one before. */
export function beginStart(): AbortSignal {
  session.start.abort();
  session.start = new AbortController();
  return session.start.signal;
}
