import { findProgram, installOne, isProgram, mayInstall } from './programs.mjs';
import { stop } from './stop.mjs';

/**
 * The second browser of the journeys: the setting FIREFOX, else one found on the PATH.
 * @returns {string | undefined}
 */
export function findFirefox() {
  return process.env.FIREFOX || findProgram(['firefox-esr', 'firefox']);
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
    installOne('firefox-esr'); // Ubuntu's "firefox" only leads to its store, which containers lack
  }
  if (findFirefox()) return undefined;
  return 'NOT tested in Firefox, as there is none on this machine: install it (Debian: apt-get install firefox-esr) or set FIREFOX to its path.';
}
