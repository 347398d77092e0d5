import { afterEach, expect, test } from 'vitest';
import { page } from '../../../page';
import { getArrayMultLanFrase, getMultLanFrase } from './translatedNames';

afterEach(() => {
  page.METADATA_ML = undefined;
});

test('translates a name from the most to the least specific table', () => {
  page.METADATA_ML = {
    ventas: 'Sales',
    ENVÍOS: 'Shipments',
    mes: 'not this',
    total: 5,
    'a<br>b': 'A over B',
    a_xwnl_b: 'not this',
  };
  const phrases = ['VENTAS', 'ENVÍOS', 'MES', 'DÍA', 'Month', 'Total', 'a_XWNL_b', 'constructor', 'Unknown'];
  const translated = ['Sales', 'Shipments', 'Month', 'Day', 'Month', 'Total', 'A over B', 'constructor', 'Unknown'];
  expect(phrases.map(getMultLanFrase)).toEqual(translated);
});

test('translates nested lists in place', () => {
  const names = ['Semana', null, ['Año', 3]];
  expect(getArrayMultLanFrase(names)).toBe(names);
  expect(names).toEqual(['Week', null, ['Year', 3]]);
});
