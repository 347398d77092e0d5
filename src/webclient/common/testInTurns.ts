import type { BenchOptions } from 'vitest';

type Measured = [round: () => void, options: BenchOptions];

/**
 * Two benchmarks of which each round of the first runs both, one after the other, and the second tells what it took. So
 * both are measured while the machine is equally busy, and their ratio holds from run to run.
 */
export function inTurns(one: () => unknown, other: () => unknown): [Measured, Measured] {
  const times: number[] = [];
  const clocks = [0, 0] as [number, number];
  const first = () => {
    clocks[0] += timeOf(one);
    times.push(timeOf(other));
  };
  const second = () => {
    clocks[1] += times.shift() ?? timeOf(other);
  };
  return [
    [first, { now: () => clocks[0] }],
    [second, { now: () => clocks[1] }],
  ];
}

function timeOf(run: () => unknown): number {
  const start = performance.now();
  run();
  return performance.now() - start;
}
