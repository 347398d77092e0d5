import { type Dimension, sales } from '../../business/cube';

/** By the level of a row, the dimensions that are left, and those that it shows. */
export function drillLevels(dimensions: readonly Dimension[]): string[] {
  return [...dimensions.keys(), dimensions.length].map((level) => {
    const shown = dimensions.slice(0, level);
    const left = sales.dimensions.filter((dimension) => !shown.includes(dimension));
    return `[[${keysOf(left)}]]_XWSep_${keysOf(shown)}`;
  });
}

export function keysOf(dimensions: readonly Dimension[]): number[] {
  return dimensions.map(({ key }) => key);
}
