/*
 * Checks the texts and numbers a column holds once its values are seen as shares, running sums or,
 * in one case, counts. Rows are given by value and level, and the expected texts stand in row
 * order. The column is shown twice before it is read, so the expectations hold only if a second
 * pass starts from the stored values again.
 */
import { expect, test } from 'vitest';
import * as codes from '../../model/codes';
import { Filled } from '../../model/filled';
import type { cJovrelTable } from '../../model/table';
import { seenAs, type TestRow, valueCells, valueTable } from './testColumn';

/**
 * Details stand at level 2 unless a row says otherwise.
 */
const subtotal = { nLevel: 1 };
const total = { nLevel: 0 };
const hidden = { bVisible: false };

/**
 * The column's total is 10 whatever the rows add up to, and shares of the total divide by it.
 */
function seen(rows: readonly TestRow[], mask: number, settings: Partial<cJovrelTable> = {}): string {
  const table = Object.assign(valueTable(rows, { nTotal: 10 }), { PorcFormat: '0%' }, settings);
  // An empty text leaves two spaces side by side.
  return seenAs(table, mask).join(' ');
}

/** Two groups with their subtotals. */
const groups: TestRow[] = [1, 3, [4, subtotal], 4, 2, [6, subtotal], [10, total]];

// The first detail of the second group is 4 of 10 in the total, 4 of 6 in its group, and brings
// the sum to 1 + 3 + 4 = 8. Within groups, a subtotal runs on among subtotals: 4, then 4 + 6 = 10.
test.each([
  ['share of the total', codes.NFM_Porcentage, '10% 30% 40% 40% 20% 60% 100%'],
  ['share of the group', codes.NFM_PorcentageSup, '25% 75% 100% 67% 33% 100% 100%'],
  ['running sum', codes.NFM_Acumulated, '1 4 4 8 10 10 10'],
  ['running sum in the group', codes.NFM_AcumulatedSup, '1 4 4 4 6 10 10'],
  ['running share', codes.NFM_AcumulatedPorc, '10% 40% 40% 80% 100% 100% 100%'],
  ['running share in the group', codes.NFM_AcumulatedPorcSup, '25% 100% 40% 67% 100% 100% 100%'],
])('%s', (_, mask, texts) => {
  expect(seen(groups, mask)).toBe(texts);
});

test('charts draw running shares as they are written, while rules go on with the sums', () => {
  const table = Object.assign(valueTable([2, 3, 5], { nTotal: 10 }), { PorcFormat: '0%' });
  seenAs(table, codes.NFM_AcumulatedPorc);
  const cells = valueCells(table);
  expect(cells.map(({ MaskValue }) => MaskValue)).toEqual([2, 5, 10]);
  expect(cells.map(({ MaskValueToChart }) => MaskValueToChart)).toEqual([0.2, 0.5, 1]);
});

test('sums run towards the total, also when it stands above', () => {
  const isAbove = { bShowRowTotalAbove: true };
  expect(seen(groups.toReversed(), codes.NFM_Acumulated, isAbove)).toBe('10 10 10 8 4 4 1');
  expect(seen(groups.toReversed(), codes.NFM_AcumulatedPorcSup, isAbove)).toBe('100% 100% 100% 67% 40% 100% 25%');
});

test('groups without a subtotal belong together, and subtotals may show what they are of the total', () => {
  const joined: TestRow[] = [1, 3, [4, { ...subtotal, ...hidden }], 4, 2, [6, subtotal], [10, total]];
  // The hidden subtotal ends no group, so 1, 3, 4 and 2 are all measured by 10, and its own cell
  // keeps its text.
  expect(seen(joined, codes.NFM_PorcentageSup)).toBe('10% 30% 4 40% 20% 100% 100%');
  expect(seen(groups, codes.NFM_PorcentageSup, { bShowPercSup: true })).toBe('25% 75% 40% 67% 33% 60% 100%');
});

const rule = { filled: Object.assign(new Filled(), { bHaveColVisibility: true }) };

test('a group in which a rule hides every row ends, though it has lost its subtotal', () => {
  const first = { sMD: '2_XWSep_1_XWSep_5' };
  const second = { sMD: '2_XWSep_2_XWSep_5' };
  const ruled: TestRow[] = [
    [6, { ...first, ...hidden }],
    [1, second],
    [3, second],
    [4, subtotal],
    [10, total],
  ];
  const settings = { ...rule, bShowRowSubtotal: true };
  // The hidden 6 is the whole of its own group; joined with the next one, 1 would be 1 of 10 and
  // not 1 of 4.
  expect(seen(ruled, codes.NFM_PorcentageSup, settings)).toBe('100% 25% 75% 100% 100%');
  expect(seen(ruled, codes.NFM_AcumulatedSup, settings)).toBe('6 1 4 10 10');
  expect(seen(ruled, codes.NFM_Count, settings)).toBe('1 1 2 2 3');
});

test('where a rule hides rows, shares tell how much shows, and a row of hidden members counts for them', () => {
  const ruled: TestRow[] = [2, [3, hidden], 5, [10, total]];
  const gathered: TestRow[] = [2, [3, hidden], 5, [3, { nLevel: 0, bOthers: true }], [10, total]];
  // The hidden 3 adds nothing to the sum but stays in the whole, so the rows end at 7 of 10.
  expect(seen(ruled, codes.NFM_AcumulatedPorc, rule)).toBe('20% 20% 70% 100%');
  expect(seen(ruled, codes.NFM_AcumulatedPorc, { ...rule, bShowTotalVis: true })).toBe('20% 20% 70% 70%');
  // The gathering row brings the missing 3, which takes the share from 70% to 100%.
  expect(seen(gathered, codes.NFM_AcumulatedPorc, rule)).toBe('20% 20% 70% 100% 100%');
  expect(seen(gathered, codes.NFM_Acumulated, rule)).toBe('2 2 7 10 10');
  expect(seen(gathered, codes.NFM_Porcentage, rule)).toBe('20% 0% 50% 30% 100%');
});

test('nothing is no part of nothing', () => {
  const rows: TestRow[] = [5, -5, '', [0, total]];
  const settings = { bShowZeros: true };
  // The details add up to 0, which gives them 0%, while the total is its own whole.
  expect(seen(rows, codes.NFM_PorcentageSup, settings)).toBe('0% 0%  100%');
  expect(seen(rows, codes.NFM_AcumulatedPorc, settings)).toBe('0% 0% 0% 0%');
});
