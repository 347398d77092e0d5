/*
 * Checks how the mask of a column decides what its cells show: plain values, alarms, icons,
 * performance indicators, and ranks or shares within a row or between rows. Most tests fill a
 * small table, give its cells what the mask reads, such as aAlarms, aKPI or Alarms, and compare
 * the texts after the column has been shown. Some also set the catalogue on parent or the
 * properties on page, which all tests share.
 */
import { afterEach, expect, test } from 'vitest';
import { page } from '../../../../page';
import { clsAlarm } from '../../../data/catalogue/indicators';
import * as codes from '../../model/codes';
import { cJovrelTableRow } from '../../model/row';
import { addRow, columnOf, tableOf } from '../../model/testTable';
import { imagesIn, seenAs, valueCells, valueTable } from './testColumn';

// The catalogue and the properties outlive a table; left in place, they could decide which alarm
// or icon a later test finds.
afterEach(() => {
  Object.assign(parent, { aInds: undefined });
  page.aProperties = undefined;
});

test('values show by the column, and cells without one keep what they show', () => {
  // The angle brackets of the format come out escaped. The 0 keeps the text it was filled with and
  // does not become 0.00 <m>, because plain values are written only where they are not 0.
  const table = valueTable([12.5, 0, ''], { sFormat: '0.00 <m>' });
  expect(seenAs(table, codes.NFM_None)).toEqual(['12.50 &lt;m&gt;', '0', '']);
  expect(seenAs(table, codes.NFM_Ulvren_Comms)).toEqual(['12.50 &lt;m&gt;', '0', '']);
});

test('another format shows at once in all cells', () => {
  const table = valueTable([12.5, 0, 3]);
  const column = columnOf(table, 3);
  column.sFormat = '0.00';
  table._applyFormatCell(column);
  expect(valueCells(table).map(({ Text }) => Text)).toEqual(['12.50', '0.00', '3.00']);
  // After this the cells hold the maximum, so the next format must write 12.5 in all of them and
  // not go back to 12.5, 0 and 3.
  seenAs(table, codes.NFM_Maximum);
  column.sFormat = '0.0';
  table._applyFormatCell(column);
  expect(valueCells(table).map(({ Text }) => Text)).toEqual(['12.5', '12.5', '12.5']);
});

test('rows with charts in their cells are high enough', () => {
  // The tables have no rows: the height follows from the mask alone.
  const heights = [codes.NFM_Bullet, codes.NFM_GraphTrend].map((mask) => {
    const table = valueTable([]);
    seenAs(table, mask);
    return table.nRowHeight;
  });
  expect(heights).toEqual([23, 40]);
});

test('a column shows the alarm that it or the catalogue names', () => {
  const table = valueTable([0, 0], { nKey: 3, nAlarm: 5, target_alarm_key: 5 });
  const [first, second] = valueCells(table);
  // Alarms come in two forms, as lists that begin with key and value or as records with Key and
  // Value, and a key may be a number or a string. Both forms must be found. The value 0 of the
  // second cell shows as nothing.
  Object.assign(first ?? {}, {
    aAlarms: [
      [5, 50, '<', 50],
      [7, 1250.5, '<', 1250.5],
    ],
  });
  Object.assign(second ?? {}, {
    aAlarms: [
      { Key: 5, Value: 0 },
      { Key: '7', Value: 70 },
    ],
  });
  expect(seenAs(table, codes.NFM_Alarm)).toEqual(['50', '']);
  const column = columnOf(table, 3);
  // Without an alarm the column's own, 5, is taken; a key that the cell doesn't have gives 0.
  const compared = (alarm?: number) => table._getAlarmValue(column, 1, column.nColumn, undefined, table.Table, alarm);
  expect([compared(), compared(7), compared(9)]).toEqual([50, 1250.5, 0]);
  table._setShowZeros(true);
  expect(columnOf(table, 3).bVisibleByData).toBe(true);
  expect(seenAs(table, codes.NFM_Target)).toEqual(['50', '']);
  // The catalogue entry for the column's nKey 3 marks alarm 7 as the target, and this goes before
  // the column's target_alarm_key 5. No alarm is marked as the start, so NFM_Start shows nothing.
  const alarms = [new clsAlarm(5, false, false), new clsAlarm(7, true, false)];
  Object.assign(parent, { aInds: { 3: { a_alarms: alarms } } });
  expect(seenAs(table, codes.NFM_Target)).toEqual(['1250.5', '70']);
  expect(seenAs(table, codes.NFM_Start)).toEqual(['', '']);
});

test('in a chronological table, what alarms compare with is written like the indicator of the row', () => {
  const table = tableOf(
    { nType: codes.NFT_Row_Indicator },
    { nType: codes.NFT_Indicator, nMask: codes.NFM_Alarm, nAlarm: 5 },
  );
  const sales = { nId: 1, sFormat: '#,##0' };
  // This row is given no format of its own, only a parent, and still has to show 1,250 in the
  // format of that parent.
  const members = { nId: 2, nParentId: 1 };
  for (const row of [sales, members]) table.aRows[row.nId] = Object.assign(new cJovrelTableRow(), row);
  for (const nRowId of [1, 2]) addRow(table, { nRowId }, 'name', 1);
  table.bIndRows = 1;
  const cells = table.Table.cells.slice(1).map(({ Col }) => Col[1]);
  for (const cell of cells) Object.assign(cell ?? {}, { aAlarms: [[5, 1250, '<', 1250]] });
  table._SetSeeAS(columnOf(table, 2));
  expect(cells.map((cell) => cell?.Text)).toEqual(['1,250', '1,250']);
});

