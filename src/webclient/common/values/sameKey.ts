/** Keys arrive as numbers and as texts: 5 and "5" are one key. */
export function sameKey(one: unknown, other: unknown): boolean {
  if (typeof one === 'number' && typeof other === 'string') return one === Number(other);
  if (typeof one === 'string' && typeof other === 'number') return Number(one) === other;
  return one === other;
}
