import { beforeEach, expect, test } from 'vitest';
import { dataFrame } from '../../data/dataPage/dataFrame';
import { answerRequest } from '../../data/dataPage/testFrame';
import { declareCell, forgetCells } from '../testCells';
import { keepData, takeBackData } from './earlierData';

const choiceOf = (region: number) => ({ cube: 3, dimensions: '1', filter: `[Region].[Key].[${region}]` });

/** The server's answer to the choice. */
function answer(region: number): void {
  const { filter } = choiceOf(region);
  Object.assign(declareCell('CELL1', { sFilter: filter }), { compID: 'GC1', nDataFromGJD: 1 });
  document.getElementById('frameAppCacheGC1')?.remove();
  answerRequest('GC1', [['1 North', '10 Tea', region, 1]]);
  Object.assign(dataFrame('GC1') ?? {}, { sFilter: filter });
}

function chooseOneByOne(regions: readonly number[], followers: readonly string[]): number {
  for (const region of regions) {
    answer(region);
    keepData(choiceOf(region), followers);
  }
  answer(99);
  return document.querySelectorAll('iframe').length;
}

beforeEach(() => {
  forgetCells();
  document.body.innerHTML = '';
});

test('the data of the last choices can be taken back, those before them are given up', () => {
  expect(chooseOneByOne([1, 2, 3, 4, 5, 6, 7], ['CELL1'])).toBeLessThan(7);
  expect([1, 7, 6].map((region) => takeBackData(choiceOf(region), ['CELL1']))).toEqual([false, true, true]);
});

test('nothing is kept for a filter whose followers only the server knows', () => {
  expect(chooseOneByOne([11, 12, 13], [])).toBe(1);
});
