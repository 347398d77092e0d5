import { spawnSync } from 'node:child_process';
import { findProgram, installOne, isProgram, mayInstall } from './programs.mjs';
import { stop } from './stop.mjs';

/** Best first: the one without windows needs half the processor time. */
const NAMES = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome'];

/**
 * The browser that tests run in: the setting CHROMIUM, else one found on the PATH.
 * @returns {string | undefined}
 */
export function findChromium() {
  return process.env.CHROMIUM || findProgram(NAMES);
}

/** Finds the browser and the tables' font, or installs both where this machine and user may. */
export function ensureChromium() {
  const setting = process.env.CHROMIUM;
  if (setting && !isProgram(setting)) stop(`CHROMIUM names ${setting}, which is no program. Set it to your browser.`);
  if (findChromium() && hasTableFont()) return;
  if (mayInstall()) {
    console.log('Installing a browser for the tests, and the font of the tables ...');
    installOne(['fonts-crosextra-carlito']);
    if (!findChromium()) installOne(['chromium-headless-shell', 'chromium']);
  }
  if (!findChromium())
    stop('The tests need Chromium: install it (Debian: apt-get install chromium) or set CHROMIUM to its path.');
  if (!hasTableFont())
    console.warn('The font Carlito is missing (Debian: fonts-crosextra-carlito): tests that measure texts may fail.');
}

/** Tables are set in Calibri; Carlito has its measures. Where fonts can't be listed, nothing is claimed. */
function hasTableFont() {
  const { error, stdout } = spawnSync('fc-list', [':family=Carlito'], { encoding: 'utf8' });
  return process.platform !== 'linux' || error !== undefined || stdout.trim() !== '';
}
