/** Views that show several dimensions at once, each as a level of a tree. */
import type { Key } from '../data/catalogue/cubes';

/** Whether a map's effect is such a view. A part of a name counts too. */
export function isMultiDimensionChart(effect: string): boolean {
  return 'Grafo-Wheel-Tree-TreeMap-HeatMap-Venn'.includes(effect);
}

/** The distinct paths of the rows down to a level, their steps joined by "_DSep_". */
export function getDataLevel(rows: readonly (readonly unknown[])[], level: Key): string[] {
  return deleteDuplicates(rows.map((row) => row.slice(0, Number(level) + 1).join('_DSep_')));
}

/** Each text once: whole numbers first, ascending, then the others as they came. */
export function deleteDuplicates(values: readonly unknown[]): string[] {
  return Object.keys(Object.fromEntries(values.map((value) => [String(value), true])));
}
