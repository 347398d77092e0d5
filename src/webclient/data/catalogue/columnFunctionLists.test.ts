import { expect, test } from 'vitest';
import { page } from '../../../page';
import './columnFunctionLists';

test('functions of columns are read by index, with their texts and pictures', () => {
  const at = page.aSeeAsKeys.indexOf(202);
  expect([page.aSeeAsMLKey[at], page.aSeeAsImgs[at]]).toEqual([1092, 'trend.gif']);
  expect([page.aTrendSeeKeys, page.aKPISeeKeys]).toEqual([
    [21, 22, 23, 24, 25],
    [28, 29, 30, 31, 32],
  ]);
  expect([page.aGallerySeeAsKeys[3], page.aGallerySeeAsMLKey[3], page.aGallerySeeAsUrl[3]]).toEqual([
    'scatter',
    221,
    'sub_puntos.gif',
  ]);
});
