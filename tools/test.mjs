// npm test: sets up what is missing, then everything that must hold before a change lands.
import { spawnSync } from 'node:child_process';
import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { ensureChromium } from './chromium.mjs';
import { ensureFirefox } from './firefox.mjs';
import { ensurePackages, root } from './setup.mjs';

// The steps' programs and configurations are named by paths relative to the root.
process.chdir(root);
ensurePackages();
ensureChromium();
/**
 * Kept until the end, where the output of the steps can't bury it.
 */
const withoutFirefox = ensureFirefox();

const report = join(root, 'dist', 'tests.json');
mkdirSync('dist', { recursive: true });
// Without this, a test run that dies early would be counted by the report of the run before.
rmSync(report, { force: true });

/** @type {[name: string, command: string[]][]} */
const steps = [
  ['Build', ['node', 'tools/build.mjs']],
  ['Types of the client', ['node_modules/.bin/tsc', '-p', '.']],
  ['Types of the service worker', ['node_modules/.bin/tsc', '-p', 'tsconfig.worker.json']],
  ['Types of sample server and tools', ['node_modules/.bin/tsc', '-p', 'tsconfig.node.json']],
  ['Format and lint', ['node_modules/.bin/biome', 'check', '.']],
  ['Tests', ['node_modules/.bin/vitest', 'run', '--reporter=default', '--reporter=json', `--outputFile=${report}`]],
];
/**
 * Steps run one after another, and a failed one doesn't keep the later ones from running. A
 * program that can't start or is killed has the status null, which counts as failed.
 */
const summary = steps.map(([name, [program = '', ...args]]) => {
  console.log(`\n== ${name}`);
  const started = Date.now();
  const { status } = spawnSync(program, args, { stdio: ['ignore', 'inherit', 'inherit'] });
  return { name, ok: status === 0, seconds: ((Date.now() - started) / 1000).toFixed(1) };
});

console.log('\n== Summary');
for (const { name, ok, seconds } of summary) console.log(`${ok ? 'ok    ' : 'FAILED'} ${name} (${seconds} s)`);
const { passed, failed } = countTests();
console.log(`${passed} passed, ${failed} failed`);
if (withoutFirefox) console.warn(withoutFirefox);
// Success takes every step and at least one passed test: six good steps with 0 passed still end
// with 1. A missing Firefox alone changes nothing here.
process.exit(summary.every(({ ok }) => ok) && passed > 0 ? 0 : 1);

/** @returns {{ passed: number, failed: number }} */
function countTests() {
  try {
    const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(report, 'utf8'));
    return { passed: numPassedTests, failed: numFailedTests };
  } catch {
    return { passed: 0, failed: 0 }; // the test run did not get as far as its report
  }
}
