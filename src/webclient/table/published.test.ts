import { expect, test } from 'vitest';
import { publish } from '../../page';
import { table } from './published';

test("scripts of the server's pages can make a table, and name the codes in its definition", () => {
  publish(table);
  const made = Function(`
    const table = new cJovrelTable();
    const column = new cJovrelTableColumn();
    column._restore(['1', 5, NFT_Indicator, 11].join('@'));
    table.aColumns[column.nId] = column;
    table.aCoslIDs.push(column.nId);
    return table._getFirstInd();
  `);
  expect(made()).toBe(11);
});
