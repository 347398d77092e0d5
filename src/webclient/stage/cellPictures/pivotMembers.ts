/** The columns of a pivot, by their members. */
import { page } from '../../../page';
import '../../data/stageState/tables';
import { tableSetting } from '../../data/stageState/tableSettings';
import { JOINT } from '../columnChoice/paintedColumns';

/** Pages may number the entries of an object instead. */
type List<T> = readonly T[] | Readonly<Record<number, T>>;
type Lists = List<List<number | string>>;

/** What stands behind a column's id, for each column that the pivot makes of it; nothing but that for a plain table. */
export function pivotColumns(tableId: string): readonly string[] {
  const levels = Number(tableSetting(tableId, 'nPivots') ?? 0);
  if (!(levels > 0)) return [''];
  const known = page.aTDColsPivsKeys[tableId] as string[] | undefined;
  const members: string[] = known ?? [];
  if (!known) SetPivColValues(0, levels, '', JOINT, (page.arrDimsPivsK[tableId] ?? []) as Lists, members);
  if (members.length > 0) page.aTDColsPivsKeys[tableId] = members; // else they are still to come
  return members.map((keys) => JOINT + keys);
}

/** Adds each choice of one member for every level, the first level varying slowest. */
export function SetPivColValues(
  level: number,
  levels: number,
  chosen: string,
  separator: string,
  members: Lists,
  choices: string[],
): void {
  if (level >= levels) return;
  for (const key of Object.values(members?.[level] ?? [])) {
    const longer = chosen === '' ? String(key) : chosen + separator + key;
    if (level + 1 >= levels) choices.push(longer);
    else SetPivColValues(level + 1, levels, longer, separator, members, choices);
  }
}
