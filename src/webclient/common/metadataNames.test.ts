import { expect, test } from 'vitest';
import { page } from '../../page';
import { getCubeName, getCubeType, getPeriodName } from './metadataNames';

test('finds names by keys written as numbers or texts', () => {
  Object.assign(page, { aCubeIds: [3, 8], aCubeNamesUser: ['Sales', 'Año'], aCubeTypes: [1, 3] });
  expect([getCubeName('8'), getCubeType('8')]).toEqual(['Year', 3]);
  expect([getCubeName(1), getCubeType(1), getPeriodName(1)]).toEqual(['No Name', -1, '']);
});
