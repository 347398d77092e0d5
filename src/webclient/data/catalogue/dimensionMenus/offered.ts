/** Which dimensions a menu offers. */
import type { StagePage } from '../../../../page';
import type { Key } from '../cubes';

/** Leaves out what the table shows already: its dimensions, joined by ",". */
export function PopDimsPresents<MenuKey extends Key>(keys: readonly MenuKey[], shown: string): MenuKey[] {
  const present = new Set(shown.split(','));
  return keys.filter((key) => !present.has(String(key)));
}

/** In an analysis: leaves out what may not come after the dimensions that it has. Elsewhere all keys stay. */
export function OnlyDimsPresents<MenuKey extends Key>(keys: readonly MenuKey[]): MenuKey[] {
  const { nDims } = window as unknown as StagePage;
  const [allowed] = (Reflect.get(window, `LMK${nDims}`) as [allowed?: readonly Key[]] | undefined) ?? [];
  if (!allowed) return [...keys];
  const allowedKeys = new Set(allowed.map(String));
  return keys.filter((key) => allowedKeys.has(String(key)));
}
