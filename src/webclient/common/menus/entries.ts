/** Menus under construction: rows, and submenus of them. `popUpQuickMenu` takes them as two lists of the same shape. */
import { sameKey } from '../values/sameKey';
import type { MenuAction } from './menu';
import { type MenuKeys, type MenuLabels, popUpQuickMenu } from './quickMenu';

export type MenuEntry = MenuRow | Submenu | FinishedMenu;

export interface MenuRow {
  label: string;
  key: string | number;
}

interface Submenu {
  title: string;
  entries: readonly MenuEntry[];
}

/** A submenu that somebody else made, with its title. */
export interface FinishedMenu {
  labels: MenuLabels;
  keys: MenuKeys;
}

export const SEPARATOR: MenuRow = { label: '---', key: -1 };

/** A row that says how it stands. The name may come from data: a star in front of it is no tick. */
export function choice(key: string | number, name: string, isTicked = false, isDisabled = false, hint = ''): MenuRow {
  const state = isDisabled || hint ? `_XWSep__XWSep_${isDisabled ? 1 : ''}` : '';
  const label = `${isTicked ? '*' : ''}${name.replace(/^\*/, '&#42')}${state}${hint && `_XWSep_${hint}`}`;
  return { key, label };
}

/** The tick in front of a menu's label. Flags come as texts, too. */
export function Chk(flag: boolean | string | number | null | undefined): '*' | '' {
  const isOn = typeof flag === 'string' ? flag === 'true' || Number.parseFloat(flag) : flag;
  return isOn ? '*' : '';
}

/** Entries that are there only under a condition. */
export function when(isOffered: unknown, ...entries: MenuEntry[]): MenuEntry[] {
  return isOffered ? entries : [];
}

/** Of several choices one holds. The key of each is the word with its number. */
export function numberedChoices(word: string, names: readonly string[], chosen: string | number, first = 0): MenuRow[] {
  return names.map((name, place) => choice(`${word}${place + first}`, name, sameKey(place + first, chosen)));
}

/** Opens the menu at the press, or at the given place of the page. Without entries there is none. */
export function openMenu(
  press: Event | null | undefined,
  entries: readonly MenuEntry[],
  choose: MenuAction,
  x?: number,
  y?: number,
): void {
  if (entries.length > 0) popUpQuickMenu(press as MouseEvent, choose, keysOf(entries), labelsOf('', entries), x, y);
}

export function labelsOf(title: string, entries: readonly MenuEntry[]): MenuLabels {
  return [
    title,
    ...entries.map((entry) => {
      if ('entries' in entry) return labelsOf(entry.title, entry.entries);
      return 'labels' in entry ? entry.labels : entry.label;
    }),
  ];
}

export function keysOf(entries: readonly MenuEntry[]): MenuKeys {
  return entries.map((entry) => {
    if ('entries' in entry) return keysOf(entry.entries);
    return 'keys' in entry ? entry.keys : entry.key;
  });
}

/** What `keysOf` and `labelsOf` have made, or others in their way: the title is the first label. */
export function entriesIn(keys: readonly unknown[], labels: readonly unknown[]): MenuEntry[] {
  return keys.map((key, place) => {
    const label = labels[place + 1];
    return Array.isArray(key)
      ? { keys: key, labels: label as MenuLabels }
      : { key: key as MenuRow['key'], label: String(label) };
  });
}

/** Separators stay only where they separate: what stood beside them may have been left out. */
export function withoutLooseSeparators(entries: readonly MenuEntry[]): MenuEntry[] {
  const kept = entries.filter((entry, place) => entry !== SEPARATOR || entries[place + 1] !== SEPARATOR);
  if (kept[0] === SEPARATOR) kept.shift();
  if (kept.at(-1) === SEPARATOR) kept.pop();
  return kept;
}
