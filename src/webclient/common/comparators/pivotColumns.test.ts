import { expect, test } from 'vitest';
import { page } from '../../../page';
import { uasort } from '../forServerPages/sorting/keyedTable';
import { type PivotPath, pivotColumnOrder } from './pivotColumns';

test('pivot columns follow the wanted order of members, then that of their source columns', () => {
  page.ngbMaxLevelPiv = 2;
  page.agbLevelsCols = [
    ['South', 'North'],
    ['2024', '2023'],
  ];
  page.agbIndsCols = [7, 3];
  const path = (nId: number, ...members: string[]): PivotPath => Object.assign(members, { nId });
  const columns = [
    path(3, 'South'),
    path(3, 'East', '2023'),
    path(3, 'North', '2024'),
    path(3, 'South', '2023'),
    path(7, 'South', '2023'),
    path(7, 'South', '2024'),
  ];
  expect(uasort(columns, pivotColumnOrder()).map(([key]) => key)).toEqual(['5', '4', '3', '0', '2', '1']);
});
