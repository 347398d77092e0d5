/*
 * Checks which components a filter changes after commands have added, copied or deleted some.
 * Commands go through carryOut and change the shared draft; reachOfAll then tells what each filter
 * reaches.
 */
import { beforeEach, expect, test } from 'vitest';
import { carryOut } from './commands';
import { beginAnew, draft } from './design';
import { reachOfAll } from './reach';

// The tests name ids such as 115_4, which depend on what the draft held before.
beforeEach(beginAnew);

const run = (target: string, option: string, value = '') =>
  carryOut({ target, option, value, form: new URLSearchParams() })?.id ?? '';
const reached = (id: string) => reachOfAll(draft().components)[id]?.split(',') ?? [];

test('what is added follows the filters, also when people have looked at what does and changed nothing', () => {
  // Sends each list back as it was read. A filter must then spare nothing new, or what is added
  // next would be left out.
  for (const id of ['155_1', '120_1', '140_1']) run(id, 'Components', reached(id).join());
  const added = [run('', 'NewComp', '115,10,10,200,90,11'), run('115_1', 'Duplicate')];
  for (const filter of ['120_1', '140_1']) expect(reached(filter)).toEqual(expect.arrayContaining(added));
});

test('a copy follows what its original follows, and what comes in the place of a deleted component follows all', () => {
  const others = reached('140_1').filter((id) => id !== '115_4');
  run('140_1', 'Components', others.join());
  const copy = run('115_4', 'Duplicate');
  expect([reached('120_1').includes(copy), reached('140_1').includes(copy)]).toEqual([true, false]);
  run(copy, 'Delete');
  expect(run('', 'NewComp', '115,10,10,200,90,11')).toBe(copy);
  expect(reached('140_1')).toContain(copy);
});

test('of copies made at once, a filter spares those whose originals it spares, whichever was selected first', () => {
  run(
    '140_1',
    'Components',
    reached('140_1')
      .filter((id) => id !== '115_1')
      .join(),
  );
  // Both are copied by one command, the value named before its filter.
  run('115_1_XWSepId_140_1', 'Duplicate');
  expect(reached('140_2')).not.toContain('115_5');
});
