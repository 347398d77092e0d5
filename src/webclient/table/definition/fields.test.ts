import { expect, test } from 'vitest';
import { columnFields } from './columnFields';
import { columnJoint, readFields, tableJoint, writeFields } from './fields';
import { tableFields } from './tableFields';

test('a list that ends early gives the rest as absent; an empty flag is off', () => {
  const table = readFields(tableFields, tableJoint, '1|3|||20||||||');
  expect(table).toMatchObject({ nCubeKey: 3, nLeft: 20, bShowRowSubtotal: false, bShowAlarms: true, nVersion: 1 });
});

test('texts with the separator in them come back as they were', () => {
  const look = { sPivColors: 'FF0000|00FF00', 'Body.FontName': '"Segoe UI", Arial', 'Body.Picture': '{7}; (2).png' };
  const table = { sTotalTitle: 'a|b', ...look };
  const column = { nId: '3\t7\t8', sName: 'me@home', sFilter: '[A].[a].[x@y]' };
  expect(readFields(tableFields, tableJoint, writeFields(tableFields, tableJoint, table, 1))).toMatchObject(table);
  expect(readFields(columnFields, columnJoint, writeFields(columnFields, columnJoint, column, 1))).toMatchObject(
    column,
  );
});
