import { expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { boxOf, layOut, select } from '../testLayout';
import { MoveElement } from './moveElement';

const LEFT = 37;
const RIGHT = 39;
const DOWN = 40;

test('a selection moves by a step of the grid, up to the edge', () => {
  const { commands } = layOut({ '115_1': [5, 13, 50, 50], '115_2': [747, 100, 50, 50] });
  const main = select('115_1');
  MoveElement(null, main, LEFT);
  MoveElement(null, main, LEFT);
  expect([boxOf('115_1'), main.divBack?.offsetLeft]).toEqual([[0, 13, 50, 50], -7]);
  const other = select('115_2');
  MoveElement(null, other, RIGHT); // three pixels are left: the last step leads over the edge
  MoveElement(null, other, RIGHT);
  expect(commands).toEqual([
    ['115_1', 'Move', '0,13,50,50', 0],
    ['115_2', 'Move', '757,100,50,50', 0],
  ]);
});

test('one command tells of all that moved; locked components and hints stay', () => {
  const places = {
    '115_1': [0, 0, 50, 50],
    '115_2': [0, 100, 50, 50],
    '115_3': [0, 200, 50, 50],
    '115_4': [0, 300, 50, 50],
  };
  const { commands } = layOut(places as never, { BLOCKED: { '115_2': 1 } });
  const main = select('115_1', '115_2', '115_3', '115_4');
  Object.assign(Object.values(page.aMovingObject)[2] ?? {}, { compHint: true });
  MoveElement(null, main, DOWN);
  expect(commands).toEqual([['115_1_XWSep_115_3', 'Move', '0,10,50,50_XWSep_0,210,50,50', 0]]);
});

test('a group takes its members along, by as much as it moves itself', () => {
  const inGroup = Object.assign([], { objectdata: { left: 0 } });
  const { commands } = layOut({ '334_1': [5, 0, 99, 99], PGB1: [15, 0, 50, 50] }, { INFO: { '100_1': inGroup } });
  (document.getElementById('334_1') as HTMLElement).dataset.groupcomponents = 'PGB1,115_9';
  MoveElement(null, select('334_1'), LEFT);
  expect(commands).toEqual([['100_1_XWSep_334_1', 'Move', '10,0,50,50_XWSep_0,0,99,99', 0]]);
  expect(inGroup).toMatchObject({ objectdata: { left: 10 } });
});

test('in a report the element given moves by one, and nothing is sent', () => {
  const { commands } = layOut({ text: [5, 0, 50, 50] });
  Object.assign(window, { sWhatSource: 'report' });
  const moved = { element: { Rep_left: 5, Rep_top: 550, Rep_width: 50, Rep_height: 50 }, refreshPosition: vi.fn() };
  for (const key of [LEFT, DOWN]) MoveElement(moved, select('text'), key);
  expect([moved.element.Rep_left, moved.element.Rep_top, commands]).toEqual([4, 550, []]);
  expect(moved.refreshPosition).toHaveBeenCalledTimes(1);
});
