import { expect, test } from 'vitest';
import { readReport } from '../../../src/surroundings/reportLayout/definition/report';
import { sales } from '../../business/cube';
import { WIDTH } from './given/layout';
import { newReport } from './newReport';
import { elementsOn } from './reading/elements';

test('a new report has all of its columns on the paper, side by side', () => {
  const [section] = readReport(newReport('Sales', sales.dimensions, sales.indicators)).sections;
  const columns = section ? elementsOn(section.body) : [];
  expect(columns).toHaveLength(7);
  const starts = columns.map(({ Rep_left }) => Rep_left).slice(1);
  for (const [place, { Rep_left, Rep_width }] of columns.entries())
    expect(Rep_left + Rep_width).toBeLessThan(starts[place] ?? WIDTH);
});
