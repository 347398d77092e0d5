import { expect, test } from 'vitest';
import { page } from '../../../page';

test('numbers are written and read also on a page whose language script did not arrive', async () => {
  page.ML = [] as unknown as typeof page.ML; // before the masks: they read it while they load
  const { formatNumber } = await import('./formatNumber');
  const { readTypedNumber } = await import('./typedNumber');
  expect([formatNumber(1234.5, '#,##0.0'), readTypedNumber('1,234.5')]).toEqual(['1,234.5', 1234.5]);
});
