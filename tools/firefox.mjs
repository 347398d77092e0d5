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
  if (findFirefox()) return undefined;
  if (!mayInstall())
    return 'NOT tested in Firefox, as there is none on this machine: install it or set FIREFOX to its path.';
  console.log('Installing Firefox for the tests ...');
  if (!installOne('firefox-esr', 'firefox'))
    stop('Firefox could not be installed. Check the network, then run "apt-get install firefox-esr" to see why.');
  return undefined;
}
