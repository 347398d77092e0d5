/*
 * Fills a table with a visibility rule and alarm targets, refreshes it, and compares the rows that
 * still show. The totals start with the sums and alarms of all details, so the expected values
 * appear only if both are worked out anew from the visible rows.
 */
import { expect, test } from 'vitest';
import type { AlarmTarget } from '../../../data/resultSet/cell';
import * as codes from '../../model/codes';
import { addRow, tableOf } from '../../model/testTable';

const MISSED = 1;
const REACHED = 2;
const FEW = 3;

test('totals of the rows that show have their targets, and the alarms that these set off', () => {
  const dimension = { nType: codes.NFT_Dimension };
  const sold = { nType: codes.NFT_Indicator, sFormat: '0' };
  const rule = { nVisibility: codes.NFV_Alarm, nAlarm: REACHED };
  const target = { nMask: codes.NFM_Alarm, nAlarm: REACHED };
  const table = tableOf(dimension, dimension, { ...sold, ...rule }, { ...sold, ...target });
  Object.assign(table, { bShowTotal: true, bShowRowSubtotal: true, bShowTotalVis: true });
  table.filled.bAppliedTotal = true;
  const rows: [level: number, names: [string, string], sold: number, target: number, alarm: number][] = [
    [2, ['Tea', 'North'], 50, 40, REACHED],
    [2, ['Tea', 'South'], 10, 90, MISSED],
    [2, ['Tea', 'West'], 30, 30, REACHED],
    [1, ['Tea', ''], 90, 160, MISSED],
    [0, ['Total', ''], 90, 160, MISSED],
  ];
  // Both indicators get the same value and alarms; the second differs by its mask, which shows the
  // target.
  for (const [nLevel, names, value, ownTarget, alarm] of rows) {
    addRow(table, { nLevel }, ...names, value, value);
    const alarms: [key: number, operator: string, target: number][] = [
      [MISSED, '<', ownTarget],
      [REACHED, '>=', ownTarget],
      [FEW, '<', 85],
    ];
    const aAlarms = alarms.map(([key, operator, compared]): AlarmTarget => [key, compared, operator, compared]);
    for (const cell of table.Table.cells.at(-1)?.Col.slice(2) ?? [])
      Object.assign(cell, { Alarms: `${alarm}`, aAlarms });
  }
  table._refresh();
  const shown = table.Table.cells.slice(1).filter(({ bVisible }) => bVisible);
  // South is hidden, which leaves 50 + 30 = 80 against 40 + 30 = 70. The totals therefore turn
  // from missed to reached, and the third alarm joins them, though no row listed it before.
  expect(shown.map(({ Col }) => [Col[2]?.Text, Col[3]?.Text, Col[2]?.Alarms])).toEqual([
    ['50', '40', '2'],
    ['30', '30', '2'],
    ['80', '70', '2,3'],
    ['80', '70', '2,3'],
  ]);
});
