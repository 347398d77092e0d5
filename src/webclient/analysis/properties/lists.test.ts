import { expect, test } from 'vitest';
import { page } from '../../../page';
import { setMenuArrays } from './lists';

test('operands follow the table, and the language of the person is ticked', () => {
  Object.assign(parent, {
    aOpsKeys: [-1, 5],
    aOpsDescs: ['None', 'Budget'],
    aOpsDKeys: [1],
    aOpsDDescs: ['Thousands'],
  });
  Object.assign(page, { aLanguageKeys: [901, 902], aLanguageDescs: ['Language', 'Español', 'English'] });
  setMenuArrays(0, 1, 2);
  expect([page.aOpsDescsMenu, page.aOpsDDescsMenu?.slice(1)]).toEqual([['Operand', '*None', 'Budget'], ['*Thousands']]);
  expect([page.aLangKeysMenu, page.aLangDescMenu]).toEqual([
    ['LAN,1', 'LAN,2'],
    ['Language', 'Español', '*English'],
  ]);
  setMenuArrays(5, 0, 2);
  expect([page.aOpsKeysMenu, page.aOpsDescsMenu]).toEqual([
    ['OPE,-1', 'OPE,5'],
    ['Operand', 'None', '*Budget'],
  ]);
});
