/** Entries of the menus of tables, which are also added to menus that others have begun. */
import { choice, keysOf, labelsOf, type MenuEntry, type MenuRow } from '../../../common/menus/entries';
import { withIcon } from '../../../data/catalogue/dimensionMenus/groupedEntries';

/** With its picture; whoever shows the menu decides whether pictures are drawn. */
export function entry(key: string, name: string, icon: string, isTicked = false, isDisabled = false): MenuRow {
  const { label } = choice(key, withIcon(name, icon), isTicked);
  return { key, label: isDisabled ? `${label}_XWSep_1` : label };
}

/** For entries that also tell when they are enabled. */
export function enabledOrNot({ key, label }: MenuRow, isDisabled: boolean): MenuRow {
  return { key, label: `${label}_XWSep_${isDisabled ? 1 : 0}` };
}

/** Puts them behind the entries that the menu has, and says how many it has then. The title is its first label. */
export function append(keys: unknown[], labels: unknown[], count: number, entries: readonly MenuEntry[]): number {
  const [, ...added] = labelsOf('', entries);
  for (const [place, key] of keysOf(entries).entries()) {
    keys[count + place] = key;
    labels[count + place + 1] = added[place];
  }
  return count + entries.length;
}
