/*
 * Brings node_modules in line with package-lock.json, once the Node version is found new enough.
 * It needs only Node's own modules and stop.mjs, so it can run before any package is there.
 */
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { stop } from './stop.mjs';

/**
 * Two steps up from this file, whatever folder the command was started in.
 */
export const root = dirname(dirname(fileURLToPath(import.meta.url)));
const OLDEST_NODE = { major: 20, minor: 19 };

/** Installs the locked packages when they are missing or the lock file has changed since. */
export function ensurePackages() {
  const [major = 0, minor = 0] = process.versions.node.split('.').map(Number);
  // 20.18 stops here; 20.19 and 22.0 pass.
  if (major < OLDEST_NODE.major || (major === OLDEST_NODE.major && minor < OLDEST_NODE.minor))
    stop(
      `Node ${OLDEST_NODE.major}.${OLDEST_NODE.minor} or later is needed; this is ${process.version}. Get it from https://nodejs.org.`,
    );
  // Lying inside node_modules, the mark goes when that folder is deleted, and the next run
  // installs again.
  const mark = join(root, 'node_modules', '.installed-lock');
  const lock = createHash('sha256')
    .update(readFileSync(join(root, 'package-lock.json')))
    .digest('hex');
  if (existsSync(mark) && readFileSync(mark, 'utf8') === lock) return;
  console.log('Installing packages ...');
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--prefer-offline', '--loglevel=error'], {
    cwd: root,
    stdio: ['ignore', 'ignore', 'inherit'],
    shell: process.platform === 'win32',
  });
  if (status !== 0) stop('The packages could not be installed. Check the network, then run "npm ci" to see why.');
  // Reached only after a successful install, as stop ends the program.
  writeFileSync(mark, lock);
}
