/*
 * Follows marks, focus and the Tab stop of one list through a search, a removal and a late
 * addition.
 */
import { expect, test } from 'vitest';
import { PickList } from './pickList';

test('what a search hides is neither marked nor a stop of the Tab key, also after it has gone', () => {
  const list = new PickList('people', 'People');
  document.body.replaceChildren(list.element);
  for (const name of ['Ana', 'Luis', 'Lucía']) list.add(name, name);
  const [ana, luis, lucia] = list.element.children as HTMLCollectionOf<HTMLElement>;
  const stops = () => Array.from(list.element.querySelectorAll('[tabindex="0"]'), ({ textContent }) => textContent);
  ana?.click();
  luis?.click();
  // Ana was the stop, being added first, and was marked. Hiding her clears both, and the stop goes
  // to Luis.
  list.search('lu');
  expect([list.marked(), stops()]).toEqual([['Luis'], ['Luis']]);
  luis?.focus();
  list.remove('Luis');
  expect([document.activeElement, stops()]).toEqual([lucia, ['Lucía']]);
  list.search('');
  list.add('Marta', 'Marta');
  expect([list.marked(), stops()]).toEqual([[], ['Lucía']]);
});
