/*
 * Checks what the rows of a column show after each group is reduced to an average, an extreme, a
 * median, a spread, a rank or a count. The first cases share one list of nine rows and look at its
 * six details apart from the two subtotals and the total, which follow rules of their own. The
 * later cases build small tables for hidden members, zeros and groups without values.
 */
import { expect, test } from 'vitest';
import * as codes from '../../model/codes';
import { seenAs, type TestRow, valueCells, valueTable } from './testColumn';

const subtotal = { nLevel: 1 };

/** Two groups: one with equal values, an empty cell and a negative value, and one with a single member. */
const rows: TestRow[] = [5, 8, 8, '', -1, [20, subtotal], 3, [3, subtotal], [23, { nLevel: 0 }]];

/** What the details show; what totals show is another matter. */
function details(mask: number, settings = {}): string {
  const texts = seenAs(Object.assign(valueTable(rows), settings), mask);
  return texts.filter((_, index) => ![5, 7, 8].includes(index)).join(' ');
}

// The first group holds 5, 8, 8, empty and -1. Its average is 20 / 5 = 4 and its median the middle
// of -1, 0, 5, 8, 8, but the empty cell is no candidate for an extreme. The double space in the
// last three rows is its missing rank or number.
test.each([
  ['average: empty cells count', codes.NFM_Average, '4 4 4 4 4 3'],
  ['maximum', codes.NFM_Maximum, '8 8 8 8 8 3'],
  ['minimum', codes.NFM_Minimum, '-1 -1 -1 -1 -1 3'],
  ['median', codes.NFM_Median, '5 5 5 5 5 3'],
  ['rank, highest first', codes.NFM_RankingDesc, '3 1 2  4 1'],
  ['rank, lowest first', codes.NFM_RankingAsc, '2 3 4  1 1'],
  ['count', codes.NFM_Count, '1 2 3  4 1'],
])('%s', (_, mask, texts) => {
  expect(details(mask)).toBe(texts);
});

// The squared distances from the mean 5 add up to 32, and 32 / 7 has the root 2.138. Index 9 is
// the single 3 behind the subtotal.
test('the standard deviation is that of a sample, and shows even when it is 0', () => {
  const table = valueTable([2, 4, 4, 4, 5, 5, 7, 9, [40, subtotal], 3, [3, subtotal]], { sFormat: '0.000' });
  const texts = seenAs(table, codes.NFM_EstandarDev);
  expect([texts[0], texts[9]]).toEqual(['2.138', '0.000']);
  // The subtotal stands above its members here. The spread of 2 and 4 is 1.414, and a column that
  // sums shows it times its two members.
  const above = valueTable([[6, subtotal], 2, 4, [3, subtotal], 3], { sFormat: '0.000' });
  expect(seenAs(Object.assign(above, { bShowRowTotalAbove: true }), codes.NFM_EstandarDev)[0]).toBe('2.828');
});

test('totals are counted but not ranked, and add up values, not figures', () => {
  const totals = (mask: number) => seenAs(valueTable(rows), mask).filter((_, index) => [5, 7, 8].includes(index));
  expect(totals(codes.NFM_Count)).toEqual(['4', '1', '5']);
  expect(totals(codes.NFM_RankingDesc)).toEqual(['', '', '']);
  // A subtotal of the five 8s shown would be 40; 20 is the sum of the values.
  expect(totals(codes.NFM_Maximum).slice(0, 2)).toEqual(['20', '3']);
});

test('zeros have ranks where they show', () => {
  const table = Object.assign(valueTable([5, 0, -3], { nMask: codes.NFM_RankingDesc }), { bShowZeros: true });
  table._refresh();
  expect(valueCells(table).map(({ Text }) => Text)).toEqual(['1', '2', '3']);
});

// Without subtotals the hidden 6 is a member: (2 + 6 + 4) / 3 = 4. The row that sums up hidden
// members shows the average too, but is neither averaged in nor ranked.
test('the sum of hidden members is no member', () => {
  const table = valueTable([2, [6, { bVisible: false }], 4, [6, { nLevel: 0, bOthers: true }], [12, { nLevel: 0 }]]);
  table.bShowRowSubtotal = false;
  expect(seenAs(table, codes.NFM_Average).slice(0, 4)).toEqual(['4', '4', '4', '4']);
  expect(seenAs(table, codes.NFM_RankingDesc).slice(0, 4)).toEqual(['3', '1', '2', '']);
});

test('a group without values has no extreme', () => {
  const table = valueTable(['', '', [0, subtotal]]);
  expect(seenAs(table, codes.NFM_Maximum).slice(0, 2)).toEqual(['', '']);
  expect(table.Table._get_MaskValue(1, 2)).toBeNull();
});
