import { expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { addActions } from '../../common/actions/allowedCalls';
import { unselectOtherRows } from './selection';
import { drawModel, modelOf } from './testModel';

const act = vi.fn();
addActions({ DDRow: (...values: unknown[]) => act(page.chartMultiSelect, ...values) });

test('dragging over points acts on the rows of all of them', () => {
  const eas = [3, 4, 5].map((row) => `"DDRow(event,'TD1',${row},2)"`);
  const model = modelOf('column', 'Tea@Coffee@Cocoa', [{ data: [10, 20, 30], eas }]);
  model.MultiSelect = true;
  const chart = drawModel(model);
  const [series] = chart.series;
  const choose = (...at: number[]) => {
    const points = at.flatMap((index) => series?.points[index] ?? []);
    return chart.spec.on?.select?.({ x: { min: 0, max: 3 }, y: { min: 0, max: 30 }, points }, chart);
  };
  expect(choose(1, 2)).toBe(false); // doesn't zoom
  expect(act).toHaveBeenCalledExactlyOnceWith('4,5', expect.anything(), 'TD1', 4, 2);
  expect(page.chartMultiSelect).toBe(''); // a later click is for its own row
  choose(); // between the points
  expect(series?.points.map(({ selected }) => selected)).toEqual([false, true, true]);
  expect(act).toHaveBeenCalledOnce();

  page.aChartsHC = { TD1_CHART: chart };
  unselectOtherRows('TD2', new Set([1]));
  unselectOtherRows('TD1', new Set([4])); // a click in the table
  expect(series?.points.map(({ selected }) => selected)).toEqual([false, true, false]);
  model.MultiSelect = false;
  expect(choose(1)).toBe(true);
});
