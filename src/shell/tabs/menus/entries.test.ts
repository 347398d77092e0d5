import { expect, test } from 'vitest';
import { favouritesOf, groupsOf } from './entries';

const entries = [
  { textLabel: 'Close', urlAssigned: -2, childKeys: [], childNames: [] },
  { textLabel: 'Sales', urlAssigned: 3, childKeys: [-1, 12, 120], childNames: ['Back', 'Overview', 'Regions'] },
  { textLabel: 'Costs', urlAssigned: 4, childKeys: [-1, 5, -1], childNames: ['Back', 'Day &amp; month', 'Back'] },
  { textLabel: 'Empty', urlAssigned: 5, childKeys: [-1], childNames: ['Back'] },
];

test('the explorer lists every group online, and offline what the device has', () => {
  const listed = (isOnline: boolean, onDevice: number[]) =>
    groupsOf(entries, { isOnline, isOnDevice: (key) => onDevice.includes(Number(key)) }).map((group) =>
      [group.textLabel, group.detailTextLabel, ...group.items.map((item) => item.textLabel)].join('|'),
    );
  expect(listed(true, [])).toEqual(['Sales||Overview|Regions', 'Costs||Day & month', 'Empty|']);
  expect(listed(false, [120, 5])).toEqual(['Sales|Partially Offline|Regions', 'Costs|Offline Ready|Day & month']);
});

test('favourites have the same names as in the explorer', () => {
  const [favourite] = favouritesOf(
    [{ ...entries[0], textLabel: 'Day &amp; month', urlAssigned: 5, type: 1 } as never],
    true,
    () => true,
  );
  expect(favourite?.textLabel).toBe('Day & month');
});
