import { expect, test } from 'vitest';
import { onlyOneGallery, translateGallery } from './galleries';

test('every gallery word is drawn somehow', () => {
  const kinds = {
    bar: ['gantt', 'ganttStack100', ''],
    column: ['barSide', 'barStack100', 'pareto', 'column', 'bar|barIncSettings|0|'],
    area: ['areaStack100'],
    areaspline: ['areaCurve'],
    line: ['lineStep', 'radar'],
    spline: ['lineCurve'],
    pie: ['pie', 'dona'],
    waterfall: ['barSide|barIncSettings|1|255|'],
  };
  for (const [kind, words] of Object.entries(kinds)) {
    for (const word of words) expect(`${word} ${translateGallery(word)}`).toBe(`${word} ${kind}`);
  }
});

test('series have one gallery or several', () => {
  expect([onlyOneGallery('line#line@line'), onlyOneGallery('barSide#barSide@line')]).toEqual([true, false]);
});
