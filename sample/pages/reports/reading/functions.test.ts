import { expect, test } from 'vitest';
import * as codes from '../../../../src/webclient/table/model/codes';
import { seenInGroups } from './functions';

test.each([
  [codes.NFM_Median, [3, 3, 3, 7, 7]],
  [codes.NFM_EstandarDev, [2, 2, 2, Math.sqrt(2), Math.sqrt(2)]],
  [codes.NFM_RankingDesc, [3, 1, 2, 2, 1]],
  [codes.NFM_Acumulated, [1, 6, 9, 15, 23]],
  [codes.NFM_PorcentageSup, [1 / 9, 5 / 9, 1 / 3, 3 / 7, 4 / 7]],
])('Function %i compares the rows of a group', (mask, expected) => {
  expect(
    seenInGroups(mask, [
      [1, 5, 3],
      [6, 8],
    ]),
  ).toEqual(expected.map((value) => expect.closeTo(value)));
});