test('an icon is the image of the first alarm', () => {
  page.aProperties = {
    7: [7, 'Low', '', '', '', '', false, false, false, 'low.png'],
    8: [8, 'High', '', '', '', '', false, false, false, ''],
  };
  const table = valueTable([1, 2, 3]);
  // Only the first key counts. For 8,7 that is 8, which has no image, and the image of 7 does not
  // step in.
  for (const [index, cell] of valueCells(table).entries()) cell.Alarms = ['7,8', '8,7', ''][index] ?? '';
  expect(seenAs(table, codes.NFM_Icon).map(imagesIn)).toEqual(['low', '', '']);
});

test('the parts of a performance indicator show as numbers and as images', () => {
  const table = valueTable([1, 2, 3]);
  const [good, bad, worded] = valueCells(table);
  Object.assign(good ?? {}, {
    aKPI: [
      ['Goal', 0],
      ['Status', 1],
    ],
  });
  // The parts may also come as a record. A status of -3 is reduced to its sign for the image,
  // KPIStatus_1, while the cell keeps -3 as its figure.
  Object.assign(bad ?? {}, { aKPI: { Goal: 20, Status: -3 } });
  Object.assign(worded ?? {}, { aKPI: { Goal: 'none <yet>' } });
  expect(seenAs(table, codes.NFM_KPI_Goal)).toEqual(['0', '20', 'none &lt;yet&gt;']);
  table._applyFormatCell(columnOf(table, 3));
  expect(worded?.Text).toBe('none &lt;yet&gt;');
  expect(seenAs(table, codes.NFM_KPI_Status).map(imagesIn)).toEqual(['KPIStatus1', 'KPIStatus_1', '']);
  expect(valueCells(table).map(({ MaskValue }) => MaskValue)).toEqual([1, -3, null]);
});

test('the members of a row are ranked and measured beside each other', () => {
  const seen = (nMask: number, ...values: number[]) => {
    // The columns share nOriginalId and differ in their pivot key, which makes them members of one
    // row; the one with NFColTotal is their total.
    const clone = (sPivotKey: string, nId: string) => ({
      nType: codes.NFT_Indicator,
      nMask,
      nOriginalId: 1,
      sPivotKey,
      nId,
    });
    const table = tableOf(
      { nMask },
      clone('a', '1\ta'),
      clone('b', '1\tb'),
      clone('c', '1\tc'),
      clone(codes.NFColTotal, '1\t'),
    );
    addRow(table, {}, '', ...values);
    // Ranking can start from the original column, as here, or from each column in turn. Either way
    // equal values get ranks of their own from left to right, and the total keeps its 19.
    if (nMask === codes.NFM_Row_Ranking_Ascending) table._SeeAsRowRank(columnOf(table, 1));
    else for (const id of table.aCoslIDs) table._SetSeeAS(columnOf(table, id));
    return table.Table.cells[1]?.Col.slice(1)
      .map(({ Text }) => Text)
      .join(' ');
  };
  expect(seen(codes.NFM_Row_Ranking_Descending, 5, 9, 5, 19)).toBe('2 1 3 19');
  expect(seen(codes.NFM_Row_Ranking_Ascending, 5, 9, 5, 19)).toBe('1 3 2 19');
  // Shares are taken of the total, 4, and a share of 0 shows nothing.
  expect(seen(codes.NFM_Row_Porcentage, 1, 3, 0, 4)).toBe('25.00% 75.00%  100.00%');
});

test('values of a chronological table are shares of the top row or of their parent', () => {
  const levels = [0, 1, 1, 2, 0, 2];
  // A level of -1 leaves the row at the level of its definition. The third row is defined on level
  // 1 but gets 2 here, which puts it below the second.
  const levelsWithin = [-1, 1, 2, -1, -1, -1]; // of members on several levels, which one defined row stands for
  const seen = (TCSeeAs: number, PorcFormat: string, nMask = codes.NFM_None) => {
    const table = tableOf({ nType: codes.NFT_Row_Indicator }, { nType: codes.NFT_Indicator, nMask });
    Object.assign(table, { bIndRows: 1, TCSeeAs, PorcFormat });
    for (const [index, value] of [200, 50, 20, 0, 0, 5].entries()) {
      const row = Object.assign(new cJovrelTableRow(), { nLevel: levels[index] });
      table.aRows[index] = row;
      addRow(table, { nRowId: index, nPreLoadedLevel: levelsWithin[index] ?? -1 }, 'name', value);
    }
    table._refresh();
    return table.Table.cells
      .slice(1)
      .map(({ Col }) => Col[1]?.Text)
      .join(' ');
  };
  // The third value is 20 / 200 = 10% of the top row but 20 / 50 = 40% of its parent. The last row
  // shows nothing, as the row of level 0 above it holds 0. A format without a percent sign still
  // gets the share times 100.
  expect(seen(1, '0%')).toBe('100% 25% 10%   ');
  expect(seen(2, '0.0')).toBe('100.0 25.0 40.0   ');
  expect(seen(0, '0%', codes.NFM_Porcentage)).toBe('100% 25% 10%   ');
  expect(seen(0, '0%', codes.NFM_PorcentageSup)).toBe('100% 25% 40%   ');
  // This mask makes no shares, so the values stay, zeros included.
  expect(seen(0, '0%', codes.NFM_Acumulated)).toBe('200 50 20 0 0 5');
});
