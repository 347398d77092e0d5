import { beforeEach, expect, test } from 'vitest';
import { carryOut } from './commands';
import { beginAnew, componentWith, draft } from './design';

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
