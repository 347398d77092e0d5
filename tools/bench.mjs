// npm run bench: one table of what was measured, against the yardstick of the same run.
// In a group of benchmarks the first is the yardstick; "at most 2.3 times" in another's name is its goal.
import { spawnSync } from 'node:child_process';
import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { root } from './setup.mjs';

process.chdir(root);
const report = join(root, 'dist', 'bench.json');
mkdirSync('dist', { recursive: true });
rmSync(report, { force: true });
const command = ['bench', '--run', '--project', 'unit', '--outputJson', report, ...process.argv.slice(2)];
const { status } = spawnSync('node_modules/.bin/vitest', command, { stdio: ['ignore', 'ignore', 'inherit'] });

/** @type {{ files: { groups: { fullName: string, benchmarks: { name: string, median: number }[] }[] }[] }} */
const { files } = JSON.parse(readFileSync(report, 'utf8'));
const lines = files
  .flatMap(({ groups }) => groups)
  .flatMap(({ fullName, benchmarks: [yardstick, ...others] }) => {
    if (!yardstick) return [];
    const subject = fullName.slice(fullName.indexOf(' > ') + 3);
    return others.map(({ name, median }) => {
      const [, what = name, goal = ''] = /^(.*), at most ([\d.]+) times$/.exec(name) ?? [];
      const ratio = median / yardstick.median;
      const verdict = goal && (ratio <= Number(goal) ? 'met' : 'missed');
      return [subject, what, time(median), yardstick.name, time(yardstick.median), ratio.toFixed(2), goal, verdict];
    });
  });
const table = [['Subject', 'Measured', 'ms', 'Yardstick', 'ms', 'Ratio', 'Goal', ''], ...lines];
const widths = table[0]?.map((_, column) => Math.max(...table.map((line) => line[column]?.length ?? 0))) ?? [];
for (const line of table)
  console.log(
    line
      .map((text, column) => text.padEnd(widths[column] ?? 0))
      .join('  ')
      .trimEnd(),
  );
process.exit(status ?? 1);

/** @param {number} milliseconds */
function time(milliseconds) {
  return milliseconds.toFixed(milliseconds < 10 ? 2 : 0);
}
