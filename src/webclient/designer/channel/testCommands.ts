/** For tests: what the designer tells the server stays here, as though that were still busy with something else. */
import { type CommandCall, enqueue, waitingCommands } from './queue';

enqueue({ run() {}, isInBackground: true });

/** Gives the commands that were given since, the last one at the end. */
export function watchCommands(): () => CommandCall[] {
  const before = waitingCommands().length;
  return () => waitingCommands().slice(before);
}
