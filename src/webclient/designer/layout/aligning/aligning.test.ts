import { expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { boxOf, layOut, select } from '../testLayout';
import { SetOptionMultipleWD } from './aligning';

const three = { '115_1': [100, 0, 75, 40], '115_2': [10, 200, 50, 20], '331_1': [300, 50, 100, 60] } as const;

test.each<[string, [number, number, number, number], [number, number, number, number]]>([
  ['alignm_left', [100, 200, 50, 20], [100, 50, 100, 60]],
  ['alignm_vert', [112, 200, 50, 20], [87, 50, 100, 60]], // half pixels stay on the page alone
  ['alignm_right', [125, 200, 50, 20], [75, 50, 100, 60]],
  ['alignm_up', [10, 0, 50, 20], [300, 0, 100, 60]],
  ['alignm_hor', [10, 10, 50, 20], [300, -10, 100, 60]],
  ['alignm_down', [10, 20, 50, 20], [300, -20, 100, 60]],
  ['adjustmentwidth', [10, 200, 75, 20], [300, 50, 75, 60]],
  ['adjustmentheight', [10, 200, 50, 40], [300, 50, 100, 40]],
  ['adjustmentsize', [10, 200, 75, 40], [300, 50, 75, 40]],
])('"%s" follows the main selection', (option, second, third) => {
  const { commands, INFO } = layOut(three, { INFO: { '331_1': '300_50_100_60_0' } });
  select('115_1', '115_2', '331_1');
  const boxes = SetOptionMultipleWD(option)?.map(({ left, top, width, height }) => [left, top, width, height]);
  expect(boxes).toEqual([second, third]);
  expect([boxOf('115_1'), INFO['331_1']]).toEqual([three['115_1'], `${third.join('_')}_0`]);
  expect(commands).toEqual([]); // who asked sends the boxes
});

test('components are spread evenly, and stay selected in their new order', () => {
  layOut({ '115_1': [0, 50, 20, 20], '115_2': [0, 200, 20, 20], '115_3': [0, 0, 20, 20] });
  const main = select('115_1', '115_2', '115_3');
  expect(SetOptionMultipleWD('dist_ver')?.map(({ compID, top }) => [compID, top])).toEqual([
    ['115_3', 0],
    ['115_1', 100],
    ['115_2', 200],
  ]);
  expect([main.divBack?.offsetTop, page.oMovingObject === main]).toEqual([93, true]);
  expect(Object.keys(page.aMovingObject)).toEqual(['DivDash_XWSep_115_3', 'DivDash_XWSep_115_2']);
  expect(SetOptionMultipleWD('dist_hor')).toBeNull(); // side by side there is no room
});

test('a map that takes another size is drawn anew', () => {
  layOut({ '115_1': [0, 0, 300, 200], '180_1': [10, 300, 100, 100] });
  const mapMove = vi.fn();
  Object.assign(window, { mapMove });
  select('115_1', '180_1');
  SetOptionMultipleWD('adjustmentsize');
  expect(mapMove).toHaveBeenCalledExactlyOnceWith('180_1', '10,300,300,200,0');
});
