/*
 * Checks what a cell shows for a change in each way of showing it: number, percentage, pie, arrow
 * and bar. Every case builds a table from the current values, hangs the earlier ones on its cells
 * as a period, and compares the resulting texts, with images reduced to names and widths.
 */
import { expect, test } from 'vitest';
import type { PeriodValue } from '../../grid/periodSeries';
import { NFM_Comparative } from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import { imagesIn, seenAs, valueCells, valueTable } from './testColumn';

const ARROW = 0;
const BAR = 1;
const PIE = 2;
const NUMBER = 3;
const PERCENTAGE = 4;

type Change = [now: number, before: number | ''];

/** What each row shows that has this value now and had that one before; an image by its name and width. */
function seen(changes: Change[], nTypeVar: number, column: Partial<cJovrelTableColumn> = {}): string[] {
  const now = changes.map(([value]) => value);
  const table = valueTable(now, { nTypeVar, target_alarm_key: 7, ...column });
  for (const [index, cell] of valueCells(table).entries()) {
    const Value = changes[index]?.[1] ?? '';
    // An empty earlier value adds no period at all, so that cell ends up blank.
    if (Value !== '') cell._addTrendDate('2023', { Value } as PeriodValue);
    cell.aAlarms = [[7, 100, '>', 100]];
  }
  return seenAs(table, NFM_Comparative).map(imagesIn);
}

test('a change shows as a number, a percentage, a pie or an arrow', () => {
  const changes: Change[] = [
    [120, 100],
    [80, 100],
    [350, 100],
    [90, 0],
    [5, ''],
    [100, 100],
  ];
  expect(seen(changes, NUMBER)).toEqual(['20', '-20', '250', '90', '', '0']);
  expect(seen(changes, PERCENTAGE)).toEqual(['20.00%', '-20.00%', '250.00%', '100.00%', '', '0.00%']);
  expect(seen(changes, PERCENTAGE, { decrement: true })).toEqual([
    '-20.00%',
    '20.00%',
    '-250.00%',
    '-100.00%',
    '',
    '0.00%',
  ]);
  expect(seen(changes, PIE)).toEqual([
    'green25percent',
    'red25percent',
    'green100percent',
    'green100percent',
    '',
    'Zeropercent',
  ]);
  // 80 misses the target of 100 and gets a hollow arrow; 90 after 0 is blue whatever its target.
  expect(seen(changes, ARROW)).toEqual(['greenup', 'reddownhol', 'greenup', 'blueup', '', 'equal']);
  expect(seen(changes, ARROW, { decrement: true })).toEqual([
    'reduphol',
    'greendown',
    'reduphol',
    'blueup',
    '',
    'equal',
  ]);
});

test('bars start at the left, and in the middle once there are changes for the worse', () => {
  // 3 percent gets 2 on top, and 1 stays free at the end: 100 - 5 - 1 = 94.
  expect(
    seen(
      [
        [130, 100],
        [103, 100],
      ],
      BAR,
    ),
  ).toEqual(['progress_green30 transparent69', 'progress_green5 transparent94']);
  // With both sides in use the widths are halved: 30 gives 15 with 35 after it, 60 gives 30 with
  // 20 before it.
  expect(
    seen(
      [
        [130, 100],
        [40, 100],
      ],
      BAR,
    ),
  ).toEqual(['transparent49 progress_green15 transparent35', 'transparent20 progress_red30 transparent49']);
});

test('over all periods there is nothing to compare with', () => {
  // The earlier 100 is ignored and counts as 0, so the difference is the whole value.
  expect(seen([[130, 100]], NUMBER, { nPeriodKey: -99 })).toEqual(['130']);
});

test('where nothing is known of either period, nothing has changed', () => {
  const table = valueTable([''], { nTypeVar: NUMBER });
  valueCells(table)[0]?._addTrendDate('2023', { Value: '' } as PeriodValue);
  expect(seenAs(table, NFM_Comparative)).toEqual(['']);
});
