import { canStart, findProgram, installOne, isProgram, mayInstall } from './programs.mjs';
import { stop } from './stop.mjs';

/** Nobody waits for minutes for what can be done without. */
const SHORT_WAITS = ['-o', 'Acquire::Retries=0', '-o', 'Acquire::http::Timeout=5'];

/**
 * The second browser of the journeys: the setting FIREFOX, else one found on the PATH.
 * @returns {string | undefined}
 */
export function findFirefox() {
  const found = process.env.FIREFOX || findProgram(['firefox-esr', 'firefox']);
  return found && canStart(found) ? found : undefined;
}

/**
 * Finds Firefox, or installs it where this machine and user may. Elsewhere the tests go on without it.
 * @returns {string | undefined} what to tell the person then
 */
export function ensureFirefox() {
  const setting = process.env.FIREFOX;
  if (setting && !isProgram(setting)) stop(`FIREFOX names ${setting}, which is no program. Set it to your Firefox.`);
  if (!findFirefox() && mayInstall()) {
    console.log('Installing Firefox for the tests ...');
    installOne(['firefox-esr'], SHORT_WAITS);
  }
  if (findFirefox()) return undefined;
  return 'NOT tested in Firefox, as there is none on this machine: install it (Debian: apt-get install firefox-esr) or set FIREFOX to its path.';
}
