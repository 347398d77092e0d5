import { beforeEach, expect, test } from 'vitest';
import { carryOut } from './commands';
import { beginAnew, componentWith, type DesignedBox, draft } from './design';
import { nameOf } from './metadata';

beforeEach(beginAnew);

const run = (target: string, option: string) => carryOut({ target, option, value: '', form: new URLSearchParams() });

test('copies of charts and views draw copies of the same, and a view outlasts its deleted table', () => {
  run('115_1', 'CellChart');
  expect(run('171_1', 'Duplicate')?.id).toBe('171_5');
  expect(componentWith('115_5')).toBeDefined();
  run('155_1', 'Wheel');
  const copy = run('180_2', 'Duplicate');
  expect(copy).toMatchObject({ id: '180_3', feeder: '155_2', chartBehind: { id: '170_2' } });
  run('155_2', 'Delete');
  expect(componentWith('155_2')?.isHidden).toBe(true);
  run('180_3', 'Delete');
  run('115_5', 'Delete');
  expect(draft().components.filter(({ id }) => ['155_2', '171_5'].includes(id))).toEqual([]);
});

test('a view has the name of what its table shows', () => {
  const table = componentWith('155_1') as DesignedBox;
  table.indicators = [12, 11];
  run('155_1', 'TreeMap');
  expect(nameOf(componentWith('180_2') as DesignedBox)).toBe('Units');
});

test('a copy stays on its slide, or comes onto the copy of its slide show', () => {
  run('115_3', 'Duplicate');
  expect(componentWith('335_1')?.slides?.[0]).toEqual(['115_3', '115_4', '115_5']);
  run('335_1_XWSepId_10_2', 'Duplicate');
  expect(componentWith('335_2')?.slides).toEqual([[], ['10_3']]);
  expect(componentWith('335_1')?.slides?.[1]).toEqual(['10_2']);
});

test('a second copy of the same does not cover the first one', () => {
  const copies = [run('115_1', 'Duplicate'), run('115_1', 'Duplicate')];
  const [first, second] = copies.map((copy) => [copy?.left, copy?.top]);
  expect(second).not.toEqual(first);
});
