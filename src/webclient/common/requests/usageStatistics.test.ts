import { expect, test } from 'vitest';
import { page } from '../../../page';
import { setInputUsageStats } from './usageStatistics';

test('only complete stamps go with a post', () => {
  document.body.innerHTML = '<input id="inpUsageStat" type="hidden">';
  const input = document.querySelector('input');
  Object.assign(page, { dateUsageStat: '2024-05-01', hourUsageStat: 0, timeIUsageStat: 17 });
  setInputUsageStats();
  expect(input?.value).toBe('2024-05-01|0|17');
  setInputUsageStats(true);
  expect(input?.value).toBe('');
  page.timeIUsageStat = '';
  setInputUsageStats();
  expect(input?.value).toBe('');
});
