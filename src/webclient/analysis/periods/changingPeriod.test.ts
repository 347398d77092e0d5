import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { english } from '../../common/texts/english';
import { ChangePeriod } from './changingPeriod';

beforeEach(() => {
  document.body.innerHTML = '';
  const cube = { aPeriodKeys: { 3: [5, -99, 4] }, aPeriodDescs: { 3: ['Year', 'Any', 'Month'] }, nCube: 3 };
  const report = { gaPeriodKeys: [4, 5], gaPeriodDescs: ['Month', 'Year'], sTBPeriod_Key: -99 };
  Object.assign(page, { ...cube, ...report, ML: english, bLoading: 1, nCubeType: 0, bNewEas: false, IsReport: false });
});

const offered = () => {
  ChangePeriod(new MouseEvent('click'));
  const menu = Array.from(document.querySelectorAll('.menuBody')).at(-1);
  return menu?.textContent ?? '';
};

test.each<[kind: string, settings: object, labels: RegExp]>([
  ['a cube', {}, /^\W*Year\W*Month\W*$/],
  ['a cube with all periods', { nCubeType: 1 }, /^\W*Year\W*Month\W*All Periods\W*$/],
  ['the single-page layout', { bNewEas: true }, /Month\W*Multiple/],
  ['a report', { IsReport: true }, /^\W*Month\W*Year\W*All Periods\W*$/],
])('%s offers its periods', (_kind, settings, labels) => {
  Object.assign(page, settings);
  expect(offered()).toMatch(labels);
  vi.restoreAllMocks();
});
