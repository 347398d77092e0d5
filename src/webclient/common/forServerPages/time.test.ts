import { expect, test } from 'vitest';
import { mktime } from './time';

test('builds a local time from the fields given', () => {
  const milliseconds = (time: number | false) => Number(time) % 1000;
  const time = mktime('08', '5px', 0, 13, 1, 23);
  expect(Number(time) - milliseconds(time)).toBe(new Date(2024, 0, 1, 8, 5).getTime());
  expect(mktime(0, 0, 0, 'x')).toBe(false);
  expect(Math.abs(Number(mktime()) - Date.now())).toBeLessThan(1000);
});
