import { expect, test } from 'vitest';
import { page } from '../../../page';
import { getValueForVariables } from './variables';

test('limits of bands are numbers, variables, or value cells by their names in small letters', () => {
  Object.assign(page, { aVariables: { '[goal]': 70 }, aCells: [], aCellCol: { CELL1: { nValue: 5 } } });
  expect(['12', 0, '[Goal]', '[sales]'].map(getValueForVariables)).toEqual(['12', 0, 70, undefined]);
  Object.assign(page, { aCells: [{ sVarName: 'sales', sId: 'CELL1' }] });
  expect(['[sales]', '[Sales]'].map(getValueForVariables)).toEqual([5, 0]);
});
