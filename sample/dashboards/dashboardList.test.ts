import { expect, test } from 'vitest';
import { dashboards } from './dashboardList';

test('each dashboard has a key of its own, by which people open it', () => {
  const keys = dashboards().map(({ key }) => key);
  expect(keys.filter((key, place) => keys.indexOf(key) !== place)).toEqual([]);
});
