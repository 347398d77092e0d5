import '../texts/ES'; // before the masks: they read the page's language while they load
import { expect, test } from 'vitest';
import { readAnyNumber, readTypedNumber, whyUnreadable, withoutGroups } from './typedNumber';

test.each([
  ['61.000', /61000 o 61\./],
  ['-1.125', /-1125 o -1,125\./],
  ['61 mil', /debe ser un número/],
])('where points group digits, it is said how to type "%s" instead', (text, expected) => {
  expect(readTypedNumber(text)).toBeUndefined();
  expect(whyUnreadable(text)).toMatch(expected);
});

test('where there must be a number, points group its digits, unless it can only be an English one', () => {
  const typed = ['1.290 €', '-7,5 %', '1,290', '1,290,000', '90,000.5'];
  expect(typed.map(readAnyNumber)).toEqual([1290, -7.5, 1.29, 1_290_000, 90_000.5]);
});

test('what goes to a server has no points that it could take for decimal ones', () => {
  const typed = ['89.448', ' 89.448 ', '1.290,5', '7,5', '7.5', 'Cádiz 1.290'];
  expect(typed.map(withoutGroups)).toEqual(['89448', '89448', '1290,5', '7,5', '7.5', 'Cádiz 1.290']);
});
