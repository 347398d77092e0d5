import { expect, test } from 'vitest';
import { NFM_GraphTrend } from '../../src/webclient/table/model/codes';
import { commanded } from './tableCommands';
import { type ColumnSettings, columnsIn, rowsIn, tableDefinition } from './tableDefinition';

const definition = (column: ColumnSettings) =>
  tableDefinition(
    { bIndRows: 1 },
    [
      { nId: 1, nType: 9 },
      { nId: 2, nType: 1, ...column },
    ],
    [{ nId: 1, nType: 1 }],
  );

test('what months are seen as leaves their number, elsewhere it may say how far to look back', () => {
  const periods = (column: ColumnSettings, word: string, value: string) =>
    columnsIn(commanded(definition(column), word, value))[1]?.nPreviousPeriods;
  const months = { bPivoteDate: true, nPreviousPeriods: 12 };
  expect(periods(months, 'ColAlarm', '2,0')).toBe(12);
  expect(periods(months, 'SeeAs', `2,${NFM_GraphTrend},3`)).toBe(12);
  expect(periods({ nPreviousPeriods: 12 }, 'SeeAs', `2,${NFM_GraphTrend},3`)).toBe(3);
});

test('a row that was opened into members closes again', () => {
  const opened = commanded(definition({}), 'DrillDown', '2_XWSep_1_XWSep_');
  const [, members] = rowsIn(opened);
  expect(members).toMatchObject({ nParentId: 1, nKey: 2 });
  expect(rowsIn(commanded(opened, 'Colapse', `${members?.nId}`))).toHaveLength(1);
});
