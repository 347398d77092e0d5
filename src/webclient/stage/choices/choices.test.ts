import { test } from 'vitest';
import { checkChoices } from './testChoices';

const SECONDS = 3;

test('whatever people choose and take back, all figures are of the latest choices that reach them', async () => {
  const end = performance.now() + SECONDS * 1000;
  for (let seed = Date.now(); performance.now() < end; seed++) await checkChoices(seed);
});
