import { spawnSync } from 'node:child_process';
import { accessSync, constants, existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { stop } from './stop.mjs';

/** Best first: the one without windows needs half the processor time. */
const NAMES = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome'];
const FONTS = 'fonts-crosextra-carlito';

/**
 * The browser that tests run in: the setting CHROMIUM, else one found on the PATH.
 * @returns {string | undefined}
 */
export function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  const folders = (process.env.PATH ?? '').split(delimiter).filter(Boolean);
  return NAMES.flatMap((name) => folders.map((folder) => join(folder, name))).find(isProgram);
}

/** Finds the browser and the tables' font, or installs both where this machine and user may. */
export function ensureChromium() {
  const setting = process.env.CHROMIUM;
  if (setting && !isProgram(setting)) stop(`CHROMIUM names ${setting}, which is no program. Set it to your browser.`);
  if (findChromium() && hasTableFont()) return;
  if (process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    console.log('Installing a browser for the tests, and the font of the tables ...');
    const aptGet = (/** @type {string[]} */ ...args) =>
      spawnSync('apt-get', args, {
        stdio: ['ignore', 'ignore', 'inherit'],
        env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
      });
    aptGet('update');
    const install = (/** @type {string[]} */ ...packages) =>
      aptGet('install', '-y', '--no-install-recommends', ...packages).status === 0;
    install(FONTS);
    if (!findChromium()) install('chromium-headless-shell') || install('chromium');
  }
  if (!findChromium())
    stop('The tests need Chromium: install it (Debian: apt-get install chromium) or set CHROMIUM to its path.');
  if (!hasTableFont())
    console.warn('The font Carlito is missing (Debian: fonts-crosextra-carlito): tests that measure texts may fail.');
}

/** @param {string} path */
function isProgram(path) {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

/** Tables are set in Calibri; Carlito has its measures. Where fonts can't be listed, nothing is claimed. */
function hasTableFont() {
  const { error, stdout } = spawnSync('fc-list', [':family=Carlito'], { encoding: 'utf8' });
  return process.platform !== 'linux' || error !== undefined || stdout.trim() !== '';
}
