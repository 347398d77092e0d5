import { beforeEach, expect, test } from 'vitest';
import {
  beginAnew,
  comeBackTo,
  DESIGNED_KEY,
  draft,
  goOnWith,
  isBeingDesigned,
  isSaved,
  keep,
  leaveDesign,
  NEW_KEY,
  openDesign,
  opened,
} from './design';

const OTHER = 701;

beforeEach(() => {
  beginAnew();
  keep({ ...opened(), key: OTHER });
});

function rename(key: number, name: string): void {
  goOnWith(key);
  draft().name = name;
}

test('each dashboard has changes of its own, until it is left', () => {
  rename(DESIGNED_KEY, 'Mornings');
  rename(OTHER, 'Evenings');
  keep(opened());
  const seen = [DESIGNED_KEY, OTHER].map((key) => {
    comeBackTo(key);
    return [draft().name, isSaved()];
  });
  expect(seen).toEqual([
    ['Mornings', false],
    ['Evenings', true],
  ]);
  leaveDesign(DESIGNED_KEY);
  goOnWith(DESIGNED_KEY);
  expect(draft().name, 'who stays after all loses nothing').toBe('Mornings');
  leaveDesign(DESIGNED_KEY);
  comeBackTo(DESIGNED_KEY);
  expect([draft().name, isSaved()]).toEqual(['My dashboard', true]);
});

test('a new dashboard is being designed, also after another new one was given up', () => {
  const begin = () => openDesign({ ...opened(), key: NEW_KEY });
  begin();
  leaveDesign(NEW_KEY);
  begin();
  expect(isBeingDesigned(NEW_KEY)).toBe(true);
});
