/** Every choice of some of the items, small ones first: a, b, c, ab, ac, bc, abc. */
export function combinations<Item>(items: readonly Item[]): Item[][] {
  return items.flatMap((_, index) => k_combinations(items, index + 1));
}

/** Every choice of so many of the items. */
export function k_combinations<Item>(items: readonly Item[], size: number): Item[][] {
  if (size < 1) return [];
  if (Number(size) === 1) return items.map((item) => [item]);
  return items.flatMap((first, index) =>
    k_combinations(items.slice(index + 1), size - 1).map((rest) => [first, ...rest]),
  );
}
