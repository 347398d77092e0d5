/*
 * Checks lookups in the catalogue's parallel lists, which each case first writes onto the shared
 * `page`. Nothing here resets `page` in between, so the cases about dimensions keep to different
 * cubes, 3 and 4.
 */
import { expect, test } from 'vitest';
import { page } from '../../../page';
import { getAttributeName } from './attributes';
import { getCubeName, getCubeType } from './cubeList';
import { getDimensionName } from './dimensionNames';
import { Search_Position } from './groups';
import { getPeriodName } from './periods';
import { getUserLongName } from './users';

test('names are found by keys written as numbers or texts', () => {
  Object.assign(page, { aCubeIds: [3, 8], aCubeNamesUser: ['Sales', 'Año'], aCubeTypes: [1, 3] });
  page.aAttributeIds[5] = ['1'];
  page.aAttributeNames[5] = ['Colour'];
  expect([getCubeName('8'), getCubeType('8'), getAttributeName(1, 5)]).toEqual(['Year', 3, 'Colour']);
  expect([getCubeName(1), getCubeType(1), getPeriodName(1)]).toEqual(['No Name', -1, '']);
});

test('a page may go on changing its lists', () => {
  page.aDimKeys[3] = [1, 2];
  page.aDimNames[3] = ['Region', 'Product'];
  expect([getDimensionName(2, 3), getDimensionName('9', 3)]).toEqual(['Product', 'No Name']);
  // The lookups above have cached that 2 stands at position 1. After the insertion that place
  // holds 1, so the cached position no longer matches and the same list is walked again.
  page.aDimKeys[3].unshift(9);
  page.aDimNames[3].unshift('Customer');
  expect([getDimensionName(2, 3), getDimensionName('9', 3)]).toEqual(['Product', 'Customer']);
});

test('groups are numbered as they are met', () => {
  page.aDimKeys[4] = [1, 2, 3];
  page.aDimGroups[4] = ['B', 'A', ' B\n'];
  const positions: number[] = [];
  const names: string[] = [];
  // The third group is trimmed to "B" and so gets 0 again. The cube has no dimension 7, which
  // gives -1 and adds no group.
  expect([1, 2, '3', 7].map((dimension) => Search_Position(dimension, positions, names, 4))).toEqual([0, 1, 0, -1]);
  expect(names).toEqual(['B', 'A']);
});

test('the descriptions of users begin with a title', () => {
  // User 7 at position 0 reads description 1, past the title; an unknown user must not end up with
  // the title.
  Object.assign(page, { aUserKeys: [7, 9], aUserDescs: ['Users', 'Ana', 'Luis'] });
  expect([getUserLongName('7'), getUserLongName(9), getUserLongName(1)]).toEqual(['Ana', 'Luis', '_#NOTFOUND#_']);
});
