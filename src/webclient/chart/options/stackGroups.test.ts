import { expect, test } from 'vitest';
import {
  getFirstSerieRotation_ForStackGpo,
  getStackGroupGallery,
  thisChartHasThisGallery,
  thisStackGroupHasRotation,
  totalizaForThisStackGroup,
} from './stackGroups';
import { drawModel, modelOf } from './testModel';

test('bars that lie on each other add up, and share how their labels are turned', () => {
  const turned = { rotation: 90 } as const;
  const oData = [
    { type: 'column', stackGpo: '1Y', data: [{ y: 5, color: 'red' }] },
    { type: 'bar', stackGpo: '1Y', data: [-2], dataLabels: turned },
    { type: 'area', stackGpo: '1Y', data: [100] },
    { type: 'line', stack: '2Y', data: [7], dataLabels: turned },
  ] as const;
  const chart = { type: 'column', Series: { oData: oData.map((entry) => ({ ...entry, data: [...entry.data] })) } };
  expect([totalizaForThisStackGroup('1Y', chart, 0), totalizaForThisStackGroup('2Y', chart, 0)]).toEqual([3, 0]);
  expect(['', '1Y', '2Y'].map((group) => getFirstSerieRotation_ForStackGpo(group, chart))).toEqual([0, 90, 0]);
  expect(thisStackGroupHasRotation('2Y', chart, 0, 'allTypes')).toBe(90);
  expect(['2Y', '3Y'].map((group) => getStackGroupGallery(group, chart))).toEqual(['line', 'column']);
});

test('a drawn chart is asked like its model', () => {
  const chart = drawModel(modelOf('column', 'Tea', [{ type: 'column', stack: '1Y', data: [5] }]));
  expect(['column', 'line'].map((kind) => thisChartHasThisGallery(chart, kind))).toEqual([true, false]);
  expect(thisStackGroupHasRotation('allGroups', chart)).toBe(0);
});
