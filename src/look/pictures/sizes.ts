import type { Pictures } from './picture';

/**
 * Style rules for pictures that have more points than they measure. They hold only where the markup gives no size,
 * and any other rule wins over them.
 */
export function sizeRules(pictures: Pictures): string {
  const byHeight = new Map<number, string[]>();
  for (const [name, { height, density }] of Object.entries(pictures)) {
    if (density === 1) continue;
    const names = byHeight.get(height) ?? [];
    names.push(`[src$="/${name.split('/').at(-1)}"]`);
    byHeight.set(height, names);
  }
  return [...byHeight]
    .map(([height, names]) => `:where(img:not([width]):not([height])):where(${names.join()}){height:${height}px}`)
    .join('\n');
}
