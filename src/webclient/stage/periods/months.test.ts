import { test } from 'vitest';
import { checkMonths } from './testMonths';

const SECONDS = 3;

test('whatever steps, answers and commands come, all figures are of the month that shows', async () => {
  const end = performance.now() + SECONDS * 1000;
  for (let seed = Date.now(); performance.now() < end; seed++) await checkMonths(seed);
});
