/** A key and the name that people read. */
export type Saved = [key: number, name: string];

/** Reads saved analyses or reports from the lists of a menu that opens them. */
export function savedIn(keys: unknown, labels: unknown): Saved[] {
  if (!Array.isArray(keys)) return [];
  // The first label is the menu's title. Folders have negative keys.
  const names: unknown[] = Array.isArray(labels) ? labels : [];
  return keys.flatMap((key: unknown, place): Saved[] => {
    const [, , number] = String(key ?? '').split('_');
    return number ? [[Math.abs(Number(number)), String(names[place + 1] || 'No name')]] : [];
  });
}
