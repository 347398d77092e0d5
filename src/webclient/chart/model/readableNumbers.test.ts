import { afterEach, expect, test } from 'vitest';
import { page } from '../../../page';
import { prettyFloor, RedondeaNum } from './readableNumbers';

afterEach(() => {
  page.objOptions = {};
});

test('scales get readable numbers', () => {
  const up = [1234, 99.5, 31, 7.3, 0.456, 0, -37].map((value) => RedondeaNum(value, true));
  expect(up).toEqual([1200, 100, 35, 7.3, 0.46, 0, -40]);
  expect([37, -37, -1234].map((value) => RedondeaNum(value, false))).toEqual([30, -30, -1200]);
  expect([1234, 1200].map((value) => RedondeaNum(value, true, true, true))).toEqual([1300, 1200]);
  expect([1234, 1050, 246.8].map((value) => RedondeaNum(value, true, false, true))).toEqual([2000, 1000, 300]);
  expect(RedondeaNum(1234, false, true, true)).toBe(1100);
  page.objOptions = { incScala: 0.01 };
  expect(RedondeaNum(250, true)).toBe(252.5);
});

test('scales begin at a readable number', () => {
  const values = [1234, 123.4, 37, 0.4, -0.4, -37, -1234, 99.99];
  expect(values.map(prettyFloor)).toEqual([1200, 120, 30, 0, -1, -40, -1300, 90]);
});
