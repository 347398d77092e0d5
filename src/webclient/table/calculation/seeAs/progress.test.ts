/*
 * Checks the bars that stand for the values of a column, as image names followed by their widths
 * in percent. Each case fills a table, shows it with NFM_Advance and reads the images back from
 * the cell texts; a text without images comes back as it is. The cases cover the scale, the two
 * signs, the share as text, and rows that get no bar.
 */
import { expect, test } from 'vitest';
import { NFM_Advance } from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { imagesIn, seenAs, type TestRow, valueCells, valueTable } from './testColumn';

function bars(
  rows: readonly TestRow[],
  column: Partial<cJovrelTableColumn> = {},
  settings: Partial<cJovrelTable> = {},
): string[] {
  return seenAs(Object.assign(valueTable(rows, column), settings), NFM_Advance).map(imagesIn);
}

test('bars measure values by the greatest one that shows', () => {
  expect(bars([50, 25, 0, [999, { bVisible: false }]])).toEqual([
    'progress_green100',
    'progress_green50 transparent49',
    'progress_green0 transparent99',
    '999',
  ]);
  // A bar of 2 percent is drawn 6 wide thanks to the allowance of 4, which bEAS turns off. In a
  // column of fractions the scale ends at 1, so 1.5 fills the cell.
  expect(bars([100, 2])[1]).toBe('progress_green6 transparent93');
  expect(bars([100, 2], {}, { bEAS: true })[1]).toBe('progress_green2 transparent97');
  expect(bars([0.75, 1.5], { bVCNoTotalFromMaxValue: true })).toEqual([
    'progress_green75 transparent24',
    'progress_green100',
  ]);
});

test('negative values have a side of their own', () => {
  // With both signs in the column each side has half the cell, so 40 and -20, each the furthest on
  // its side, are 50 wide. With negative values alone, -40 takes the whole width.
  expect(bars([40, -20])).toEqual(['transparent49 progress_green50', 'progress_red50 transparent49']);
  expect(bars([-40, -20])).toEqual(['progress_red100', 'transparent48 progress_red50']);
});

test('the share stands in the tooltip, and over the bar when it is asked for', () => {
  const table = valueTable([4, 3], { bShowAdvanceValue: true, urlImgAdvance: 'gold.png' });
  expect(seenAs(table, NFM_Advance)[1]).toMatch(/src="gold.png".* title="3 \(75.00%\)".*>75.00%</);
  expect(valueCells(table)[1]?.Alignment).toBe(1);
});

test('the row of hidden members has no bar, but the total counts it', () => {
  const rows: TestRow[] = [8, [2, { nLevel: 0, bOthers: true }], [10, { nLevel: 0 }]];
  const table = Object.assign(valueTable(rows, { nMask: NFM_Advance }), { bShowTotalVis: true });
  table._refresh();
  expect(valueCells(table).map(({ Text }) => imagesIn(Text))).toEqual(['progress_green100', '2', '10']);
});
