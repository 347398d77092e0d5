import { expect, test, vi } from 'vitest';
import { removeSlide, removeSlideComp } from './deletionQuestion';

const answer = (name: string) => {
  const buttons = Array.from(document.querySelectorAll('dialog footer button'));
  (buttons.find(({ textContent }) => textContent === name) as HTMLElement | undefined)?.click();
};

test('the components of a slide show are deleted with it or stay, as people say', () => {
  const remove = vi.fn();
  for (const choice of ['Delete everything', 'Keep components']) {
    removeSlideComp('335_1', remove);
    answer(choice);
  }
  expect(remove.mock.calls).toEqual([
    [1, '335_1'],
    [2, '335_1'],
  ]);
  const deletes = vi.fn();
  const moves = vi.fn();
  removeSlide('2', deletes, moves);
  answer('Move to work area');
  expect([deletes.mock.calls.length, moves.mock.calls.length]).toEqual([0, 1]);
});
